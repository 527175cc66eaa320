/** Pause between two previews of a circle, in milliseconds. */
const rest = 8000;

/** Remembers when each circle's preview ended and which ones failed. */
export class PreviewTimes {
  readonly #ends = new Map<number, number>();
  readonly #failed = new Set<number>();

  end(circleId: number, now = Date.now()) {
    this.#ends.set(circleId, now);
  }

  fail(circleId: number) {
    this.#failed.add(circleId);
  }

  /** Returns the milliseconds until the next preview, or undefined after a failure. */
  findRest(circleId: number, now = Date.now()): number | undefined {
    if (this.#failed.has(circleId)) return undefined;
    return Math.max(0, (this.#ends.get(circleId) ?? -Infinity) + rest - now);
  }
}
