import type { Core } from "../core/core";
import { townOf } from "../outside/placeNames";
import { people } from "../seeds/people";

/** When the import of a place leaves the queue and when it ends, in ms after the request. */
const queued = 5_000;
const ended = 12_000;

/** A place whose import always fails, to try out how that looks in the app. */
const lostCity = "atlantis";

/** Simulates the import of calendars: each place is imported at its first request. */
export class Imports {
  readonly #core: Core;

  constructor(core: Core) {
    this.#core = core;
    core.db.exec(`
      CREATE TABLE IF NOT EXISTS ekadashi_imports (city TEXT PRIMARY KEY, askedAt INTEGER NOT NULL) WITHOUT ROWID
    `);
    core.demo.set("ekadashi", ({ ago }) => {
      for (const { profile } of people) this.ask(profile.city, ago(60));
    });
  }

  ask(city: string, at = this.#core.clock.now()) {
    const sql = "INSERT OR IGNORE INTO ekadashi_imports (city, askedAt) VALUES (?, ?)";
    this.#core.db.note(sql, townOf(city), at);
  }

  /** "missing" before the first request. */
  statusOf(city: string): "missing" | "queued" | "running" | "published" | "failed" {
    const { db, clock } = this.#core;
    const name = townOf(city);
    const found = db.get<{ askedAt: number }>("SELECT askedAt FROM ekadashi_imports WHERE city = ?", name);
    if (!found) return "missing";
    const waited = clock.now() - found.askedAt;
    if (waited < ended) return waited < queued ? "queued" : "running";
    return name === lostCity ? "failed" : "published";
  }
}
