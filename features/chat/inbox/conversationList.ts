import { createSearch } from "core/words";
import type { Conversation } from "./Conversation";

export type ConversationFilter = "all" | "unread" | "pinned" | "requests" | "archived";

const isFriend = ({ relationshipStatus = "friend" }: Conversation) => relationshipStatus === "friend";
/** Whether there are messages, not just a friend request. */
export const hasMessages = ({ lastMessage, lastMessageId }: Conversation) =>
  Boolean(lastMessage || lastMessageId);

const passes: Record<ConversationFilter, (conversation: Conversation) => boolean> = {
  all: (item) => !item.archived && (isFriend(item) || hasMessages(item)),
  unread: ({ archived, unreadCount }) => !archived && unreadCount > 0,
  pinned: ({ archived, pinned }) => !archived && pinned,
  requests: (item) =>
    !item.archived && !isFriend(item) && (hasMessages(item) || item.relationshipStatus !== "none"),
  archived: ({ archived }) => archived === true,
};

export function filterConversationItems(items: Conversation[], filter: ConversationFilter): Conversation[] {
  return items.filter(passes[filter]);
}

/** Counts unread messages, without those in archived conversations. */
export const countUnread = (items: Conversation[]): number =>
  filterConversationItems(items, "unread").reduce((sum, { unreadCount }) => sum + unreadCount, 0);

/** Searches names and last messages. */
export function searchConversationItems(items: Conversation[], query: string): Conversation[] {
  const isWanted = createSearch(query);
  return items.filter(({ peerUserPreview, lastMessage, peerUser }) => {
    const { spiritualName, karmicName, nicknameDisplay, nickname, email } = peerUser ?? {};
    const texts = [peerUserPreview, lastMessage, spiritualName, karmicName, nicknameDisplay, nickname, email];
    return isWanted(...texts);
  });
}

const timeOf = ({ lastMessageAt }: Conversation) => Date.parse(lastMessageAt) || 0;

/** Pinned conversations first, then by last message, newest first. */
export function sortConversations(items: Conversation[]): Conversation[] {
  return [...items].sort(
    (one, other) => Number(other.pinned) - Number(one.pinned) || timeOf(other) - timeOf(one),
  );
}

/** The server's response to a request for the conversations of a filter. */
export interface ServerPage {
  filter: ConversationFilter;
  items: Conversation[];
  /** Whether it is the first page of the list, and the last one. */
  isFirst: boolean;
  isLast: boolean;
  /** Whether it has every conversation between its first and its last one. False for a search. */
  isWhole: boolean;
}

/**
 * Merges a page from the server into the known conversations. Its items may lack only `archived`. `before` is the state
 * when the request started: conversations that have changed since are newer than the response and stay.
 */
export function mergeConversations(page: ServerPage, known: Conversation[], before = known): Conversation[] {
  const earlier = new Map(before.map((item) => [item.peerUserId, item]));
  const hasNews = (item: Conversation) =>
    JSON.stringify(item) !== JSON.stringify(earlier.get(item.peerUserId));
  const isMissing = findMissing(page);
  const merged = new Map(
    known.map((item) => {
      const isOver = isMissing(item) && !hasNews(item);
      return [item.peerUserId, isOver ? { ...item, ...whatIsOver[page.filter](item) } : item];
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

/** Returns a predicate for conversations that the page should contain, judging by their last message, but doesn't. */
export function findMissing(page: ServerPage): (item: Conversation) => boolean {
  const { filter, items, isFirst, isLast, isWhole } = page;
  if (!isWhole) return () => false;
  const listed = new Set(items.map(({ peerUserId }) => peerUserId));
  // Pinned conversations and those without messages aren't sorted by time in a long list.
  const isInTurn = (item: Conversation) => hasMessages(item) && !item.pinned;
  const times = items.filter(isInTurn).map(timeOf);
  const [latest, earliest] = [
    isFirst ? Number.POSITIVE_INFINITY : Math.max(...times),
    isLast ? Number.NEGATIVE_INFINITY : Math.min(...times),
  ];
  const isWithin = (item: Conversation) =>
    (isFirst && isLast) || (isInTurn(item) && timeOf(item) < latest && timeOf(item) > earliest);
  return (item) => passes[filter](item) && !listed.has(item.peerUserId) && isWithin(item);
}

/**
 * Resets for a conversation that the server no longer lists under a filter, for example after an account was deleted.
 */
const whatIsOver: Record<ConversationFilter, (item: Conversation) => Partial<Conversation>> = {
  all: (item) => ({
    lastMessage: "",
    lastMessageId: undefined,
    unreadCount: 0,
    // Hidden, unless it is a friendship that has no messages yet.
    relationshipStatus: hasMessages(item) ? "none" : undefined,
    friendRequestId: null,
  }),
  unread: () => ({ unreadCount: 0 }),
  pinned: () => ({ pinned: false, pinnedAt: null }),
  // Without messages, only the request had put it into the inbox.
  requests: (item) => ({ relationshipStatus: hasMessages(item) ? undefined : "none", friendRequestId: null }),
  archived: () => ({ archived: false, archivedAt: null }),
};
