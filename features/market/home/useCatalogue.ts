import { useGodModeFilters } from "core/godMode/useGodModeFilters";
import { keepWhileTyping } from "core/query/keepWhileTyping";
import { useLongRead } from "core/query/useLongRead";
import { useUserId } from "core/session/UserProvider";
import { useSettled } from "core/ui/useSettled";
import { useState } from "react";
import { marketKeys } from "../marketQueries";
import { marketService } from "../marketService";

/** The goods of one category, or of all, among which somebody is typing what they look for. */
export function useCatalogue(category: string, typed: string) {
  const userId = useUserId();
  const catalogue = marketKeys.catalogue(userId);
  const [search, setSearch] = useState(typed);
  const hasPaused = useSettled(typed, 300) === typed;

  const { activeMathId } = useGodModeFilters();
  const queryKey = [...catalogue, activeMathId, category, search];
  const query = useLongRead(
    {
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
      placeholderData: keepWhileTyping(queryKey),
    },
    catalogue,
  );

  // The first letters are looked for at once, and the next when their answer is here, or when the typing pauses.
  if (search !== typed && (hasPaused || !query.isFetching)) setSearch(typed);

  const pages = query.data?.pages;
  return {
    query: { ...query, hasNextPage: query.hasNextPage && !query.isPlaceholderData },
    products: pages?.flatMap(({ products }) => products),
    total: pages?.at(-1)?.total ?? 0,
  };
}
