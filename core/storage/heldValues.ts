import { log } from "core/log";
import { withStorageLock } from "./storageLock";
import { writeSoon } from "./writeSoon";

interface Stored<Value> {
  read(): Promise<Value>;
  write(value: Value): Promise<void>;
  remove(): Promise<void>;
}

/** Debounce time for writes, in milliseconds. */
const pause = 3000;

/** Values in memory, and by the same names the pending writes of those that have changed. */
const held = new Map<string, unknown>();
const unwritten = new Map<string, () => Promise<void>>();
let isWaiting = false;

/**
 * In-memory cache of a stored value, for large values that change often: reads don't parse it again, and writes are
 * debounced.
 */
export const hold = <Value>(name: string, { read, write, remove }: Stored<Value>): Stored<Value> => ({
  async read() {
    if (!held.has(name)) held.set(name, await read());
    return held.get(name) as Value;
  },
  async write(value) {
    held.set(name, value);
    unwritten.set(name, () => write(value));
    if (!isWaiting) writeSoon(writeAll, pause);
    isWaiting = true;
  },
  async remove() {
    forgetHeld((other) => other === name);
    await remove();
  },
});

export function forgetHeld(isMeant: (name: string) => boolean): void {
  for (const name of [...held.keys()].filter(isMeant)) {
    held.delete(name);
    unwritten.delete(name);
  }
}

async function writeAll(): Promise<void> {
  isWaiting = false;
  await withStorageLock(async () => {
    const writes = [...unwritten];
    unwritten.clear();
    for (const [name, write] of writes)
      await write().catch((error) => log.failure(`Failed to write ${name}:`, error));
  });
}
