/*
 * Stores the messages between two users in one table and turns its rows into the messages that the
 * app knows. Whatever is written gets its search text from the same function, at insertion, after
 * a transcription and when the index is rebuilt, so the three agree. Whole messages are read
 * through one conversion, which parses the JSON and formats the times. Nothing here asks whether a
 * user may read, write or delete, and nobody is told of a change: that is up to the callers. The
 * table has to be created before the class is used.
 */
import type { ChatMessage } from "core/talk/ChatMessage";
import type { Core } from "../core/core";
import type { Database, Value } from "../core/database";
import { reindexSearch, toSearchText } from "../core/words";

/**
 * Without `undefined`, so that `setTranscript` can build a value that certainly exists.
 */
type MapData = NonNullable<ChatMessage["mapData"]>;

/**
 * What a caller has to know about a message before it is stored. The id and the time are missing
 * because `add` provides them. Even `content` is optional: a contact card has none, and `add` then
 * stores an empty string.
 */
export interface NewMessage
  extends Partial<
    Pick<ChatMessage, "content" | "fileName" | "fileSize" | "mimeType" | "duration" | "mapData">
  > {
  senderId: number;
  recipientId: number;
  type: string;
}

/**
 * A row as SQLite returns it: empty columns are null, `mapData` is JSON text and times are numbers
 * from the server's clock. `SELECT *` also brings `search`, `one` and `other`, which aren't listed
 * since `#toMessage` doesn't need them.
 */
interface Row {
  id: number;
  sender: number;
  recipient: number;
  type: string;
  content: string;
  fileName: string | null;
  fileSize: number | null;
  mimeType: string | null;
  duration: number | null;
  mapData: string | null;
  createdAt: number;
  /**
   * Null means unread. The counting, the marking and the partial index all depend on this.
   */
  readAt: number | null;
}

/**
 * Can run at every start, as existing tables and indexes are left alone. SQLite computes `one` and
 * `other` itself: from 9 to 4 and from 4 to 9 both give 4 and 9, so one index finds both
 * directions of a conversation in the order of ids. AUTOINCREMENT keeps the ids of deleted
 * messages from being used again, so that a later message has a higher id; the paging relies on
 * it. The second index holds unread messages only and so stays small.
 */
export function createMessageTables(db: Database) {
  db.exec(`
    CREATE TABLE IF NOT EXISTS messages (
      id INTEGER PRIMARY KEY AUTOINCREMENT,
      sender INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      recipient INTEGER NOT NULL,
      type TEXT NOT NULL,
      content TEXT NOT NULL,
      fileName TEXT,
      fileSize INTEGER,
      mimeType TEXT,
      duration REAL,
      mapData TEXT,
      search TEXT NOT NULL,
      createdAt INTEGER NOT NULL,
      readAt INTEGER,
      one INTEGER AS (min(sender, recipient)) STORED,
      other INTEGER AS (max(sender, recipient)) STORED
    );
    CREATE INDEX IF NOT EXISTS messages_of_pair ON messages (one, other, id);
    CREATE INDEX IF NOT EXISTS unread_messages ON messages (recipient, sender) WHERE readAt IS NULL;
  `);
  // Deleting an account deletes the user's own messages, not those sent to them.
  db.changeColumn("messages", "recipient INTEGER NOT NULL");
}

/** SQL condition on `messages`: ?1 and ?2 are the two users, in any order. */
const areBetween = "one = min(?1, ?2) AND other = max(?1, ?2)";

/** Messages between two users. */
export class Messages {
  constructor(readonly core: Core) {
    const { db } = core;
    // Builds the search text from the stored rows in the same way as `add` does. If `searchTextOf`
    // changes, old messages keep their former text until this callback has run.
    reindexSearch(db, "messages", () => {
      for (const row of db.all<Row>("SELECT * FROM messages"))
        db.run("UPDATE messages SET search = ? WHERE id = ?", searchTextOf(this.#toMessage(row)), row.id);
    });
  }

  /**
   * Stores a message without checking the pair or telling anybody; `Post.send` is an example of a
   * caller that does both around it. With `at` a message can be given a time in the past. The
   * default is worked out anew at each call.
   */
  add(message: NewMessage, at = this.core.clock.now()): ChatMessage {
    const { senderId, recipientId, type, content = "", mapData } = message;
    const { fileName, fileSize, mimeType, duration } = message;
    const { id } = this.core.db.insert("messages", {
      sender: senderId,
      recipient: recipientId,
      type,
      content,
      fileName,
      fileSize,
      mimeType,
      duration,
      mapData: mapData && JSON.stringify(mapData),
      search: searchTextOf(message),
      createdAt: at,
    });
    // Reads the row back, so that the caller gets the message just as the history will show it,
    // with its id and formatted time. The cast holds because the row has just been inserted.
    return this.find(id) as ChatMessage;
  }

  /**
   * Finds a message whoever it belongs to. Callers must compare the sender and the recipient with
   * the user themselves, as the deletion and the transcription do.
   */
  find(id: number): ChatMessage | undefined {
    const row = this.core.db.get<Row>("SELECT * FROM messages WHERE id = ?", id);
    return row && this.#toMessage(row);
  }

  /**
   * Messages that match an SQL condition, newest first, and whether there are more. The condition's values begin at
   * ?5.
   */
  list(
    pair: [number, number],
    { before = 0, limit, condition = "1" }: { before?: number; limit: number; condition?: string },
    ...values: Value[]
  ): { items: ChatMessage[]; hasMore: boolean } {
    // The order of the arguments must match the numbers: ?1 and ?2 are the pair, ?3 is `before`,
    // ?4 the limit, and the condition's own values follow. A `before` of 0 means no bound, and the
    // default condition "1" is true for every row. The condition becomes part of the SQL text, so
    // anything that varies belongs in `values`.
    const rows = this.core.db.all<Row>(
      `SELECT * FROM messages WHERE ${areBetween} AND (?3 = 0 OR id < ?3) AND (${condition}) ORDER BY id DESC LIMIT ?4`,
      ...pair,
      before,
      limit + 1,
      ...values,
    );
    // The query asks for one row more than wanted, which shows whether there are more without a
    // second query. With a limit of 30, 31 rows mean that 30 are returned and `hasMore` is true;
    // exactly 30 rows mean that this is the end.
    const items = rows.slice(0, limit).map((row) => this.#toMessage(row));
    return { items, hasMore: rows.length > limit };
  }

  /**
   * An id that doesn't exist changes nothing and raises no error. An uploaded file isn't touched;
   * the caller removes it.
   */
  remove(id: number) {
    this.core.db.run("DELETE FROM messages WHERE id = ?", id);
  }

  /** The number of messages from the sender that the reader hasn't read. */
  countUnread(reader: number, sender: number): number {
    // The condition on `readAt` is the same as in the index `unread_messages`, so SQLite can count
    // there without going through the whole conversation.
    const row = this.core.db.get<{ count: number }>(
      "SELECT count(*) AS count FROM messages WHERE recipient = ? AND sender = ? AND readAt IS NULL",
      reader,
      sender,
    );
    return row?.count ?? 0;
  }

  /** Returns the ids of the newly read messages, newest last. */
  markRead(reader: number, sender: number, at = this.core.clock.now()): number[] {
    // Touches unread messages only, so the time of the first reading stays. A second call right
    // afterwards finds nothing and returns an empty list.
    const rows = this.core.db.all<{ id: number }>(
      "UPDATE messages SET readAt = ? WHERE recipient = ? AND sender = ? AND readAt IS NULL RETURNING id",
      at,
      reader,
      sender,
    );
    // SQLite doesn't promise any order for RETURNING. The comparison is needed because a plain
    // `sort()` compares numbers as text and would put 10 before 9.
    return rows.map(({ id }) => id).sort((one, other) => one - other);
  }

  /**
   * Adds the transcript to the other map data and writes the whole value back. It starts from the
   * message it is given, not from the row, so an outdated message would undo what has been stored
   * since. The search text is renewed in the same statement, which lets people find a recording by
   * its words.
   */
  setTranscript(message: ChatMessage, text: string) {
    const mapData: MapData = { ...message.mapData, transcript: { text } };
    this.core.db.run(
      "UPDATE messages SET mapData = ?, search = ? WHERE id = ?",
      JSON.stringify(mapData),
      searchTextOf({ ...message, mapData }),
      message.ID,
    );
  }

  /**
   * Turns null into `undefined`, so that empty fields vanish from the JSON answer instead of
   * appearing as null. `readAt` is compared with null itself, so any number counts as read, even
   * 0.
   */
  #toMessage(row: Row): ChatMessage {
    const { clock } = this.core;
    return {
      ID: row.id,
      senderId: row.sender,
      recipientId: row.recipient,
      type: row.type,
      content: row.content,
      fileName: row.fileName ?? undefined,
      fileSize: row.fileSize ?? undefined,
      mimeType: row.mimeType ?? undefined,
      duration: row.duration ?? undefined,
      mapData: row.mapData ? JSON.parse(row.mapData) : undefined,
      CreatedAt: clock.stamp(row.createdAt),
      readAt: row.readAt === null ? undefined : clock.stamp(row.readAt),
    };
  }
}

/**
 * For a text the words are its content. For other types `content` may be a path, which nobody
 * would search for, so the file name takes its place. A transcript and the two names on a contact
 * card are added if there are any. A new kind of map data that should be found has to be added
 * here, and old rows need reindexing.
 */
function searchTextOf({ type, content, fileName, mapData }: Partial<ChatMessage>): string {
  const { contact, transcript } = mapData ?? {};
  const words = type === "text" ? content : fileName;
  return toSearchText([words, transcript?.text, contact?.spiritualName, contact?.karmicName]);
}
