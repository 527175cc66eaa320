import { useSyncExternalStore } from "react";
import { type Format, getFormat } from "./formats";
import { useTranslation } from "./useTranslation";

/** Formats for dates, times and amounts in the current language. */
export function useFormat(): Format {
  return getFormat(useTranslation().language);
}

const halfMinute = 30_000;
const listeners = new Set<() => void>();
let now = Date.now();
let timer: ReturnType<typeof setInterval> | undefined;

/** Checks every second, as clocks can be changed and phones sleep, but notifies only once in each half minute. */
function tick() {
  const time = Date.now();
  if (isSameHalfMinute(time, now)) return;
  now = time;
  for (const listener of listeners) listener();
}

const isSameHalfMinute = (one: number, other: number) =>
  Math.floor(one / halfMinute) === Math.floor(other / halfMinute);

// One timer for the whole app. It runs only while components are subscribed.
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
  // Without subscribers the timer was stopped.
  if (!timer && !isSameHalfMinute(Date.now(), now)) now = Date.now();
  return now;
}

/** The current time in milliseconds, updated every half minute. Components that use it re-render then. */
export function useNow(): number {
  return useSyncExternalStore(subscribe, readNow, readNow);
}
