import { type Json, text } from "core/api/records";
import { personQuery } from "core/directory/personQuery";
import { log } from "core/log";
import { queryClient } from "core/query/queryClient";
import type { RealtimeMessage } from "core/realtime";
import { type ChatMessage, readMessage } from "core/talk/ChatMessage";
import {
  type DisplayMessage,
  hasRenderableP2PMessagePayload,
  normalizeP2PMessage,
} from "core/talk/DisplayMessage";
import { getPreviewText } from "core/talk/describeMessage";
import { catchUp, getMessages, noteMessage } from "core/talk/history";
import { hasMessage, isWhole } from "core/talk/messageList";
import { noteFriendship } from "features/friends";
import { forgetMessages } from "features/notifications";
import { chatInboxService } from "../inbox/chatInboxService";
import { readConversationUpdate, readFrameMessageId, readFramePeer } from "../inbox/conversationFrames";
import { type Announce, announceMessage } from "./announceMessage";
import { addStoredMessage, addTranscript, historyWith } from "./directMessages";
import { isReading } from "./reading";

/** Reads a message that the server's assistant sends on its own, outside rooms. Returns undefined for other frames. */
export function readAssistantMessage(frame: RealtimeMessage): DisplayMessage | undefined {
  if (frame.senderId !== 0 || frame.roomId) return undefined;
  const message = readMessage(frame as unknown as Json);
  return hasRenderableP2PMessagePayload(message)
    ? { ...normalizeP2PMessage(message, 0), sender: "bot", status: undefined }
    : undefined;
}

/** Applies a WebSocket frame to the conversations and the inbox of the signed-in user. */
export function receiveFrame(userId: number, frame: RealtimeMessage, announce: Announce): void {
  log.info(`📨 WebSocket message received: ${frame.type}`);
  const record = frame as unknown as Json;
  if (frame.type === "conversation_updated") updateConversation(userId, frame);
  else if (frame.type === "message_read") noteRead(userId, frame);
  else if (frame.type === "message_transcription_updated") readTranscript(userId, record);
  else if (frame.type === "delete_message") forgetMessage(userId, text(frame.messageId));
  else if (frame.type !== "typing") void receiveMessage(userId, readMessage(record), announce);
}

function forgetMessage(userId: number, id: string): void {
  noteMessage(userId, id, "deleted");
  void forgetMessages(userId, ({ messageId }) => messageId === Number(id));
}

function updateConversation(userId: number, frame: RealtimeMessage): void {
  const update = readConversationUpdate(frame, userId);
  if (!update) return;
  const pair = { userId, peerId: update.peerUserId };
  const changes = isReading(pair) ? { ...update.changes, unreadCount: 0 } : update.changes;
  void chatInboxService.updateConversationPatch(pair.peerId, changes);
  const { relationshipStatus, peerUserPreview } = changes;
  if (relationshipStatus) {
    const person = { ID: pair.peerId, spiritualName: peerUserPreview };
    void noteFriendship(queryClient, userId, person, relationshipStatus);
  }
  // A conversation that hasn't been opened yet is loaded when it is.
  const list = getMessages(historyWith(pair));
  const isKnown = update.messageId !== undefined && list && hasMessage(list, String(update.messageId));
  if (list && isWhole(list) && !isKnown) catchUp(historyWith(pair));
}

/** The other person has read one of the user's messages. That doesn't mark their messages as read. */
function noteRead(userId: number, frame: RealtimeMessage): void {
  const peerId = readFramePeer(frame, userId);
  const messageId = readFrameMessageId(frame);
  if (!peerId) return;
  void chatInboxService.markLastMessageSeen(peerId, messageId);
  if (messageId) noteMessage(userId, String(messageId), "seen");
}

function readTranscript(userId: number, { messageId, transcript, mapData }: Json): void {
  const written = mapData?.transcript ?? transcript;
  if (written) addTranscript(userId, text(mapData?.messageId ?? messageId), text(written.text));
}

async function receiveMessage(userId: number, message: ChatMessage, announce: Announce): Promise<void> {
  const { ID, senderId, recipientId = 0, roomId } = message;
  const isOwn = senderId === userId;
  const peerId = isOwn ? recipientId : senderId;
  const isBetweenThem = (isOwn || recipientId === userId) && peerId > 0 && peerId !== userId;
  if (!ID || roomId || !isBetweenThem || !hasRenderableP2PMessagePayload(message)) return;
  const pair = { userId, peerId };
  const isSeen = isReading(pair);
  addStoredMessage(pair, message);
  const conversation = await chatInboxService.upsertConversationFromMessage({
    currentUserId: userId,
    peerUserId: peerId,
    peerUser: queryClient.getQueryData(personQuery(userId, peerId).queryKey),
    content: getPreviewText(message),
    type: message.type,
    senderId,
    messageId: ID,
    createdAt: message.CreatedAt,
    markUnread: !isOwn && !isSeen,
    seen: false,
  });
  if (!isOwn && !isSeen) await announceMessage(userId, message, conversation, announce);
}
