import { createLiveValue, useLiveValue } from "./liveValue";

const takers = createLiveValue(0);

/** Whatever opens microphone or camera takes them here, and a room's call is silent and unseen until it has ended. */
export const captureFocus = {
  /** Gives back how to end it. */
  take(): () => void {
    let isTaken = true;
    takers.set(takers.get() + 1);
    return () => {
      if (isTaken) takers.set(takers.get() - 1);
      isTaken = false;
    };
  },
  isTaken: () => takers.get() > 0,
  /** Told each time somebody takes it or gives it back. Gives back how to stop. */
  watch: takers.subscribe,
};

export const useIsCaptureTaken = (): boolean => useLiveValue(takers) > 0;
