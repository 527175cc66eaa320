import { createLiveValue, useLiveValue } from "./liveValue";

const takers = createLiveValue(0);

/** Lock for microphone and camera. Whatever opens them takes it; a room call turns its own off until the release. */
export const captureFocus = {
  /** Returns a function that releases the lock. */
  take(): () => void {
    let isTaken = true;
    takers.set(takers.get() + 1);
    return () => {
      if (isTaken) takers.set(takers.get() - 1);
      isTaken = false;
    };
  },
  isTaken: () => takers.get() > 0,
  /** The listener is called when the lock is taken or released. Returns an unsubscribe function. */
  watch: takers.subscribe,
};

export const useIsCaptureTaken = (): boolean => useLiveValue(takers) > 0;
