import { isRefusal, statusOf } from "core/api/failure";
import { log } from "core/log";
import { getSession } from "core/session/session";
import { personalValue } from "core/storage/storedValue";

interface Copies {
  [name: string]: { savedAt: number; record: unknown };
}

/** In milliseconds. Pilgrimages last for weeks, often without a connection. */
const lifetime = 30 * 24 * 3_600_000;
/** The most recently read copies are kept. */
const maxCopies = 50;
const copiesOf = personalValue<Copies>("v2_cache_travel", { initial: {} });

/**
 * Reads a record and stores a copy on the device. While offline or when the server fails, returns the copy for up to
 * a month. A refused request deletes the copy. `null` isn't stored, because it may be outdated: "not taking part"
 * could have changed.
 */
export async function readWithCopy<Item>(name: string, read: () => Promise<Item>): Promise<Item> {
  const userId = getSession().user?.ID;
  try {
    const record = await read();
    void changeCopies(userId, ({ [name]: _, ...others }) =>
      record === null ? others : { [name]: { savedAt: Date.now(), record }, ...others },
    );
    return record;
  } catch (error) {
    if (isRefused(error)) await dropCopies(name);
    const copy = await findCopy(userId, name);
    if (!copy) throw error;
    return copy.record as Item;
  }
}

/** Call this for records that have just changed on the server. */
export const dropCopies = (...names: string[]): Promise<void> =>
  changeCopies(getSession().user?.ID, (copies) =>
    Object.fromEntries(Object.entries(copies).filter(([name]) => !names.includes(name))),
  );

/** The record doesn't exist for this user. An expired token (401) doesn't count. */
export const isRefused = (error: unknown): boolean => isRefusal(error) && statusOf(error) !== 401;

const isFresh = ({ savedAt }: Copies[string]): boolean => Date.now() - savedAt < lifetime;

async function findCopy(userId: number | undefined, name: string) {
  const { [name]: copy } = userId ? await copiesOf(userId).get() : ({} as Copies);
  return copy && isFresh(copy) ? copy : undefined;
}

/** Never rejects, because copies are optional. */
async function changeCopies(userId: number | undefined, change: (copies: Copies) => Copies): Promise<void> {
  if (!userId) return;
  const tidy = (copies: Copies) =>
    Object.fromEntries(
      Object.entries(copies)
        .filter(([, copy]) => isFresh(copy))
        .slice(0, maxCopies),
    );
  await copiesOf(userId)
    .update((copies) => tidy(change(copies)))
    .catch((error) => log.failure("[YatraCache] Failed to store a copy:", error));
}
