import { queryClient } from "core/query/queryClient";
import type { ChatMessage } from "core/talk/ChatMessage";
import {
  type DisplayMessage,
  hasRenderableP2PMessagePayload,
  normalizeP2PMessage,
} from "core/talk/DisplayMessage";
import type { Talk } from "core/talk/drafts";
import { addToHistory, changeHistory, type History, historyQuery } from "core/talk/history";
import { changeMessage, forgetOlder, type MessageList, markBreak } from "core/talk/messageList";
import { messageService } from "../messages/messageService";

// Everything here names whose conversation it changes. So an answer that comes late finds its place, whatever is shown.

/** The signed-in person and the one they write to. */
export interface Pair {
  userId: number;
  peerId: number;
}

export const talkWith = ({ userId, peerId }: Partial<Pair>): Talk => ({
  userId,
  place: peerId === undefined ? undefined : String(peerId),
});

/** The messages with a person. */
export const historyWith = (pair: Partial<Pair>): History => ({
  talk: talkWith(pair),
  queryKey: [pair.userId, "messages", pair.peerId],
  loadPage: (beforeId) => loadPage(pair as Pair, beforeId),
  failures: {
    newest: "[ChatContext] failed to resync active conversation:",
    older: "Failed to load older messages:",
  },
});

export const messagesQuery = (pair: Partial<Pair>) => historyQuery(historyWith(pair));

async function loadPage({ userId, peerId }: Pair, beforeId?: number): Promise<MessageList> {
  const { items, hasMore, nextBeforeId } = await messageService.getMessagesHistory(peerId, 30, beforeId);
  const shown = items.filter(hasRenderableP2PMessagePayload);
  return { items: shown.map((message) => normalizeP2PMessage(message, userId)), hasMore, nextBeforeId };
}

export const addStoredMessage = (pair: Pair, message: ChatMessage): void =>
  addToHistory(historyWith(pair), normalizeP2PMessage(message, pair.userId));

export const forgetOlderMessages = (pair: Pair): void => changeHistory(historyWith(pair), forgetOlder);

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
