import type { ChatMessage } from "core/talk/ChatMessage";
import type { ChatPreference, Conversation } from "features/chat";
import { nameOf } from "../core/accounts";
import type { Core } from "../core/core";
import type { Database, Value } from "../core/database";
import type { Input } from "../core/input";
import type { Frame } from "../core/live";
import { Refusal } from "../core/refusal";
import { type Language, preferredLanguage, say, type Text } from "../core/texts";
import { matchesSearch } from "../core/words";
import type { Messages } from "./store";

/** A conversation as one of the two users sees it. */
interface Row {
  peer: number;
  muted: number;
  pinnedAt: number | null;
  archivedAt: number | null;
  /** When the last message arrived, even if it was deleted since. */
  openedAt: number | null;
  /** When a friend request was sent, if it is still pending. */
  askedAt: number | null;
  /** null if all messages were deleted. */
  lastMessage: number | null;
  isFriend: number;
  received: number | null;
  sent: number | null;
}

export function createConversationTable(db: Database) {
  db.exec(`
    CREATE TABLE IF NOT EXISTS conversations (
      user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      peer INTEGER NOT NULL,
      muted INTEGER NOT NULL DEFAULT 0,
      pinnedAt INTEGER,
      archivedAt INTEGER,
      PRIMARY KEY (user, peer)
    ) WITHOUT ROWID;
  `);
  db.changeColumn("conversations", "peer INTEGER NOT NULL");
  // A row alone doesn't mean that the two have talked: it also stores whether the chat is muted.
  db.addColumn("conversations", "openedAt INTEGER");
}

const describe = (pairs: string) => `
  SELECT * FROM (
    SELECT peer, muted, pinnedAt, archivedAt, openedAt,
      (SELECT id FROM messages WHERE one = min(c.user, c.peer) AND other = max(c.user, c.peer) ORDER BY id DESC LIMIT 1)
        AS lastMessage,
      EXISTS (SELECT 1 FROM friendships WHERE user = c.user AND friend = c.peer) AS isFriend,
      (SELECT id FROM friendship_requests WHERE receiver = c.user AND sender = c.peer) AS received,
      (SELECT createdAt FROM friendship_requests
        WHERE (sender, receiver) IN (VALUES (c.user, c.peer), (c.peer, c.user))) AS askedAt,
      (SELECT id FROM friendship_requests WHERE sender = c.user AND receiver = c.peer) AS sent
    FROM ${pairs}
  )`;
const conversationsOf = describe(`(
  SELECT user, peer FROM conversations WHERE user = ?1
  UNION SELECT receiver, sender FROM friendship_requests WHERE receiver = ?1
  UNION SELECT sender, receiver FROM friendship_requests WHERE sender = ?1) c
  LEFT JOIN conversations USING (user, peer)`);
/** Also works for two users without a conversation, who can have a pending friend request. */
const pair = describe("(SELECT ?1 AS user, ?2 AS peer) c LEFT JOIN conversations USING (user, peer)");

const hasOpened = "coalesce(openedAt, lastMessage) IS NOT NULL";
const filters = {
  all: `archivedAt IS NULL AND ${hasOpened}`,
  unread: `archivedAt IS NULL AND EXISTS (
    SELECT 1 FROM messages WHERE recipient = ?1 AND sender = peer AND readAt IS NULL)`,
  pinned: `archivedAt IS NULL AND pinnedAt IS NOT NULL AND ${hasOpened}`,
  requests: `archivedAt IS NULL AND NOT isFriend AND (askedAt IS NOT NULL OR ${hasOpened})
    AND peer IN (SELECT id FROM users)`,
  archived: `archivedAt IS NOT NULL AND ${hasOpened}`,
};

/** The users' inboxes. */
export class Conversations {
  constructor(
    readonly core: Core,
    readonly messages: Messages,
  ) {}

  /** Called for each new message: creates the conversation for both users, or takes it out of their archives. */
  open(one: number, other: number) {
    this.core.db.run(
      `INSERT INTO conversations (user, peer, openedAt) VALUES (?1, ?2, ?3), (?2, ?1, ?3)
       ON CONFLICT DO UPDATE SET archivedAt = NULL, openedAt = ?3`,
      one,
      other,
      this.core.clock.now(),
    );
  }

  list(user: number, input: Input, language: Language) {
    const limit = Math.min(input.optionalId("limit") ?? 50, 100);
    const filter = input.choice("filter", ["all", "unread", "pinned", "requests", "archived"]);
    const after = readCursor(input.text("cursor", 50));
    const rows = this.core.db.all<Row>(
      `${conversationsOf} WHERE ${filters[filter]}
       AND (?2 = '[]' OR EXISTS (SELECT 1 FROM users WHERE id = peer AND ${matchesSearch("search", "?2")})
         OR EXISTS (SELECT 1 FROM messages WHERE id = lastMessage AND ${matchesSearch("search", "?2")}))
       AND (?5 = 0 OR (pinnedAt IS NOT NULL, coalesce(lastMessage, 0), peer) < (?3, ?4, ?5))
       ORDER BY pinnedAt IS NOT NULL DESC, coalesce(lastMessage, 0) DESC, peer DESC LIMIT ?6`,
      user,
      input.words("q"),
      ...after,
      limit + 1,
    );
    const items = rows.slice(0, limit);
    const hasMore = rows.length > limit;
    const end = items.at(-1);
    return {
      items: items.map((row) => {
        const { lastMessage: lastMessagePreview, ...item } = this.#describe(user, row, language);
        return { ...item, lastMessagePreview };
      }),
      hasMore,
      nextCursor:
        hasMore && end ? `${end.pinnedAt === null ? 0 : 1}:${end.lastMessage ?? 0}:${end.peer}` : null,
    };
  }

  isMuted(user: number, peer: number): boolean {
    return !!this.core.db.get(
      "SELECT 1 FROM conversations WHERE user = ? AND peer = ? AND muted",
      user,
      peer,
    );
  }

  /** Changes only the preferences that were sent: `muted`, `pinned` or `archived`. */
  setPreference(user: number, peer: number, input: Input): ChatPreference {
    const { clock, db } = this.core;
    const sql = "INSERT OR IGNORE INTO conversations (user, peer) SELECT ?, id FROM users WHERE id = ?";
    db.run(sql, user, peer);
    const set = (column: string, value: Value) =>
      db.run(`UPDATE conversations SET ${column} = ? WHERE user = ? AND peer = ?`, value, user, peer);
    const since = (name: string) => (input.flag(name) ? clock.now() : null);
    if (input.has("muted")) set("muted", input.flag("muted"));
    if (input.has("pinned")) set("pinnedAt", since("pinned"));
    if (input.has("archived")) set("archivedAt", since("archived"));
    const row = db.get<Row>("SELECT * FROM conversations WHERE user = ? AND peer = ?", user, peer);
    if (!row) throw new Refusal(404, "This person is no longer here");
    return this.#readPreference(row);
  }

  /** For an account that is being deleted. Conversations in which only the leaver has written are removed. */
  close(leaver: number) {
    const { db, live } = this.core;
    // Refreshes open chats, so that nobody goes on writing to a deleted account.
    for (const { user } of db.all<{ user: number }>("SELECT user FROM conversations WHERE peer = ?", leaver))
      for (const key of ["person", "talk", "conversations"]) live.tellChange(user, key);
    db.run(
      `DELETE FROM conversations WHERE peer = ?1
       AND NOT EXISTS (SELECT 1 FROM messages WHERE sender = conversations.user AND recipient = ?1)`,
      leaver,
    );
  }

  /** Sends the conversation's state to the user's devices. */
  notify(user: number, peer: number) {
    if (this.core.accounts.find(user)) this.core.live.send(user, this.createFrame(user, peer));
  }

  createFrame(user: number, peer: number): Frame {
    const row = this.core.db.get<Row>(pair, user, peer) as Row;
    const language = preferredLanguage(this.core.accounts.get(user).language);
    const message = row.lastMessage === null ? undefined : this.messages.find(row.lastMessage);
    return {
      type: "conversation_updated",
      ...this.#describe(user, row, language),
      peerUser: undefined,
      messageId: message?.ID,
      senderId: message?.senderId,
      recipientId: message?.recipientId,
      readAt: message?.readAt,
    };
  }

  #readPreference({ muted, pinnedAt, archivedAt }: Row): ChatPreference {
    const stamp = (time: number | null) => (time === null ? null : this.core.clock.stamp(time));
    return {
      muted: muted === 1,
      pinned: pinnedAt !== null,
      pinnedAt: stamp(pinnedAt),
      archived: archivedAt !== null,
      archivedAt: stamp(archivedAt),
    };
  }

  #describe(user: number, row: Row, language: Language): Conversation {
    const peerUser = this.core.contacts.describe(user, row.peer, language) ?? null;
    const message = row.lastMessage === null ? undefined : this.messages.find(row.lastMessage);
    const openedAt = row.openedAt ?? row.askedAt;
    return {
      peerUserId: row.peer,
      peerUser,
      peerUserPreview: peerUser ? nameOf(peerUser) : "",
      lastMessage: message ? summarise(message, language) : "",
      lastMessageAt: message?.CreatedAt ?? (openedAt ? this.core.clock.stamp(openedAt) : ""),
      lastMessageType: message?.type,
      lastMessageSenderId: message?.senderId,
      lastMessageId: message?.ID,
      lastMessageSeen: message?.readAt !== undefined,
      unreadCount: this.messages.countUnread(user, row.peer),
      ...this.#readPreference(row),
      relationshipStatus: peerUser?.isDeleted ? undefined : relationshipOf(row),
      friendRequestId: row.received ?? row.sent,
    };
  }
}

function relationshipOf({ isFriend, received, sent }: Row): Conversation["relationshipStatus"] {
  if (isFriend) return "friend";
  if (received) return "incoming_request";
  return sent ? "outgoing_request" : "none";
}

/** The cursor names the last conversation of a page: whether it is pinned, its last message and the other user. */
function readCursor(cursor: string): [isPinned: number, message: number, peer: number] {
  const [isPinned, message, peer] = cursor.split(":").map(Number);
  return [isPinned || 0, message || 0, peer || 0];
}

const kinds: Record<string, Text> = {
  image: "Photo",
  audio: "Voice message",
  video: "Video",
  video_circle: "Video message",
  contact_card: "Contact",
};

/** A one-line preview, for inboxes and pushes. */
export function summarise({ type, content, fileName, mapData }: ChatMessage, language: Language): string {
  if (type === "text") return content.trim().slice(0, 300);
  const kind = kinds[type];
  const { contact } = mapData ?? {};
  if (contact) return `${say(language, "Contact")}: ${contact.spiritualName || contact.karmicName}`;
  return kind ? say(language, kind) : (fileName ?? "");
}
