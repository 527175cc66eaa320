import { writeDay } from "core/language/formats";

/** Whatever was said at some time. */
export interface Said {
  id: string;
  createdAt?: string;
}

/** The calendar day of a message, if it is the first one of that day. */
export function getNewDay(messages: Said[], index: number, today: string): string | undefined {
  // The assistant's own have no time.
  const dayOf = (message?: Said) =>
    message && (message.createdAt ? writeDay(new Date(message.createdAt)) : today);
  const day = dayOf(messages[index]);
  return day === dayOf(messages[index - 1]) ? undefined : day;
}
