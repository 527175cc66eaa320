import { getJson } from "core/api/getJson";
import { list, text } from "core/api/records";
import type { Contact } from "core/directory/contact";
import { getTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { queryClient } from "core/query/queryClient";
import { getSession } from "core/session/session";
import { personalValue } from "core/storage/storedValue";
import { submit } from "core/submit/submit";
import { forgetMessages, markNoticesRead } from "features/notifications";
import { type Conversation, readConversation } from "./Conversation";
import {
  type ConversationFilter,
  filterConversationItems,
  findMissing,
  hasMessages,
  mergeConversations,
  searchConversationItems,
  sortConversations,
} from "./conversationList";

interface ConversationQuery {
  filter?: ConversationFilter;
  limit?: number;
  cursor?: string;
  q?: string;
}

export interface ConversationPage {
  items: Conversation[];
  hasMore: boolean;
  nextCursor: string | null;
  /** The error, if the request failed and the items come from the device's copy. */
  failure?: unknown;
}

/** A message that was received or sent. */
export interface ConversationMessageEvent
  extends Partial<
    Pick<
      Conversation,
      "muted" | "pinned" | "pinnedAt" | "archived" | "archivedAt" | "relationshipStatus" | "friendRequestId"
    >
  > {
  currentUserId: number;
  peerUserId: number;
  peerUser?: Contact | null;
  content: string;
  type?: string;
  senderId: number;
  messageId?: number;
  createdAt?: string;
  /** False if the user is looking at the conversation. */
  markUnread?: boolean;
  /** Whether the other person has read it. */
  seen: boolean;
}

/** Limit for what is stored: Android can't read larger values. */
const maxStored = 1000;

/** The inbox as last known on this device, shown at once and when offline. */
export const inbox = personalValue<Conversation[]>("chat_inbox_v1", {
  initial: [],
  read: (stored) => parseConversations(JSON.parse(stored)),
  write: (items) => JSON.stringify(items.slice(0, maxStored)),
  isHeld: true,
});

/** Requests for conversations in progress, oldest first, each with the inbox as it was when the request started. */
const requests: { userId?: number; knownBefore: Promise<Conversation[]> }[] = [];

/** Loads and changes conversations. When a request fails, all but `readConversations` use the device's copy instead. */
export const chatInboxService = {
  async listConversations({
    filter = "all",
    limit = 50,
    cursor,
    q = "",
  }: ConversationQuery = {}): Promise<ConversationPage> {
    const userId = getUserId();
    const query = { limit, cursor: cursor || undefined, filter, q: q.trim().toLowerCase() || undefined };
    const request = { userId, knownBefore: readInbox(userId) };
    requests.push(request);
    const askedAt = Date.now();
    try {
      const data = await getJson("/messages/conversations", query);
      const fromServer = parseConversations(data.items);
      const before = await request.knownBefore;
      const page = {
        filter,
        items: fromServer,
        isFirst: !cursor,
        isLast: !data.hasMore,
        isWhole: !query.q && data.items !== undefined, // many servers return null for an empty list
      };
      const isWholeList = filter === "all" && page.isFirst && page.isWhole;
      const isMissing = findMissing(page);
      // What is missing from the list may have been archived on another device: only the archive can tell.
      if (isWholeList && (await readInbox(userId)).some((item) => hasMessages(item) && isMissing(item)))
        await chatInboxService.readConversations({ filter: "archived" });
      const known = await readInbox(userId);
      const merge = (items: Conversation[]) => mergeConversations(page, items, before);
      // Later requests must not mistake what this response changes for live changes, which they would keep.
      for (const later of requests.slice(requests.indexOf(request) + 1))
        if (later.userId === userId) later.knownBefore = later.knownBefore.then(merge);
      await changeInbox(userId, merge);
      const items = merge(cursor ? [] : known);
      const read = items.filter(({ unreadCount }) => unreadCount === 0);
      void noteRead(
        userId,
        read.map(({ peerUserId }) => peerUserId),
        askedAt,
      );
      if (userId && isWholeList) void forgetDeleted(userId, items, askedAt);
      // This list lacks friend requests without messages. One may have been answered on another device.
      if (isWholeList && filterConversationItems(items, "requests").some((item) => !hasMessages(item)))
        void chatInboxService.listConversations({ filter: "requests" });
      return {
        items: filterConversationItems(items, filter),
        hasMore: Boolean(data.hasMore),
        nextCursor: text(data.nextCursor) || null,
      };
    } catch (error) {
      log.failure("[chatInboxService] failed to load conversations:", error);
      const known = filterConversationItems(sortConversations(await readInbox(userId)), filter);
      const items = searchConversationItems(known, q);
      return { items, hasMore: false, nextCursor: null, failure: error };
    } finally {
      requests.splice(requests.indexOf(request), 1);
    }
  },

  /** Like `listConversations`, but throws when the request fails, for queries that retry. */
  async readConversations(query?: ConversationQuery): Promise<ConversationPage> {
    const page = await chatInboxService.listConversations(query);
    if (page.failure) throw page.failure;
    return page;
  },

  /** Returns the device's copy without a request. */
  async readLocalSnapshot(filter: ConversationFilter = "all"): Promise<Conversation[]> {
    return filterConversationItems(sortConversations(await readInbox(getUserId())), filter);
  },

  /**
   * Tells the server that the user has seen the conversation. Don't call it for any other reason. Resolves to whether
   * the server knows it.
   */
  async markConversationRead(peerUserId: number): Promise<boolean> {
    const userId = getUserId();
    const isTold = await submit(`/messages/conversations/${peerUserId}/read`, {}, "retry").then(
      () => true,
      () => false,
    );
    await changeConversation(userId, peerUserId, (old) => {
      // The ticks of an own message depend on the other person.
      const isTheirs = old?.lastMessageSenderId === peerUserId;
      return old && { ...old, unreadCount: 0, lastMessageSeen: isTheirs || old.lastMessageSeen };
    });
    await noteRead(userId, [peerUserId]);
    return isTold;
  },

  /** The other person has read the given message, by default the last one. */
  async markLastMessageSeen(peerUserId: number, messageId?: number): Promise<void> {
    await changeConversation(getUserId(), peerUserId, (old) => {
      const isLast = messageId === undefined || messageId === old?.lastMessageId;
      return old && isLast && old.lastMessageSenderId !== peerUserId
        ? { ...old, lastMessageSeen: true }
        : old;
    });
  },

  async upsertConversationFromMessage(event: ConversationMessageEvent): Promise<Conversation | undefined> {
    return changeConversation(event.currentUserId, event.peerUserId, (old) => addToConversation(event, old));
  },

  /** Changes the fields that have a value in the patch. */
  async updateConversationPatch(peerUserId: number, patch: Partial<Conversation>): Promise<void> {
    const given = Object.fromEntries(Object.entries(patch).filter(([, value]) => value !== undefined));
    const change = (known?: Conversation): Conversation | undefined => {
      // A friendship or a setting alone creates no conversation, but an open friend request does.
      const isAsking = ["incoming_request", "outgoing_request"].includes(patch.relationshipStatus ?? "");
      if (!known && !patch.lastMessage && !patch.lastMessageId && !isAsking) return undefined;
      const old = known ?? createConversation(peerUserId);
      const isNewMessage = (patch.lastMessageId ?? old.lastMessageId) !== old.lastMessageId;
      return { ...old, lastMessageSeen: isNewMessage ? false : old.lastMessageSeen, ...given };
    };
    // Without a new message, the row keeps its place: the user has just pressed it.
    const userId = getUserId();
    await changeConversation(userId, peerUserId, change, patch.lastMessageAt === undefined);
    if (patch.unreadCount === 0) await noteRead(userId, [peerUserId]);
  },
};

const parseConversations = (items: unknown): Conversation[] =>
  list(items, readConversation).filter((item) => item !== undefined);

/** Read at the start of an operation: another account may be signed in when the response arrives. */
const getUserId = (): number | undefined => getSession().user?.ID;

const noteRead = async (userId: number | undefined, peerIds: number[], askedAt?: number) =>
  userId && markNoticesRead(userId, "Chat", peerIds, askedAt);

/** Removes notifications of messages that were deleted while this device was offline, and those of deleted accounts. */
function forgetDeleted(userId: number, conversations: Conversation[], askedAt: number): Promise<void> {
  const lastOf = ({ peerUser, lastMessage, lastMessageId }: Conversation) =>
    peerUser?.isDeleted ? 0 : (lastMessageId ?? (lastMessage ? Number.POSITIVE_INFINITY : 0));
  const known = new Map(conversations.map((item) => [item.peerUserId, lastOf(item)]));
  return forgetMessages(userId, ({ senderId, messageId, receivedAt }) => {
    const last = known.get(senderId);
    return receivedAt <= askedAt && last !== undefined && (last === 0 || messageId > last);
  });
}

async function readInbox(userId?: number): Promise<Conversation[]> {
  if (!userId) return [];
  return inbox(userId)
    .get()
    .catch((error) => {
      log.failure("[chatInboxService] failed to read local inbox cache:", error);
      return [];
    });
}

async function changeInbox(
  userId: number | undefined,
  change: (items: Conversation[]) => Conversation[],
): Promise<void> {
  if (!userId) return;
  const stored = inbox(userId);
  await stored
    .update(change)
    .catch((error) => log.failure("[chatInboxService] failed to persist local inbox cache:", error));
  void queryClient.invalidateQueries({ queryKey: ["stored", stored.name] }); // updates the screen that shows it
}

/** Changes one conversation. Does nothing if `change` returns undefined. */
async function changeConversation(
  userId: number | undefined,
  peerUserId: number,
  change: (old?: Conversation) => Conversation | undefined,
  keepsPlace = false,
): Promise<Conversation | undefined> {
  let changed: Conversation | undefined;
  await changeInbox(userId, (items) => {
    const old = items.find((item) => item.peerUserId === peerUserId);
    const now = change(old);
    changed = now;
    if (!now) return items;
    if (old && keepsPlace) return items.map((item) => (item === old ? now : item));
    return sortConversations([now, ...items.filter((item) => item !== old)]);
  });
  // Many servers leave out the sender's name here, but have it in the inbox.
  if (changed && !changed.peerUser && changed.peerUserPreview === nameUnknown(peerUserId))
    void queryClient.invalidateQueries({ queryKey: [userId, "conversations"] });
  return changed;
}

const nameUnknown = (personId: number) => `${getTranslation().t("contacts.userFallback")} #${personId}`;

const createConversation = (peerUserId: number): Conversation => ({
  peerUserId,
  peerUser: null,
  peerUserPreview: nameUnknown(peerUserId),
  lastMessage: "",
  lastMessageAt: new Date().toISOString(),
  lastMessageType: "text",
  unreadCount: 0,
  muted: false,
  pinned: false,
  pinnedAt: null,
  archived: false,
  archivedAt: null,
  relationshipStatus: "none",
});

function addToConversation(event: ConversationMessageEvent, known?: Conversation): Conversation {
  const old = known ?? createConversation(event.peerUserId);
  const { peerUser, senderId, messageId, markUnread } = event;
  const isOwn = senderId === event.currentUserId;
  const isNew = messageId === undefined || messageId !== known?.lastMessageId;
  const unread = markUnread === false ? 0 : old.unreadCount + (isNew ? 1 : 0);
  const name =
    peerUser?.spiritualName || peerUser?.karmicName || peerUser?.nicknameDisplay || peerUser?.nickname;
  return {
    peerUserId: event.peerUserId,
    peerUser: peerUser ?? old.peerUser,
    peerUserPreview: known?.peerUserPreview || name || nameUnknown(event.peerUserId),
    lastMessage: event.content,
    lastMessageAt: event.createdAt || new Date().toISOString(),
    lastMessageType: event.type || old.lastMessageType,
    unreadCount: isOwn ? old.unreadCount : unread,
    muted: event.muted ?? old.muted,
    pinned: event.pinned ?? old.pinned,
    pinnedAt: event.pinnedAt ?? old.pinnedAt,
    lastMessageSenderId: senderId,
    lastMessageId: messageId ?? old.lastMessageId,
    lastMessageSeen: isOwn ? event.seen : (old.lastMessageSeen ?? false),
    archived: event.archived ?? false,
    archivedAt: event.archivedAt ?? null,
    relationshipStatus: event.relationshipStatus ?? old.relationshipStatus,
    friendRequestId: event.friendRequestId ?? old.friendRequestId,
  };
}
