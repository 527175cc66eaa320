import type { Contact } from "core/directory/contact";
import { toUser } from "./accounts";
import type { Clock } from "./clock";
import type { Database, Value } from "./database";
import type { Live } from "./live";
import { maySee } from "./people";
import { type Language, say } from "./texts";
import { localFirst } from "./words";

interface Row {
  id: number;
  profile: string;
  lastSeen: number;
  isSeen: number;
}

/**
 * Users as another user sees them: names, picture, place and presence, but no position, birthday or settings. When
 * one has blocked the other, only names and picture remain, which old conversations need.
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

  /** Includes deleted accounts, whose conversations remain. */
  describe(viewer: number, id: number, language: Language): Contact | undefined {
    const found = this.find(viewer, id);
    // Ids are never reused, so a missing id up to the highest one belongs to a deleted account.
    const wasHere = "SELECT 1 FROM sqlite_sequence WHERE name = 'users' AND seq >= ?";
    if (found || !this.db.get(wasHere, id)) return found;
    return { ID: id, spiritualName: say(language, "Deleted account"), isDeleted: true };
  }

  /**
   * Users matching an SQL condition on `users`: those near the viewer first, then by name. ?1 is the viewer, `values`
   * follow.
   */
  list(viewer: number, condition: string, values: Value[] = [], limit = -1, skipped = 0): Contact[] {
    const sql = `
      SELECT id, profile, lastSeen, ${maySee("?1", "id")} AS isSeen
      FROM users WHERE ${condition} ORDER BY ${localFirst("?1")}, name, id LIMIT ? OFFSET ?`;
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
    // An open WebSocket is newer than the last request.
    const lastSeen = this.clock.stamp(this.live.isHere(ID) ? undefined : row.lastSeen);
    return { ...known, email, identity, city, country, yatra, lastSeen };
  }
}
