import { infiniteQueryOptions, notifyManager, queryOptions } from "@tanstack/react-query";
import { ApiFailure } from "core/api/failure";
import type { Contact } from "core/directory/contact";
import { getTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { queryClient } from "core/query/queryClient";
import { dialog } from "core/ui/dialog";
import { chatInboxService } from "../inbox/chatInboxService";
import type { ChatMessage } from "../messages/ChatMessage";
import {
  type DisplayMessage,
  hasRenderableP2PMessagePayload,
  normalizeP2PMessage,
} from "../messages/DisplayMessage";
import { messageService } from "../messages/messageService";
import { clearSentDraft } from "./drafts";
import {
  addMessage,
  changeMessage,
  getNewestId,
  type MessagePages,
  type MessagesPage,
  markBreak,
  type OwnItem,
  renewNewest,
} from "./messagePages";

// Everything here names whose conversation it changes. So an answer that comes late finds its place, whatever is shown.

/** The signed-in person and the one they write to. */
export interface Pair {
  userId: number;
  peerId: number;
}

export const messagesQuery = ({ userId, peerId }: Partial<Pair>) =>
  infiniteQueryOptions({
    queryKey: [userId, "messages", peerId],
    queryFn: async ({ pageParam, queryKey }) => {
      const page = await loadPage({ userId, peerId } as Pair, pageParam);
      // What arrived live before the first answer isn't in it.
      const arrived = pageParam ? undefined : queryClient.getQueryData<MessagePages>(queryKey);
      return (arrived && renewNewest(arrived, page, 0).pages[0]) ?? page;
    },
    initialPageParam: undefined as number | undefined,
    getNextPageParam: ({ hasMore, nextBeforeId }: MessagesPage) => (hasMore && nextBeforeId) || undefined,
    // Asking for every page again would take minutes in a long conversation. `refreshMessages` asks for the newest.
    staleTime: "static",
    // The composer stays shut until this has ended, so a line that is too slow isn't tried again.
    retry: (failures, error) => failures < 2 && error instanceof ApiFailure && error.code === "ERR_NETWORK",
  });

export const ownItemsQuery = ({ userId, peerId }: Partial<Pair>) =>
  queryOptions({
    queryKey: [userId, "ownItems", peerId],
    queryFn: (): OwnItem[] => [],
    initialData: [],
    staleTime: "static",
    gcTime: Number.POSITIVE_INFINITY,
  });

async function loadPage({ userId, peerId }: Pair, beforeId?: number): Promise<MessagesPage> {
  const { items, hasMore, nextBeforeId } = await messageService.getMessagesHistory(peerId, 30, beforeId);
  const shown = items.filter(hasRenderableP2PMessagePayload);
  return { items: shown.map((message) => normalizeP2PMessage(message, userId)), hasMore, nextBeforeId };
}

const refreshing = new Map<string, Promise<void>>();

/** Asks for the newest messages: some may have been missed. Never fails, and runs once at a time. */
export function refreshMessages(pair: Pair): Promise<void> {
  const name = `${pair.userId}:${pair.peerId}`;
  const running = refreshing.get(name) ?? refresh(pair).finally(() => refreshing.delete(name));
  refreshing.set(name, running);
  return running;
}

async function refresh(pair: Pair): Promise<void> {
  const query = messagesQuery(pair);
  const known = queryClient.getQueryData(query.queryKey);
  try {
    if (!known) return void (await queryClient.fetchInfiniteQuery(query));
    const fresh = await loadPage(pair);
    queryClient.setQueryData(
      query.queryKey,
      (messages) => messages && renewNewest(messages, fresh, getNewestId(known)),
    );
  } catch (error) {
    log.failure("[ChatContext] failed to resync active conversation:", error);
  }
}

/** Adds a message to its conversation, unless that hasn't been opened: then the server gives it later. */
export function addStoredMessage(pair: Pair, message: ChatMessage): void {
  const { queryKey } = messagesQuery(pair);
  if (!queryClient.getQueryState(queryKey)) return;
  const item = normalizeP2PMessage(message, pair.userId);
  queryClient.setQueryData(queryKey, (messages = { pages: [], pageParams: [] }) =>
    addMessage(messages, item),
  );
}

/** Changes what has been loaded of a person's conversations. */
function changeMessages(userId: number, change: (messages: MessagePages) => MessagePages): void {
  queryClient.setQueriesData<MessagePages>(
    { queryKey: [userId, "messages"] },
    (messages) => messages && change(messages),
  );
}

/** Changes a stored message, or removes it when the change gives nothing. */
export function changeStoredMessage(
  userId: number,
  id: string,
  change: (message: DisplayMessage) => DisplayMessage | undefined,
): void {
  changeMessages(userId, (messages) => changeMessage(messages, id, change));
}

/** The line to the server came back: what was sent meanwhile is missing. */
export const noteBreak = (userId: number): void => changeMessages(userId, markBreak);

function changeOwnItems(pair: Pair, change: (items: OwnItem[]) => OwnItem[]): void {
  queryClient.setQueryData(ownItemsQuery(pair).queryKey, (items = []) => change(items));
}

/** Shows something that the server doesn't have, at the end of the conversation. */
export function addOwnItem(pair: Pair, item: DisplayMessage): void {
  const messages = queryClient.getQueryData(messagesQuery(pair).queryKey);
  const after = messages ? getNewestId(messages) : 0;
  changeOwnItems(pair, (items) => [...items, { item, after }]);
}

export function removeOwnItem(pair: Pair, id: string): void {
  changeOwnItems(pair, (items) => items.filter(({ item }) => item.id !== id));
}

export const getOwnItems = (pair: Pair): DisplayMessage[] =>
  (queryClient.getQueryData(ownItemsQuery(pair).queryKey) ?? []).map(({ item }) => item);

/**
 * Shows a message at once and sends it. The stored one takes its place, here and in the inbox. When that fails the item
 * stays: the caller decides what becomes of it.
 */
export async function deliver(
  userId: number,
  peer: Contact,
  item: DisplayMessage,
  send: () => Promise<ChatMessage>,
): Promise<void> {
  const pair = { userId, peerId: peer.ID };
  addOwnItem(pair, item);
  const message = await send();
  notifyManager.batch(() => {
    removeOwnItem(pair, item.id);
    addStoredMessage(pair, message);
  });
  void chatInboxService.upsertConversationFromMessage({
    currentUserId: userId,
    peerUserId: peer.ID,
    peerUser: peer,
    content: message.content || message.fileName || message.type,
    type: message.type,
    senderId: userId,
    messageId: message.ID,
    createdAt: message.CreatedAt,
    seen: false,
  });
}

/** The talk with the assistant in this conversation ends when the conversation is opened anew. */
export function dropQuestions(pair: Pair): void {
  changeOwnItems(pair, (items) => items.filter(({ item }) => item.status || item.uploading));
}

/** Sends a text. Tells whether it has arrived; one that hasn't stays in the conversation, marked as failed. */
export async function sendText(userId: number, peer: Contact, text: string): Promise<boolean> {
  const pair = { userId, peerId: peer.ID };
  // A second tap comes before the first one is drawn.
  if (getOwnItems(pair).some(({ status }) => status === "sending")) return false;
  const item: DisplayMessage = {
    id: `pending_${Date.now()}`,
    text,
    content: text,
    sender: "user",
    status: "sending",
    type: "text",
    createdAt: new Date().toISOString(),
  };
  try {
    await deliver(userId, peer, item, () => messageService.sendMessage(userId, peer.ID, text));
    clearSentDraft(pair, text);
    return true;
  } catch (error) {
    log.failure("Failed to send P2P message:", error);
    changeOwnItems(pair, (items) =>
      items.map((own) => (own.item.id === item.id ? { ...own, item: { ...item, status: "failed" } } : own)),
    );
    return false;
  }
}

/** Removes a message, on the server too if it has got there. */
export async function deleteMessage(pair: Pair, id: string): Promise<void> {
  if (getOwnItems(pair).some((item) => item.id === id)) return removeOwnItem(pair, id);
  try {
    await messageService.deleteMessage(Number(id));
  } catch (error) {
    log.failure("Failed to delete message:", error);
    const isGone = error instanceof ApiFailure && error.status === 404;
    if (!isGone) {
      const { t } = getTranslation();
      return dialog.alert({ title: t("common.error"), message: t("chat.deleteFailed") });
    }
  }
  changeStoredMessage(pair.userId, id, () => undefined);
}
