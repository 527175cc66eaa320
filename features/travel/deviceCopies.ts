import { isRefusal, statusOf } from "core/api/failure";
import { log } from "core/log";
import { getSession } from "core/session/session";
import { personalValue } from "core/storage/storedValue";

interface Copies {
  [name: string]: { savedAt: number; record: unknown };
}

/** In milliseconds. Journeys last for weeks, and many of their places have no line. */
const lifetime = 30 * 24 * 3_600_000;
/** What was read last stays. */
const mostCopies = 50;
const copiesOf = personalValue<Copies>("v2_cache_travel", { initial: {} });

/**
 * Reads a record and keeps it on the device: for a month this copy answers when the server can't. What the server refuses
 * is gone here too. That there is nothing may have changed meanwhile, so `null` is never answered from the past.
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

/** For records that have just changed on the server. */
export const dropCopies = (...names: string[]): Promise<void> =>
  changeCopies(getSession().user?.ID, (copies) =>
    Object.fromEntries(Object.entries(copies).filter(([name]) => !names.includes(name))),
  );

/** The record isn't there for this user. A token that has expired says nothing about that. */
export const isRefused = (error: unknown): boolean => isRefusal(error) && statusOf(error) !== 401;

const isFresh = ({ savedAt }: Copies[string]): boolean => Date.now() - savedAt < lifetime;

async function findCopy(userId: number | undefined, name: string) {
  const { [name]: copy } = userId ? await copiesOf(userId).get() : ({} as Copies);
  return copy && isFresh(copy) ? copy : undefined;
}

/** Never fails: a copy is only a help. */
async function changeCopies(userId: number | undefined, change: (copies: Copies) => Copies): Promise<void> {
  if (!userId) return;
  const tidy = (copies: Copies) =>
    Object.fromEntries(
      Object.entries(copies)
        .filter(([, copy]) => isFresh(copy))
        .slice(0, mostCopies),
    );
  await copiesOf(userId)
    .update((copies) => tidy(change(copies)))
    .catch((error) => log.failure("[YatraCache] Failed to keep a copy:", error));
}
