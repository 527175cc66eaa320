import { queryOptions } from "@tanstack/react-query";
import { cafeService } from "./cafeService";

type UserId = number | undefined;

/** Whatever is kept of cafes. What their staff changes is seen in many places, so its change concerns them all. */
export const cafesKey = (userId: UserId) => [userId, "cafes"] as const;

export const menuQuery = (userId: UserId, cafeId: number) =>
  queryOptions({
    queryKey: [...cafesKey(userId), "menu", cafeId],
    queryFn: () => cafeService.getMenu(cafeId),
  });

export const tablesQuery = (userId: UserId, cafeId: number) =>
  queryOptions({
    queryKey: [...cafesKey(userId), "tables", cafeId],
    queryFn: () => cafeService.getTables(cafeId),
  });
