import type { ChatMessage } from "core/talk/ChatMessage";
import {
  type DisplayMessage,
  hasRenderableP2PMessagePayload,
  normalizeP2PMessage,
} from "core/talk/DisplayMessage";
import type { Talk } from "core/talk/drafts";
import { addToHistory, changeHistories, type History } from "core/talk/history";
import { changeMessage, type MessageList } from "core/talk/messageList";
import { forgetMessages } from "features/notifications";
import { type MessageHistoryPage, messageService } from "../messages/messageService";

// All functions here take the conversation that they change, so a late response ends up in the right one, whatever is
// open.

/** The signed-in user and the other person. */
export interface Pair {
  userId: number;
  peerId: number;
}

export const talkWith = ({ userId, peerId }: Partial<Pair>): Talk => ({
  userId,
  place: peerId === undefined ? undefined : String(peerId),
});

/** Message history with a person. */
export const historyWith = (pair: Partial<Pair>): History => ({
  talk: talkWith(pair),
  loadPage: (beforeId) => loadPage(pair as Pair, beforeId),
});

async function loadPage({ userId, peerId }: Pair, beforeId?: number): Promise<MessageList> {
  const page = await messageService.getMessagesHistory(peerId, 30, beforeId);
  void forgetMissing({ userId, peerId }, page);
  const items = page.items
    .filter(hasRenderableP2PMessagePayload)
    .map((message) => normalizeP2PMessage(message, userId));
  return { ...page, items };
}

/** Removes notifications of messages that were deleted while this device was offline. */
function forgetMissing({ userId, peerId }: Pair, { items, hasMore }: MessageHistoryPage): Promise<void> {
  const ids = items.map(({ ID }) => ID);
  const [first, last] = [hasMore ? Math.min(...ids) : 0, Math.max(...ids)];
  const isMissing = (id: number) => id >= first && id <= last && !ids.includes(id);
  return forgetMessages(userId, ({ senderId, messageId }) => senderId === peerId && isMissing(messageId));
}

export const addStoredMessage = (pair: Pair, message: ChatMessage): void =>
  addToHistory(historyWith(pair), normalizeP2PMessage(message, pair.userId));

/** Adds the transcript to a voice message. */
export function addTranscript(userId: number, messageId: string, text: string): void {
  const change = (message: DisplayMessage) => ({
    ...message,
    mapData: { ...message.mapData, transcript: { text } },
  });
  changeHistories(userId, (list) => changeMessage(list, messageId, change));
}
