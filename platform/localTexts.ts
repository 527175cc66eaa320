import type { Texts } from "./textStorage";

const storage = openStorage();
/** What the browser has no room for, or refuses to keep. It lasts as long as the page is open. */
const unsaved = new Map<string, string>();

/** The part of a browser's local storage whose keys begin with a prefix. */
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
    return undefined; // this browser lets pages keep nothing
  }
}

/** What the server has too gives way to what only this browser knows. */
const isCopy = (key: string) => /cache|snapshot|chat_inbox/.test(key);
/**
 * Who is signed in, and by which tokens, is one value in several texts. It is stored whole, or this page has the whole to
 * itself: texts of two people would make one act as the other.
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

let tellOfFullStorage = () => {};

/** For the one place that tells people that their words aren't kept. */
export function watchFullStorage(tell: () => void): void {
  tellOfFullStorage = tell;
}

/** Where there is no room, the old text stays: it is better than none. */
function save(key: string, text: string): void {
  const storage = findStorage(key);
  unsaved.set(key, text);
  if (!storage) return;
  const isKept = store(storage, key, text) || (!isCopy(key) && makeRoom(storage, key, text));
  // The server has the longer profile, too.
  const isLongerProfile = key.endsWith(":user") && storage.getItem(key) !== null;
  if (isKept || isLongerProfile) unsaved.delete(key);
  else if (isSignIn(key)) takeSignIn(storage);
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
