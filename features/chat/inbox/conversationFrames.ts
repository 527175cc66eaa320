/*
 * Turns loosely typed realtime frames into the other person's ID, a message ID and a partial
 * conversation. The user's own ID is needed to tell the two sides apart; without another person
 * there is no update at all. In the changes, undefined means that the frame says nothing about a
 * field, whereas null, false, 0 and an empty last message are real values, so a reader must not
 * mix them up.
 */
import { id, text } from "core/api/records";
import type { RealtimeMessage } from "core/realtime";
import { type Conversation, readRelationship } from "./Conversation";

interface ConversationUpdate {
  peerUserId: number;
  messageId?: number;
  /** Only the fields that the frame carries. */
  changes: Partial<Conversation>;
}

/** Returns the other person of the conversation that a frame is about. */
export function readFramePeer(frame: RealtimeMessage, userId: number): number | undefined {
  // The order decides if several IDs qualify. For user 100, a frame with sender 100 and recipient
  // 5 gives 5.
  const others = [frame.peerUserId, frame.senderId, frame.recipientId].map(id);
  return others.find((other) => other > 0 && other !== userId);
}

export const readFrameMessageId = (frame: RealtimeMessage): number | undefined =>
  id(frame.messageId) || id(frame.id) || undefined;

/** Reads a frame "conversation_updated". */
export function readConversationUpdate(
  frame: RealtimeMessage,
  userId: number,
): ConversationUpdate | undefined {
  const peerUserId = readFramePeer(frame, userId);
  if (!peerUserId) return undefined;
  const messageId = readFrameMessageId(frame);
  // An empty `lastMessage` is kept and doesn't fall back to `content`.
  const lastMessage = frame.lastMessage ?? frame.content;
  // `lastMessageSeen` is true or undefined: a frame without `readAt` doesn't take back ticks.
  return {
    peerUserId,
    messageId,
    changes: {
      peerUserPreview: text(frame.peerUserPreview).trim() || undefined,
      lastMessage: lastMessage === undefined ? undefined : text(lastMessage).trim(),
      lastMessageAt: text(frame.lastMessageAt) || text(frame.createdAt) || undefined,
      lastMessageType: text(frame.lastMessageType) || undefined,
      lastMessageSenderId: id(frame.senderId) || undefined,
      lastMessageId: messageId,
      lastMessageSeen: frame.readAt ? true : undefined,
      unreadCount: typeof frame.unreadCount === "number" ? frame.unreadCount : undefined,
      muted: readFlag(frame.muted),
      pinned: readFlag(frame.pinned),
      pinnedAt: readTime(frame.pinnedAt),
      archived: readFlag(frame.archived),
      archivedAt: readTime(frame.archivedAt),
      relationshipStatus: readRelationship(frame.relationshipStatus),
      friendRequestId: frame.friendRequestId === null ? null : id(frame.friendRequestId) || undefined,
    },
  };
}

/**
 * Keeps false, which `|| undefined` would lose.
 */
const readFlag = (value: unknown): boolean | undefined => (typeof value === "boolean" ? value : undefined);

/** Null means that the state is over, undefined that it hasn't changed. */
const readTime = (value: unknown): string | null | undefined =>
  value === null ? null : text(value) || undefined;
