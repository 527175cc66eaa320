import { log } from "core/log";
import { watchAppState } from "platform/appState";
import { inTurn } from "./inTurn";

interface Stored<Value> {
  read(): Promise<Value>;
  write(value: Value): Promise<void>;
  remove(): Promise<void>;
}

/** How long changes may wait until they are written, in milliseconds. */
const pause = 3000;

/** The values at hand, and under the same names how to write those that have changed. */
const held = new Map<string, unknown>();
const unwritten = new Map<string, () => Promise<void>>();
/** While changes wait. */
let stopWaiting: (() => void) | undefined;

/** The same value, but whoever reads or changes it doesn't wait for the whole text to be read and written. */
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

/** Until the pause is over, or the app is left: it may not come back. */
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
  await inTurn(async () => {
    const works = [...unwritten];
    unwritten.clear();
    for (const [name, write] of works)
      await write().catch((error) => log.failure(`Failed to write ${name}:`, error));
  });
}
