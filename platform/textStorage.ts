import type { FastStorage } from "./fastStorage.types";

/** Common part of `Map` and the browser's local storage. */
export interface Texts {
  get(key: string): string | undefined;
  set(key: string, text: string): unknown;
  delete(key: string): unknown;
  keys(): Iterable<string>;
}

/** Booleans are stored as "true" and "false". */
export function createTextStorage(texts: Texts): FastStorage {
  return {
    getString: (key) => texts.get(key),
    getBoolean(key) {
      const text = texts.get(key);
      return text === "true" || text === "false" ? text === "true" : undefined;
    },
    set: (key, value) => void texts.set(key, String(value)),
    remove: (key) => void texts.delete(key),
    contains: (key) => texts.get(key) !== undefined,
    getAllKeys: () => [...texts.keys()],
  };
}
