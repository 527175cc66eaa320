import { getNetworkRuntimeSnapshot, subscribeNetworkRuntime } from "core/network/networkHealth";

/** Minimum time between two attempts, in milliseconds. */
const pauseBetweenTries = 10_000;
/** Maximum duration of an interruption. After that the sound isn't resumed, or it could start again in the morning. */
const longestTunnel = 5 * 60_000;

/** Resumes a sound after a connection loss. */
export function createRetries(resume: () => void) {
  /** A sound that has never played isn't retried, unless the device was offline. */
  let wasHeard = false;
  let givesUpAt = Infinity;
  let lastTryAt = 0;
  let stopWaiting = () => {};

  function tryAgain() {
    stopWaiting();
    if (Date.now() > givesUpAt) return;
    lastTryAt = Date.now();
    resume();
  }

  return {
    /** Called for each new sound, and when the player is closed. */
    reset() {
      stopWaiting();
      wasHeard = false;
      givesUpAt = Infinity;
      lastTryAt = 0;
    },

    /** Called when the user presses play: the next interruption may take the maximum duration again. */
    renew() {
      givesUpAt = Infinity;
    },

    notePlaying() {
      wasHeard = true;
      givesUpAt = Infinity;
    },

    noteFailure() {
      stopWaiting();
      givesUpAt = Math.min(givesUpAt, Date.now() + longestTunnel);
      if (getNetworkRuntimeSnapshot().status === "offline") {
        stopWaiting = subscribeNetworkRuntime(({ status }) => status !== "offline" && tryAgain());
      } else if (wasHeard) {
        // Many devices don't notice that they are offline. After a try that took longer than the pause, the next one follows
        // without a timer: timers are suspended while an Android phone is locked.
        const pause = lastTryAt + pauseBetweenTries - Date.now();
        if (pause <= 0) return tryAgain();
        const timer = setTimeout(tryAgain, pause);
        stopWaiting = () => clearTimeout(timer);
      }
    },
  };
}
