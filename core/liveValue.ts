import { useSyncExternalStore } from "react";
import { createListeners } from "./listeners";

interface LiveValue<Value> {
  get: () => Value;
  set: (value: Value) => void;
  /** Returns an unsubscribe function. */
  subscribe: (listener: () => void) => () => void;
}

/** Observable value outside of React. Components subscribe with `useLiveValue`. */
export function createLiveValue<Value>(): LiveValue<Value | undefined>;
export function createLiveValue<Value>(first: Value): LiveValue<Value>;
export function createLiveValue<Value>(present?: Value): LiveValue<Value | undefined> {
  const listeners = createListeners();
  return {
    get: () => present,
    set(value) {
      present = value;
      listeners.emit();
    },
    subscribe: listeners.add,
  };
}

type Followed<Value> = Pick<LiveValue<Value>, "get" | "subscribe">;

/** With `pick`, the component re-renders only when the picked part changes. */
export function useLiveValue<Value>(live: Followed<Value>): Value;
export function useLiveValue<Value, Part>(live: Followed<Value>, pick: (value: Value) => Part): Part;
export function useLiveValue<Value>({ subscribe, get }: Followed<Value>, pick?: (value: Value) => unknown) {
  const read = () => (pick ? pick(get()) : get());
  return useSyncExternalStore(subscribe, read, read);
}
