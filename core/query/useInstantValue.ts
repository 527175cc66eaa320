import { createListeners } from "core/listeners";
import { useUserId } from "core/session/UserProvider";
import { useSyncExternalStore } from "react";

interface Change {
  value: unknown;
  /** When the server accepted the value (see `nextLogicalTime`); infinite while it is being sent. */
  since: number;
}

const changes = new Map<string, Change>();
const listeners = createListeners();
let latest = 0;

/** Logical clock to order requests and changes, since the device's clock may be adjusted. */
export const nextLogicalTime = (): number => ++latest;

/**
 * Optimistic update of a value that many components show, e.g. a like or a followed user. Data from the server replaces
 * it once it was requested later: `askedAt` is the `nextLogicalTime()` before that request. Changes are sent one at a time;
 * those made meanwhile are merged into the last one. If that fails, the previous value returns.
 */
export function useInstantValue<Value>(
  name: string,
  known: Value,
  askedAt: number,
  send: (value: Value) => Promise<unknown>,
) {
  const key = `${useUserId()} ${name}`;
  const value = choose(useChange(key), known, askedAt);
  const change = (next: Value) => changeValue(key, value, next, send);
  /** Applies the value from a later response, unless a change is being sent. */
  const renew = (answer: Value) => {
    if (changes.get(key)?.since !== Infinity) note(key, answer, nextLogicalTime());
  };
  return [value, change, renew] as const;
}

/**
 * Optimistic counter, e.g. of comments. The caller sends the action itself. Returns the count and a function that
 * increments it, which returns a function to undo that.
 */
export function useInstantCount(name: string, known: number, askedAt: number) {
  const key = `${useUserId()} ${name}`;
  const count = choose(useChange(key), known, askedAt);
  const add = (step: number) => note(key, choose(changes.get(key), known, askedAt) + step, nextLogicalTime());
  const addOne = () => {
    add(1);
    return () => add(-1);
  };
  return [count, addOne] as const;
}

function useChange(key: string): Change | undefined {
  const get = () => changes.get(key);
  return useSyncExternalStore(listeners.add, get, get);
}

const choose = <Value>(change: Change | undefined, known: Value, askedAt: number): Value =>
  change && change.since > askedAt ? (change.value as Value) : known;

async function changeValue<Value>(
  key: string,
  before: Value,
  next: Value,
  send: (value: Value) => Promise<unknown>,
): Promise<void> {
  const isSending = changes.get(key)?.since === Infinity;
  if (!isSending && next === before) return;
  note(key, next, Infinity);
  if (isSending) return;
  const readWish = () => changes.get(key)?.value as Value;
  let known = before;
  let wanted = next;
  do {
    wanted = readWish();
    try {
      await send(wanted);
      known = wanted;
    } catch (error) {
      if (readWish() !== wanted) continue; // it may have reached the server, so the next value is sent even if it equals the previous one
      note(key, known, nextLogicalTime());
      throw error;
    }
  } while (readWish() !== wanted);
  note(key, known, nextLogicalTime());
}

function note(key: string, value: unknown, since: number) {
  changes.set(key, { value, since });
  listeners.tell();
}
