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
 * Reads from the server through the cache. Begin the key with whose data it is: `[userId, "orders"]`.
 * Covered screens stay mounted and keep what they show, but ask nothing; what is stale is asked again when they are seen.
 * Give `subscribed` only where it shall be otherwise.
 */
export function useRead<Data, Selected = Data, Key extends QueryKey = QueryKey>(
  options: UseQueryOptions<Data, DefaultError, Selected, Key>,
) {
  const subscribed = useSubscribed(options);
  return useQuery({ ...options, subscribed });
}

/** Whether it is followed. While it isn't, the cache still may not let go of it: a form may be drawn over it. */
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
 * The same, page by page (pagination). It ends where a page brings nothing new: a server that doesn't know what we go on by
 * sends the first one again and again.
 */
export function useReadPages<
  Page,
  Selected = InfiniteData<Page>,
  Key extends QueryKey = QueryKey,
  Cursor = unknown,
>(options: UseInfiniteQueryOptions<Page, DefaultError, Selected, Key, Cursor>) {
  const getNextPageParam: typeof options.getNextPageParam = (page, pages, ...cursors) =>
    bringsNews(page, pages.slice(0, -1)) ? options.getNextPageParam(page, pages, ...cursors) : undefined;
  const subscribed = useSubscribed(options);
  return useInfiniteQuery({ ...options, getNextPageParam, subscribed });
}

function bringsNews(page: unknown, before: unknown[]): boolean {
  const known = new Set(before.flatMap(listKeys));
  return before.length === 0 || listKeys(page).some((key) => !known.has(key));
}

/** What tells the records of a page apart. */
const listKeys = (page: unknown): string[] =>
  [page, ...Object.values(page ?? {})]
    .filter(Array.isArray)
    .flat()
    .map((record) => JSON.stringify(record?.ID ?? record?.id ?? record));

/** For lists whose pages the server counts: `useReadPages({ queryKey, queryFn, ...countedPages })`. */
export const countedPages = {
  initialPageParam: 1,
  getNextPageParam: ({ page, totalPages }: { page: number; totalPages: number }) =>
    page < totalPages ? page + 1 : undefined,
};
