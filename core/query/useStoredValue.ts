import { useQueryClient } from "@tanstack/react-query";
import { log } from "core/log";
import type { StoredValue } from "core/storage/storedValue";
import { useRead } from "./useRead";

/**
 * Shows what the device keeps, and changes it: `const [filter, changeFilter] = useStoredValue(filters(userId))`.
 * Undefined until it has been read.
 */
export function useStoredValue<Value>(stored: StoredValue<Value>) {
  const cache = useQueryClient();
  const queryKey = ["stored", stored.name];
  const { data } = useRead({
    queryKey,
    queryFn: async () => ({ value: await stored.get() }),
    networkMode: "always",
    staleTime: 0,
  });

  const change = (change: (value: Value) => Value) =>
    stored
      .update(change)
      .then(() => cache.invalidateQueries({ queryKey }))
      .catch((error) => log.failure(`Failed to store ${stored.name}:`, error));

  return [data?.value, change] as const;
}
