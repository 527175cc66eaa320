import { watchAppState } from "platform/appState";

/** Calls for the next slide every so many seconds, while the app is in front. */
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
