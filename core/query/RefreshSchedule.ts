const pause = 30_000;

/** Reads again every half minute, also while that fails: whoever waits wants to know as soon as it can be known. */
export class RefreshSchedule {
  #read: () => Promise<unknown> = async () => {};
  #isOn = false;
  #timer?: ReturnType<typeof setTimeout>;

  /** The first time after a whole pause: what has just come into view was read by itself. */
  start(read: () => Promise<unknown>) {
    this.#read = read;
    this.#isOn = true;
    this.#wait();
  }

  stop() {
    this.#isOn = false;
    clearTimeout(this.#timer);
  }

  /** Somebody is back and wants to know at once. */
  resume() {
    this.#isOn = true;
    clearTimeout(this.#timer);
    void this.#refresh();
  }

  async #refresh() {
    await this.#read().catch(() => {});
    if (this.#isOn) this.#wait();
  }

  #wait() {
    clearTimeout(this.#timer);
    // Many phones that were opened together don't go on asking together.
    this.#timer = setTimeout(() => void this.#refresh(), pause + Math.floor(Math.random() * 2000));
  }
}
