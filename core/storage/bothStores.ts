import { log } from "core/log";
import { asyncStore, isSameStore } from "platform/asyncStore";
import { fastStoreDelete, fastStoreGetString, fastStoreSetString } from "./fastStore";

// The session's values lie in both stores: the fast one answers at once, the other one makes up for its loss.

/** Texts to store under their keys; a key without one is removed. */
type Values = Record<string, string | undefined>;

/** Some versions wrote the words "undefined" and "null" where there was nothing. */
export function isPresent(text: string | null | undefined): text is string {
  return !!text && !/^(undefined|null)$/i.test(text);
}

export async function readFromEither(key: string): Promise<string | undefined> {
  const text = fastStoreGetString(key) ?? (await asyncStore.getItem(key));
  return isPresent(text) ? text : undefined;
}

/** The fast store has changed when this returns. */
export async function writeToBoth(values: Values): Promise<void> {
  writeToFastStore(values);
  await writeToAsyncStore(values);
}

export function writeToFastStore(values: Values): void {
  for (const [key, text] of Object.entries(values)) {
    if (text === undefined) fastStoreDelete(key);
    else fastStoreSetString(key, text);
  }
}

export async function writeToAsyncStore(values: Values): Promise<void> {
  const pairs = Object.entries(values);
  const isKept = (pair: [string, string | undefined]): pair is [string, string] =>
    pair[1] !== undefined && !isSameStore;
  const kept = pairs.filter(isKept);
  const removed = pairs.filter((pair) => !isKept(pair)).map(([key]) => key);
  // Both start at once: the store works in order, so that a later change also arrives later.
  await Promise.all([asyncStore.multiSet(kept), asyncStore.multiRemove(removed)]).catch((error) =>
    log.failure("Failed to write to the asynchronous store:", error),
  );
}
