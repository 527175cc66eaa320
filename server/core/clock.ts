import type { Database } from "./database";

interface Plan {
  at: number;
  act: () => void | Promise<void>;
  /** Delay before the next retry, in ms. Doubles with each failure. */
  pause: number;
}

const minute = 60_000;
const longestPause = 60 * minute;
/** After a longer downtime, reminders that something starts soon would come too late. */
const longestRest = 5 * minute;

/** The only source of time. Tests advance it, and scheduled work runs as if the time had passed. */
export class Clock {
  #ahead = 0;
  #timer?: NodeJS.Timeout;
  #plans: Plan[] = [];

  /** Work that was due after this moment may have been missed during downtime. */
  readonly restedSince: number;

  constructor(readonly db: Database) {
    db.exec("CREATE TABLE IF NOT EXISTS last_plan (id INTEGER PRIMARY KEY, actedAt INTEGER NOT NULL)");
    const now = this.now();
    const { actedAt = now } = db.get<{ actedAt: number }>("SELECT actedAt FROM last_plan") ?? {};
    this.restedSince = Math.max(Math.min(actedAt, now), now - longestRest);
  }

  now(): number {
    return Date.now() + this.#ahead;
  }

  /** ISO timestamp, as the app's records carry it. */
  stamp(at = this.now()): string {
    return new Date(at).toISOString();
  }

  /**
   * Schedules work. It runs in a transaction and is retried after a failure; asynchronous work isn't covered by the
   * transaction and has to be idempotent. Work scheduled by a transaction that fails never runs.
   */
  plan(at: number, act: Plan["act"]) {
    this.db.afterCommit(() => this.#add({ at, act, pause: minute }));
  }

  advance(ms: number) {
    this.#ahead += ms;
    this.#actOnDue();
  }

  /** Cancels all scheduled work and returns to the real time. */
  reset() {
    clearTimeout(this.#timer);
    this.#plans = [];
    this.#ahead = 0;
  }

  #add(plan: Plan) {
    this.#plans.push(plan);
    this.#plans.sort((one, other) => one.at - other.at);
    this.#wait();
  }

  #wait() {
    clearTimeout(this.#timer);
    const next = this.#plans[0];
    if (!next) return;
    // Timers overflow after 24 days, so long waits are split into hours.
    const wait = Math.min(Math.max(next.at - this.now(), 0), 3_600_000);
    this.#timer = setTimeout(() => this.#actOnDue(), wait);
  }

  #actOnDue() {
    while (this.#plans[0] && this.#plans[0].at <= this.now()) void this.#act(this.#plans.shift() as Plan);
    this.#wait();
  }

  async #act({ act, pause }: Plan) {
    const plans = this.#plans;
    try {
      await this.db.transact(() => {
        this.db.run("INSERT OR REPLACE INTO last_plan (id, actedAt) VALUES (1, ?)", this.now());
        return act();
      });
    } catch (error) {
      console.error("Scheduled work failed:", error);
      const isForgotten = plans !== this.#plans;
      if (!isForgotten) this.#add({ at: this.now() + pause, act, pause: Math.min(pause * 2, longestPause) });
    }
  }
}
