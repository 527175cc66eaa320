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

/** What the server has too gives way to what only this browser knows. */
const isCopy = (key: string) => /cache|snapshot|chat_inbox/.test(key);
/** The last person's must not come back at the next start. */
const isSignIn = (key: string) => /:(user|sessionId|\w*token\w*)$/i.test(key);

let tellOfFullStorage = () => {};

/** For the one place that tells people that their words aren't kept. */
export function watchFullStorage(tell: () => void): void {
  tellOfFullStorage = tell;
}

/** Where there is no room, the old text stays: it is better than none. */
function save(key: string, text: string): void {
  unsaved.set(key, text);
  if (!storage) return;
  if (store(storage, key, text) || (!isCopy(key) && makeRoom(storage, key, text))) unsaved.delete(key);
  else if (isSignIn(key)) storage.removeItem(key);
  else if (!isCopy(key)) tellOfFullStorage();
}

function store(storage: Storage, key: string, text: string): boolean {
  try {
    storage.setItem(key, text);
    return true;
  } catch {
    return false;
  }
}

const makeRoom = (storage: Storage, key: string, text: string): boolean =>
  Object.keys(storage)
    .filter(isCopy)
    .some((copy) => {
      storage.removeItem(copy);
      return store(storage, key, text);
    });
