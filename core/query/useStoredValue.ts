import { type QueryClient, useQueryClient } from "@tanstack/react-query";
import { log } from "core/log";
import type { StoredValue } from "core/storage/storedValue";
import { useRead } from "./useRead";

type Change<Value> = (value: Value) => Value;

/**
 * State that is stored on the device: `const [filter, changeFilter] = useStoredValue(filters(userId))`. Undefined until
 * it has been read. A change function runs twice, for the screen and for the storage.
 */
export function useStoredValue<Value>(stored: StoredValue<Value>) {
  const cache = useQueryClient();
  const { data } = useRead(describeReading(stored));
  const change = (change: Change<Value>) => changeStored(cache, stored, change);
  return [data?.value, change] as const;
}

const describeReading = <Value>(stored: StoredValue<Value>) => ({
  queryKey: ["stored", stored.name],
  queryFn: async () => ({ value: await stored.get() }),
  networkMode: "always" as const,
  staleTime: 0,
});

/** Updates the screen at once. If the storage is full, the change lasts until the app is closed. */
export async function changeStored<Value>(
  cache: QueryClient,
  stored: StoredValue<Value>,
  change: Change<Value>,
): Promise<void> {
  const reading = describeReading(stored);
  const { queryKey } = reading;
  try {
    // A change before the first read waits for it.
    const isKnown = await cache.ensureQueryData(reading).catch(() => false);
    await cache.cancelQueries({ queryKey }); // a read that started before this change would undo it
    cache.setQueryData<{ value: Value }>(queryKey, (shown = { value: stored.initial }) => ({
      value: change(shown.value),
    }));
    await stored.update(change);
    if (!isKnown) await cache.invalidateQueries({ queryKey });
  } catch (error) {
    log.failure(`Failed to store ${stored.name}:`, error);
  }
}
