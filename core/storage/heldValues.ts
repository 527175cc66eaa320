import { log } from "core/log";
import { watchAppState } from "platform/appState";
import { withStorageLock } from "./storageLock";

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
/** Stops the timer of pending writes; undefined if there are none. */
let stopWaiting: (() => void) | undefined;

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
    stopWaiting ??= wait();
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

/** Until the pause is over, or the app goes to the background, as it may be killed there. */
function wait(): () => void {
  const timer = setTimeout(writeAll, pause);
  const stopWatching = watchAppState((state) => void (state !== "active" && writeAll()));
  return () => {
    clearTimeout(timer);
    stopWatching();
  };
}

async function writeAll(): Promise<void> {
  stopWaiting?.();
  stopWaiting = undefined;
  await withStorageLock(async () => {
    const writes = [...unwritten];
    unwritten.clear();
    for (const [name, write] of writes)
      await write().catch((error) => log.failure(`Failed to write ${name}:`, error));
  });
}
