/*
 * Reads the shops for a category and search text in pages of 20, sorted by rating. The filters and
 * tradition are part of the key, so each combination is cached separately.
 */
import { useTradition } from "core/godMode/useTradition";
import { keepWhileTyping } from "core/query/keepWhileTyping";
import { useLongRead } from "core/query/useLongRead";
import { countedPages } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { marketKeys } from "../marketQueries";
import { marketService } from "../marketService";

/** Active shops, best first. */
export function useShops(category: string, search: string) {
  // The common start of the keys of all these lists, whatever their filters; it is also handed to
  // `useLongRead` by itself.
  const lists = [...marketKeys.shops(useUserId()), "list"];
  const tradition = useTradition();
  const queryKey = [...lists, tradition, category, search];
  return useLongRead(
    {
      queryKey,
      // An empty category or search is sent as undefined, meaning that no such filter applies.
      queryFn: ({ pageParam }) =>
        marketService.getShops({
          math: tradition,
          page: pageParam,
          limit: 20,
          sort: "rating",
          status: "active",
          category: category || undefined,
          search: search || undefined,
        }),
      ...countedPages,
      placeholderData: keepWhileTyping(queryKey),
    },
    lists,
  );
}
