import type { FetchQueryOptions, QueryKey } from "@tanstack/react-query";
import { queryClient } from "./queryClient";

/**
 * Reads anew what a deed depends on, for the `check` of a `useAction`. Without a line it fails at once; `fetchQuery` would
 * wait for one, and the deed would go out when nobody thinks of it any more.
 */
export async function readNow<Data, Key extends QueryKey>(
  reading: FetchQueryOptions<Data, Error, Data, Key>,
): Promise<Data> {
  // A reading of the screen's own may be waiting for the line already.
  await queryClient.cancelQueries({ queryKey: reading.queryKey, exact: true });
  return queryClient.fetchQuery({ ...reading, networkMode: "always", staleTime: 0, retry: false });
}
