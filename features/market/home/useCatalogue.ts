import { type InfiniteData, useQueryClient } from "@tanstack/react-query";
import { useGodModeFilters } from "core/godMode/useGodModeFilters";
import { useReadPages } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { useSettled } from "core/ui/useSettled";
import { useEffect, useState } from "react";
import { marketKeys } from "../marketQueries";
import type { ProductsPage } from "../marketRecords";
import { marketService } from "../marketService";

type Pages = InfiniteData<ProductsPage>;

/** The goods of one category, or of all, among which somebody is typing what they look for. */
export function useCatalogue(category: string, typed: string) {
  const userId = useUserId();
  const cache = useQueryClient();
  const catalogue = marketKeys.catalogue(userId);
  const [search, setSearch] = useState(typed);
  const hasPaused = useSettled(typed, 300) === typed;

  const { activeMathId } = useGodModeFilters();
  const place = [...catalogue, activeMathId, category];
  const queryKey = [...place, search];
  const query = useReadPages({
    queryKey,
    queryFn: ({ pageParam }) =>
      marketService.getProducts({
        page: pageParam,
        limit: 20,
        sort: "newest",
        category: category || undefined,
        search: search || undefined,
      }),
    initialPageParam: 1,
    getNextPageParam: ({ page, totalPages }) => (page < totalPages ? page + 1 : undefined),
    // Whoever has come far down keeps their place, and doesn't read it all again at each return.
    staleTime: ({ state }) =>
      ((state.data as Pages | undefined)?.pages.length ?? 0) > 3 ? Infinity : 30_000,
    // The goods found so far stay until those for the next letters come. Another category begins anew.
    placeholderData: (found, before) => (isSame(before?.queryKey.slice(0, -1), place) ? found : undefined),
  });

  // The first letters are looked for at once, and the next when their answer is here, or when the typing pauses.
  if (search !== typed && (hasPaused || !query.isFetching)) setSearch(typed);

  // The next visit begins at the top, with what is new by then.
  const [key] = useState(catalogue);
  useEffect(
    () => () => void cache.setQueriesData({ queryKey: key }, keepFirstPage, { updatedAt: 1 }),
    [cache, key],
  );

  const pages = query.data?.pages;
  return {
    query: {
      ...query,
      hasNextPage: query.hasNextPage && !query.isPlaceholderData,
      refetch: () => {
        cache.setQueryData<Pages>(queryKey, keepFirstPage);
        return query.refetch();
      },
    },
    products: pages?.flatMap(({ products }) => products),
    total: pages?.at(-1)?.total ?? 0,
  };
}

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

const keepFirstPage = (data?: Pages): Pages | undefined =>
  data && { pages: data.pages.slice(0, 1), pageParams: data.pageParams.slice(0, 1) };
