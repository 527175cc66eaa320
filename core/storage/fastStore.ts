/*
 * Opens the fast store once, while the module loads, and provides functions that work on it. If it
 * can't be opened, the same functions use a store in memory, so callers need no separate path, but
 * their values last only for the current run. `isFastStoreLasting` tells which of the two is in
 * use.
 */
import { log } from "core/log";
import { openFastStorage } from "platform/fastStorage";
import type { FastStorage } from "platform/fastStorage.types";
import { createTextStorage } from "platform/textStorage";

/** Fallback for the current run if the native store is unavailable. */
export const createMemoryStorage = (): FastStorage => createTextStorage(new Map());

const lastingStore = openStore();
/**
 * `createMemoryStorage` is a constant and must stay above this line. Otherwise loading would fail,
 * but only when the native store is unavailable.
 */
export const fastStore = lastingStore ?? createMemoryStorage();
export const isFastStoreLasting = lastingStore !== undefined;

function openStore(): FastStorage | undefined {
  try {
    return openFastStorage("selvara-main");
  } catch (error) {
    log.failure("The fast store is unavailable; values are lost when the app closes.", error);
  }
}

export const fastStoreGetString = (key: string) => fastStore.getString(key);
export const fastStoreSetString = (key: string, text: string) => fastStore.set(key, text);
export const fastStoreGetBool = (key: string) => fastStore.getBoolean(key);
export const fastStoreSetBool = (key: string, value: boolean) => fastStore.set(key, value);
export const fastStoreDelete = (key: string) => fastStore.remove(key);
export const fastStoreContains = (key: string) => fastStore.contains(key);

export function fastStoreDeleteMultiple(keys: readonly string[]): void {
  for (const key of keys) fastStore.remove(key);
}
