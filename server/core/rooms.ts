import type { Room, RoomRole } from "features/rooms";
import type { Clock } from "./clock";
import type { Database, Value } from "./database";
import { maySee, type People } from "./people";
import { Refusal } from "./refusal";

type Settings = Omit<Room, "ID" | "myRole" | "meetingLink">;

export interface StoredRoom extends Settings {
  ID: number;
  createdAt: number;
}

interface NewRoom extends Partial<Settings> {
  name: string;
  /** Missing for rooms that a feature creates. */
  owner?: number;
  members?: number[];
}

interface Row {
  id: number;
  settings: string;
  createdAt: number;
}

const defaults: Settings = {
  name: "",
  description: "",
  imageUrl: "",
  isPublic: false,
  aiEnabled: false,
  location: "",
  startTime: null,
  bookCode: "",
  currentChapter: 1,
  currentVerse: 1,
  language: "ru",
  showPurport: false,
  yatraId: undefined,
};

/** Group chats. Created by users, and by trips, bookings, live streams and ads for their participants. */
export class Rooms {
  /** Called when a member is removed. */
  readonly onRemoved: ((room: number, user: number) => void)[] = [];
  /** Called when a member is muted or unmuted. */
  readonly onMuted: ((room: number, user: number) => void)[] = [];

  /** Whether a trip or booking that uses the room is still running. Each feature registers its own check. */
  readonly errands: ((room: number) => boolean)[] = [];

  /** The link to the room's video meeting, for members who may see it. Set by the bookings feature. */
  findLink: (room: number, user: number) => string = () => "";

  constructor(
    readonly db: Database,
    readonly clock: Clock,
    readonly people: People,
  ) {
    db.exec(`
      CREATE TABLE IF NOT EXISTS rooms (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        settings TEXT NOT NULL,
        createdAt INTEGER NOT NULL,
        isPublic INTEGER AS (settings ->> 'isPublic') STORED
      );
      CREATE INDEX IF NOT EXISTS public_rooms ON rooms (id) WHERE isPublic;
      CREATE TABLE IF NOT EXISTS room_members (
        room INTEGER NOT NULL REFERENCES rooms ON DELETE CASCADE,
        user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        role TEXT NOT NULL,
        PRIMARY KEY (room, user)
      ) WITHOUT ROWID;
      CREATE INDEX IF NOT EXISTS rooms_of_user ON room_members (user);
      CREATE TABLE IF NOT EXISTS room_removals (
        room INTEGER NOT NULL REFERENCES rooms ON DELETE CASCADE,
        user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        PRIMARY KEY (room, user)
      ) WITHOUT ROWID;
    `);
    db.addColumn("room_members", "isMuted INTEGER NOT NULL DEFAULT 0");
  }

  create({ owner, members = [], ...settings }: NewRoom, at = this.clock.now()): StoredRoom {
    return this.db.transact(() => {
      const { id } = this.db.insert("rooms", {
        settings: JSON.stringify({ ...defaults, ...settings }),
        createdAt: at,
      });
      if (owner) this.admit(id, owner, "owner");
      for (const member of members) this.admit(id, member);
      return this.get(id);
    });
  }

  get(id: number): StoredRoom {
    const [room] = this.list("id = ?", id);
    if (!room) throw new Refusal(404, "This room is no longer available");
    return room;
  }

  /** Rooms matching an SQL condition on `rooms`. */
  list(condition: string, ...values: Value[]): StoredRoom[] {
    const rows = this.db.all<Row>(`SELECT id, settings, createdAt FROM rooms WHERE ${condition}`, ...values);
    return rows.map(({ id, settings, createdAt }) => ({ ID: id, ...JSON.parse(settings), createdAt }));
  }

  /** The viewer's own rooms, and public ones whose owner they may see. */
  listFor(viewer: number, order: string): StoredRoom[] {
    const owner = "(SELECT user FROM room_members WHERE room = rooms.id AND role = 'owner')";
    return this.list(
      `(isPublic AND coalesce(${maySee("?1", owner)}, true))
       OR id IN (SELECT room FROM room_members WHERE user = ?1) ORDER BY ${order}`,
      viewer,
    );
  }

  update(id: number, changes: Partial<Settings>) {
    const { ID, createdAt, ...settings } = this.get(id);
    this.db.run(
      "UPDATE rooms SET settings = ? WHERE id = ?",
      JSON.stringify({ ...settings, ...changes }),
      id,
    );
  }

  /** A user joins on their own, unless they were removed or one of them and the owner has blocked the other. */
  enter(room: number, user: number) {
    if (this.roleOf(room, user)) return;
    this.people.checkReach(user, this.hostOf(room) ?? user);
    if (this.db.get("SELECT 1 FROM room_removals WHERE room = ? AND user = ?", room, user))
      throw new Refusal(403, "You were removed from this room. Its owner can invite you again.");
    this.admit(room, user);
  }

  /** Whether a running trip or booking needs the room, even after a block. */
  isNeeded(room: number): boolean {
    return this.errands.some((isRunning) => isRunning(room));
  }

  /**
   * Rejects messages after a block: between a member and the owner, or between two members of a room without an
   * owner.
   */
  checkWriter(room: number, user: number) {
    if (this.isNeeded(room)) return;
    const host = this.hostOf(room);
    const members = this.membersOf(room);
    const others = host ? [host] : members.length === 2 ? members.map((member) => member.user) : [];
    for (const other of others) this.people.checkReach(user, other);
  }

  /** The owner. Rooms of ads and bookings have none. */
  hostOf(room: number): number | undefined {
    const sql = "SELECT user FROM room_members WHERE room = ? AND role = 'owner'";
    return this.db.get<{ user: number }>(sql, room)?.user;
  }

  /** Adds a member. Returns whether they are new. */
  admit(room: number, user: number, role: RoomRole = "member"): boolean {
    this.db.run("DELETE FROM room_removals WHERE room = ? AND user = ?", room, user);
    const sql = "INSERT OR IGNORE INTO room_members (room, user, role) VALUES (?, ?, ?)";
    return this.db.run(sql, room, user, role).changes > 0;
  }

  roleOf(room: number, user: number): RoomRole | undefined {
    const sql = "SELECT role FROM room_members WHERE room = ? AND user = ?";
    return this.db.get<{ role: RoomRole }>(sql, room, user)?.role;
  }

  /**
   * Throws unless the user has one of the roles, or is a member when none are given. The community's team supervises
   * trips, so it may enter their rooms.
   */
  check(room: number, user: number, roles?: RoomRole[]): RoomRole {
    const { yatraId } = this.get(room);
    const role = this.roleOf(room, user) ?? (yatraId && this.people.isOfTeam(user) ? "member" : undefined);
    if (!role) throw new Refusal(403, "This room is open to its members only");
    if (roles && !roles.includes(role)) throw new Refusal(403, "You may not do this in this room");
    return role;
  }

  membersOf(room: number): { user: number; role: RoomRole }[] {
    return this.db.all(
      `SELECT user, role FROM room_members WHERE room = ?
       ORDER BY CASE role WHEN 'owner' THEN 0 WHEN 'admin' THEN 1 ELSE 2 END, user`,
      room,
    );
  }

  setRole(room: number, user: number, role: RoomRole) {
    this.db.run("UPDATE room_members SET role = ? WHERE room = ? AND user = ?", role, room, user);
  }

  dismiss(room: number, user: number) {
    this.db.run("DELETE FROM room_members WHERE room = ? AND user = ?", room, user);
    this.db.run("INSERT OR IGNORE INTO room_removals (room, user) VALUES (?, ?)", room, user);
    for (const end of this.onRemoved) end(room, user);
  }

  /** A muted member can be seen in the room's calls, but not heard. */
  mute(room: number, user: number, isMuted: boolean) {
    const sql = "UPDATE room_members SET isMuted = ?1 WHERE room = ?2 AND user = ?3 AND isMuted <> ?1";
    if (this.db.run(sql, isMuted, room, user).changes > 0)
      for (const listener of this.onMuted) listener(room, user);
  }

  isMuted(room: number, user: number): boolean {
    const sql = "SELECT 1 FROM room_members WHERE room = ? AND user = ? AND isMuted";
    return this.db.get(sql, room, user) !== undefined;
  }

  /** Deletes a room with its call and messages. */
  close(id: number) {
    for (const { user } of this.membersOf(id)) this.dismiss(id, user);
    this.db.run("DELETE FROM rooms WHERE id = ?", id);
  }

  /**
   * Before an account is deleted, its rooms pass to the next member by role. Rooms without other members are deleted.
   */
  handOver(leaver: number) {
    for (const { ID } of this.list("id IN (SELECT room FROM room_members WHERE user = ?)", leaver)) {
      const heir = this.membersOf(ID).find(({ user }) => user !== leaver)?.user;
      if (!heir) this.db.run("DELETE FROM rooms WHERE id = ?", ID);
      else if (this.roleOf(ID, leaver) === "owner") this.setRole(ID, heir, "owner");
    }
  }
}
