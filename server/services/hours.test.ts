/*
 * Checks findHours on the night when Berlin's clocks go forward, against an ordinary Sunday.
 */
import { Zone } from "../core/zone";
import { findHours, sessionsOfWeek } from "./hours";

test("an hour skipped by summer time isn't offered", () => {
  const slots = [{ startTime: "01:00", endTime: "04:00" }];
  const week = { weeklySlots: { sunday: { enabled: true, slots } }, slotDuration: 60, breakBetween: 0 };
  const read = (day: string) =>
    findHours(1, sessionsOfWeek(week as never), [], new Zone("Europe/Berlin"), 0, [day, day])[0]?.slots.map(
      ({ startTime }) => startTime.slice(11, 16),
    );
  expect(read("2027-03-21")).toEqual(["01:00", "02:00", "03:00"]);
  // Clocks jump from 02:00 to 03:00, so 02:00 doesn't survive being read and written back.
  expect(read("2027-03-28")).toEqual(["01:00", "03:00"]);
});
