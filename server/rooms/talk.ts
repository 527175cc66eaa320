/*
 * Stores the messages of rooms, pages through them and delivers new ones. A user's text enters
 * through `say`, which saves it with `add`, hands it to `#deliver` and may plan an answer; the
 * assistant's reply later takes the same two steps. Rows become chat messages in `#toMessage`
 * alone, where a sender of NULL turns into the assistant's 0.
 */
import type { User } from "core/session/user";
import type { ChatMessage } from "core/talk/ChatMessage";
import type { MessageHistoryPage } from "features/chat";
import { answerInRoom } from "../assistant/answerInRoom";
import { nameOf } from "../core/accounts";
import type { Core } from "../core/core";
import type { Push } from "../core/pushes";
import { type Language, say } from "../core/texts";

/** The assistant's `senderId`. */
const assistant = 0;
/**
 * Delay in ms before work on an answer starts.
 */
const thinking = 1500;

interface Row {
  id: number;
  room: number;
  sender: number | null;
  type: string;
  content: string;
  /**
   * JSON with the file's name, size and the like; null for texts.
   */
  file: string | null;
  createdAt: number;
  /**
   * JSON from the sender's account; null for the assistant and for deleted accounts.
   */
  profile: string | null;
}

type NewMessage = Pick<ChatMessage, "senderId" | "type" | "content"> &
  Partial<Pick<ChatMessage, "fileName" | "fileSize" | "mimeType" | "duration">>;

/** The messages in rooms. */
export class RoomTalk {
  constructor(readonly core: Core) {
    core.db.exec(`
      CREATE TABLE IF NOT EXISTS room_messages (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        room INTEGER NOT NULL REFERENCES rooms ON DELETE CASCADE,
        sender INTEGER,
        type TEXT NOT NULL,
        content TEXT NOT NULL,
        file TEXT,
        createdAt INTEGER NOT NULL
      );
      CREATE INDEX IF NOT EXISTS messages_of_room ON room_messages (room, id);
    `);
    // Messages stay when their sender deletes the account, so that the conversation can still be followed.
    core.db.changeColumn("room_messages", "sender INTEGER");
  }

  /** Without a sender, it is from the assistant. */
  add(room: number, message: NewMessage, at = this.core.clock.now()): ChatMessage {
    const { senderId, type, content, ...file } = message;
    const { id } = this.core.db.insert("room_messages", {
      room,
      sender: senderId === assistant ? null : senderId,
      type,
      content,
      file: type === "text" ? null : JSON.stringify(file),
      createdAt: at,
    });
    // Reads the row back, so that a new message has the same form as one from the history, with
    // the sender's name and a formatted time.
    return this.#list("room_messages.id = ?2", 1, id)[0] as ChatMessage;
  }

  /** A page of messages, newest page first, each page in chronological order. URLs of files are absolute. */
  read(
    room: number,
    language: Language,
    { limit, before = 0, origin = "" }: { limit: number; before?: number; origin?: string },
  ): MessageHistoryPage {
    // `before` = 0 starts at the newest message. The limit takes ?1 in `#list`, so the room is ?2.
    const condition = "room = ?2 AND (?3 = 0 OR room_messages.id < ?3)";
    // Asks for one message more than the page holds: if it turns up, there are older ones.
    const found = this.#list(condition, limit + 1, room, before);
    const nameOfSender = ({ senderId, senderName }: ChatMessage) =>
      senderId === assistant ? undefined : (senderName ?? say(language, "Deleted account"));
    // Must cut before reversing: the rows come newest first, so the extra one at the end is the
    // oldest.
    const items = found
      .slice(0, limit)
      .reverse()
      .map((item) => ({
        ...item,
        senderName: nameOfSender(item),
        content: item.type === "text" ? item.content : origin + item.content,
      }));
    const hasMore = found.length > limit;
    // With IDs 1 to 5 and a limit of 2, 5, 4 and 3 are found, the page is 4, 5 and the next
    // `before` is 4. That page is 2, 3.
    return { items, hasMore, nextBeforeId: hasMore ? (items[0]?.ID ?? null) : null };
  }

  /** Sends a text message to the room. If the assistant is enabled, it answers questions. */
  say(user: User, room: number, content: string, language: Language): ChatMessage {
    const { clock, invites, rooms } = this.core;
    const message = this.add(room, { senderId: user.ID, type: "text", content });
    invites.activate(user.ID);
    this.#deliver(message);
    if (rooms.get(room).aiEnabled && content.includes("?"))
      clock.plan(clock.now() + thinking, () =>
        // No retry: a late answer would be useless.
        this.#answer(user, message, language).catch((error) => console.error("The assistant failed:", error)),
      );
    return message;
  }

  /**
   * Reads the history when the delay is over, so it includes the question itself and anything
   * written since. The filter runs after the limit, so fewer than 10 texts may remain.
   */
  async #answer(user: User, { roomId = 0, content }: ChatMessage, language: Language) {
    const before = this.read(roomId, language, { limit: 10 }).items.filter(({ type }) => type === "text");
    const answer = await answerInRoom(this.core, { asker: user, question: content, before, language });
    // Checked after the wait, as the room may have been deleted while the model was working.
    if (answer && this.core.rooms.list("id = ?", roomId).length > 0)
      this.#deliver(this.add(roomId, { senderId: assistant, type: "text", content: answer }));
  }

  /** Sends the message to all members' devices, including the sender's, and a push to those that are offline. */
  #deliver(message: ChatMessage) {
    const { live, people, pushes, rooms } = this.core;
    const { roomId = 0, senderId, senderName = "", content } = message;
    const { name } = rooms.get(roomId);
    const isNeeded = rooms.isNeeded(roomId);
    // An empty sender name is dropped, so the assistant's push shows its text without a leading
    // colon.
    const push: Push = {
      notification: { title: name, body: [senderName, content.slice(0, 300)].filter(Boolean).join(": ") },
      data: { type: "room_message", roomId: String(roomId), roomName: name },
    };
    for (const { user } of rooms.membersOf(roomId)) {
      live.send(user, { ...message });
      // Skips only the push; the live message has already gone out to this member.
      if (user === senderId || !(isNeeded || people.maySee(user, senderId))) continue;
      pushes.send(user, push, live.sessionsOf(user));
    }
  }

  /** Newest first. The condition's values begin at ?2. */
  #list(condition: string, limit: number, ...values: number[]): ChatMessage[] {
    // The left join keeps messages that have no matching account. The condition becomes part of
    // the SQL text, so callers pass fixed strings and hand over the values separately.
    const rows = this.core.db.all<Row>(
      `SELECT room_messages.*, profile FROM room_messages LEFT JOIN users ON users.id = sender
       WHERE ${condition} ORDER BY room_messages.id DESC LIMIT ?1`,
      limit,
      ...values,
    );
    return rows.map((row) => this.#toMessage(row));
  }

  #toMessage({ id, room, sender, type, content, file, createdAt, profile }: Row): ChatMessage {
    return {
      ID: id,
      roomId: room,
      senderId: sender ?? assistant,
      senderName: profile ? nameOf(JSON.parse(profile)) : undefined,
      type,
      content,
      ...(file ? JSON.parse(file) : {}),
      CreatedAt: this.core.clock.stamp(createdAt),
    };
  }
}
