interface Plan {
  at: number;
  act: () => void | Promise<void>;
}

/** The one source of time: tests set it forward, and what was planned happens as if the time had passed. */
export class Clock {
  #ahead = 0;
  #timer?: NodeJS.Timeout;
  #plans: Plan[] = [];

  now(): number {
    return Date.now() + this.#ahead;
  }

  /** The time as the app's records carry it. */
  stamp(at = this.now()): string {
    return new Date(at).toISOString();
  }

  plan(at: number, act: Plan["act"]) {
    this.#plans.push({ at, act });
    this.#plans.sort((one, other) => one.at - other.at);
    this.#wait();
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

  async #act({ act }: Plan) {
    try {
      await act();
    } catch (error) {
      console.error("Planned work failed:", error);
    }
  }
}
