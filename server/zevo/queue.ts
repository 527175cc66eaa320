import type { Core } from "../core/core";
import { Refusal } from "../core/refusal";
import type { Language } from "../core/texts";
import type { Match } from "./match";
import type { Matches } from "./matches";
import { type Mode, modes, rules } from "./modes";

interface Entry {
  id: number;
  user: number;
  mode: Mode;
  location: string;
  language: Language;
  joinedAt: number;
  /** The player's last request. */
  seenAt: number;
}

/** The app polls every three seconds while the player waits. Without a request for this long, they aren't matched. */
const presenceTime = 10_000;
/** After this long without a request, the player is removed from the queue. */
const longestAbsence = 5 * 60_000;

/** Matchmaking. */
export class Queue {
  constructor(
    readonly core: Core,
    readonly matches: Matches,
  ) {
    core.db.exec(`
      CREATE TABLE IF NOT EXISTS zevo_queue (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        mode TEXT NOT NULL,
        location TEXT NOT NULL,
        language TEXT NOT NULL,
        joinedAt INTEGER NOT NULL,
        seenAt INTEGER NOT NULL,
        UNIQUE (user, mode)
      );
    `);
    for (const { mode, joinedAt } of this.#find("true")) this.#plan(mode, joinedAt);
  }

  /** A player who joins again keeps their place, and one who is already playing gets that match. */
  join(user: number, mode: Mode, location: string, language: Language) {
    const { clock, db } = this.core;
    const now = clock.now();
    const [playing] = this.matches.openOf(user);
    if (playing && playing.mode !== mode)
      throw new Refusal(409, "Another match of yours is still going on: {mode}", {
        values: { mode: rules[playing.mode].name },
      });
    if (playing) return { queueEntry: null, match: this.matches.describeHead(playing) };

    this.#forgetAbsent();
    const isNew = db.run(
      "INSERT OR IGNORE INTO zevo_queue (user, mode, location, language, joinedAt, seenAt) VALUES (?, ?, ?, ?, ?, ?)",
      user,
      mode,
      location,
      language,
      now,
      now,
    ).changes;
    this.#see(user);
    const entry = this.#find("user = ? AND mode = ?", user, mode)[0] as Entry;
    if (isNew) this.#plan(mode, now);
    const match = this.#match(mode, rules[mode].players);
    return {
      queueEntry: this.#describe(entry),
      // The match may have started with other players from the queue.
      match: match?.players.some(({ id }) => id === user) ? this.matches.describeHead(match) : null,
    };
  }

  leave(user: number, mode: Mode) {
    this.core.db.run("DELETE FROM zevo_queue WHERE user = ? AND mode = ?", user, mode);
  }

  describe(user: number) {
    this.#forgetAbsent();
    // Others who were missing may have returned too.
    for (const mode of this.#see(user)) this.#match(mode, rules[mode].players);
    const waiting = modes.map((mode) => [mode, this.#findPresent(mode).length] as const);
    return {
      queueDepth: Object.fromEntries(waiting),
      modePlayerCounts: Object.fromEntries(
        waiting.map(([mode, count]) => [mode, count + this.matches.countPlayers(mode)]),
      ),
      openMatches: this.matches.openOf(user).map(this.matches.describeHead),
      openQueue: this.#find("user = ?", user).map((entry) => this.#describe(entry)),
    };
  }

  /** When the mode's waiting time is over, starts a match with the players present and bots. */
  #plan(mode: Mode, joinedAt: number) {
    this.core.clock.plan(joinedAt + rules[mode].wait, () => {
      const [first] = this.#findPresent(mode);
      if (first && first.joinedAt <= joinedAt) this.#match(mode, 1);
    });
  }

  /** Starts a match if enough players are present. */
  #match(mode: Mode, enough: number): Match | undefined {
    const { db, people } = this.core;
    const entrants: Entry[] = [];
    for (const entry of this.#findPresent(mode)) {
      const isWelcome = entrants.every(({ user }) => people.maySee(user, entry.user));
      if (isWelcome && entrants.length < rules[mode].players) entrants.push(entry);
    }
    if (entrants.length < enough) return undefined;
    return db.transact(() => {
      for (const { user } of entrants) db.run("DELETE FROM zevo_queue WHERE user = ?", user);
      return this.matches.start(mode, entrants);
    });
  }

  /**
   * Records a request of the player. Returns the modes for which they were present all along; after an absence, the
   * waiting time starts again.
   */
  #see(user: number): Mode[] {
    const now = this.core.clock.now();
    return this.#find("user = ?", user).flatMap(({ id, mode, seenAt }) => {
      this.core.db.run("UPDATE zevo_queue SET seenAt = ? WHERE id = ?", now, id);
      if (now - seenAt < presenceTime) return mode;
      this.core.db.run("UPDATE zevo_queue SET joinedAt = ? WHERE id = ?", now, id);
      this.#plan(mode, now);
      return [];
    });
  }

  #forgetAbsent() {
    const { clock, db } = this.core;
    db.run("DELETE FROM zevo_queue WHERE seenAt < ?", clock.now() - longestAbsence);
  }

  #findPresent(mode: Mode): Entry[] {
    return this.#find("mode = ? AND seenAt > ?", mode, this.core.clock.now() - presenceTime);
  }

  #find(condition: string, ...values: (string | number)[]): Entry[] {
    return this.core.db.all(`SELECT * FROM zevo_queue WHERE ${condition} ORDER BY joinedAt, id`, ...values);
  }

  #describe({ id, user, mode, location, joinedAt }: Entry) {
    const stamp = this.core.clock.stamp(joinedAt);
    return { id, userId: user, mode, status: "waiting", matchId: null, location, joinedAt: stamp };
  }
}
