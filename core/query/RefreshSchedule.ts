const pause = 30_000;

/** Reads again every half minute, less and less often while that fails. */
export class RefreshSchedule {
  #read: () => Promise<boolean> = async () => true;
  #failures = 0;
  #isOn = false;
  #timer?: ReturnType<typeof setTimeout>;

  /** The first time after a whole pause: what has just come into view was read by itself. */
  start(read: () => Promise<boolean>) {
    this.#read = read;
    this.#isOn = true;
    this.#wait(pause);
  }

  stop() {
    this.#isOn = false;
    clearTimeout(this.#timer);
  }

  /** Somebody is back and wants to know at once, whatever failed before. */
  resume() {
    this.#failures = 0;
    this.#isOn = true;
    clearTimeout(this.#timer);
    void this.#refresh();
  }

  async #refresh() {
    const isDone = await this.#read().catch(() => false);
    this.#failures = isDone ? 0 : Math.min(this.#failures + 1, 3);
    if (this.#isOn) this.#wait(pause * 2 ** this.#failures);
  }

  #wait(time: number) {
    clearTimeout(this.#timer);
    // Many phones that were opened together don't go on asking together.
    this.#timer = setTimeout(() => void this.#refresh(), time + Math.floor(Math.random() * 2000));
  }
}
