import type { FetchQueryOptions, QueryKey } from "@tanstack/react-query";
import { queryClient } from "./queryClient";

/**
 * Fetches current data that an action depends on, for the `check` of a `useAction`. Fails immediately when offline;
 * `fetchQuery` would wait for a connection, and run the action long after the user pressed.
 */
export function readNow<Data, Key extends QueryKey>(
  reading: FetchQueryOptions<Data, Error, Data, Key>,
): Promise<Data> {
  // The screen's own query may already be waiting for a connection. "silent": whoever awaits it gets the new data.
  void queryClient.cancelQueries({ queryKey: reading.queryKey, exact: true }, { silent: true });
  // With 0, data would count as fresh if the clock was set back after it was read.
  const staleTime = Number.NEGATIVE_INFINITY;
  return queryClient.fetchQuery({ ...reading, networkMode: "always", staleTime, retry: false });
}
