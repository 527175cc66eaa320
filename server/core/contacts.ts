import type { Contact } from "core/directory/contact";
import { toUser } from "./accounts";
import type { Clock } from "./clock";
import type { Database, Value } from "./database";
import type { Live } from "./live";
import { maySee } from "./people";
import { type Language, say } from "./texts";
import { ownFirst } from "./words";

interface Row {
  id: number;
  profile: string;
  lastSeen: number;
  isSeen: number;
}

/**
 * People as a viewer sees them: names, picture, place and presence, but no position, birthday or settings. Of those whom the
 * viewer may not see only what old conversations need: the names and the picture.
 */
export class Contacts {
  constructor(
    readonly db: Database,
    readonly clock: Clock,
    readonly live: Live,
  ) {}

  find(viewer: number, id: number): Contact | undefined {
    return this.list(viewer, "id = ?", [id])[0];
  }

  /** Also those who have deleted their account: what others wrote to them is still there. */
  describe(viewer: number, id: number, language: Language): Contact | undefined {
    const found = this.find(viewer, id);
    // No id is given twice, so whoever is missing below the highest has been here.
    const wasHere = "SELECT 1 FROM sqlite_sequence WHERE name = 'users' AND seq >= ?";
    if (found || !this.db.get(wasHere, id)) return found;
    return { ID: id, spiritualName: say(language, "Deleted account"), isDeleted: true };
  }

  /**
   * The people for whom an SQL condition on `users` holds, those near the viewer first, then by name. ?1 is the viewer, the
   * other values follow.
   */
  list(viewer: number, condition: string, values: Value[] = [], limit = -1, skipped = 0): Contact[] {
    const sql = `
      SELECT id, profile, lastSeen, ${maySee("?1", "id")} AS isSeen
      FROM users WHERE ${condition} ORDER BY ${ownFirst("?1")}, name, id LIMIT ? OFFSET ?`;
    return this.db.all<Row>(sql, viewer, ...values, limit, skipped).map((row) => this.#toContact(row));
  }

  count(viewer: number, condition: string, values: Value[] = []): number {
    const row = this.db.get<{ count: number }>(
      `SELECT count(*) AS count FROM users WHERE ${condition}`,
      viewer,
      ...values,
    );
    return row?.count ?? 0;
  }

  #toContact(row: Row): Contact {
    const { ID, ...user } = toUser(row);
    const { spiritualName, karmicName, nickname, avatarUrl, email, identity, city, country, yatra } = user;
    const known = { ID, spiritualName, karmicName, nickname, avatarUrl };
    if (!row.isSeen) return known;
    // An open socket says more than the last call.
    const lastSeen = this.clock.stamp(this.live.isHere(ID) ? undefined : row.lastSeen);
    return { ...known, email, identity, city, country, yatra, lastSeen };
  }
}
