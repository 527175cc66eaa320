import {
  type DefaultError,
  hashKey,
  type InfiniteData,
  type QueryKey,
  QueryObserver,
  type UseInfiniteQueryOptions,
  type UseQueryOptions,
  useInfiniteQuery,
  useQuery,
  useQueryClient,
} from "@tanstack/react-query";
import { useIsSeen } from "core/navigation/useIsSeen";
import { useEffect } from "react";

/**
 * Reads from the server through the cache. The key starts with the user id: `[userId, "orders"]`. Covered screens keep
 * their data but don't fetch; stale data is refetched when they are visible again. Set `subscribed` only to override
 * this.
 */
export function useRead<Data, Selected = Data, Key extends QueryKey = QueryKey>(
  options: UseQueryOptions<Data, DefaultError, Selected, Key>,
) {
  const subscribed = useSubscribed(options);
  return useQuery({ ...options, subscribed });
}

/**
 * Whether the component follows the query. While its screen is covered, an idle observer keeps the data in the cache,
 * as a form may depend on it.
 */
function useSubscribed({ queryKey, subscribed }: { queryKey: QueryKey; subscribed?: boolean }): boolean {
  const cache = useQueryClient();
  const isSeen = useIsSeen();
  const isCovered = subscribed === undefined && !isSeen;
  const hash = hashKey(queryKey);
  useEffect(() => {
    const query = isCovered ? cache.getQueryCache().get(hash) : undefined;
    if (!query) return;
    const { options, queryKey } = query;
    return new QueryObserver(cache, { ...options, queryKey, enabled: false }).subscribe(() => {});
  }, [cache, hash, isCovered]);
  return subscribed ?? isSeen;
}

/**
 * Like `useRead`, with pagination. The list ends when a page has no new records, since a server that ignores the page
 * parameter returns the first page again and again.
 */
export function useReadPages<
  Page,
  Selected = InfiniteData<Page>,
  Key extends QueryKey = QueryKey,
  Cursor = unknown,
>(options: UseInfiniteQueryOptions<Page, DefaultError, Selected, Key, Cursor>) {
  const getNextPageParam: typeof options.getNextPageParam = (page, pages, ...cursors) =>
    hasNewRecords(page, pages.slice(0, -1)) ? options.getNextPageParam(page, pages, ...cursors) : undefined;
  const subscribed = useSubscribed(options);
  return useInfiniteQuery({ ...options, getNextPageParam, subscribed });
}

function hasNewRecords(page: unknown, before: unknown[]): boolean {
  const known = new Set(before.flatMap(listKeys));
  return before.length === 0 || listKeys(page).some((key) => !known.has(key));
}

/** Identifies the records of a page. */
const listKeys = (page: unknown): string[] =>
  [page, ...Object.values(page ?? {})]
    .filter(Array.isArray)
    .flat()
    .map((record) => JSON.stringify(record?.ID ?? record?.id ?? record));

/** For lists with numbered pages: `useReadPages({ queryKey, queryFn, ...countedPages })`. */
export const countedPages = {
  initialPageParam: 1,
  getNextPageParam: ({ page, totalPages }: { page: number; totalPages: number }) =>
    page < totalPages ? page + 1 : undefined,
};
