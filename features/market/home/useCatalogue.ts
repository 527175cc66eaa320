/*
 * Loads the catalogue page by page, 20 products at a time, for the user's current tradition,
 * category and search text.
 */
import { useTradition } from "core/godMode/useTradition";
import { keepWhileTyping } from "core/query/keepWhileTyping";
import { useLongRead } from "core/query/useLongRead";
import { countedPages } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { marketKeys } from "../marketQueries";
import { marketService } from "../marketService";

/** Products of one category or all, newest first. */
export function useCatalogue(category: string, search: string) {
  const catalogue = marketKeys.catalogue(useUserId());
  const tradition = useTradition();
  // Holds each value that varies the request, apart from the page, so different filters never
  // share a cache entry. It starts with `catalogue`, so invalidating that prefix reaches every
  // filter.
  const queryKey = [...catalogue, tradition, category, search];
  return useLongRead(
    {
      queryKey,
      // An empty category or search becomes undefined, meaning no filter.
      queryFn: ({ pageParam }) =>
        marketService.getProducts({
          math: tradition,
          page: pageParam,
          limit: 20,
          sort: "newest",
          category: category || undefined,
          search: search || undefined,
        }),
      ...countedPages,
      placeholderData: keepWhileTyping(queryKey),
    },
    catalogue,
  );
}
