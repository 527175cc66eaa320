import { log } from "core/log";
import { asyncStore } from "platform/asyncStore";
import { personalFiles } from "platform/personalFiles";
import { fastStore } from "./fastStore";
import { isFirstAccount } from "./firstAccount";
import { forgetHeld, hold } from "./heldValues";
import { inTurn } from "./inTurn";

export interface StoredValue<Value> {
  name: string;
  /** What holds while nothing is stored. */
  initial: Value;
  get(): Promise<Value>;
  set(value: Value): Promise<void>;
  /** Changes what is stored at that moment, so that two changes at once both last. */
  update(change: (value: Value) => Value): Promise<void>;
  remove(): Promise<void>;
  /** Reads and removes it. What is written from now on is kept. */
  take(): Promise<Value>;
}

interface Options<Value> {
  initial: Value;
  /** Reads the stored text, JSON unless given. Throws when it makes no sense. */
  read?: (text: string) => Value;
  /** JSON unless given. Without a text nothing stays stored. */
  write?: (value: Value) => string | undefined;
  /** Keeps it encrypted on phones. */
  isSecret?: boolean;
  /** For something long that changes all the time: it stays at hand, and is written in the pauses. */
  isHeld?: boolean;
}

/**
 * A value that this device keeps (local storage), whoever is signed in. What the server has too is called `cache...`: it
 * makes room in a full browser.
 */
export function storedValue<Value>(name: string, options: Options<Value>): StoredValue<Value> {
  return keep(name, options);
}

interface PersonalOptions<Value> extends Options<Value> {
  /** Earlier versions showed it to whoever was signed in: what they left goes to the first who signs in now. */
  wasShared?: boolean;
}

/** A value that this device keeps for each person: `drafts(userId).get()`. */
export function personalValue<Value>(name: string, options: PersonalOptions<Value>) {
  return (userId: number): StoredValue<Value> =>
    // Earlier versions wrote no owner into the name.
    keep(`${name}@${userId}`, options, async () =>
      options.wasShared || (await isFirstAccount(userId)) ? name : undefined,
    );
}

/** Names from before there were personal values tell the person elsewhere: "chat_draft_v1:5:7", "last_read_bg_5". */
const isOf = (userId: number, name: string) =>
  new RegExp(`^(.*@${userId}|[^:]+:${userId}(:.*)?|(bookmarks|last_read_.+)_${userId})$`).test(
    name.replace(".unreadable", ""),
  );

/** Whose accounts were deleted: timers and late answers still want to keep something for them, in other tabs too. */
const gone = {
  get: (): number[] => JSON.parse(fastStore.getString("gone") ?? "[]"),
  set: (userIds: number[]) => fastStore.set("gone", JSON.stringify(userIds)),
};
const isForNobody = (name: string) => gone.get().some((userId) => isOf(userId, name));

/** Whether the account was deleted: nothing may be kept for it any more. */
export const isGone = (userId: number): boolean => gone.get().includes(userId);

/** To be called at each sign-in: a server that was set up anew gives its numbers again. */
export function welcomePerson(userId: number): void {
  const others = gone.get().filter((other) => other !== userId);
  if (others.length < gone.get().length) gone.set(others);
}

/** Removes all that this device keeps for a deleted account, and keeps nothing for it from now on. */
export function forgetPerson(userId: number): Promise<void> {
  const isTheirs = (name: string) => isOf(userId, name);
  if (!isGone(userId)) gone.set([...gone.get(), userId]);
  return inTurn(async () => {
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
      log.failure(`The stored value ${name} can't be read:`, error);
      await move(name, `${name}.unreadable`); // a later version may know what to do with it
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
  const run = <Result>(work: () => Promise<Result>) => inTurn(() => takeOver().then(work));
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
