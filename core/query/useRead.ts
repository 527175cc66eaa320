import {
  type DefaultError,
  type InfiniteData,
  type QueryKey,
  type UseInfiniteQueryOptions,
  type UseQueryOptions,
  useInfiniteQuery,
  useQuery,
} from "@tanstack/react-query";
import { useIsSeen } from "core/navigation/useIsSeen";

/**
 * Reads from the server through the cache. Begin the key with whose data it is: `[userId, "orders"]`.
 * Covered screens stay mounted, but ask nothing; what is stale is asked again when they are seen.
 */
export function useRead<Data, Selected = Data, Key extends QueryKey = QueryKey>(
  options: UseQueryOptions<Data, DefaultError, Selected, Key>,
) {
  return useQuery({ subscribed: useIsSeen(), ...options });
}

/** The same, page by page. */
export function useReadPages<
  Page,
  Selected = InfiniteData<Page>,
  Key extends QueryKey = QueryKey,
  Cursor = unknown,
>(options: UseInfiniteQueryOptions<Page, DefaultError, Selected, Key, Cursor>) {
  return useInfiniteQuery({ subscribed: useIsSeen(), ...options });
}

/** For lists whose pages the server counts: `useReadPages({ queryKey, queryFn, ...countedPages })`. */
export const countedPages = {
  initialPageParam: 1,
  getNextPageParam: ({ page, totalPages }: { page: number; totalPages: number }) =>
    page < totalPages ? page + 1 : undefined,
};
