import { isClosed } from "core/api/failure";
import { createListeners } from "core/listeners";
import { useUserId } from "core/session/UserProvider";
import { useSyncExternalStore } from "react";
import { queryClient } from "./queryClient";

interface Change {
  value: unknown;
  /** `nextLogicalTime()` at which the server had confirmed the value, or Infinity while it is being sent. */
  since: number;
}

const changes = new Map<string, Change>();
const listeners = createListeners();
let latest = 0;

/** Logical clock that orders requests and changes: the device's clock may be changed. */
const nextLogicalTime = (): number => ++latest;

/** Sends a request, and passes its logical time to `read`: records with optimistic values need it as `askedAt`. */
export async function withRequestTime<Answer, Found>(
  request: () => Promise<Answer>,
  read: (answer: Answer, askedAt: number) => Found | Promise<Found>,
): Promise<Found> {
  const askedAt = nextLogicalTime();
  return read(await request(), askedAt);
}

/**
 * Optimistic update of a value that several places show, such as a like. `known` is the server's value, and `askedAt` its
 * time from `withRequestTime`: responses to earlier requests don't replace a change. Changes are sent one after the other,
 * only the latest of those that wait. If the last one fails, the last confirmed value returns.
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
  /** Applies a later response, unless a change is being sent. */
  const renew = (answer: Value) => {
    if (changes.get(key)?.since !== Infinity) note(key, answer, nextLogicalTime());
  };
  return [value, change, renew] as const;
}

/**
 * Optimistic update of a counter, such as a post's comments. `addOne` returns a function that undoes it, for a request
 * that fails afterwards.
 */
export function useInstantCount(name: string, known: number, askedAt: number) {
  const key = `${useUserId()} ${name}`;
  const count = choose(useChange(key), known, askedAt);
  const add = (step: number) => note(key, choose(changes.get(key), known, askedAt) + step, nextLogicalTime());
  const addOne = () => {
    add(1);
    return () => add(-1);
  };
  /** Applies a later response. */
  const renew = (answer: number) => note(key, answer, nextLogicalTime());
  return [count, addOne, renew] as const;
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
  if (isSending) return; // the loop below, which is running, sends it next
  const readLatest = () => changes.get(key)?.value as Value;
  let confirmed = before;
  let sent: Value;
  do {
    sent = readLatest();
    try {
      await send(sent);
      confirmed = sent;
    } catch (error) {
      // The request may have arrived: so a newer value is sent even if it equals the confirmed one.
      if (readLatest() !== sent) continue;
      note(key, confirmed, nextLogicalTime());
      // As in `useAction`: the user may have lost access to the whole screen.
      if (isClosed(error)) void queryClient.invalidateQueries({ type: "active" });
      throw error;
    }
  } while (readLatest() !== sent);
  note(key, confirmed, nextLogicalTime());
}

function note(key: string, value: unknown, since: number) {
  changes.set(key, { value, since });
  listeners.emit();
}
