import { watchAppState } from "platform/appState";

/** Calls `showNext` at this interval (in seconds) while the app is in the foreground. Returns a cleanup function. */
export function startSlideshow(interval: number, showNext: () => void): () => void {
  const start = () => setInterval(showNext, interval * 1000);
  let timer = start();
  const unwatch = watchAppState((state) => {
    clearInterval(timer);
    if (state === "active") timer = start();
  });
  return () => {
    unwatch();
    clearInterval(timer);
  };
}
