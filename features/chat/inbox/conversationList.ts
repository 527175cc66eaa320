import { createSearch } from "core/words";
import type { Conversation } from "./Conversation";

export type ConversationFilter = "all" | "unread" | "pinned" | "requests" | "archived";

const isFriend = ({ relationshipStatus = "friend" }: Conversation) => relationshipStatus === "friend";
/** Whoever only asks to be a friend has written nothing yet. */
export const hasTalk = ({ lastMessage, lastMessageId }: Conversation) =>
  Boolean(lastMessage || lastMessageId);

const passes: Record<ConversationFilter, (conversation: Conversation) => boolean> = {
  all: (item) => !item.archived && (isFriend(item) || hasTalk(item)),
  unread: ({ archived, unreadCount }) => !archived && unreadCount > 0,
  pinned: ({ archived, pinned }) => !archived && pinned,
  requests: (item) =>
    !item.archived && !isFriend(item) && (hasTalk(item) || item.relationshipStatus !== "none"),
  archived: ({ archived }) => archived === true,
};

export function filterConversationItems(items: Conversation[], filter: ConversationFilter): Conversation[] {
  return items.filter(passes[filter]);
}

/** The messages that wait to be read. Those of archived conversations don't. */
export const countUnread = (items: Conversation[]): number =>
  filterConversationItems(items, "unread").reduce((sum, { unreadCount }) => sum + unreadCount, 0);

/** Finds by name and by the last message. */
export function searchConversationItems(items: Conversation[], query: string): Conversation[] {
  const isWanted = createSearch(query);
  return items.filter(({ peerUserPreview, lastMessage, peerUser }) => {
    const { spiritualName, karmicName, nicknameDisplay, nickname, email } = peerUser ?? {};
    const texts = [peerUserPreview, lastMessage, spiritualName, karmicName, nicknameDisplay, nickname, email];
    return isWanted(...texts);
  });
}

const timeOf = ({ lastMessageAt }: Conversation) => Date.parse(lastMessageAt) || 0;

/** Pinned ones first, then by the last message, the latest first. */
export function sortConversations(items: Conversation[]): Conversation[] {
  return [...items].sort(
    (one, other) => Number(other.pinned) - Number(one.pinned) || timeOf(other) - timeOf(one),
  );
}

/** What the server has answered to somebody who asked for the conversations of a filter. */
export interface ServerPage {
  filter: ConversationFilter;
  items: Conversation[];
  /** Whether it begins the list, and whether it ends it. */
  isFirst: boolean;
  isLast: boolean;
  /** No search: nothing is left out between its first conversation and its last. */
  isWhole: boolean;
}

/**
 * Lays what the server says over what is known. Only whether a conversation is archived may be missing there. What has
 * changed on this device since `before`, when the server was asked, is newer than its answer and stays.
 */
export function mergeConversations(page: ServerPage, known: Conversation[], before = known): Conversation[] {
  const earlier = new Map(before.map((item) => [item.peerUserId, item]));
  const hasNews = (item: Conversation) =>
    JSON.stringify(item) !== JSON.stringify(earlier.get(item.peerUserId));
  const isMissing = findMissing(page);
  const merged = new Map(
    known.map((item) => {
      const isOver = isMissing(item) && !hasNews(item);
      return [item.peerUserId, isOver ? { ...item, ...whatIsOver[page.filter] } : item];
    }),
  );
  for (const item of page.items) {
    const old = merged.get(item.peerUserId);
    const latest =
      old && hasNews(old)
        ? { ...old, peerUser: item.peerUser ?? old.peerUser }
        : {
            ...old,
            ...item,
            archived: item.archived ?? old?.archived ?? false,
            archivedAt: item.archivedAt ?? old?.archivedAt ?? null,
          };
    merged.set(item.peerUserId, latest);
  }
  return sortConversations([...merged.values()]);
}

/** Tells which conversations a page should hold, by their last message, and doesn't. */
export function findMissing(page: ServerPage): (item: Conversation) => boolean {
  const { filter, items, isFirst, isLast, isWhole } = page;
  if (!isWhole) return () => false;
  const listed = new Set(items.map(({ peerUserId }) => peerUserId));
  // The pinned ones, and those in which nobody has written, stand elsewhere in a long list.
  const isInTurn = (item: Conversation) => hasTalk(item) && !item.pinned;
  const times = items.filter(isInTurn).map(timeOf);
  const [latest, earliest] = [
    isFirst ? Number.POSITIVE_INFINITY : Math.max(...times),
    isLast ? Number.NEGATIVE_INFINITY : Math.min(...times),
  ];
  const isWithin = (item: Conversation) =>
    (isFirst && isLast) || (isInTurn(item) && timeOf(item) < latest && timeOf(item) > earliest);
  return (item) => passes[filter](item) && !listed.has(item.peerUserId) && isWithin(item);
}

/** What is no longer true of a conversation that the server leaves out of a list: an account was deleted, say. */
const whatIsOver: Record<ConversationFilter, Partial<Conversation>> = {
  all: {
    lastMessage: "",
    lastMessageId: undefined,
    unreadCount: 0,
    relationshipStatus: undefined,
    friendRequestId: null,
  },
  unread: { unreadCount: 0 },
  pinned: { pinned: false, pinnedAt: null },
  requests: { relationshipStatus: undefined, friendRequestId: null },
  archived: { archived: false, archivedAt: null },
};
