import { hasSkill } from "core/api/skills";

/**
 * Knows the server's time to a few milliseconds, whatever this phone's clock says and however slow its line is. What the
 * server has stamped, it stamped after we asked and before we heard: each answer narrows down how far it is ahead.
 */
export class ServerClock {
  #least = Number.NEGATIVE_INFINITY;
  #most = Number.POSITIVE_INFINITY;

  /** Our own time runs evenly, also when somebody sets the phone's clock. */
  constructor(readonly readOwn = () => performance.now()) {}

  /** `askedAt` is our own time, and missing where the server spoke first. */
  hear(stamp: string | undefined, askedAt?: number): void {
    if (!hasSkill("moments")) return;
    const at = Date.parse(stamp ?? "");
    if (!at) return;
    const least = at - this.readOwn();
    const most = askedAt === undefined ? Number.POSITIVE_INFINITY : at - askedAt;
    const [newLeast, newMost] = [Math.max(least, this.#least), Math.min(most, this.#most)];
    // They contradict each other once the phone has slept, or the server's clock was set.
    const isSet = newLeast > newMost;
    this.#least = isSet ? least : newLeast;
    this.#most = isSet ? most : newMost;
  }

  /** Whether it knows more than that the server spoke some time ago. An answer to a question is needed for that. */
  get isSure(): boolean {
    return Number.isFinite(this.#most) || !hasSkill("moments");
  }

  now(): number {
    const [least, most] = [this.#least, this.#most];
    if (!Number.isFinite(least)) return Date.now();
    return this.readOwn() + (Number.isFinite(most) ? (least + most) / 2 : least);
  }
}

export const serverClock = new ServerClock();
