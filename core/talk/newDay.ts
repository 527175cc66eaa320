import { writeDay } from "core/language/formats";

/** A message with a date. */
export interface Said {
  id: string;
  createdAt?: string;
}

/** A day separator, shown before the first message of a calendar day. */
export interface NewDay {
  id: string;
  day: string;
}

/** If there are older messages to load, the first day may start with one of them, so it gets no separator yet. */
export function markNewDays<Message extends Said>(
  messages: Message[],
  today: string,
  hasOlder: boolean,
): (Message | NewDay)[] {
  let last = "";
  return messages.flatMap((message) => {
    const { id, createdAt } = message;
    const day = createdAt ? writeDay(new Date(createdAt)) : today; // the assistant's messages have no date
    const isNew = day !== last && (last !== "" || !hasOlder);
    last = day;
    return isNew ? [{ id: `day of ${id}`, day }, message] : [message];
  });
}
