import type { Database } from "./database";

interface Plan {
  at: number;
  act: () => void | Promise<void>;
  /** How long to wait before it is tried again. */
  pause: number;
}

const minute = 60_000;
const longestPause = 60 * minute;
/** After a longer rest of the server it is too late to say that something begins soon. */
const longestRest = 5 * minute;

/** The one source of time: tests set it forward, and what was planned happens as if the time had passed. */
export class Clock {
  #ahead = 0;
  #timer?: NodeJS.Timeout;
  #plans: Plan[] = [];

  /** What was due since then may have been missed while the server was away. */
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

  /** The time as the app's records carry it. */
  stamp(at = this.now()): string {
    return new Date(at).toISOString();
  }

  /**
   * Later work (a scheduler). All of it is done, or nothing, and then it is tried again. An asynchronous one looks by
   * itself at what it has done before. What a failed transaction has planned never happens.
   */
  plan(at: number, act: Plan["act"]) {
    this.db.afterCommit(() => this.#add({ at, act, pause: minute }));
  }

  advance(ms: number) {
    this.#ahead += ms;
    this.#actOnDue();
  }

  /** Forgets all plans and shows the real time again. */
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
    // Timers overflow after 24 days, so a long wait is made of hours.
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
      console.error("Planned work failed:", error);
      const isForgotten = plans !== this.#plans;
      if (!isForgotten) this.#add({ at: this.now() + pause, act, pause: Math.min(pause * 2, longestPause) });
    }
  }
}
