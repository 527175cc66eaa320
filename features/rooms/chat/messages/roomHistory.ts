import type { Json } from "core/api/records";
import type { RealtimeMessage } from "core/realtime";
import { type ChatMessage, readMessage } from "core/talk/ChatMessage";
import { type DisplayMessage, normalizeP2PMessage } from "core/talk/DisplayMessage";
import type { Talk } from "core/talk/drafts";
import { addToHistory, type History } from "core/talk/history";
import { messageService } from "features/chat";
import type { RoomId } from "../../roomService";

export const roomTalk = (userId: number | undefined, roomId: RoomId): Talk => ({
  userId,
  place: `room:${Number(roomId)}`,
});

export const roomHistory = (userId: number | undefined, roomId: RoomId): History => ({
  talk: roomTalk(userId, roomId),
  loadPage: async (beforeId) => {
    const page = await messageService.getRoomMessagesHistory(Number(roomId), 30, beforeId);
    const items = page.items.filter(({ ID }) => ID).map((message) => toItem(message, userId));
    return { ...page, items };
  },
});

/** Converts a message for the list. Only sender id 0 is the assistant: names can be chosen freely. */
function toItem(message: ChatMessage, userId = 0): DisplayMessage {
  const item = normalizeP2PMessage(message, userId);
  const sender = message.senderId === 0 ? "bot" : item.sender;
  return { ...item, sender, status: undefined, senderName: message.senderName };
}

/**
 * Adds a message that was just written in the room. Frames of its calls carry the room's id, too, but no message id.
 */
export function receiveRoomMessage(userId: number | undefined, roomId: RoomId, frame: RealtimeMessage): void {
  if (Number(frame.roomId) !== Number(roomId)) return;
  addRoomMessage(userId, roomId, readMessage(frame as unknown as Json));
}

export function addRoomMessage(userId: number | undefined, roomId: RoomId, message: ChatMessage): void {
  if (message.ID) addToHistory(roomHistory(userId, roomId), toItem(message, userId));
}
