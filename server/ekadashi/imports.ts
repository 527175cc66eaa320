import type { Core } from "../core/core";
import { townOf } from "../outside/placeNames";
import { people } from "../seeds/people";

/** How long the import of a place waits, and when it ends. */
const queued = 5_000;
const ended = 12_000;

/** A place that nobody finds, so that people can see what a failed import looks like. */
const lostCity = "atlantis";

/** Calendars are made for each place when somebody first asks for it. */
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

  /** "missing" while nobody has asked. */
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
