import { useSyncExternalStore } from "react";
import { type Format, getFormat } from "./formats";
import { useTranslation } from "./useTranslation";

/** Dates, times and amounts in the language in force. */
export function useFormat(): Format {
  return getFormat(useTranslation().language);
}

const halfMinute = 30_000;
const listeners = new Set<() => void>();
let now = Date.now();
let timer: ReturnType<typeof setInterval> | undefined;

/** Looks every second, since clocks are also set and phones sleep, but only a new half minute is news. */
function tick() {
  const time = Date.now();
  if (isSameHalfMinute(time, now)) return;
  now = time;
  for (const listener of listeners) listener();
}

const isSameHalfMinute = (one: number, other: number) =>
  Math.floor(one / halfMinute) === Math.floor(other / halfMinute);

// One clock for the whole app, running only while somebody looks at it.
function subscribe(listener: () => void) {
  listeners.add(listener);
  timer ??= setInterval(tick, 1000);
  return () => {
    listeners.delete(listener);
    if (listeners.size > 0) return;
    clearInterval(timer);
    timer = undefined;
  };
}

function readNow() {
  // The clock stood still while nobody was subscribed.
  if (!timer && !isSameHalfMinute(Date.now(), now)) now = Date.now();
  return now;
}

/** The present minute, in milliseconds; what is computed from it is drawn again as time goes on. */
export function useNow(): number {
  return useSyncExternalStore(subscribe, readNow, readNow);
}
