import type { DisplayMessage } from "./DisplayMessage";

/** The stored messages of a conversation, from the newest back to where somebody has scrolled. */
export interface MessageList {
  /** Oldest first. */
  items: DisplayMessage[];
  /** Whether there are older ones, and how to ask for them. */
  hasMore: boolean;
  nextBeforeId: number | null;
  /** Some of the messages after this one may be missing, until the newest page has been read again. */
  knownUpTo?: number;
}

/** Something that only this device has: a message on its way, or a talk with the assistant. */
export interface OwnItem extends DisplayMessage {
  /**
   * The newest stored message when it went out. The item stays below it, whatever this device's clock says. Undefined while
   * it waits for those before it, and when the server has refused it.
   */
  after?: number;
}

const looksLike = (item: DisplayMessage, stored: DisplayMessage): boolean =>
  stored.sender === "user" &&
  item.type !== undefined && // the talk with the assistant
  stored.type === item.type &&
  (item.type === "text"
    ? stored.text === item.text
    : stored.fileName === item.fileName && stored.fileSize === item.fileSize);

/**
 * Which items have arrived, by their looks, and as which messages: none of those that have `answered` for another item. Those
 * on their way take theirs first. Servers don't tell which request made a message, so after a lost answer the same words
 * from another device pass for the item: better than sending it twice.
 */
export function findArrived(
  stored: DisplayMessage[],
  ownItems: OwnItem[],
  answered: Set<string>,
): Map<OwnItem, DisplayMessage> {
  const found = new Map<OwnItem, DisplayMessage>();
  const free = new Set(stored.filter(({ id }) => !answered.has(id)));
  const isOnItsWay = ({ status }: OwnItem) => status === "sending";
  const inTurn = [...ownItems.filter(isOnItsWay), ...ownItems.filter((item) => !isOnItsWay(item))];
  for (const item of inTurn) {
    const { after = Number.POSITIVE_INFINITY } = item;
    const message = [...free].find((one) => Number(one.id) > after && looksLike(item, one));
    if (!message) continue;
    found.set(item, message);
    free.delete(message);
  }
  return found;
}

export function joinMessages(
  stored: DisplayMessage[],
  ownItems: OwnItem[],
  answered: Set<string>,
): DisplayMessage[] {
  if (ownItems.length === 0) return stored;
  const messages = [...stored];
  const arrived = findArrived(stored, ownItems, answered);
  for (const item of [...ownItems].reverse()) {
    if (arrived.has(item)) continue;
    const { after = Number.POSITIVE_INFINITY } = item;
    const place = messages.findLastIndex(({ id }) => Number(id) <= after) + 1;
    messages.splice(place, 0, item);
  }
  return messages;
}

/** Whether nothing is missing up to the newest message. */
export const isWhole = ({ knownUpTo }: MessageList): boolean => knownUpTo === undefined;

export const getNewestId = ({ items }: MessageList): number => Number(items.at(-1)?.id ?? 0);

export const hasMessage = ({ items }: MessageList, id: string): boolean =>
  items.some((item) => item.id === id);

/** Adds a message that was sent just now. It can come twice: as the answer to its sender and live. */
export function addMessage(list: MessageList, message: DisplayMessage): MessageList {
  if (hasMessage(list, message.id)) return list;
  const place = list.items.findLastIndex(({ id }) => Number(id) < Number(message.id)) + 1;
  return { ...list, items: [...list.items.slice(0, place), message, ...list.items.slice(place)] };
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

/** Something may have been missed. */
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
  const items = [...fresh.items, ...arrivedSince];

  const first = Number(fresh.items[0]?.id ?? Number.POSITIVE_INFINITY);
  const older = list.items.filter(({ id }) => Number(id) < first);
  const isJoined = fresh.hasMore && older.length > 0 && first <= (list.knownUpTo ?? before);
  if (!isJoined) return { ...fresh, items };
  return { items: [...older, ...items], hasMore: list.hasMore, nextBeforeId: list.nextBeforeId };
}
