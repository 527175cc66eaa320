import {
  type InfiniteData,
  type QueryKey,
  type UseInfiniteQueryOptions,
  useQueryClient,
} from "@tanstack/react-query";
import { useEffect, useState } from "react";
import { useReadPages } from "./useRead";

/**
 * Pages in which people go far down: a feed, say. Whoever has come far keeps their place, and doesn't read it all again at
 * each return. Pulled down, and at the next visit, it begins anew with what is new by then. Where one looks for this and for
 * that in a list, `all` is the key that begins every one of its keys.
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
