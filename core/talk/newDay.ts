import { writeDay } from "core/language/formats";

/** Whatever was said at some time. */
export interface Said {
  id: string;
  createdAt?: string;
}

/** The calendar days, each under the id of its first message. */
export function findNewDays(messages: Said[], today: string): Record<string, string> {
  const days: Record<string, string> = {};
  let last = "";
  for (const { id, createdAt } of messages) {
    const day = createdAt ? writeDay(new Date(createdAt)) : today; // the assistant's own have no time
    if (day !== last) days[id] = day;
    last = day;
  }
  return days;
}
