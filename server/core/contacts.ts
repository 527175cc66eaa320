import type { Contact } from "core/directory/contact";
import { toUser } from "./accounts";
import type { Clock } from "./clock";
import type { Database, Value } from "./database";
import type { Live } from "./live";

interface Row {
  id: number;
  profile: string;
  lastSeen: number;
}

/** People as others see them: names, picture, place and presence, but no position, birthday or settings. */
export class Contacts {
  constructor(
    readonly db: Database,
    readonly clock: Clock,
    readonly live: Live,
  ) {}

  find(id: number): Contact | undefined {
    return this.list("id = ?", [id])[0];
  }

  /** The people for whom an SQL condition on `users` holds, by name. */
  list(condition: string, values: Value[], limit = -1, skipped = 0): Contact[] {
    const sql = `SELECT id, profile, lastSeen FROM users WHERE ${condition} ORDER BY name, id LIMIT ? OFFSET ?`;
    return this.db.all<Row>(sql, ...values, limit, skipped).map((row) => this.#toContact(row));
  }

  count(condition: string, values: Value[]): number {
    const row = this.db.get<{ count: number }>(
      `SELECT count(*) AS count FROM users WHERE ${condition}`,
      ...values,
    );
    return row?.count ?? 0;
  }

  #toContact(row: Row): Contact {
    const { ID, ...user } = toUser(row);
    const { spiritualName, karmicName, nickname, email, avatarUrl, identity, city, country, yatra } = user;
    const shown = { spiritualName, karmicName, nickname, email, avatarUrl, identity, city, country, yatra };
    // An open socket says more than the last call.
    const lastSeen = this.clock.stamp(this.live.isHere(ID) ? undefined : row.lastSeen);
    return { ID, ...shown, lastSeen };
  }
}
