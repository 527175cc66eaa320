/** Between two previews of a circle, in milliseconds. */
const rest = 8000;

/** When each circle's preview last ended, and which of them can't be played. */
export class PreviewTimes {
  readonly #ends = new Map<number, number>();
  readonly #failed = new Set<number>();

  end(circleId: number, now = Date.now()) {
    this.#ends.set(circleId, now);
  }

  fail(circleId: number) {
    this.#failed.add(circleId);
  }

  /** How long the circle rests from now on, in milliseconds. Nothing when it won't be tried again. */
  findRest(circleId: number, now = Date.now()): number | undefined {
    if (this.#failed.has(circleId)) return undefined;
    return Math.max(0, (this.#ends.get(circleId) ?? -Infinity) + rest - now);
  }
}
