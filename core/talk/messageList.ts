import type { DisplayMessage } from "./DisplayMessage";

/** The loaded messages of a conversation, from the newest back to where the user has scrolled. */
export interface MessageList {
  /** Oldest first. */
  items: DisplayMessage[];
  /** Cursor for older messages, if there are any. */
  hasMore: boolean;
  nextBeforeId: number | null;
  /** Messages after this one may be missing until the newest page is fetched again. */
  knownUpTo?: number;
}

/** An item that exists only on this device: an unsent message, or a conversation with the assistant. */
export interface OwnItem extends DisplayMessage {
  /**
   * Id of the newest stored message when this one was queued or sent. The item is shown below it, whatever the device's
   * clock says; without it below all messages.
   */
  after?: number;
}

/** Whether a stored message may be the one that was sent from here. */
export const looksLike = (item: DisplayMessage, stored: DisplayMessage): boolean =>
  stored.sender === "user" &&
  item.type !== undefined && // undefined for the assistant
  stored.type === item.type &&
  (item.type === "text"
    ? stored.text === item.text
    : stored.fileName === item.fileName && stored.fileSize === item.fileSize);

/**
 * Matches unconfirmed items with stored messages by their content, pending items first. Messages in `answered` already
 * belong to other items. As servers don't return the id of the request, an equal text sent from another device may
 * match, too: that is better than sending a message twice.
 */
export function findArrived(
  stored: DisplayMessage[],
  ownItems: OwnItem[],
  answered: Map<string, string>,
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
  answered: Map<string, string>,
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

/** The list before the first page has loaded, for messages that are sent and received meanwhile. */
export const unloaded: MessageList = { items: [], hasMore: false, nextBeforeId: null, knownUpTo: -1 };

export const isUnloaded = ({ knownUpTo }: MessageList): boolean => knownUpTo === unloaded.knownUpTo;

/** Whether there is no gap up to the newest message. */
export const isWhole = ({ knownUpTo }: MessageList): boolean => knownUpTo === undefined;

export const getNewestId = ({ items }: MessageList): number => Number(items.at(-1)?.id ?? 0);

export const hasMessage = ({ items }: MessageList, id: string): boolean =>
  items.some((item) => item.id === id);

/** Adds a new message. It may arrive twice: in the response to its request, and over the WebSocket. */
export function addMessage(list: MessageList, message: DisplayMessage): MessageList {
  if (hasMessage(list, message.id)) return list;
  const place = list.items.findLastIndex(({ id }) => Number(id) < Number(message.id)) + 1;
  return { ...list, items: [...list.items.slice(0, place), message, ...list.items.slice(place)] };
}

/** Changes a message, or removes it if `change` returns undefined. */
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

/** When a conversation is opened, only its newest messages are kept, however far the user had scrolled up. */
export function forgetOlder(list: MessageList): MessageList {
  const items = list.items.slice(-60);
  const [first] = items;
  if (items.length === list.items.length || !first) return list;
  return { ...list, items, hasMore: true, nextBeforeId: Number(first.id) };
}

/** Messages may have been missed from here on. */
export const markBreak = (list: MessageList): MessageList => ({
  ...list,
  knownUpTo: list.knownUpTo ?? getNewestId(list),
});

/**
 * Merges the newest page into the list. Older messages are kept if there is no gap, since the user may be reading them.
 * `before` is the newest id known when the page was requested.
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
