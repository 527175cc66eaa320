import type { PreacherProfile } from "../channelRecords";

type Event = PreacherProfile["events"][number];

/** In the order in which they are told; those without one by their day. */
export const sortEvents = (events: Event[]): Event[] =>
  events.toSorted(
    (one, other) =>
      one.position - other.position ||
      Date.parse(one.eventDate) - Date.parse(other.eventDate) || // not a number where one has none
      one.id - other.id,
  );
