/** A request that was sent, and of which no answer has told yet whether it went through. */
export interface Doubt {
  id: string;
  /** Requests of one kind can be meant as the same thing, whatever they say: orders in one shop, say. */
  kind: string;
  at: number;
}

/** "refused": the server has answered that it did nothing. "unknown": it may have done it all the same. */
export type Outcome = "done" | "refused" | "unknown";

/** A day later the user has seen whether it went through. */
const longestDoubt = 24 * 3_600_000;

/** Whether the user has to be asked before another request of this kind is sent. */
export const isInDoubt = (doubts: Doubt[], kind: string, now: number): boolean =>
  doubts.some((doubt) => doubt.kind === kind && now - doubt.at < longestDoubt);

/** What is left in doubt once a request has ended. A refusal tells nothing about earlier ones of its kind. */
export const settle = (doubts: Doubt[], { id, kind, at }: Doubt, outcome: Outcome): Doubt[] =>
  doubts.filter((doubt) => {
    if (at - doubt.at >= longestDoubt) return false;
    if (outcome === "unknown" || doubt.kind !== kind) return true;
    return outcome === "refused" && doubt.id !== id;
  });
