import { writeDay } from "core/language/formats";

/** Whatever was said at some time. */
export interface Said {
  id: string;
  createdAt?: string;
}

/** Stands before the first message of a calendar day. */
export interface NewDay {
  id: string;
  day: string;
}

/** Where older messages are still to come, the first day has begun with one of them. */
export function markNewDays<Message extends Said>(
  messages: Message[],
  today: string,
  hasOlder: boolean,
): (Message | NewDay)[] {
  let last = "";
  return messages.flatMap((message) => {
    const { id, createdAt } = message;
    const day = createdAt ? writeDay(new Date(createdAt)) : today; // the assistant's own have no time
    const isNew = day !== last && (last !== "" || !hasOlder);
    last = day;
    return isNew ? [{ id: `day of ${id}`, day }, message] : [message];
  });
}
