/*
 * Stores short videos that expire, counts the likes, comments and chats on them, and turns stored
 * rows into the objects sent to the app. Reads use the shared `select`, and `describe` shapes the
 * result. Only deletion is stored as a state; active and expired follow from comparing `expiresAt`
 * with the clock, once in SQL and once in `describe`, and the two must agree. The constructor has
 * to finish first, because the other methods need the columns it adds. A new circle is inserted
 * incomplete and then finished by `change`, which also writes its search words.
 */
import { isStaff, type User } from "core/session/user";
import type { CircleInteractionResult, VideoCircle, VideoCirclePage } from "features/multimedia";
import { isVisible } from "../channels/channelStore";
import type { Core } from "../core/core";
import type { Value } from "../core/database";
import type { Input } from "../core/input";
import { maySee } from "../core/people";
import { Refusal } from "../core/refusal";
import {
  findCities,
  labelsOf,
  matchesSearch,
  readLabel,
  reindexSearch,
  type Texts,
  toSearchText,
} from "../core/words";

/**
 * In milliseconds, like the time columns.
 */
const minute = 60_000;

const categories = ({ videoCircles }: Texts) => videoCircles.categories;
const traditions = ({ profile, multimedia }: Texts) => ({
  ISKCON: multimedia.traditions.iskcon,
  Other: profile.options.Other,
});

/**
 * Also the keys of `isIn`. A further status needs a condition there and a case in `describe`.
 */
const statuses = ["active", "expired", "deleted"] as const;

/** As sent to the app, which adds `askedAt` itself. */
type Circle = Omit<VideoCircle, "askedAt" | "likedByUser">;
type CirclePage = Omit<VideoCirclePage, "circles"> & { circles: Circle[] };

/**
 * A row of `select`. `likes` and `comments` are counted by that query and are not columns, so a
 * plain SELECT * lacks them.
 */
interface Row extends Pick<VideoCircle, "id" | "mediaUrl" | "thumbnailUrl" | "city" | "matha" | "category"> {
  author: number;
  durationSec: number;
  createdAt: number;
  expiresAt: number;
  /**
   * 0, the column's default, stands for no promotion.
   */
  boostedUntil: number;
  isDeleted: number;
  likes: number;
  comments: number;
  /**
   * A stored counter that `react` raises, so it does not tell who chatted.
   */
  chats: number;
}

interface NewCircle extends Pick<Row, "mediaUrl" | "city" | "matha" | "category" | "durationSec"> {
  thumbnailUrl?: string;
  channel?: number;
}

/**
 * Counts in subqueries, since joining both tables would multiply them: 2 likes and 3 comments
 * would give 6 rows.
 */
const select = `
  SELECT video_circles.*,
         (SELECT count(*) FROM circle_likes WHERE circle = video_circles.id) AS likes,
         (SELECT count(*) FROM circle_comments WHERE circle = video_circles.id) AS comments
  FROM video_circles`;

/** SQL conditions for the statuses. ?1 is the current time. */
const isIn = {
  active: "NOT isDeleted AND expiresAt > ?1",
  expired: "NOT isDeleted AND expiresAt <= ?1",
  deleted: "isDeleted AND ?1",
};

/** Team members and users without a role count as plain users. */
const shownRole = `iif(profile ->> 'role' IN ('in_goodness', 'yogi', 'devotee'), profile ->> 'role', 'user')`;

/**
 * SQL condition on `video_circles`: the viewer may see the circle. Those of private channels are for followers only.
 */
export const isCircleShown = (viewer: string): string => `(${maySee(viewer, "author")}
  AND (channel = 0 OR channel IN (SELECT id FROM channels WHERE ${isVisible(viewer)})))`;

/** Short videos that expire after a while. */
export class Circles {
  /**
   * The order matters: CREATE TABLE IF NOT EXISTS leaves an existing table as it is, so later
   * columns are added one by one, and both the UPDATE and `change` need them.
   */
  constructor(readonly core: Core) {
    const { db } = core;
    db.exec(`
      CREATE TABLE IF NOT EXISTS video_circles (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        author INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        thumbnailUrl TEXT NOT NULL,
        matha TEXT NOT NULL,
        createdAt INTEGER NOT NULL,
        expiresAt INTEGER NOT NULL,
        boostedUntil INTEGER NOT NULL DEFAULT 0
      );
      CREATE TABLE IF NOT EXISTS circle_likes (
        circle INTEGER NOT NULL REFERENCES video_circles ON DELETE CASCADE,
        user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        PRIMARY KEY (circle, user)
      ) WITHOUT ROWID;
      CREATE TABLE IF NOT EXISTS circle_comments (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        circle INTEGER NOT NULL REFERENCES video_circles ON DELETE CASCADE,
        user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE
      );
    `);
    // SQLite accepts a new NOT NULL column only with a default that is not null.
    for (const text of ["mediaUrl", "city", "category"])
      db.addColumn("video_circles", `${text} TEXT NOT NULL DEFAULT ''`);
    // Search words of tradition and category, as a JSON list.
    db.addColumn("video_circles", `search TEXT NOT NULL DEFAULT '["",""]'`);
    // 0 means no channel, not deleted and, for `comesBack`, a circle that `renewDemo` leaves
    // alone.
    for (const number of ["channel", "durationSec", "chats", "isDeleted", "comesBack"])
      db.addColumn("video_circles", `${number} INTEGER NOT NULL DEFAULT 0`);
    db.dropColumn("circle_comments", "text");
    // Deleted circles of older servers still name their video, which keeps the file alive.
    db.exec("UPDATE video_circles SET mediaUrl = '' WHERE isDeleted AND mediaUrl <> ''");
    // `change` reads just the city, tradition and category, so rows without the two counts are
    // enough.
    reindexSearch(db, "video_circles", () => {
      for (const circle of db.all<Row>("SELECT * FROM video_circles")) this.change(circle.id, circle);
    });
  }

  /** Newest first. Deleted circles are only listed for their author and the team. */
  list(input: Input, user: User): CirclePage {
    // Comes before the query, so that demo circles renewed now are already active in this answer.
    this.renewDemo();
    const status = input.choice("status", statuses);
    const roles = input.text("role_scope", 300);
    // The values below fill ?1 to ?9 in this order. An empty filter switches itself off: channel
    // 0, city null, roles ''. Roles are wrapped in commas to match whole names: "yogi,devotee"
    // becomes ",yogi,devotee,", in which ",yogi," is found.
    return this.#page(
      input,
      `${isIn[status]} AND (?2 OR NOT isDeleted OR author = ?3) AND ${isCircleShown("?3")}
       AND (?4 = 'all' OR author IN (SELECT friend FROM friendships WHERE user = ?3))
       AND (?5 = 0 OR channel = ?5)
       AND (?6 IS NULL OR city IN (SELECT value FROM json_each(?6)))
       AND ${matchesSearch("search ->> 0", "?7")} AND ${matchesSearch("search ->> 1", "?8")}
       AND (?9 = '' OR instr(?9, (SELECT ',' || ${shownRole} || ',' FROM users WHERE id = author)))`,
      this.core.clock.now(),
      isStaff(user),
      user.ID,
      input.choice("scope", ["all", "friends"]),
      input.optionalId("channelId") ?? 0,
      findCities(this.core.db, "video_circles", "city", input.text("city", 300)),
      input.words("matha"),
      input.words("category"),
      roles && `,${roles},`,
    );
  }

  /** The user's own circles. Deleted ones are only included if the status asks for them. */
  listOwn(input: Input, user: number): CirclePage {
    // The time in ?1 is not zero and so counts as true, which leaves `NOT isDeleted` to decide.
    const status = input.has("status") ? isIn[input.choice("status", statuses)] : "NOT isDeleted AND ?1";
    return this.#page(
      input,
      `${status} AND author = ?2 AND (?3 = 0 OR channel = ?3)`,
      this.core.clock.now(),
      user,
      input.optionalId("channelId") ?? 0,
    );
  }

  /**
   * `condition` becomes part of the SQL text, so input belongs in `values`, which are bound to ?1,
   * ?2 and so on.
   */
  #page(input: Input, condition: string, ...values: Value[]): CirclePage {
    const part = input.page();
    // The id settles ties, so circles created in the same millisecond keep their order from page
    // to page.
    const sql = `${select} WHERE ${condition} ORDER BY createdAt DESC, id DESC`;
    const { items, counts } = this.core.db.page<Row>(part, sql, ...values);
    return { circles: items.map((row) => this.describe(row)), limit: part.limit, ...counts };
  }

  /** Throws if the viewer may not see the circle. */
  getFor(id: number, viewer: number): Row {
    // A hidden circle gets the same answer as a missing one. `get` then refuses deleted circles,
    // even to their author; expired ones pass.
    if (!this.core.db.get(`SELECT 1 FROM video_circles WHERE id = ?2 AND ${isCircleShown("?1")}`, viewer, id))
      throw new Refusal(404, "This video circle is no longer available");
    return this.get(id);
  }

  /** Throws if the circle is deleted, unless `isDeletedToo`. */
  get(id: number, isDeletedToo = false): Row {
    const row = this.core.db.get<Row>(`${select} WHERE id = ? AND (NOT isDeleted OR ?)`, id, isDeletedToo);
    if (!row) throw new Refusal(404, "This video circle is no longer available");
    return row;
  }

  /** Throws unless the user is the author or in the team. */
  own(id: number, user: User, isDeletedToo?: boolean): Row {
    // Looks the circle up first, so a missing one gives 404 and not 403.
    const row = this.get(id, isDeletedToo);
    if (row.author !== user.ID && !isStaff(user)) throw new Refusal(403, "You can only do this for yourself");
    return row;
  }

  /**
   * An earlier `at` also moves the expiry, so the circle may be expired from the start.
   */
  add(author: number, circle: NewCircle, at = this.core.clock.now()): number {
    const { mediaUrl, thumbnailUrl = "", city, matha, category, durationSec, channel = 0 } = circle;
    const lifetime = this.core.settings.circleMinutes * minute;
    // `matha` has no default in the table, so the insert would fail without the empty text.
    // `change` replaces it below.
    const { id } = this.core.db.insert("video_circles", {
      author,
      mediaUrl,
      thumbnailUrl,
      matha: "",
      durationSec,
      channel,
      createdAt: at,
      expiresAt: at + lifetime,
    });
    this.change(id, { city, matha, category });
    return id;
  }

  /** Tradition and category are free text, in any language. */
  change(id: number, { city, ...typed }: Pick<VideoCircle, "city" | "matha" | "category">) {
    // `words` keeps the tradition first and the category second, because `list` searches them as
    // `search ->> 0` and `search ->> 1`.
    const [tradition, category] = [readLabel(traditions, typed.matha), readLabel(categories, typed.category)];
    const words = [
      toSearchText([tradition, ...labelsOf(traditions, tradition)]),
      toSearchText([category, ...labelsOf(categories, category)]),
    ];
    this.core.db.run(
      "UPDATE video_circles SET city = ?, matha = ?, category = ?, search = ? WHERE id = ?",
      city,
      tradition,
      category,
      JSON.stringify(words),
      id,
    );
  }

  /** Deletes the video, but keeps the circle in its author's list. */
  async remove({ id, mediaUrl, author }: Row) {
    // Clears the reference before removing the upload, so that a failure in between leaves no
    // circle naming a lost file. The address therefore has to come from the row passed in.
    this.core.db.run("UPDATE video_circles SET isDeleted = 1, mediaUrl = '' WHERE id = ?", id);
    await this.core.uploads.remove(mediaUrl, author);
  }

  /** Publishes an expired circle again. Its promotion goes on where it stopped. */
  renew(id: number, minutes: number) {
    const now = this.core.clock.now();
    // The right-hand sides see the old values. With expiry at 1000, promotion until 1600 and the
    // time now 5000, the promotion moves to 5600 and keeps its 600. A circle that has not expired
    // gains nothing, thanks to max(0, …).
    this.core.db.run(
      `UPDATE video_circles SET createdAt = ?1, expiresAt = ?2, boostedUntil = boostedUntil + max(0, ?1 - expiresAt)
       WHERE id = ?3`,
      now,
      now + minutes * minute,
      id,
    );
  }

  /**
   * Renews the demo circles after they have expired, because a demo may be opened again after weeks. `comesBack` is
   * the age to restore, in tenths of the lifetime.
   */
  renewDemo() {
    const { clock, db } = this.core;
    const [now, lifetime] = [clock.now(), this.core.settings.circleMinutes * minute];
    // With a lifetime of 30 minutes and `comesBack` 3, the circle becomes 9 minutes old and has 21
    // left.
    db.run(
      `UPDATE video_circles SET createdAt = ?1 - comesBack * ?2 / 10, expiresAt = ?1 + (10 - comesBack) * ?2 / 10
       WHERE comesBack AND NOT isDeleted AND expiresAt <= ?1`,
      now,
      lifetime,
    );
  }

  /**
   * Checks visibility before writing anything. A like is a toggle, while comments and chats add
   * one each time.
   */
  react(id: number, user: number, type: "like" | "comment" | "chat"): CircleInteractionResult {
    const { db } = this.core;
    this.getFor(id, user);
    if (type === "like") {
      // The number of deleted rows tells whether the user had liked the circle; only if not is a
      // like added.
      const gone = db.run("DELETE FROM circle_likes WHERE circle = ? AND user = ?", id, user).changes > 0;
      if (!gone) db.insert("circle_likes", { circle: id, user });
    }
    if (type === "comment") db.insert("circle_comments", { circle: id, user });
    if (type === "chat") db.run("UPDATE video_circles SET chats = chats + 1 WHERE id = ?", id);
    // Read again after the write, so the counts include this reaction.
    const { likeCount, commentCount, chatCount } = this.describe(this.get(id));
    const likedByUser = !!db.get("SELECT 1 FROM circle_likes WHERE circle = ? AND user = ?", id, user);
    return { likeCount, commentCount, chatCount, likedByUser };
  }

  describe(row: Row): Circle {
    const { clock } = this.core;
    const { id, mediaUrl, thumbnailUrl, city, matha, category, durationSec } = row;
    // Rounds up, so that 1 ms left still gives 1 second and 0 means expired, just as `expiresAt <=
    // ?1` does in SQL.
    const left = Math.max(0, Math.ceil((row.expiresAt - clock.now()) / 1000));
    return {
      id,
      authorId: row.author,
      mediaUrl,
      thumbnailUrl,
      city,
      matha,
      category,
      durationSec,
      likeCount: row.likes,
      commentCount: row.comments,
      chatCount: row.chats,
      remainingSec: left,
      status: row.isDeleted ? "deleted" : left > 0 ? "active" : "expired",
      premiumBoostActive: left > 0 && row.boostedUntil > clock.now(),
      createdAt: clock.stamp(row.createdAt),
      expiresAt: clock.stamp(row.expiresAt),
    };
  }
}
