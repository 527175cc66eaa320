import type { PreacherProfile } from "../channelRecords";

type Event = PreacherProfile["events"][number];

/** By position; events without one by date. */
export const sortEvents = (events: Event[]): Event[] =>
  events.toSorted(
    (one, other) =>
      one.position - other.position ||
      Date.parse(one.eventDate) - Date.parse(other.eventDate) || // NaN if a date is missing
      one.id - other.id,
  );
