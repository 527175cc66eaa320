/** Called when another tab has changed the local storage. Returns an unsubscribe function. */
export function watchOtherTabs(onChange: () => void): () => void {
  window.addEventListener("storage", onChange);
  return () => window.removeEventListener("storage", onChange);
}

/** In milliseconds. Browsers may suspend a tab while it holds the lock; then the others continue without it. */
const longestTurn = 20_000;

/** Mutex across all tabs. Without HTTPS browsers have no locks, so `work` must tolerate concurrent runs. */
export function withTabLock<Result>(work: () => Promise<Result>): Promise<Result> {
  if (!navigator.locks) return work();
  let answer: Promise<Result> | undefined;
  const begin = () => {
    answer ??= work();
    return answer;
  };
  return navigator.locks.request("selvara", { signal: AbortSignal.timeout(longestTurn) }, begin).catch(begin);
}

/** Until `work` ends, `findRunning` returns its name in every tab. Without HTTPS browsers have no locks. */
export const runNamed = <Result>(name: string, work: () => Promise<Result>): Promise<Result> =>
  navigator.locks ? navigator.locks.request(name, work) : work();

export async function findRunning(): Promise<string[]> {
  const { held = [] } = (await navigator.locks?.query()) ?? {};
  return held.map(({ name = "" }) => name);
}

/** Changes of the local storage by other tabs arrive with a delay. */
export const waitForOtherTabs = (): Promise<void> => new Promise((resolve) => setTimeout(resolve, 1000));

/** With unsaved changes the browser asks for confirmation first. `onStay` is called if the user cancelled. */
export function reloadTab(onStay?: () => void): void {
  const handleUnload = ({ defaultPrevented }: Event) => {
    // Only runs if the page wasn't reloaded.
    if (onStay && defaultPrevented) setTimeout(onStay, 1000);
  };
  window.addEventListener("beforeunload", handleUnload, { once: true });
  window.location.reload();
}
