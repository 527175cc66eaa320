import { createListeners } from "core/listeners";
import { useUserId } from "core/session/UserProvider";
import { useSyncExternalStore } from "react";

interface Change {
  value: unknown;
  /** The moment from which on the server knew. */
  since: number;
}

const changes = new Map<string, Change>();
const listeners = createListeners();
let latest = 0;

/** A place in the order of what was asked and done: clocks may be set meanwhile. */
export const nextMoment = (): number => ++latest;

/**
 * What a person changes with a touch, and sees in many places: a heart, whom they follow. It shows everywhere at once (an
 * optimistic update). What the server says counts again once it was asked later than that: `askedAt` is the
 * `nextMoment()` before the question. `send` takes whichever value is the latest, so it sends nothing else. The changes
 * go out one after the other, the last one last. When that fails, what was before comes back.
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
  /** What a later answer says, unless a change is on its way. */
  const renew = (answer: Value) => {
    if (changes.get(key)?.since !== Infinity) note(key, answer, nextMoment());
  };
  return [value, change, renew] as const;
}

/**
 * How often something was done: comments, say. Each deed is sent by itself, and counted here. One that is counted before
 * it has arrived can be taken back, with what counting it gives.
 */
export function useInstantCount(name: string, known: number, askedAt: number) {
  const key = `${useUserId()} ${name}`;
  const count = choose(useChange(key), known, askedAt);
  const add = (step: number) => note(key, choose(changes.get(key), known, askedAt) + step, nextMoment());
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
      if (readWish() !== wanted) continue; // it may have arrived: the next one goes out, even if it is what was before
      note(key, known, nextMoment());
      throw error;
    }
  } while (readWish() !== wanted);
  note(key, known, nextMoment());
}

function note(key: string, value: unknown, since: number) {
  changes.set(key, { value, since });
  listeners.tell();
}
