import { keepPreviousData } from "@tanstack/react-query";
import { useGodModeFilters } from "core/godMode/useGodModeFilters";
import { useLongRead } from "core/query/useLongRead";
import { countedPages } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { type CafesQuery, cafeService } from "../cafeService";
import { cafesKeys } from "../cafesQueries";

/** All cafes, or those that were looked for. */
export function useCafes(sort: CafesQuery["sort"], search: string) {
  const list = cafesKeys.list(useUserId());
  const { activeMathId } = useGodModeFilters();
  return useLongRead(
    {
      queryKey: [...list, activeMathId, sort, search],
      queryFn: ({ pageParam }) =>
        cafeService.getCafes({ sort, page: pageParam, limit: 20, search: search || undefined }),
      ...countedPages,
      placeholderData: keepPreviousData,
    },
    list,
  );
}
