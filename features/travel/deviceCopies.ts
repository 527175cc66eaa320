import { ApiFailure } from "core/api/failure";
import { log } from "core/log";
import { getSession } from "core/session/session";
import { personalValue } from "core/storage/storedValue";

interface Copies {
  [name: string]: { savedAt: number; record: unknown };
}

const lifetime = 3_600_000;
const copiesOf = personalValue<Copies>("v2_cache_travel", { initial: {} });

/**
 * Reads a record and keeps it on the device: for an hour this copy answers when the server can't. What the server refuses
 * is gone here too.
 */
export async function readWithCopy<Item>(name: string, read: () => Promise<Item>): Promise<Item> {
  const userId = getSession().user?.ID;
  try {
    const record = await read();
    void changeCopies(userId, (copies) => ({ ...copies, [name]: { savedAt: Date.now(), record } }));
    return record;
  } catch (error) {
    if (isRefusal(error)) await dropCopy(name);
    const copy = await findCopy(userId, name);
    if (!copy) throw error;
    return copy.record as Item;
  }
}

/** For a record that has just changed on the server. */
export const dropCopy = (name: string): Promise<void> =>
  changeCopies(getSession().user?.ID, ({ [name]: _, ...others }) => others);

const isRefusal = (error: unknown): boolean =>
  error instanceof ApiFailure && error.status !== undefined && error.status >= 400 && error.status < 500;

const isFresh = ({ savedAt }: Copies[string]): boolean => Date.now() - savedAt < lifetime;

async function findCopy(userId: number | undefined, name: string) {
  const { [name]: copy } = userId ? await copiesOf(userId).get() : ({} as Copies);
  return copy && isFresh(copy) ? copy : undefined;
}

/** Never fails: a copy is only a help. */
async function changeCopies(userId: number | undefined, change: (copies: Copies) => Copies): Promise<void> {
  if (!userId) return;
  const tidy = (copies: Copies) =>
    Object.fromEntries(Object.entries(copies).filter(([, copy]) => isFresh(copy)));
  await copiesOf(userId)
    .update((copies) => tidy(change(copies)))
    .catch((error) => log.failure("[YatraCache] Failed to keep a copy:", error));
}
