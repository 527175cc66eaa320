import type { DisplayMessage } from "./DisplayMessage";
import type { UnsentText } from "./drafts";

/** The stored messages of a conversation, from the newest back to where somebody has scrolled. */
export interface MessageList {
  /** Oldest first. */
  items: DisplayMessage[];
  /** Whether there are older ones, and how to ask for them. */
  hasMore: boolean;
  nextBeforeId: number | null;
  /** The line to the server broke after this message: some of the next ones may be missing. */
  knownUpTo?: number;
  /** The other person has read one's own up to here. */
  seenUpTo?: number;
}

/** Something that only this device has: a message on its way, or a talk with the assistant. */
export interface OwnItem {
  item: DisplayMessage;
  /** The newest stored message at that moment. The item stays below it, whatever this device's clock says. */
  after: number;
}

/** A text that hasn't arrived, as its conversation shows it. */
export const showUnsent = ({ after, ...text }: UnsentText): OwnItem => ({
  item: { ...text, content: text.text, sender: "user", type: "text" },
  after,
});

export function joinMessages(stored: DisplayMessage[], ownItems: OwnItem[]): DisplayMessage[] {
  if (ownItems.length === 0) return stored;
  const messages = [...stored];
  for (const { item, after } of [...ownItems].reverse()) {
    const place = messages.findLastIndex(({ id }) => Number(id) <= after) + 1;
    messages.splice(place, 0, item);
  }
  return messages;
}

export const getNewestId = ({ items }: MessageList): number => Number(items.at(-1)?.id ?? 0);

export const hasMessage = ({ items }: MessageList, id: string): boolean =>
  items.some((item) => item.id === id);

/** Adds a message that was sent just now. It can come twice: as the answer to its sender and live. */
export function addMessage(list: MessageList | undefined, message: DisplayMessage): MessageList {
  const id = Number(message.id);
  if (!list) return { items: [message], hasMore: true, nextBeforeId: id };
  if (hasMessage(list, message.id)) return list;
  const place = list.items.findLastIndex((item) => Number(item.id) < id) + 1;
  const isSeen = message.status === "sent" && id <= (list.seenUpTo ?? 0);
  const added = isSeen ? { ...message, status: "seen" as const } : message;
  return { ...list, items: [...list.items.slice(0, place), added, ...list.items.slice(place)] };
}

/** Changes one message, or removes it when the change gives nothing. */
export function changeMessage(
  list: MessageList,
  id: string,
  change: (message: DisplayMessage) => DisplayMessage | undefined,
): MessageList {
  if (!hasMessage(list, id)) return list;
  return { ...list, items: list.items.flatMap((item) => (item.id === id ? (change(item) ?? []) : item)) };
}

/** The other person has read a message. On a slow line its sender hears that before the message itself comes back. */
export function markSeen(list: MessageList, id: number): MessageList {
  const seenUpTo = Math.max(id, list.seenUpTo ?? 0);
  return { ...changeMessage(list, String(id), (message) => ({ ...message, status: "seen" })), seenUpTo };
}

export function addOlder(list: MessageList, { items, hasMore, nextBeforeId }: MessageList): MessageList {
  const first = Number(list.items[0]?.id ?? Number.POSITIVE_INFINITY);
  const older = items.filter(({ id }) => Number(id) < first);
  return { ...list, items: [...older, ...list.items], hasMore, nextBeforeId };
}

/** An opened conversation begins with its newest messages, however far somebody had scrolled before. */
export function forgetOlder(list: MessageList): MessageList {
  const items = list.items.slice(-60);
  const [first] = items;
  if (items.length === list.items.length || !first) return list;
  return { ...list, items, hasMore: true, nextBeforeId: Number(first.id) };
}

/** Remembers what was known when the line to the server came back. */
export const markBreak = (list: MessageList): MessageList => ({
  ...list,
  knownUpTo: list.knownUpTo ?? getNewestId(list),
});

/**
 * Lays the newest page, as the server has it now, over what is known. What is older stays if nothing is missing between:
 * somebody may be reading there. `before` is the newest message known when the page was asked for.
 */
export function renewNewest(list: MessageList, fresh: MessageList, before: number): MessageList {
  const last = Math.max(getNewestId(fresh), before);
  const arrivedSince = list.items.filter(({ id }) => Number(id) > last);
  // The answer may have left before the other person read them.
  const seen = new Set(list.items.filter(({ status }) => status === "seen").map(({ id }) => id));
  const renewed = fresh.items.map((item) =>
    seen.has(item.id) ? { ...item, status: "seen" as const } : item,
  );
  const items = [...renewed, ...arrivedSince];

  const first = Number(fresh.items[0]?.id ?? Number.POSITIVE_INFINITY);
  const older = list.items.filter(({ id }) => Number(id) < first);
  const isJoined = fresh.hasMore && older.length > 0 && first <= (list.knownUpTo ?? before);
  if (!isJoined) return { ...fresh, items };
  return { items: [...older, ...items], hasMore: list.hasMore, nextBeforeId: list.nextBeforeId };
}
