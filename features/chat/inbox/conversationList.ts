import { createSearch } from "core/words";
import type { Conversation } from "./Conversation";

export type ConversationFilter = "all" | "unread" | "pinned" | "requests" | "archived";

const isFriend = ({ relationshipStatus = "friend" }: Conversation) => relationshipStatus === "friend";
/** Somebody who only asks to be a friend has written nothing yet. */
const hasTalk = ({ lastMessage, lastMessageId }: Conversation) => Boolean(lastMessage || lastMessageId);

const passes: Record<ConversationFilter, (conversation: Conversation) => boolean> = {
  all: (item) => !item.archived && (isFriend(item) || hasTalk(item)),
  unread: ({ archived, unreadCount }) => !archived && unreadCount > 0,
  pinned: ({ archived, pinned }) => !archived && pinned,
  requests: (item) =>
    !item.archived && !isFriend(item) && (hasTalk(item) || item.relationshipStatus === "incoming_request"),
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

/** Pinned ones first, then by the last message, the latest first. */
export function sortConversations(items: Conversation[]): Conversation[] {
  const timeOf = ({ lastMessageAt }: Conversation) => Date.parse(lastMessageAt) || 0;
  return [...items].sort(
    (one, other) => Number(other.pinned) - Number(one.pinned) || timeOf(other) - timeOf(one),
  );
}

/**
 * Lays what the server says over what is known. Only whether a conversation is archived may be missing there. What has
 * changed on this device since `before`, when the server was asked, is newer than its answer and stays.
 */
export function mergeConversations(
  fromServer: Conversation[],
  known: Conversation[],
  before = known,
): Conversation[] {
  const merged = new Map(known.map((item) => [item.peerUserId, item]));
  const earlier = new Map(before.map((item) => [item.peerUserId, item]));
  for (const item of fromServer) {
    const old = merged.get(item.peerUserId);
    const hasNews = old && JSON.stringify(old) !== JSON.stringify(earlier.get(item.peerUserId));
    const latest = hasNews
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
