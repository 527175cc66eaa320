import { writeDay } from "core/language/formats";
import type { DisplayMessage } from "../../messages/DisplayMessage";

/** The calendar day of a message, if it is the first one of that day. */
export function getNewDay(messages: DisplayMessage[], index: number, today: string): string | undefined {
  // The assistant's own have no time.
  const dayOf = (message?: DisplayMessage) =>
    message && (message.createdAt ? writeDay(new Date(message.createdAt)) : today);
  const day = dayOf(messages[index]);
  return day === dayOf(messages[index - 1]) ? undefined : day;
}
