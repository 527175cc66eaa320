import type { User } from "core/session/user";
import type { Clock } from "./clock";
import type { Database } from "./database";
import { Refusal } from "./refusal";

/**
 * Who may see and contact whom. After a block, neither user finds the other or the other's offers, and nothing new
 * can begin between them. Orders, bookings and trips under way skip these checks and are completed; pending requests
 * and roles in each other's channels end with the "block" event. Blocks don't apply to the community's team.
 */
export class People {
  constructor(
    readonly db: Database,
    readonly clock: Clock,
  ) {
    db.exec(`
      CREATE TABLE IF NOT EXISTS blocks (
        user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        blocked INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        PRIMARY KEY (user, blocked)
      ) WITHOUT ROWID;
      CREATE INDEX IF NOT EXISTS blocks_of_blocked ON blocks (blocked);
      CREATE TEMP VIEW out_of_reach (viewer, person) AS
        SELECT viewer, person FROM (
          SELECT user AS viewer, blocked AS person FROM blocks UNION ALL SELECT blocked, user FROM blocks
        )
        WHERE NOT ${isOfTeam("viewer")};
    `);
  }

  maySee(viewer: number, person: number): boolean {
    return !this.db.get("SELECT 1 FROM out_of_reach WHERE viewer = ? AND person = ?", viewer, person);
  }

  isOfTeam(person: number): boolean {
    return !!this.db.get(`SELECT 1 WHERE ${isOfTeam("?")}`, person);
  }

  listTeam(): number[] {
    return this.db
      .all<{ id: number }>(`SELECT id FROM users WHERE ${isOfTeam("users.id")}`)
      .map(({ id }) => id);
  }

  /** Call before anything new begins between two users. */
  checkReach(user: number, other: number) {
    if (!this.maySee(user, other)) throw new Refusal(403, "This person can't be reached");
  }

  /** Users without a date of birth count as adults. */
  isAdult(user: User): boolean {
    return !user.dob || this.ageOf(user) >= 18;
  }

  /** In whole years, 0 without a date of birth. */
  ageOf({ dob }: User): number {
    if (!dob) return 0;
    const today = this.clock.stamp();
    const years = Number(today.slice(0, 4)) - Number(dob.slice(0, 4));
    return Math.max(0, today.slice(5, 10) < dob.slice(5, 10) ? years - 1 : years);
  }
}

const isOfTeam = (person: string): string =>
  `EXISTS (SELECT 1 FROM users AS member
     WHERE member.id = ${person} AND member.profile ->> 'role' IN ('admin', 'superadmin'))`;

/** SQL condition for lists: the viewer may see the person: `maySee("?1", "owner")`. */
export const maySee = (viewer: string, person: string): string =>
  `${person} NOT IN (SELECT person FROM out_of_reach WHERE viewer = ${viewer})`;
