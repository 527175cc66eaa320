import { isCopy, noteFullStorage } from "./fullStorage";
import type { Texts } from "./textStorage";

const storage = openStorage();
/** Values that the browser couldn't store. They are lost when the page is closed. */
const unsaved = new Map<string, string>();

/** The values in local storage whose keys have this prefix. */
export function localTexts(prefix: string): Texts {
  return {
    get: (key) => unsaved.get(prefix + key) ?? findStorage(prefix + key)?.getItem(prefix + key) ?? undefined,
    set: (key, text) => save(prefix + key, text),
    delete(key) {
      unsaved.delete(prefix + key);
      findStorage(prefix + key)?.removeItem(prefix + key);
    },
    keys: () =>
      [...Object.keys(storage ?? {}).filter(findStorage), ...unsaved.keys()]
        .filter((key) => key.startsWith(prefix))
        .map((key) => key.slice(prefix.length)),
  };
}

function openStorage(): Storage | undefined {
  try {
    return localStorage;
  } catch {
    return undefined; // storage is disabled in this browser
  }
}

/**
 * The session consists of several values. They are either all stored, or all kept in this tab: a mixture of two
 * accounts would send one user's requests in the name of the other.
 */
const isSignIn = (key: string) =>
  /:(user|active_math_id|sessionId|token|refreshToken|\w+TokenExpiresAt)$/.test(key);
let hasOwnSignIn = false;

const findStorage = (key: string) => (hasOwnSignIn && isSignIn(key) ? undefined : storage);

function takeSignIn(storage: Storage): void {
  hasOwnSignIn = true;
  for (const key of Object.keys(storage).filter(isSignIn)) {
    if (!unsaved.has(key)) unsaved.set(key, storage.getItem(key) ?? "");
    storage.removeItem(key);
  }
}

/** If there is no room, the old value stays. */
function save(key: string, text: string): void {
  const storage = findStorage(key);
  unsaved.set(key, text);
  if (!storage) return;
  const isKept = store(storage, key, text) || (!isCopy(key) && makeRoom(storage, key, text));
  // The server has the current profile, so the old one is good enough.
  const isLongerProfile = key.endsWith(":user") && storage.getItem(key) !== null;
  if (isKept || isLongerProfile) unsaved.delete(key);
  else if (isSignIn(key)) takeSignIn(storage);
  else noteFullStorage(key);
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
