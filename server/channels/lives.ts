/*
 * Runs channel broadcasts: stores them and their guests, moves each from scheduled to live to
 * ended, or from scheduled to cancelled, and serves this over HTTP. Every broadcast has a room,
 * created in open and closed in move once it is over; guests are recorded in the database and
 * admitted to the room, so joining, muting and dismissing touch both. Times are milliseconds, and
 * a plan on the core's clock closes what the team leaves open. The routes check the caller's role
 * before they call the class, since open, move and moderate do not.
 */
import type { FastifyInstance } from "fastify";
import type { ChannelLiveSession, LiveParticipant } from "features/channels";
import type { Core } from "../core/core";
import type { Input } from "../core/input";
import { Refusal } from "../core/refusal";
import type { Channels, StoredChannel, TeamRole } from "./channelStore";

interface StoredLive {
  id: number;
  channel: number;
  status: string;
  title: string;
  description: string;
  language: string;
  accessPolicy: string;
  scheduledAt: number | null;
  startedAt: number | null;
  endedAt: number | null;
  room: number;
  /** The user who wrote the title, 0 for older broadcasts. */
  author: number;
}

interface Guest {
  user: number;
  isActive: number;
  isMuted: number;
  isBlocked: number;
  joinCount: number;
}

const team: TeamRole[] = ["owner", "admin", "editor"];
/** A broadcast ends automatically this long after its start. */
const day = 24 * 3_600_000;
const moderations = ["mute", "unmute", "block", "unblock", "kick"] as const;

/** Broadcasts, which take place in a room. A channel has at most one that is scheduled or live. */
export class Lives {
  constructor(
    readonly core: Core,
    readonly channels: Channels,
  ) {
    core.db.exec(`
      CREATE TABLE IF NOT EXISTS lives (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        channel INTEGER NOT NULL REFERENCES channels ON DELETE CASCADE,
        status TEXT NOT NULL DEFAULT 'scheduled',
        title TEXT NOT NULL,
        description TEXT NOT NULL,
        language TEXT NOT NULL,
        accessPolicy TEXT NOT NULL,
        scheduledAt INTEGER,
        startedAt INTEGER,
        endedAt INTEGER,
        room INTEGER NOT NULL
      );
      CREATE INDEX IF NOT EXISTS lives_of_channel ON lives (channel, status);
      CREATE TABLE IF NOT EXISTS live_guests (
        live INTEGER NOT NULL REFERENCES lives ON DELETE CASCADE,
        user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        isActive INTEGER NOT NULL DEFAULT 0,
        isMuted INTEGER NOT NULL DEFAULT 0,
        isBlocked INTEGER NOT NULL DEFAULT 0,
        joinCount INTEGER NOT NULL DEFAULT 0,
        joinedAt INTEGER NOT NULL DEFAULT 0,
        watched INTEGER NOT NULL DEFAULT 0,
        PRIMARY KEY (live, user)
      ) WITHOUT ROWID;
    `);
    // CREATE TABLE above leaves an existing table as it is, so the later column is added
    // separately, for new databases too.
    core.db.addColumn("lives", "author INTEGER NOT NULL DEFAULT 0");
    // Older servers left the rooms of finished broadcasts in users' lists.
    core.db.exec(
      "DELETE FROM rooms WHERE id IN (SELECT room FROM lives WHERE status IN ('ended', 'cancelled'))",
    );
    const open = "SELECT * FROM lives WHERE status IN ('scheduled', 'live')";
    // Plans are made afresh from the stored times whenever the class is constructed, so a restart
    // does not leave a forgotten broadcast open.
    for (const live of core.db.all<StoredLive>(open)) this.#planEnd(live);
  }

  /** Ends a broadcast that the channel's team forgot to start or end. */
  #planEnd({ id, startedAt, scheduledAt }: StoredLive) {
    this.core.clock.plan((startedAt ?? scheduledAt ?? 0) + day, () => {
      // The row is read again, as its status may have changed since the plan was made.
      const live = this.core.db.get<StoredLive>("SELECT * FROM lives WHERE id = ?", id);
      // A plan made before the start holds startedAt null and so does not end a broadcast that has
      // since begun. Planned for 10:00 and started at 11:00, it is left running at 10:00 the next
      // day and ended at 11:00 by the plan that move made.
      if (live?.status === "live" && live.startedAt === startedAt) this.move(live, "ended");
      if (live?.status === "scheduled") this.move(live, "cancelled");
    });
  }

  openOf(channel: number): ChannelLiveSession | null {
    const live = this.core.db.get<StoredLive>(
      "SELECT * FROM lives WHERE channel = ? AND status IN ('scheduled', 'live')",
      channel,
    );
    return live ? this.describe(live) : null;
  }

  /**
   * Asks for the channel as well as the id, so that a role checked for one channel gives no access
   * to another's broadcast.
   */
  get(channel: number, id: number): StoredLive {
    const sql = "SELECT * FROM lives WHERE id = ? AND channel = ?";
    const live = this.core.db.get<StoredLive>(sql, id, channel);
    if (!live) throw new Refusal(404, "This broadcast is no longer available");
    return live;
  }

  open(
    channel: StoredChannel,
    live: Pick<StoredLive, "title" | "description" | "language" | "scheduledAt" | "author">,
  ) {
    const { db, rooms } = this.core;
    if (this.openOf(channel.id)) throw new Refusal(409, "This channel has a broadcast already");
    // Room and row are written in one transaction, since a room without its broadcast would have
    // nothing here to close it.
    return db.transact(() => {
      const room = rooms.create({ name: live.title || channel.title, owner: channel.owner });
      const { id } = db.insert("lives", {
        channel: channel.id,
        ...live,
        accessPolicy: "followers",
        room: room.ID,
      });
      const opened = this.get(channel.id, id);
      this.#planEnd(opened);
      return opened;
    });
  }

  /** Changes the status: "scheduled" to "live" or "cancelled", "live" to "ended". */
  move(live: StoredLive, to: "live" | "ended" | "cancelled") {
    const { clock, db, rooms } = this.core;
    // Ending needs a live broadcast, starting and cancelling a scheduled one, so a live one can't
    // be cancelled, nor one that is over be started again.
    if (live.status !== (to === "ended" ? "live" : "scheduled"))
      throw new Refusal(409, "The broadcast has not begun yet, or is over");
    // Cancelling fills endedAt as well; moderate relies on that to refuse both kinds of closed
    // broadcast.
    const column = to === "live" ? "startedAt" : "endedAt";
    db.run(`UPDATE lives SET status = ?, ${column} = ? WHERE id = ?`, to, clock.now(), live.id);
    // Read again because the passed row still has startedAt null, and the new plan must count from
    // the actual start.
    if (to === "live") return this.#planEnd(this.get(live.channel, live.id));
    // Guests who are still inside leave first, so that their watched time is added up.
    for (const { user } of this.#guestsOf(live.id).filter(({ isActive }) => isActive))
      this.leave(live.id, user);
    rooms.close(live.room);
  }

  join(live: StoredLive, user: number): number {
    const { clock, db, rooms } = this.core;
    if (live.status !== "live") throw new Refusal(409, "The broadcast has not begun yet, or is over");
    const guest = this.#guestsOf(live.id).find((guest) => guest.user === user);
    if (guest?.isBlocked) throw new Refusal(403, "You can't take part in this broadcast");
    // A first visit inserts a row with joinCount 1; a return reactivates the same row, which keeps
    // isMuted and watched.
    db.run(
      `INSERT INTO live_guests (live, user, isActive, joinCount, joinedAt) VALUES (?1, ?2, 1, 1, ?3)
       ON CONFLICT DO UPDATE SET isActive = 1, joinCount = joinCount + 1, joinedAt = ?3`,
      live.id,
      user,
      clock.now(),
    );
    rooms.admit(live.room, user);
    // The mute is applied again from the row, so leaving and coming back does not lift it. On a
    // first visit there is no row, and undefined === 1 gives false.
    rooms.mute(live.room, user, guest?.isMuted === 1);
    return live.room;
  }

  leave(live: number, user: number) {
    // The condition isActive makes a second leave change nothing; without it the same stay would
    // be counted twice. Joined at 1000 and left at 61000, a guest gains 60000 milliseconds.
    this.core.db.run(
      "UPDATE live_guests SET isActive = 0, watched = watched + ?1 - joinedAt WHERE live = ?2 AND user = ?3 AND isActive",
      this.core.clock.now(),
      live,
      user,
    );
  }

  moderate(live: StoredLive, user: number, action: (typeof moderations)[number]) {
    const { db, rooms } = this.core;
    if (live.endedAt) throw new Refusal(409, "The broadcast has not begun yet, or is over");
    const set = (change: string) =>
      db.run(`UPDATE live_guests SET ${change} WHERE live = ? AND user = ?`, live.id, user);
    if (action === "mute" || action === "unmute") {
      set(`isMuted = ${action === "mute" ? 1 : 0}`);
      rooms.mute(live.room, user, action === "mute");
    } else if (action === "unblock") set("isBlocked = 0");
    else {
      // Both remaining actions put the guest out, but after a kick joining again is possible,
      // while join refuses a blocked guest until the block is lifted.
      if (action === "block") set("isBlocked = 1");
      this.#dismiss(live, user);
    }
  }

  /** Removes a user who has left the channel's followers or team from its running broadcast. */
  dropLeaver(channel: number, user: number) {
    const sql = "SELECT * FROM lives WHERE channel = ? AND status = 'live'";
    const live = this.core.db.get<StoredLive>(sql, channel);
    const isInside = live && this.core.rooms.roleOf(live.room, user);
    if (isInside && !this.channels.mayWatch(this.channels.find(channel), user)) this.#dismiss(live, user);
  }

  /** Removes guests from running broadcasts if one of them and the channel's owner has blocked the other. */
  dropBlocked() {
    for (const live of this.core.db.all<StoredLive>("SELECT * FROM lives WHERE status = 'live'")) {
      const { owner } = this.channels.find(live.channel);
      for (const { user } of this.core.rooms.membersOf(live.room))
        if (!this.core.people.maySee(user, owner)) this.#dismiss(live, user);
    }
  }

  #dismiss(live: StoredLive, user: number) {
    this.leave(live.id, user);
    this.core.rooms.dismiss(live.room, user);
  }

  listGuests(live: number): LiveParticipant[] {
    return this.#guestsOf(live).map(({ user, isActive, isMuted, isBlocked, joinCount }) => {
      const { spiritualName = "", karmicName = "" } = this.core.accounts.get(user);
      const states = { isActive: isActive === 1, isMuted: isMuted === 1, isBlocked: isBlocked === 1 };
      return { userId: user, spiritualName, karmicName, joinCount, ...states };
    });
  }

  #guestsOf(live: number): Guest[] {
    return this.core.db.all("SELECT * FROM live_guests WHERE live = ? ORDER BY isActive DESC, user", live);
  }

  describe({
    id,
    status,
    title,
    description,
    language,
    accessPolicy,
    ...live
  }: StoredLive): ChannelLiveSession {
    // Null, for a moment that is not set, becomes an empty string.
    const stamp = (at: number | null) => (at ? this.core.clock.stamp(at) : "");
    return {
      id,
      status,
      title,
      description,
      broadcastLanguage: language,
      accessPolicy,
      scheduledAt: stamp(live.scheduledAt),
      startedAt: stamp(live.startedAt),
    };
  }
}

export function serveLives(
  api: FastifyInstance,
  core: Core,
  channels: Channels,
  lives: Lives,
  announce: (live: StoredLive) => void,
) {
  const path = "/channels/:id/live";
  // For the team's routes: checks the role in the channel, then finds the broadcast within that
  // same channel.
  const find = (user: number, input: Input) => {
    channels.check(input.id("id"), user, team);
    return lives.get(input.id("id"), input.id("liveId"));
  };

  api.get(path, async ({ user, input }) => ({
    session: lives.openOf(channels.get(input.id("id"), user.ID).id),
  }));

  api.post(path, async ({ user, input }) => {
    const channel = channels.check(input.id("id"), user.ID, team);
    // open spreads this object into the row, so its keys must be columns of lives. Without a date
    // the broadcast is scheduled for now, but it still has to be started.
    const live = {
      title: input.text("title", 200).trim(),
      description: input.text("description", 2000).trim(),
      language: input.text("broadcastLanguage", 10) || "ru",
      scheduledAt: input.moment("scheduledAt") ?? core.clock.now(),
      author: user.ID,
    };
    return lives.describe(lives.open(channel, live));
  });

  api.patch(`${path}/:liveId`, async ({ user, input }) => {
    const live = find(user.ID, input);
    const language = input.requiredText("broadcastLanguage", 10);
    core.db.run("UPDATE lives SET language = ? WHERE id = ?", language, live.id);
    return lives.describe({ ...live, language });
  });

  for (const [move, to] of [
    ["start", "live"],
    ["end", "ended"],
    ["cancel", "cancelled"],
  ] as const)
    api.post(`${path}/:liveId/${move}`, async ({ user, input }) => {
      const live = find(user.ID, input);
      lives.move(live, to);
      // Comes after move, so a refused start is not announced.
      if (to === "live") announce(live);
      return lives.describe(lives.get(live.channel, live.id));
    });

  api.post(`${path}/:liveId/join`, async ({ user, input }) => {
    const channel = channels.get(input.id("id"), user.ID);
    const live = lives.get(channel.id, input.id("liveId"));
    // Getting the channel is not enough to watch; mayWatch is asked separately.
    if (!channels.mayWatch(channel, user.ID)) throw new Refusal(403, "Please follow the channel to watch");
    return { roomId: lives.join(live, user.ID) };
  });

  api.post(`${path}/:liveId/leave`, async ({ user, input }) => {
    // Leaving twice, or without having joined, changes no row and still answers ok.
    lives.leave(input.id("liveId"), user.ID);
    return { ok: true };
  });

  api.get(`${path}/:liveId/participants`, async ({ user, input }) => ({
    participants: lives.listGuests(find(user.ID, input).id),
  }));

  api.post(`${path}/:liveId/moderation`, async ({ user, input }) => {
    const [live, guest] = [find(user.ID, input), input.id("targetUserId")];
    // The channel's owner can't be moderated by anyone, whatever the caller's role.
    if (guest === channels.find(live.channel).owner)
      throw new Refusal(403, "You may not do this in this channel");
    lives.moderate(live, guest, input.choice("action", moderations));
    return { participants: lives.listGuests(live.id) };
  });
}
