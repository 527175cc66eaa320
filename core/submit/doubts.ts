/** A request that got no response, so that it is unknown whether it went through. */
export interface Doubt {
  id: string;
  /** Requests of the same kind can be duplicates even if their content differs, e.g. orders in one shop. */
  kind: string;
  at: number;
}

/** "refused": the server has rejected it without any effect. "unknown": it may have gone through. */
export type Outcome = "done" | "refused" | "unknown";

/** After a day the user knows whether it went through. */
const longestDoubt = 24 * 3_600_000;

/** Whether the user must confirm another request of this kind, as it may be a duplicate. */
export const isInDoubt = (doubts: Doubt[], kind: string, now: number): boolean =>
  doubts.some((doubt) => doubt.kind === kind && now - doubt.at < longestDoubt);

/**
 * Removes the doubts that are settled by the outcome of a request: its own, and after a success also earlier ones of its
 * kind, as the user has confirmed it despite them.
 */
export function settle(doubts: Doubt[], doubt: Doubt, outcome: Outcome): Doubt[] {
  const position = doubts.findIndex(({ id }) => id === doubt.id);
  const left = doubts.filter(({ kind, at }, index) => {
    const isSettled = outcome === "done" && kind === doubt.kind && index < position;
    return index !== position && !isSettled && doubt.at - at < longestDoubt;
  });
  // At the end, since requests that are already under way were sent without knowing of it.
  return outcome === "unknown" ? [...left, doubt] : left;
}
