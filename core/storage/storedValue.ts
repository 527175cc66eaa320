import { log } from "core/log";
import { asyncStore } from "platform/asyncStore";
import { personalFiles } from "platform/personalFiles";
import { fastStore } from "./fastStore";
import { isFirstAccount } from "./firstAccount";
import { forgetHeld, hold } from "./heldValues";
import { withStorageLock } from "./storageLock";

export interface StoredValue<Value> {
  name: string;
  /** Value while nothing is stored. */
  initial: Value;
  get(): Promise<Value>;
  set(value: Value): Promise<void>;
  /** Reads and writes under a lock, so that concurrent updates are all applied. */
  update(change: (value: Value) => Value): Promise<void>;
  remove(): Promise<void>;
  /** Reads and removes it atomically. Later writes aren't affected. */
  take(): Promise<Value>;
}

interface Options<Value> {
  initial: Value;
  /** Parses the stored text, by default as JSON. Throws if it is invalid. */
  read?: (text: string) => Value;
  /** By default JSON. Undefined removes the value. */
  write?: (value: Value) => string | undefined;
  /** Encrypted on phones. */
  isSecret?: boolean;
  /** For large values that change often: keeps them in memory, and debounces the writes. */
  isHeld?: boolean;
}

/**
 * A value stored on the device for all users. Name it `cache...` if the server has it, too: caches are deleted when a
 * browser's storage is full.
 */
export function storedValue<Value>(name: string, options: Options<Value>): StoredValue<Value> {
  return keep(name, options);
}

/** A value stored on the device for each user: `drafts(userId).get()`. */
export function personalValue<Value>(name: string, options: Options<Value>) {
  return (userId: number): StoredValue<Value> =>
    // Earlier versions used names without a user id.
    keep(`${name}@${userId}`, options, async () => ((await isFirstAccount(userId)) ? name : undefined));
}

/** Older names contain the user id elsewhere: "chat_draft_v1:5:7", "last_read_bg_5". */
const isOf = (userId: number, name: string) =>
  new RegExp(`^(.*@${userId}|[^:]+:${userId}(:.*)?|(bookmarks|last_read_.+)_${userId})$`).test(
    name.replace(".unreadable", ""),
  );

/** Ids of deleted accounts. Timers and late responses may still try to store something for them, in other tabs, too. */
const gone = {
  get: (): number[] => JSON.parse(fastStore.getString("gone") ?? "[]"),
  set: (userIds: number[]) => fastStore.set("gone", JSON.stringify(userIds)),
};
const isForNobody = (name: string) => gone.get().some((userId) => isOf(userId, name));

/** Whether the account was deleted. Nothing may be stored for it any more. */
export const isAccountDeleted = (userId: number): boolean => gone.get().includes(userId);

/** Call at each sign-in: a server that was reset may give the id of a deleted account to a new one. */
export function allowPersonalData(userId: number): void {
  const others = gone.get().filter((other) => other !== userId);
  if (others.length < gone.get().length) gone.set(others);
}

/** Deletes all data of a deleted account from the device, and prevents new data from being stored. */
export function deletePersonalData(userId: number): Promise<void> {
  const isTheirs = (name: string) => isOf(userId, name);
  if (!isAccountDeleted(userId)) gone.set([...gone.get(), userId]);
  return withStorageLock(async () => {
    forgetHeld(isTheirs);
    await asyncStore.multiRemove((await asyncStore.getAllKeys()).filter(isTheirs));
    for (const name of fastStore.getAllKeys().filter(isTheirs)) fastStore.remove(name);
    await personalFiles(userId).removeAll();
  });
}

function keep<Value>(
  name: string,
  { initial, read = JSON.parse, write = JSON.stringify, isSecret, isHeld }: Options<Value>,
  findEarlierName?: () => Promise<string | undefined>,
): StoredValue<Value> {
  const store = isSecret ? secretStore : asyncStore;

  async function move(from: string, to: string): Promise<void> {
    const text = await store.getItem(from);
    if (text === null) return;
    await store.setItem(to, text);
    await store.removeItem(from);
  }

  async function takeOver(): Promise<void> {
    const earlierName = await findEarlierName?.();
    if (earlierName) await move(earlierName, name);
  }

  async function readText(): Promise<Value> {
    const text = await store.getItem(name);
    if (text === null) return initial;
    try {
      return read(text);
    } catch (error) {
      log.failure(`Failed to read the stored value ${name}:`, error);
      await move(name, `${name}.unreadable`); // a later version may be able to read it
      return initial;
    }
  }

  const remove = () => store.removeItem(name);
  const writeText = (value: Value) => {
    const text = write(value);
    return text === undefined || isForNobody(name) ? remove() : store.setItem(name, text);
  };
  const stored = { read: readText, write: writeText, remove };
  const now = isHeld ? hold(name, stored) : stored;
  const run = <Result>(work: () => Promise<Result>) => withStorageLock(() => takeOver().then(work));
  return {
    name,
    initial,
    get: () => run(now.read),
    set: (value) => run(() => now.write(value)),
    update: (change) => run(async () => now.write(change(await now.read()))),
    remove: () => run(now.remove),
    take: () =>
      run(async () => {
        const value = await now.read();
        await now.remove();
        return value;
      }),
  };
}

const secretStore = {
  getItem: async (name: string) => fastStore.getString(name) ?? null,
  setItem: async (name: string, text: string) => fastStore.set(name, text),
  removeItem: async (name: string) => fastStore.remove(name),
};
