import {
  type InfiniteData,
  type QueryKey,
  type UseInfiniteQueryOptions,
  useQueryClient,
} from "@tanstack/react-query";
import { useEffect, useState } from "react";
import { useReadPages } from "./useRead";

/**
 * Infinite scrolling for long lists, e.g. a feed. After more than three pages the list isn't refetched on return, so
 * that the user keeps their position. Pulling to refresh, and the next visit, start again with the first page. For a
 * list with filters, pass as `all` the common beginning of its keys.
 */
export function useLongRead<Page, Key extends QueryKey, Cursor>(
  options: UseInfiniteQueryOptions<Page, Error, InfiniteData<Page>, Key, Cursor>,
  all?: QueryKey,
) {
  const cache = useQueryClient();
  const { queryKey } = options;
  const query = useReadPages({
    staleTime: ({ state }) =>
      ((state.data as InfiniteData<Page> | undefined)?.pages.length ?? 0) > 3 ? Infinity : 30_000,
    ...options,
  });

  const [key] = useState(all ?? queryKey);
  useEffect(
    () => () =>
      void cache.setQueriesData<InfiniteData<Page>>({ queryKey: key }, keepFirstPage, { updatedAt: 1 }),
    [cache, key],
  );

  const refetch = () => {
    cache.setQueryData<InfiniteData<Page>>(queryKey, keepFirstPage);
    return query.refetch();
  };
  return { ...query, refetch };
}

const keepFirstPage = <Page>(data?: InfiniteData<Page>): InfiniteData<Page> | undefined =>
  data && { pages: data.pages.slice(0, 1), pageParams: data.pageParams.slice(0, 1) };
