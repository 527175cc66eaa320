/*
 * Checks which channels are kept and in what order, using small objects cast to the full type.
 */
import type { Channel } from "features/channels";
import { findLives } from "./findLives";

const channel = (ID: number, liveStatus: string, startedAt = "", scheduledAt = "") =>
  ({ ID, liveStatus, currentLiveSession: { startedAt, scheduledAt } }) as Channel;

test("sorts running broadcasts first, then by latest start, then by newest channel", () => {
  const channels = [
    channel(1, "scheduled", "", "2027-03-01T10:00:00Z"),
    channel(2, "live", "2027-02-01T10:00:00Z"),
    channel(3, "scheduled", "", "2027-04-01T10:00:00Z"),
    channel(4, "live", "2027-02-01T11:00:00Z"),
    channel(5, "", "2027-02-01T11:00:00Z"),
    { ...channel(6, "live"), currentLiveSession: null },
  ];
  // Channel 5 drops out for its status and 6 for its missing session. Channel 3 is planned later
  // than 1, so the limit of 3 cuts off 1.
  expect(findLives(channels, 3).map(({ ID }) => ID)).toEqual([4, 2, 3]);
  expect(findLives([channel(7, "scheduled"), channel(8, "scheduled")], 3).map(({ ID }) => ID)).toEqual([
    8, 7,
  ]);
});
