import { isZone } from "core/language/wallTime";
import type { User } from "core/session/user";
import { readCode } from "core/words";
import { nameCity, townOf } from "../outside/placeNames";
import type { Clock } from "./clock";
import type { Database } from "./database";
import { tidy } from "./input";
import { Refusal } from "./refusal";
import { isLanguage } from "./texts";
import { namesIn, reindexSearch, toSearchText } from "./words";
import { findZone, type Zone } from "./zone";

export type Profile = Omit<User, "ID">;

interface Row {
  id: number;
  profile: string;
}

/** The users. A profile is stored whole, as the app's `User`; the columns beside it are for searching and sorting. */
export class Accounts {
  constructor(
    readonly db: Database,
    readonly clock: Clock,
    readonly defaultTimeZone: string,
  ) {
    db.exec(`
      CREATE TABLE IF NOT EXISTS users (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        profile TEXT NOT NULL,
        password TEXT,
        name TEXT NOT NULL,
        search TEXT NOT NULL,
        lastSeen INTEGER NOT NULL,
        email TEXT AS (profile ->> 'email') STORED UNIQUE,
        city TEXT AS (profile ->> 'city') STORED,
        madh TEXT AS (profile ->> 'madh') STORED
      );
      CREATE INDEX IF NOT EXISTS users_by_name ON users (name, id);
    `);
    db.addColumn("users", "town TEXT NOT NULL DEFAULT ''");
    db.addColumn("users", "zone TEXT");
    // The nickname in the form used for comparing: SQLite ignores case for Latin letters only.
    db.addColumn("users", "handle TEXT NOT NULL DEFAULT ''");
    db.exec("CREATE INDEX IF NOT EXISTS users_by_handle ON users (handle)");
    this.#mendTexts();
    reindexSearch(db, "users", () => {
      for (const { id } of db.all<Row>("SELECT id FROM users")) this.update(id, {});
    });
  }

  /** Older servers stored lone surrogates (half an emoji) in cities, and reading one crashes the process. */
  #mendTexts() {
    const broken = this.db.all<Row>(String.raw`SELECT id, profile FROM users WHERE profile LIKE '%\ud%'`);
    for (const { id, profile } of broken) this.update(id, tidy(JSON.parse(profile)) as Profile);
  }

  /** `password` is the hash. */
  create(profile: Profile, password?: string): User {
    const { id } = this.db.insert("users", {
      profile: "{}",
      password,
      name: "",
      search: "",
      lastSeen: this.clock.now(),
    });
    return this.update(id, { role: "user", nickname: this.#freeNickname(id), ...profile });
  }

  count(): number {
    return this.db.get<{ count: number }>("SELECT count(*) AS count FROM users")?.count ?? 0;
  }

  find(id: number): User | undefined {
    const row = this.db.get<Row>("SELECT id, profile FROM users WHERE id = ?", id);
    return row && toUser(row);
  }

  get(id: number): User {
    const user = this.find(id);
    if (!user) throw new Refusal(404, "This person is no longer here");
    return user;
  }

  findByEmail(email: string): { user: User; password?: string } | undefined {
    const row = this.db.get<Row & { password: string | null }>("SELECT * FROM users WHERE email = ?", email);
    return row && { user: toUser(row), password: row.password ?? undefined };
  }

  findByNickname(nickname: string): number | undefined {
    const sql = "SELECT id FROM users WHERE handle = ? AND handle <> '' ORDER BY id";
    return this.db.get<{ id: number }>(sql, readCode(nickname))?.id;
  }

  hasPassword(id: number): boolean {
    return !!this.db.get("SELECT 1 FROM users WHERE id = ? AND password IS NOT NULL", id);
  }

  update(id: number, changes: Partial<Profile>): User {
    const row = this.db.get<Row>("SELECT id, profile FROM users WHERE id = ?", id);
    const profile: Profile = { ...JSON.parse(row?.profile ?? "{}"), ...changes };
    // Normalized, because the app filters lists by city as well.
    if (profile.city) profile.city = nameCity(profile.city);
    this.db.run(
      "UPDATE users SET profile = ?, name = ?, search = ?, town = ?, handle = ? WHERE id = ?",
      JSON.stringify(profile),
      nameOf(profile).toLowerCase(),
      searchTextOf(profile),
      townOf(profile.city),
      readCode(profile.nickname ?? ""),
      id,
    );
    return { ID: id, ...profile };
  }

  /**
   * Blanks personal fields in other users' records when the account is deleted. `column` holds JSON; `person` is the
   * column with the user's id, null once the account is gone.
   */
  eraseWith(person: string, table: string, column: string, fields: string[]) {
    const blanks = fields.map((field) => `'$.${field}', ''`).join(", ");
    const erased = `json_replace(${column}, ${blanks})`;
    const erase = `UPDATE ${table} SET ${column} = ${erased} WHERE ${column} <> ${erased} AND ${person}`;
    this.db.exec(`
      ${erase} IS NULL;
      CREATE TRIGGER IF NOT EXISTS ${table}_forget_${person} BEFORE DELETE ON users BEGIN
        ${erase} = OLD.id;
      END;
    `);
  }

  /** Foreign keys delete the user's rows in other tables too. */
  remove(id: number) {
    this.db.run("DELETE FROM users WHERE id = ?", id);
  }

  saw(id: number, at = this.clock.now()) {
    this.db.note("UPDATE users SET lastSeen = ? WHERE id = ?", at, id);
  }

  /** Keeps the time zone sent with a check-in. Phones may know newer zones than this server; those are ignored. */
  noteZone(id: number, zone: string) {
    if (isZone(zone)) this.db.note("UPDATE users SET zone = ?1 WHERE id = ?2 AND zone IS NOT ?1", zone, id);
  }

  /** The name of the user's time zone, from the last check-in, else from the profile. Undefined if it is unknown. */
  zoneNameOf(id: number): string | undefined {
    const sql = "SELECT coalesce(zone, profile ->> 'timezone') AS zone FROM users WHERE id = ?";
    return this.db.get<{ zone: string | null }>(sql, id)?.zone || undefined;
  }

  /** The user's time zone, else the server's default. */
  zoneOf(id: number): Zone {
    return findZone(this.zoneNameOf(id), this.defaultTimeZone);
  }

  /**
   * Notifications use the language in which the app was last used. The app sends exactly one language; lists of
   * several come from browsers themselves and are ignored.
   */
  noteLanguage(id: number, language: string) {
    const sql = `UPDATE users SET profile = json_set(profile, '$.language', ?1)
      WHERE id = ?2 AND profile ->> 'language' IS NOT ?1`;
    if (isLanguage(language)) this.db.note(sql, language, id);
  }

  #freeNickname(id: number): string {
    let nickname = `seeker${1000 + id}`;
    while (this.findByNickname(nickname)) nickname += "_";
    return nickname;
  }
}

export function nameOf({ spiritualName, karmicName, nickname }: Profile): string {
  return spiritualName?.trim() || karmicName?.trim() || nickname || "";
}

export function toUser({ id, profile }: Row): User {
  return { ID: id, ...JSON.parse(profile) };
}

function searchTextOf({ karmicName, spiritualName, nickname, city, country, yatra }: Profile): string {
  return toSearchText([karmicName, spiritualName, nickname, yatra, ...namesIn(city), ...namesIn(country)]);
}
