import { queryOptions } from "@tanstack/react-query";
import { cafeService } from "../cafeService";
import { cafesKeys } from "../cafesQueries";

/** The dishes alone, for those who change them. */
export const staffMenuQuery = (userId: number | undefined, cafeId: number) =>
  queryOptions({
    queryKey: [...cafesKeys.all(userId), "staffMenu", cafeId],
    queryFn: () => cafeService.getMenu(cafeId),
  });
