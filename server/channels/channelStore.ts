/*
 * Keeps channels, their teams and their followers in three SQL tables, and works out what a user
 * is to a channel: owner, team member, subscriber or nobody. The owner is stored in the channel
 * row itself and has no team row, so roles are looked up in the row first, then in the team, then
 * among the followers. Requests made for a person go through `get` or `check`, which refuse by
 * throwing; `find` and the writing methods check no rights and rely on their callers. `isVisible`
 * states the rule of `get` in SQL, so the two must change together.
 */
import type { ChannelRole, Channel as ChannelSeen } from "features/channels";
import { nameOf } from "../core/accounts";
import type { Core } from "../core/core";
import type { Value } from "../core/database";
import { maySee } from "../core/people";
import { Refusal } from "../core/refusal";

/**
 * A row as the database returns it: `isPublic` is 0 or 1, and `topics` is still JSON text.
 */
export interface StoredChannel {
  id: number;
  owner: number;
  title: string;
  description: string;
  slug: string;
  isPublic: number;
  coverUrl: string;
  timezone: string;
  /** The topics by which the preachers' section filters, as a JSON list. */
  topics: string;
  updatedAt: number;
}

/** As sent to the app, which adds `askedAt` itself. */
export type Channel = Omit<ChannelSeen, "askedAt">;

/**
 * The roles that `check` can demand. "subscriber" is left out because it follows from the
 * followers table and gives no rights in the team.
 */
export type TeamRole = Exclude<ChannelRole, "subscriber">;

/** Channels with their teams and followers. */
export class Channels {
  /**
   * The primary key (channel, user) allows a person only one role per channel. Team and follower
   * rows disappear with their channel or user through the cascades.
   */
  constructor(readonly core: Core) {
    core.db.exec(`
      CREATE TABLE IF NOT EXISTS channels (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        owner INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        title TEXT NOT NULL,
        description TEXT NOT NULL,
        slug TEXT NOT NULL UNIQUE,
        isPublic INTEGER NOT NULL,
        coverUrl TEXT NOT NULL DEFAULT '',
        timezone TEXT NOT NULL DEFAULT 'UTC',
        topics TEXT NOT NULL DEFAULT '[]',
        updatedAt INTEGER NOT NULL
      );
      CREATE INDEX IF NOT EXISTS channels_of_owner ON channels (owner);
      CREATE TABLE IF NOT EXISTS channel_team (
        channel INTEGER NOT NULL REFERENCES channels ON DELETE CASCADE,
        user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        role TEXT NOT NULL,
        PRIMARY KEY (channel, user)
      ) WITHOUT ROWID;
      CREATE TABLE IF NOT EXISTS channel_followers (
        channel INTEGER NOT NULL REFERENCES channels ON DELETE CASCADE,
        user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        PRIMARY KEY (channel, user)
      ) WITHOUT ROWID;
    `);
    // Obsolete: every public channel belongs to a preacher, even if it was private at first.
    core.db.dropColumn("channels", "isOfPreacher");
  }

  add(owner: number, channel: Pick<Channel, "title" | "description" | "isPublic">): number {
    const { clock, db } = this.core;
    const { id } = db.insert("channels", {
      owner,
      title: channel.title,
      description: channel.description,
      slug: this.#freeSlug(channel.title),
      isPublic: channel.isPublic,
      topics: writeTopics(channel.description),
      updatedAt: clock.now(),
    });
    return id;
  }

  /**
   * The column is UNIQUE, so a number is added until the slug is free. Letters of any script stay,
   * and every other run of characters becomes one underscore: "Bread & Tea!" gives "bread_tea", a
   * second such title "bread_tea_2", and a title without letters or digits "channel".
   */
  #freeSlug(title: string): string {
    // NFC joins letters with their combining marks, so a title gives the same slug however its
    // accents were typed.
    const plain = title.normalize("NFC").toLowerCase();
    const base = plain.replace(/[^\p{L}\p{M}\d]+/gu, "_").replace(/^_+|_+$/g, "") || "channel";
    const isTaken = (slug: string) => this.core.db.get("SELECT 1 FROM channels WHERE slug = ?", slug);
    let slug = base;
    for (let number = 2; isTaken(slug); number++) slug = `${base}_${number}`;
    return slug;
  }

  /**
   * Checks only that the channel exists, not who is asking.
   */
  find(id: number): StoredChannel {
    const channel = this.core.db.get<StoredChannel>("SELECT * FROM channels WHERE id = ?", id);
    if (!channel) throw new Refusal(404, "This channel is no longer available");
    return channel;
  }

  /** Private channels are visible to their team and followers only. */
  get(id: number, viewer: number): StoredChannel {
    // A channel whose owner is hidden from the viewer gives the same 404 as a missing one, so the
    // answer doesn't reveal it. A private channel does admit that it exists, with a 403.
    const channel = this.find(id);
    if (!this.core.people.maySee(viewer, channel.owner))
      throw new Refusal(404, "This channel is no longer available");
    if (!channel.isPublic && !this.roleOf(channel, viewer))
      throw new Refusal(403, "This channel is open to its followers only");
    return channel;
  }

  /** Throws unless the user has one of the roles. */
  check(id: number, user: number, roles: TeamRole[]): StoredChannel {
    const channel = this.get(id, user);
    // The cast is only for the compiler: "subscriber" and undefined are in no list of team roles,
    // so both are refused.
    if (!roles.includes(this.roleOf(channel, user) as TeamRole))
      throw new Refusal(403, "You may not do this in this channel");
    return channel;
  }

  /**
   * The first match wins, so an editor who also follows the channel is an "editor". Blocks are not
   * considered here; `get` and `mayWatch` ask `maySee` separately.
   */
  roleOf({ id, owner }: Pick<StoredChannel, "id" | "owner">, user: number): ChannelRole | undefined {
    if (owner === user) return "owner";
    const sql = "SELECT role FROM channel_team WHERE channel = ? AND user = ?";
    const role = this.core.db.get<{ role: ChannelRole }>(sql, id, user)?.role;
    return role ?? (this.isFollowing(id, user) ? "subscriber" : undefined);
  }

  isFollowing(id: number, user: number): boolean {
    const sql = "SELECT 1 FROM channel_followers WHERE channel = ? AND user = ?";
    return this.core.db.get(sql, id, user) !== undefined;
  }

  /**
   * The primary key turns a repeated follow into a no-op. Callers must check first that the user
   * may see the channel.
   */
  follow(id: number, user: number) {
    this.core.db.run("INSERT OR IGNORE INTO channel_followers (channel, user) VALUES (?, ?)", id, user);
  }

  unfollow(id: number, user: number) {
    this.core.db.run("DELETE FROM channel_followers WHERE channel = ? AND user = ?", id, user);
  }

  countFollowers(id: number): number {
    const sql = "SELECT count(*) AS count FROM channel_followers WHERE channel = ?";
    return this.core.db.get<{ count: number }>(sql, id)?.count ?? 0;
  }

  /** Without followers who may no longer see the channel. */
  followersOf(id: number): number[] {
    // `maySee` is given column names instead of a parameter, so one query tests every follower
    // against the owner.
    const sql = `SELECT user FROM channel_followers JOIN channels ON channels.id = channel
      WHERE channel = ? AND ${maySee("user", "owner")}`;
    return this.core.db.all<{ user: number }>(sql, id).map(({ user }) => user);
  }

  /** Whether the user may join the channel's broadcasts. */
  mayWatch(channel: StoredChannel, user: number): boolean {
    // Stricter than `get`: that a channel is public isn't enough, the user must own it, be in its
    // team or follow it.
    return this.core.people.maySee(user, channel.owner) && this.roleOf(channel, user) !== undefined;
  }

  /**
   * Members who have a block with a channel's owner leave its team. Unpublished posts of authors outside the team become
   * drafts of the owner.
   */
  dropOutsiders() {
    // The two SELECTs cover both directions of a block. The team must be pruned before the posts
    // are looked at, because the UPDATE takes whoever is still in the team, plus the owners, as
    // rightful authors. Published posts keep their author.
    this.core.db.exec(`
      DELETE FROM channel_team WHERE (channel, user) IN (
        SELECT id, blocked FROM channels JOIN blocks ON user = owner
        UNION SELECT id, user FROM channels JOIN blocks ON blocked = owner
      );
      UPDATE channel_posts
      SET author = (SELECT owner FROM channels WHERE id = channel), status = 'draft', scheduledAt = NULL
      WHERE publishedAt IS NULL AND (channel, author) NOT IN (
        SELECT channel, user FROM channel_team UNION SELECT id, owner FROM channels
      );
    `);
  }

  /**
   * Before an account is deleted, its channels pass to the highest-ranking team member. Channels without a team are
   * deleted.
   */
  handOver(leaver: number) {
    const { db, rooms } = this.core;
    for (const channel of db.all<StoredChannel>("SELECT * FROM channels WHERE owner = ?", leaver)) {
      // Entry 0 is the owner. The others are sorted by role as text, where "admin" precedes
      // "editor", and then by user id, so entry 1 is the admin with the lowest id, or failing that
      // such an editor.
      const heir = this.teamOf(channel)[1]?.userId;
      const lives = db.all<{ room: number }>(
        "SELECT room FROM lives WHERE channel = ? AND status IN ('scheduled', 'live')",
        channel.id,
      );
      // Without an heir only the open rooms are closed here. The channel itself goes when the
      // account is deleted, by the cascade on `owner`.
      if (!heir) {
        for (const { room } of lives) rooms.close(room);
        continue;
      }
      db.run("UPDATE channels SET owner = ? WHERE id = ?", heir, channel.id);
      // An heir who kept the team row would appear twice in `teamOf`, as owner and in the old
      // role.
      db.run("DELETE FROM channel_team WHERE channel = ? AND user = ?", channel.id, heir);
      for (const { room } of lives) {
        rooms.admit(room, heir);
        rooms.setRole(room, heir, "owner");
      }
    }
    // Ends the leaver's memberships in other people's channels.
    db.run("DELETE FROM channel_team WHERE user = ?", leaver);
  }

  /** A partial update. */
  update(id: number, changes: Partial<Omit<StoredChannel, "id" | "owner">>) {
    // A new description brings new topics with it; other changes leave the topics alone.
    const topics = changes.description === undefined ? {} : { topics: writeTopics(changes.description) };
    // Later keys win, so `updatedAt` is always the current time. The keys become column names in
    // the SQL text and must therefore come from code, not from a request: `{ title }` gives "title
    // = ?, updatedAt = ?".
    const given = Object.entries({ ...topics, ...changes, updatedAt: this.core.clock.now() });
    const names = given.map(([name]) => `${name} = ?`).join(", ");
    this.core.db.run(`UPDATE channels SET ${names} WHERE id = ?`, ...given.map(([, value]) => value), id);
  }

  /** Channels that match an SQL condition on `channels` and that the viewer may see, newest first. */
  list(viewer: number, condition: string, ...values: Value[]): StoredChannel[] {
    // The viewer is bound as ?1, which `condition` may use too. Its own values start at ?2; a bare
    // `?` at its beginning would be numbered 1 and receive the viewer's id.
    const rows = this.core.db.all<StoredChannel>(
      `SELECT * FROM channels WHERE (${condition}) AND ${isVisible("?1")} ORDER BY id DESC`,
      viewer,
      ...values,
    );
    return rows;
  }

  /**
   * The caller supplies the broadcast, and without one the channel is described as having none.
   * `isFollowing` reflects the followers table alone, so it is false for an owner who doesn't
   * follow.
   */
  describe(channel: StoredChannel, viewer: number, live: Channel["currentLiveSession"] = null): Channel {
    const { accounts, clock } = this.core;
    return {
      ID: channel.id,
      title: channel.title,
      description: channel.description,
      slug: channel.slug,
      isPublic: channel.isPublic === 1,
      ownerId: channel.owner,
      avatarUrl: accounts.get(channel.owner).avatarUrl ?? "",
      coverUrl: channel.coverUrl,
      timezone: channel.timezone,
      followersCount: this.countFollowers(channel.id),
      isFollowing: this.isFollowing(channel.id, viewer),
      liveStatus: live?.status ?? "",
      currentLiveSession: live,
      UpdatedAt: clock.stamp(channel.updatedAt),
    };
  }

  /**
   * The owner comes first, then the team by role and user id. `handOver` depends on this order.
   */
  teamOf({ id, owner }: StoredChannel) {
    const rows = this.core.db.all<{ user: number; role: TeamRole }>(
      "SELECT user, role FROM channel_team WHERE channel = ? ORDER BY role, user",
      id,
    );
    return [{ user: owner, role: "owner" as const }, ...rows].map(({ user, role }) => {
      const {
        spiritualName = "",
        karmicName = "",
        avatarUrl = "",
        nickname = "",
      } = this.core.accounts.get(user);
      return {
        channelId: id,
        userId: user,
        role,
        userInfo: { spiritualName, karmicName, avatarUrl, nickname },
      };
    });
  }

  nameOfOwner = ({ owner }: StoredChannel): string => nameOf(this.core.accounts.get(owner));
}

/** SQL condition on `channels`: the viewer may see the channel. */
export const isVisible = (viewer: string): string => `(${maySee(viewer, "owner")} AND (
  isPublic OR owner = ${viewer}
  OR EXISTS (SELECT 1 FROM channel_team WHERE channel = channels.id AND user = ${viewer})
  OR EXISTS (SELECT 1 FROM channel_followers WHERE channel = channels.id AND user = ${viewer})
))`;

/**
 * Takes the words after `#` in the order written, repeats included: "Tea #herbs #чай" gives
 * ["herbs","чай"]. A hyphen or space ends a topic, an underscore doesn't.
 */
const writeTopics = (description: string): string =>
  JSON.stringify(Array.from(description.matchAll(/#([\p{L}\p{M}\d_]+)/gu), ([, topic = ""]) => topic));
