import { isAppInBackground, watchAppState } from "platform/appState";

/**
 * Writes after a pause, or as soon as the app goes to the background, since it may be killed there. Returns a function
 * that cancels it.
 */
export function writeSoon(write: () => unknown, pause: number): () => void {
  const cancel = () => {
    clearTimeout(timer);
    stopWatching();
  };
  const writeNow = () => {
    cancel();
    write();
  };
  const timer = setTimeout(writeNow, pause);
  const stopWatching = watchAppState((state) => void (state !== "active" && writeNow()));
  if (isAppInBackground()) queueMicrotask(writeNow); // where Android runs no timers
  return cancel;
}
