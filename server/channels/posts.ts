/*
 * Keeps channel posts with their reactions and comments in the database, and turns rows into what
 * the app receives. A post starts as a draft; it is published at once or stored with a time for
 * which the clock plans the publication. Both ways end in the same update, which takes effect once
 * per post and then starts the personal delivery to followers of private channels. Methods that
 * take bare ids check no rights, so callers must have looked up the channel or post for the user
 * first.
 */
import type { User } from "core/session/user";
import type { ChannelComment } from "features/channels";
import type { Core } from "../core/core";
import type { Page, Part } from "../core/database";
import type { Input } from "../core/input";
import { maySee } from "../core/people";
import { Refusal } from "../core/refusal";
import { type Language, say } from "../core/texts";
import { type Channels, isVisible } from "./channelStore";

/**
 * A row of channel_posts. The clicks column is counted too, but is left out here and in the
 * described stats.
 */
interface StoredPost {
  id: number;
  channel: number;
  author: number;
  /**
   * JSON text of a Content object, not the plain text of the post.
   */
  content: string;
  status: "draft" | "scheduled" | "published";
  /**
   * SQLite stores the flag as 0 or 1; describe turns it into a boolean.
   */
  isPinned: number;
  /**
   * Stays filled after publication, so only the status tells whether a post is still waiting.
   */
  scheduledAt: number | null;
  publishedAt: number | null;
  createdAt: number;
  views: number;
  shares: number;
}

const day = 24 * 3_600_000;
/**
 * Tolerance for a scheduled time in the past: the current minute means "now" and may be over when the request
 * arrives.
 */
const justNow = 10 * 60_000;
/** The app's clock may be slightly behind the server's. */
const clockTolerance = 60_000;

export class Posts {
  constructor(
    readonly core: Core,
    readonly channels: Channels,
  ) {
    core.db.exec(`
      CREATE TABLE IF NOT EXISTS channel_posts (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        channel INTEGER NOT NULL REFERENCES channels ON DELETE CASCADE,
        author INTEGER NOT NULL,
        content TEXT NOT NULL,
        status TEXT NOT NULL DEFAULT 'draft',
        isPinned INTEGER NOT NULL DEFAULT 0,
        scheduledAt INTEGER,
        publishedAt INTEGER,
        createdAt INTEGER NOT NULL,
        views INTEGER NOT NULL DEFAULT 0,
        shares INTEGER NOT NULL DEFAULT 0,
        clicks INTEGER NOT NULL DEFAULT 0
      );
      CREATE INDEX IF NOT EXISTS posts_of_channel ON channel_posts (channel, publishedAt);
      CREATE INDEX IF NOT EXISTS posts_by_time ON channel_posts (publishedAt);
      CREATE TABLE IF NOT EXISTS post_reactions (
        post INTEGER NOT NULL REFERENCES channel_posts ON DELETE CASCADE,
        user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        emoji TEXT NOT NULL,
        PRIMARY KEY (post, user)
      ) WITHOUT ROWID;
      CREATE TABLE IF NOT EXISTS post_comments (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        post INTEGER NOT NULL REFERENCES channel_posts ON DELETE CASCADE,
        author INTEGER NOT NULL,
        body TEXT NOT NULL,
        createdAt INTEGER NOT NULL
      );
      CREATE INDEX IF NOT EXISTS comments_of_post ON post_comments (post);
    `);
    // Posts and comments outlive their author's account, so `author` is no foreign key.
    for (const table of ["channel_posts", "post_comments"])
      core.db.changeColumn(table, "author INTEGER NOT NULL");
    // Plans the posts that were waiting when the server last stopped. Only the id is selected,
    // since the planning reads the row again.
    for (const { id } of core.db.all<StoredPost>("SELECT id FROM channel_posts WHERE status = 'scheduled'"))
      this.#planPublication(id);
  }

  /**
   * Asking for both ids means that a post requested under another channel's id counts as missing.
   */
  find(channel: number, id: number): StoredPost {
    const sql = "SELECT * FROM channel_posts WHERE id = ? AND channel = ?";
    const post = this.core.db.get<StoredPost>(sql, id, channel);
    if (!post) throw new Refusal(404, "This post is no longer available");
    return post;
  }

  /** Published posts of all channels that the viewer may see, newest first. */
  feed(viewer: number, part: Part): Page<StoredPost> {
    // The id settles the order of posts published in the same millisecond, so that it stays the
    // same from page to page.
    return this.core.db.page(
      part,
      `SELECT channel_posts.* FROM channel_posts JOIN channels ON channels.id = channel
       WHERE status = 'published' AND ${isVisible("?1")} ORDER BY publishedAt DESC, channel_posts.id DESC`,
      viewer,
    );
  }

  /** A channel's posts: pinned ones first, then the newest. */
  list(channel: number, part: Part, hasDrafts: boolean): Page<StoredPost> {
    // The second parameter is hasDrafts: when true, it lets rows of every status through,
    // scheduled ones included. Unpublished posts have no publishedAt and take their place by
    // createdAt.
    return this.core.db.page(
      part,
      `SELECT * FROM channel_posts WHERE channel = ? AND (status = 'published' OR ?)
       ORDER BY isPinned DESC, coalesce(publishedAt, createdAt) DESC, id DESC`,
      channel,
      hasDrafts,
    );
  }

  /**
   * Leaves the status to the column's default, 'draft', so nothing is delivered until publish or
   * schedule is called with the returned id.
   */
  add(channel: number, author: number, content: Content, at = this.core.clock.now()): number {
    return this.core.db.insert("channel_posts", {
      channel,
      author,
      content: JSON.stringify(content),
      createdAt: at,
    }).id;
  }

  /**
   * Only the author may edit, whatever the editor's role in the channel. Editing delivers nothing
   * again: direct messages already sent keep the old text.
   */
  edit(post: StoredPost, editor: number, content: Content) {
    if (post.author !== editor) throw new Refusal(403, "You may not do this in this channel");
    // Drafts and scheduled posts have no publishedAt and can be changed at any time. For a
    // published one the limit is 86,400,000 + 60,000 ms: published at 12:00, it can be edited
    // until 12:01 the next day.
    const isOld = !!post.publishedAt && this.core.clock.now() - post.publishedAt > day + clockTolerance;
    if (isOld) throw new Refusal(409, "A published post can be changed for 24 hours");
    this.core.db.run("UPDATE channel_posts SET content = ? WHERE id = ?", JSON.stringify(content), post.id);
  }

  /** Does nothing if the post is already published. */
  publish(id: number, at = this.core.clock.now()) {
    // The status condition joins check and change in one statement. A second call, or one for a
    // deleted post, changes 0 rows and therefore delivers nothing.
    const { changes } = this.core.db.run(
      "UPDATE channel_posts SET status = 'published', publishedAt = ? WHERE id = ? AND status <> 'published'",
      at,
      id,
    );
    if (changes > 0) this.#deliver(id);
  }

  schedule(id: number, at: number) {
    // Positive when the time has passed. For a post due at 12:00, a request at 12:07 gives 420,000
    // and publishes now, one at 12:11 gives 660,000 and is refused, and one at 11:59 gives -60,000
    // and is stored for later.
    const late = this.core.clock.now() - at;
    if (late > justNow) throw new Refusal(400, "This time has passed. Please choose a later one.");
    // The post gets the current time as publishedAt, not the slightly older one that was asked
    // for.
    if (late >= 0) return this.publish(id);
    // A published post stays published, and its readers get no second message.
    this.core.db.run(
      "UPDATE channel_posts SET status = 'scheduled', scheduledAt = ? WHERE id = ? AND status <> 'published'",
      at,
      id,
    );
    // Must follow the update, because the time is read back from the row. If the post was already
    // published, no scheduled row is found and nothing is planned.
    this.#planPublication(id);
  }

  /**
   * Earlier plans are not cancelled; each remembers its own time and compares it when it runs. A
   * post moved from 10:00 to 11:00 has two plans: the first finds 11:00 in the row and does
   * nothing, the second publishes. Two plans for the same time do no harm, as publish works once.
   */
  #planPublication(id: number) {
    const { clock, db } = this.core;
    const find = () =>
      db.get<StoredPost>("SELECT * FROM channel_posts WHERE id = ? AND status = 'scheduled'", id);
    const at = find()?.scheduledAt;
    // It may have been rescheduled since.
    if (at) clock.plan(at, () => (find()?.scheduledAt === at ? this.publish(id) : undefined));
  }

  /** Followers of a private channel also get the post as a direct message from its author, with one push from the channel. */
  #deliver(id: number) {
    const { db, events, people, pushes } = this.core;
    const post = db.get<StoredPost>("SELECT * FROM channel_posts WHERE id = ?", id);
    const channel = post && this.channels.find(post.channel);
    if (!channel || channel.isPublic) return;
    // The inner content is the author's text, taken out of the JSON in the column of the same
    // name.
    const { content, deliverPersonally }: Content = JSON.parse(post.content);
    if (!deliverPersonally) return;
    const news = {
      notification: { title: channel.title, body: content.slice(0, 300) },
      data: { type: "channel_news_personal" as const, channelId: String(channel.id) },
    };
    for (const reader of this.channels.followersOf(channel.id)) {
      // Followers who may not see the author are left out, and so is the author when following the
      // channel.
      if (reader === post.author || !people.maySee(reader, post.author)) continue;
      // A post with media alone has no text for a direct message, so its readers get just the
      // push.
      if (content) events.emit("directMessage", post.author, reader, content, news);
      else pushes.send(reader, news);
    }
  }

  /**
   * A column name can't be bound as a parameter and goes into the SQL text, so callers must pass
   * one of these three literals and no request text. Adding within the statement keeps
   * simultaneous counts from overwriting each other.
   */
  count(column: "views" | "shares" | "clicks", id: number) {
    this.core.db.run(`UPDATE channel_posts SET ${column} = ${column} + 1 WHERE id = ?`, id);
  }

  /**
   * The primary key (post, user) allows one reaction per user, so a new emoji replaces the former
   * one.
   */
  react(post: number, user: number, emoji: string) {
    const sql = "INSERT OR REPLACE INTO post_reactions (post, user, emoji) VALUES (?, ?, ?)";
    this.core.db.run(sql, post, user, emoji);
  }

  unreact(post: number, user: number) {
    this.core.db.run("DELETE FROM post_reactions WHERE post = ? AND user = ?", post, user);
  }

  /**
   * The result depends on the viewer: myReaction is their own, and the comment count omits authors
   * they may not see, in line with commentsOn. Reactions are counted in full.
   */
  describe({ id, channel, author, content, status, isPinned, ...post }: StoredPost, viewer: number) {
    const { clock, db } = this.core;
    const stamp = (at: number | null) => (at ? clock.stamp(at) : "");
    const sums = db.get<{ reactions: number; comments: number; mine: string | null }>(
      `SELECT (SELECT count(*) FROM post_reactions WHERE post = ?1) AS reactions,
              (SELECT count(*) FROM post_comments WHERE post = ?1 AND ${maySee("?2", "author")}) AS comments,
              (SELECT emoji FROM post_reactions WHERE post = ?1 AND user = ?2) AS mine`,
      id,
      viewer,
    );
    // Takes the viewer's emoji out, so that the rest can be spread into the stats.
    const { mine, ...counts } = sums ?? { mine: null, reactions: 0, comments: 0 };
    // The stored content is spread before status and the later fields, so these win if a name ever
    // occurs in both.
    return {
      ID: id,
      channelId: channel,
      authorId: author,
      ...(JSON.parse(content) as Content),
      status,
      isPinned: isPinned === 1,
      publishedAt: stamp(post.publishedAt),
      scheduledAt: stamp(post.scheduledAt),
      CreatedAt: stamp(post.createdAt),
      myReaction: mine ?? "",
      stats: { views: post.views, shares: post.shares, ...counts },
    };
  }

  comment(post: number, author: number, body: string, at = this.core.clock.now()): ChannelComment {
    const { id } = this.core.db.insert("post_comments", { post, author, body, createdAt: at });
    return this.#describeComment({ id, author, body, createdAt: at });
  }

  /** Newest first. Pages by comment id (`before`), so that new comments don't shift them. */
  commentsOn(post: number, viewer: number, language: Language, limit: number, before: number) {
    // A `before` of 0 asks for the first page. One row more than needed is read to learn whether
    // others follow: with a limit of 20, 21 rows mean that there are more, 20 are returned, and
    // the id of the twentieth becomes the next cursor.
    const rows = this.core.db.all<CommentRow>(
      `SELECT * FROM post_comments WHERE post = ?1 AND (?2 = 0 OR id < ?2) AND ${maySee("?4", "author")}
       ORDER BY id DESC LIMIT ?3`,
      post,
      before,
      limit + 1,
      viewer,
    );
    const comments = rows.slice(0, limit);
    const hasMore = rows.length > limit;
    return {
      comments: comments.map((row) => this.#describeComment(row, language)),
      nextCursor: hasMore ? String(comments.at(-1)?.id) : undefined,
    };
  }

  /**
   * The language matters only for the name shown in place of a deleted account; the author's id is
   * returned even then.
   */
  #describeComment({ id, author, body, createdAt }: CommentRow, language: Language = "en"): ChannelComment {
    const writer: Partial<User> = this.core.accounts.find(author) ?? {
      spiritualName: say(language, "Deleted account"),
    };
    const { spiritualName = "", karmicName = "", avatarUrl = "" } = writer;
    const CreatedAt = this.core.clock.stamp(createdAt);
    return {
      ID: id,
      userId: author,
      body,
      CreatedAt,
      user: { id: author, spiritualName, karmicName, avatarUrl },
    };
  }
}

interface CommentRow {
  id: number;
  author: number;
  body: string;
  createdAt: number;
}

/**
 * The part of a post that its author writes. Media and the button's data are JSON texts, in requests and responses
 * too.
 */
export type Content = ReturnType<typeof readContent>;
/**
 * The whole object is stored as JSON and spread into the described post, so a field added here
 * reaches the app without a new column, but is absent from posts stored earlier. The `??` is
 * needed because JSON.stringify returns undefined for undefined.
 */
export const readContent = (input: Input) => ({
  type: input.choice("type", ["text", "media"]),
  content: input.text("content").trim(),
  mediaJson: JSON.stringify(input.json("mediaJson")) ?? "",
  ctaType: input.choice("ctaType", ["none", "order_products", "book_service"]),
  ctaPayloadJson: input.text("ctaPayloadJson"),
  deliverPersonally: input.flag("deliverPersonally"),
});
