import { log } from "core/log";
import { asyncStore, isSameStore } from "platform/asyncStore";
import { fastStoreDelete, fastStoreGetString, fastStoreSetString } from "./fastStore";

// The session is kept in both stores: the fast one can be read synchronously, the other one is the fallback if it is
// lost.

/** Values by key; undefined removes the key. */
type Values = Record<string, string | undefined>;

/** Earlier versions sometimes stored the texts "undefined" and "null". */
export function isPresent(text: string | null | undefined): text is string {
  return !!text && !/^(undefined|null)$/i.test(text);
}

export async function readFromEither(key: string): Promise<string | undefined> {
  const text = fastStoreGetString(key) ?? (await asyncStore.getItem(key));
  return isPresent(text) ? text : undefined;
}

/** The fast store is already updated when this returns. */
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
  // Both calls start at once: the store processes them in order, so that a later change is also written later.
  await Promise.all([asyncStore.multiSet(kept), asyncStore.multiRemove(removed)]).catch((error) =>
    log.failure("Failed to write to the asynchronous store:", error),
  );
}
