/*
 * Turns a loosely shaped record into a conversation with fixed field names and types. Each field
 * is looked up under its known spellings, and the first one that is set wins. The person, the name
 * to show, the last message and the archive state have readers of their own, because they can
 * arrive in several shapes. A record without a usable peer id is rejected as a whole; other gaps
 * become empty, null or undefined values.
 */
import { flag, id, type Json, text } from "core/api/records";
import type { Contact } from "core/directory/contact";

/**
 * The type of relationshipStatus is derived from this list, so a new status needs adding only
 * here.
 */
const relationships = ["friend", "incoming_request", "outgoing_request", "none"] as const;

/** A conversation with one person, as a row of the inbox. */
export interface Conversation {
  peerUserId: number;
  peerUser: Contact | null;
  /** Name to show if `peerUser` is missing. */
  peerUserPreview: string;
  lastMessage: string;
  /**
   * Falls back to the time of reading if the record has no time, so it isn't empty.
   */
  lastMessageAt: string;
  lastMessageType?: string;
  unreadCount: number;
  muted: boolean;
  pinned: boolean;
  pinnedAt: string | null;
  lastMessageSenderId?: number;
  lastMessageId?: number;
  /** Whether the last message was read: an own one by the other person, theirs by the user. */
  lastMessageSeen?: boolean;
  /**
   * Undefined if the record says nothing about the archive, which differs from false.
   */
  archived?: boolean;
  archivedAt: string | null;
  relationshipStatus?: (typeof relationships)[number];
  /** The open friend request. Null once it is over. */
  friendRequestId?: number | null;
}

type Field = Json[string];

/** Returns the first value that is set. Servers and earlier app versions use different names for the same field. */
const first = (...values: Field[]): Field => values.find((value) => value !== undefined && value !== null);
/**
 * Only null and undefined are passed over. An empty text counts as set and ends the search, so the
 * order of the arguments decides.
 */
const words = (...values: Field[]): string => text(first(...values)).trim();
const isRecord = (value: Field): boolean => typeof value === "object" && value !== null;

/** Returns undefined if the record names no person. */
export function readConversation(record: Json): Conversation | undefined {
  const peerUserId = id(first(record.peerUserId, record.peer_user_id, record.userId));
  if (!peerUserId) return undefined;
  // The last message may be a plain text or a whole message. Only the latter can supply the
  // sender, id and read time below, and only where the record has no such field itself.
  const message = isRecord(record.lastMessage) ? record.lastMessage : undefined;
  return {
    peerUserId,
    peerUser: readPeer(record),
    peerUserPreview: readPreview(record),
    lastMessage: readLastMessage(record),
    lastMessageAt:
      words(record.lastMessageAt, record.last_message_at, record.updatedAt, record.updated_at) ||
      new Date().toISOString(),
    lastMessageType: words(record.lastMessageType, record.last_message_type) || undefined,
    unreadCount: id(first(record.unreadCount, record.unread_count)),
    muted: Boolean(record.muted),
    pinned: Boolean(record.pinned),
    pinnedAt: words(record.pinnedAt, record.pinned_at) || null,
    lastMessageSenderId:
      id(first(record.lastMessageSenderId, record.last_message_sender_id, message?.senderId)) || undefined,
    lastMessageId:
      id(first(record.lastMessageId, record.last_message_id, message?.id, message?.ID)) || undefined,
    lastMessageSeen: Boolean(first(record.lastMessageSeen, record.last_message_seen, message?.readAt)),
    archived: readArchived(record),
    archivedAt: words(record.archivedAt, record.archived_at) || null,
    relationshipStatus: readRelationship(first(record.relationshipStatus, record.relationship_status)),
    friendRequestId: id(first(record.friendRequestId, record.friend_request_id)) || undefined,
  };
}

/**
 * Statuses outside the list become undefined, so a value like "guru" from a newer server can't
 * reach code that expects one of the four.
 */
export function readRelationship(value: unknown): Conversation["relationshipStatus"] {
  return relationships.find((word) => word === text(value).trim());
}

function readPeer(record: Json): Contact | null {
  const peer =
    record.peerUser ||
    record.peer_user ||
    record.contact ||
    record.peerUserPreview ||
    record.peer_user_preview;
  // Only the first candidate present is examined. A preview that is just a name, such as "Vera",
  // has no id, so it yields null here and is left to readPreview.
  const ID = id(first(peer?.ID, peer?.id));
  if (!peer || !ID) return null;
  return {
    ID,
    karmicName: words(peer.karmicName, peer.karmic_name),
    spiritualName: words(peer.spiritualName, peer.spiritual_name),
    nickname: words(peer.nickname),
    nicknameDisplay: words(peer.nicknameDisplay, peer.nickname_display),
    email: words(peer.email),
    avatarUrl: words(peer.avatarUrl, peer.avatar_url),
    lastSeen: words(peer.lastSeen, peer.last_seen),
    identity: words(peer.identity),
    city: words(peer.city),
    country: words(peer.country),
    isDeleted: flag(peer.isDeleted) || undefined,
  };
}

function readPreview(record: Json): string {
  const preview = first(record.peerUserPreview, record.peer_user_preview);
  // A plain value is the name itself. An object is searched for a name, and without any preview
  // the optional chaining leads on to the record's own preview and title.
  if (!isRecord(preview) && preview !== undefined) return words(preview);
  return words(
    preview?.displayName,
    preview?.spiritualName,
    preview?.karmicName,
    record.preview,
    record.title,
  );
}

function readLastMessage(record: Json): string {
  const message = first(
    record.lastMessagePreview,
    record.last_message_preview,
    record.lastMessage,
    record.last_message,
  );
  // A whole message is reduced to its content: { content: "Hi" } gives "Hi".
  return isRecord(message) ? words(message?.content) : words(message);
}

function readArchived(record: Json): boolean | undefined {
  const archivedAt = first(record.archivedAt, record.archived_at);
  // An explicit flag outranks the time: archived: false with an archivedAt from earlier gives
  // false. With the time alone, its presence counts as true.
  const value = first(record.archived, record.isArchived, archivedAt);
  return value === undefined ? undefined : Boolean(value);
}
