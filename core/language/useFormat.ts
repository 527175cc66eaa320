import { useSyncExternalStore } from "react";
import { type Format, getFormat } from "./formats";
import { useTranslation } from "./useTranslation";

/** Dates, times and amounts in the language in force. */
export function useFormat(): Format {
  return getFormat(useTranslation().language);
}

const minute = 60_000;
const listeners = new Set<() => void>();
let now = Date.now();
let timer: ReturnType<typeof setInterval> | undefined;

function tick() {
  now = Date.now();
  for (const listener of listeners) listener();
}

// One clock for the whole app, running only while somebody looks at it.
function subscribe(listener: () => void) {
  listeners.add(listener);
  timer ??= setInterval(tick, minute / 2);
  return () => {
    listeners.delete(listener);
    if (listeners.size > 0) return;
    clearInterval(timer);
    timer = undefined;
  };
}

function readNow() {
  // The clock stood still while nobody was subscribed.
  if (!timer && Date.now() - now > minute / 2) now = Date.now();
  return now;
}

/** The present minute, in milliseconds; what is computed from it is drawn again as time goes on. */
export function useNow(): number {
  return useSyncExternalStore(subscribe, readNow, readNow);
}
