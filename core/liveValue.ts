import { useSyncExternalStore } from "react";
import { createListeners } from "./listeners";

/** A value that outlives the components which follow it. */
interface LiveValue<Value> {
  get: () => Value;
  set: (value: Value) => void;
  /** Gives back how to stop. */
  subscribe: (listener: () => void) => () => void;
}

/** An observable value (a small store): components follow it by `useLiveValue`. */
export function createLiveValue<Value>(): LiveValue<Value | undefined>;
export function createLiveValue<Value>(first: Value): LiveValue<Value>;
export function createLiveValue<Value>(present?: Value): LiveValue<Value | undefined> {
  const listeners = createListeners();
  return {
    get: () => present,
    set(value) {
      present = value;
      listeners.tell();
    },
    subscribe: listeners.add,
  };
}

type Followed<Value> = Pick<LiveValue<Value>, "get" | "subscribe">;

/** Whoever names the part they show is drawn again only when that changes. */
export function useLiveValue<Value>(live: Followed<Value>): Value;
export function useLiveValue<Value, Part>(live: Followed<Value>, pick: (value: Value) => Part): Part;
export function useLiveValue<Value>({ subscribe, get }: Followed<Value>, pick?: (value: Value) => unknown) {
  const read = () => (pick ? pick(get()) : get());
  return useSyncExternalStore(subscribe, read, read);
}
