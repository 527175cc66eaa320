import type { InfiniteData } from "@tanstack/react-query";
import type { DisplayMessage } from "../messages/DisplayMessage";

/** A part of a conversation, as the server gave it and as frames have changed it since. */
export interface MessagesPage {
  /** Oldest first. */
  items: DisplayMessage[];
  hasMore: boolean;
  nextBeforeId: number | null;
  /** The line to the server broke after this message: what came next may be missing. */
  knownUpTo?: number;
}

/** The newest page comes first. */
export type MessagePages = InfiniteData<MessagesPage, number | undefined>;

/** Something that only this device has: a message on its way, or a talk with the assistant. */
export interface OwnItem {
  item: DisplayMessage;
  /** The newest stored message at that moment. The item stays below it, whatever this device's clock says. */
  after: number;
}

/** All that is shown of a conversation, oldest first. */
export function joinMessages(pages: MessagesPage[], ownItems: OwnItem[]): DisplayMessage[] {
  const messages = [...pages].reverse().flatMap(({ items }) => items);
  for (const { item, after } of [...ownItems].reverse()) {
    const place = messages.findLastIndex(({ id }) => Number(id) <= after) + 1;
    messages.splice(place, 0, item);
  }
  return messages;
}

export function getNewestId({ pages }: MessagePages): number {
  const newest = pages.find(({ items }) => items.length > 0)?.items.at(-1);
  return Number(newest?.id ?? 0);
}

export const hasMessage = ({ pages }: MessagePages, id: string): boolean =>
  pages.some(({ items }) => items.some((item) => item.id === id));

/** Adds a message that was sent just now. It can come twice: as the answer to its sender and live. */
export function addMessage(messages: MessagePages, message: DisplayMessage): MessagePages {
  const id = Number(message.id);
  const [newest = { items: [], hasMore: true, nextBeforeId: id }, ...older] = messages.pages;
  if (hasMessage(messages, message.id)) return messages;
  const place = newest.items.findLastIndex((item) => Number(item.id) < id) + 1;
  const items = insertAt(newest.items, place, message);
  return {
    pages: [{ ...newest, items }, ...older],
    pageParams: [undefined, ...messages.pageParams.slice(1)],
  };
}

const insertAt = <Item>(items: Item[], place: number, item: Item): Item[] => [
  ...items.slice(0, place),
  item,
  ...items.slice(place),
];

/** Changes one message, or removes it when the change gives nothing. */
export function changeMessage(
  messages: MessagePages,
  id: string,
  change: (message: DisplayMessage) => DisplayMessage | undefined,
): MessagePages {
  if (!hasMessage(messages, id)) return messages;
  const changeItem = (item: DisplayMessage) => (item.id === id ? (change(item) ?? []) : item);
  const pages = messages.pages.map((page) => ({ ...page, items: page.items.flatMap(changeItem) }));
  return { ...messages, pages };
}

/** Remembers what was known when the line to the server came back. */
export function markBreak(messages: MessagePages): MessagePages {
  const [newest, ...older] = messages.pages;
  if (!newest || newest.knownUpTo !== undefined) return messages;
  return { ...messages, pages: [{ ...newest, knownUpTo: getNewestId(messages) }, ...older] };
}

/**
 * Lays the newest page, as the server has it now, over what is known. The older pages stay if nothing is missing between:
 * somebody may be reading there. `before` is the newest message known when the page was asked for.
 */
export function renewNewest(messages: MessagePages, fresh: MessagesPage, before: number): MessagePages {
  const known = messages.pages[0]?.items ?? [];
  const last = Math.max(Number(fresh.items.at(-1)?.id ?? 0), before);
  const arrivedSince = known.filter(({ id }) => Number(id) > last);
  // The answer may have left before the other person read them.
  const seen = new Set(known.filter(({ status }) => status === "seen").map(({ id }) => id));
  const renewed = fresh.items.map((item) =>
    seen.has(item.id) ? { ...item, status: "seen" as const } : item,
  );
  const items = [...renewed, ...arrivedSince];

  const first = Number(fresh.items[0]?.id ?? Number.POSITIVE_INFINITY);
  const knownUpTo = messages.pages[0]?.knownUpTo ?? before;
  const older = messages.pages.map((page) => page.items.filter(({ id }) => Number(id) < first));
  const isJoined = fresh.hasMore && first <= knownUpTo && older.some(({ length }) => length > 0);
  if (!isJoined) return { pages: [{ ...fresh, items }], pageParams: [undefined] };
  const pages = messages.pages.map(({ hasMore, nextBeforeId }, index) => ({
    items: index === 0 ? [...(older[0] ?? []), ...items] : (older[index] ?? []),
    hasMore,
    nextBeforeId,
  }));
  return { ...messages, pages };
}
