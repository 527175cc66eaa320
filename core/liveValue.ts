import { useSyncExternalStore } from "react";

/** A value that outlives the components which follow it. */
export interface LiveValue<Value> {
  get: () => Value | undefined;
  set: (value: Value | undefined) => void;
  subscribe: (listener: () => void) => () => void;
}

export function createLiveValue<Value>(): LiveValue<Value> {
  let present: Value | undefined;
  const listeners = new Set<() => void>();
  return {
    get: () => present,
    set(value) {
      present = value;
      for (const listener of listeners) listener();
    },
    subscribe(listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

export function useLiveValue<Value>({ subscribe, get }: LiveValue<Value>): Value | undefined {
  return useSyncExternalStore(subscribe, get, get);
}
