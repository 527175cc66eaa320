import type { Texts } from "./textStorage";

const storage = findStorage();
/** What the browser has no room for, or refuses to keep. It lasts as long as the page is open. */
const unsaved = new Map<string, string>();

/** The part of a browser's local storage whose keys begin with a prefix. */
export function localTexts(prefix: string): Texts {
  return {
    get: (key) => unsaved.get(prefix + key) ?? storage?.getItem(prefix + key) ?? undefined,
    set: (key, text) => save(prefix + key, text),
    delete(key) {
      unsaved.delete(prefix + key);
      storage?.removeItem(prefix + key);
    },
    keys: () =>
      [...Object.keys(storage ?? {}), ...unsaved.keys()]
        .filter((key) => key.startsWith(prefix))
        .map((key) => key.slice(prefix.length)),
  };
}

function findStorage(): Storage | undefined {
  try {
    return localStorage;
  } catch {
    return undefined; // this browser lets pages keep nothing
  }
}

function save(key: string, text: string): void {
  unsaved.set(key, text);
  try {
    storage?.setItem(key, text);
    if (storage) unsaved.delete(key);
  } catch {
    storage?.removeItem(key); // there is no room, and the old text must not come back at the next start
  }
}
