/** Tells when another tab of this browser has stored something. */
export function watchOtherTabs(onChange: () => void): () => void {
  window.addEventListener("storage", onChange);
  return () => window.removeEventListener("storage", onChange);
}

/** Browsers put tabs to sleep in the middle of their work: the others go on without them. */
const longestTurn = 20_000;

/** Does this while no other tab does (a mutex). Pages without https have no locks: there the work has to cope. */
export function inOneTab<Result>(work: () => Promise<Result>): Promise<Result> {
  if (!navigator.locks) return work();
  let answer: Promise<Result> | undefined;
  const begin = () => {
    answer ??= work();
    return answer;
  };
  return navigator.locks.request("selvara", { signal: AbortSignal.timeout(longestTurn) }, begin).catch(begin);
}

/** What another tab has stored, or was about to, takes a moment to arrive. */
export const hearOtherTabs = (): Promise<void> => new Promise((resolve) => setTimeout(resolve, 1000));

/** While there are unsaved words the browser asks first. `onStay` follows when the person has kept them. */
export function reloadTab(onStay?: () => void): void {
  const hear = ({ defaultPrevented }: Event) => {
    // The page is gone by then, unless it stays.
    if (onStay && defaultPrevented) setTimeout(onStay, 1000);
  };
  window.addEventListener("beforeunload", hear, { once: true });
  window.location.reload();
}
