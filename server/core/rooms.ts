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
  /** None for the rooms that a part of the app makes by itself. */
  owner?: number;
  members?: number[];
}

interface Row {
  id: number;
  settings: string;
  createdAt: number;
}

const usual: Settings = {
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

/** Where groups talk. People make rooms, and so do journeys, bookings, lives and ads for those who take part. */
export class Rooms {
  /** What else ends for somebody who is removed. */
  readonly dismissals: ((room: number, user: number) => void)[] = [];
  /** Who else has to know when somebody is muted, or may speak again. */
  readonly mutings: ((room: number, user: number) => void)[] = [];

  /** Whether a trip or a booking that has opened a room still runs. Each says it of its own. */
  readonly errands: ((room: number) => boolean)[] = [];

  /** Where the people of a room meet in the web, for those who may know. Bookings tell it. */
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

  /** Makes a room with these people in it. */
  create({ owner, members = [], ...settings }: NewRoom, at = this.clock.now()): StoredRoom {
    return this.db.transact(() => {
      const { id } = this.db.insert("rooms", {
        settings: JSON.stringify({ ...usual, ...settings }),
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

  /** The rooms for which an SQL condition on `rooms` holds. */
  list(condition: string, ...values: Value[]): StoredRoom[] {
    const rows = this.db.all<Row>(`SELECT id, settings, createdAt FROM rooms WHERE ${condition}`, ...values);
    return rows.map(({ id, settings, createdAt }) => ({ ID: id, ...JSON.parse(settings), createdAt }));
  }

  /** Those of somebody's own, and the public ones of whoever they may see. */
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

  /** Lets people in who come by themselves, unless they were removed or can't reach the owner. */
  enter(room: number, user: number) {
    if (this.roleOf(room, user)) return;
    this.people.checkReach(user, this.hostOf(room) ?? user);
    if (this.db.get("SELECT 1 FROM room_removals WHERE room = ? AND user = ?", room, user))
      throw new Refusal(403, "You were removed from this room. Its owner can invite you again.");
    this.admit(room, user);
  }

  /** Whether people need each other there even after a block. */
  isNeeded(room: number): boolean {
    return this.errands.some((isRunning) => isRunning(room));
  }

  /** Nobody writes to whom they can't reach: the host, or the other one where two talk whom an ad or a booking has brought together. */
  checkWriter(room: number, user: number) {
    if (this.isNeeded(room)) return;
    const host = this.hostOf(room);
    const members = this.membersOf(room);
    const others = host ? [host] : members.length === 2 ? members.map((member) => member.user) : [];
    for (const other of others) this.people.checkReach(user, other);
  }

  /** Who has opened the room. Those of ads and bookings have nobody. */
  hostOf(room: number): number | undefined {
    const sql = "SELECT user FROM room_members WHERE room = ? AND role = 'owner'";
    return this.db.get<{ user: number }>(sql, room)?.user;
  }

  /** Takes somebody in, unless they are there already. */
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
   * Refuses whoever has none of these roles. Any member passes, unless roles are given. The community's team looks after
   * journeys, so it may be in their rooms.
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
    for (const end of this.dismissals) end(room, user);
  }

  /** Whoever is muted can be seen in the room's calls, and not heard. */
  mute(room: number, user: number, isMuted: boolean) {
    const sql = "UPDATE room_members SET isMuted = ?1 WHERE room = ?2 AND user = ?3 AND isMuted <> ?1";
    if (this.db.run(sql, isMuted, room, user).changes > 0) for (const tell of this.mutings) tell(room, user);
  }

  isMuted(room: number, user: number): boolean {
    const sql = "SELECT 1 FROM room_members WHERE room = ? AND user = ? AND isMuted";
    return this.db.get(sql, room, user) !== undefined;
  }

  /** Ends a room for everybody, with its call and all that was written there. */
  close(id: number) {
    for (const { user } of this.membersOf(id)) this.dismiss(id, user);
    this.db.run("DELETE FROM rooms WHERE id = ?", id);
  }

  /** Before an account is deleted, its rooms pass to the next in rank. Rooms without anybody else are deleted. */
  handOver(leaver: number) {
    for (const { ID } of this.list("id IN (SELECT room FROM room_members WHERE user = ?)", leaver)) {
      const heir = this.membersOf(ID).find(({ user }) => user !== leaver)?.user;
      if (!heir) this.db.run("DELETE FROM rooms WHERE id = ?", ID);
      else if (this.roleOf(ID, leaver) === "owner") this.setRole(ID, heir, "owner");
    }
  }
}
