import { queryOptions, useIsFetching } from "@tanstack/react-query";
import { ApiFailure } from "core/api/failure";
import { log } from "core/log";
import { queryClient } from "core/query/queryClient";
import type { ChatMessage } from "../messages/ChatMessage";
import {
  type DisplayMessage,
  hasRenderableP2PMessagePayload,
  normalizeP2PMessage,
} from "../messages/DisplayMessage";
import { messageService } from "../messages/messageService";
import {
  addMessage,
  addOlder,
  changeMessage,
  forgetOlder,
  getNewestId,
  type MessageList,
  markBreak,
  renewNewest,
} from "./messageList";

// Everything here names whose conversation it changes. So an answer that comes late finds its place, whatever is shown.

/** The signed-in person and the one they write to. */
export interface Pair {
  userId: number;
  peerId: number;
}

/** The messages with a person. Read again it brings the newest ones and keeps the older ones that were loaded. */
export const messagesQuery = (pair: Partial<Pair>) =>
  queryOptions({
    queryKey: [pair.userId, "messages", pair.peerId],
    queryFn: async ({ queryKey }): Promise<MessageList> => {
      const before = queryClient.getQueryData<MessageList>(queryKey);
      const newest = await loadPage(pair as Pair);
      const now = queryClient.getQueryData<MessageList>(queryKey);
      return now ? renewNewest(now, newest, before ? getNewestId(before) : 0) : newest;
    },
    // The composer stays shut until the first messages are there, so a line that is too slow isn't tried again.
    retry: (failures, error) => failures < 2 && error instanceof ApiFailure && error.code === "ERR_NETWORK",
  });

const olderQuery = (pair: Partial<Pair>, beforeId = 0) =>
  queryOptions({
    queryKey: [pair.userId, "olderMessages", pair.peerId],
    queryFn: () => loadPage(pair as Pair, beforeId),
    staleTime: 0,
  });

async function loadPage({ userId, peerId }: Pair, beforeId?: number): Promise<MessageList> {
  const { items, hasMore, nextBeforeId } = await messageService.getMessagesHistory(peerId, 30, beforeId);
  const shown = items.filter(hasRenderableP2PMessagePayload);
  return { items: shown.map((message) => normalizeP2PMessage(message, userId)), hasMore, nextBeforeId };
}

/** Asks for the newest messages: some may have been missed. Never fails, and runs once at a time. */
export async function refreshMessages(pair: Pair): Promise<void> {
  try {
    await queryClient.fetchQuery({ ...messagesQuery(pair), staleTime: 0 });
  } catch (error) {
    log.failure("[ChatContext] failed to resync active conversation:", error);
  }
}

export async function loadOlderMessages(pair: Pair): Promise<void> {
  const { queryKey } = messagesQuery(pair);
  const beforeId = queryClient.getQueryData(queryKey)?.nextBeforeId;
  if (!beforeId) return;
  try {
    const older = await queryClient.fetchQuery(olderQuery(pair, beforeId));
    // The list may begin elsewhere by now.
    queryClient.setQueryData(queryKey, (list) =>
      list?.nextBeforeId === beforeId ? addOlder(list, older) : list,
    );
  } catch (error) {
    log.failure("Failed to load older messages:", error);
  }
}

export function useIsLoadingOlder(pair: Partial<Pair>): boolean {
  return useIsFetching({ queryKey: olderQuery(pair).queryKey }) > 0;
}

/** Adds a message to its conversation, unless that hasn't been opened: then the server gives it later. */
export function addStoredMessage(pair: Pair, message: ChatMessage): void {
  const { queryKey } = messagesQuery(pair);
  if (!queryClient.getQueryState(queryKey)) return;
  const item = normalizeP2PMessage(message, pair.userId);
  queryClient.setQueryData(queryKey, (list) => addMessage(list, item));
}

export function forgetOlderMessages(pair: Pair): void {
  queryClient.setQueryData(messagesQuery(pair).queryKey, (list) => list && forgetOlder(list));
}

/** Changes what has been loaded of a person's conversations. */
function changeLists(userId: number, change: (list: MessageList) => MessageList): void {
  queryClient.setQueriesData<MessageList>({ queryKey: [userId, "messages"] }, (list) => list && change(list));
}

/** Changes a stored message, or removes it when the change gives nothing. */
export function changeStoredMessage(
  userId: number,
  id: string,
  change: (message: DisplayMessage) => DisplayMessage | undefined,
): void {
  changeLists(userId, (list) => changeMessage(list, id, change));
}

/** Shows what is said in a voice message. */
export function addTranscript(userId: number, messageId: string, text: string): void {
  changeStoredMessage(userId, messageId, (message) => ({
    ...message,
    mapData: { ...message.mapData, transcript: { text } },
  }));
}

/** The line to the server came back: what was sent meanwhile is missing. */
export const noteBreak = (userId: number): void => changeLists(userId, markBreak);
