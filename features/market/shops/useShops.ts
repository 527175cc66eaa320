import { useGodModeFilters } from "core/godMode/useGodModeFilters";
import { keepWhileTyping } from "core/query/keepWhileTyping";
import { useLongRead } from "core/query/useLongRead";
import { countedPages } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { marketKeys } from "../marketQueries";
import { marketService } from "../marketService";

/** The open shops, the best first. */
export function useShops(category: string, search: string) {
  const lists = [...marketKeys.shops(useUserId()), "list"];
  const { activeMathId } = useGodModeFilters();
  const queryKey = [...lists, activeMathId, category, search];
  return useLongRead(
    {
      queryKey,
      queryFn: ({ pageParam }) =>
        marketService.getShops({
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
