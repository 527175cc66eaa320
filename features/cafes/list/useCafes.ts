/*
 * Loads cafes in pages of 20 for the current user, sort order and search text.
 */
import { keepPreviousData } from "@tanstack/react-query";
import { useTradition } from "core/godMode/useTradition";
import { useLongRead } from "core/query/useLongRead";
import { countedPages } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { type CafesQuery, cafeService } from "../cafeService";
import { cafesKeys } from "../cafesQueries";

/** All cafes, or the search results. */
export function useCafes(sort: CafesQuery["sort"], search: string) {
  const list = cafesKeys.list(useUserId());
  // These filters go into both the query key and the request, so each combination is cached
  // separately. An empty search becomes undefined, which leaves it out of the key's hash.
  const filters = { math: useTradition(), sort, search: search || undefined };
  // keepPreviousData leaves the old cafes visible while a new sort order or search loads, instead
  // of emptying the grid.
  return useLongRead(
    {
      queryKey: [...list, filters],
      queryFn: ({ pageParam: page }) => cafeService.getCafes({ ...filters, page, limit: 20 }),
      ...countedPages,
      placeholderData: keepPreviousData,
    },
    list,
  );
}
