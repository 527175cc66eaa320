const pause = 30_000;

/** Polls every 30 seconds. Errors don't slow it down, so that the data is current as soon as possible. */
export class RefreshSchedule {
  #read: () => Promise<unknown> = async () => {};
  #isOn = false;
  #timer?: ReturnType<typeof setTimeout>;

  /** The first read is after 30 seconds, since the caller has just fetched the data itself. */
  start(read: () => Promise<unknown>) {
    this.#read = read;
    this.#isOn = true;
    this.#wait();
  }

  stop() {
    this.#isOn = false;
    clearTimeout(this.#timer);
  }

  /** The app is in the foreground again: reads at once. */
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
    // Jitter, so that many phones opened at the same time don't poll at the same time.
    this.#timer = setTimeout(() => void this.#refresh(), pause + Math.floor(Math.random() * 2000));
  }
}
