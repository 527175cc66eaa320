import { cafeService } from "../cafeService";
import { cafesKeys } from "../cafesQueries";

/** The dishes alone, for those who change them. */
export const staffMenuQuery = (userId: number | undefined, cafeId: number) => ({
  queryKey: [...cafesKeys.all(userId), "staffMenu", cafeId],
  queryFn: () => readAsStaff(cafeId, cafeService.getMenu(cafeId)),
});

export const staffTablesQuery = (userId: number | undefined, cafeId: number) => ({
  queryKey: [...cafesKeys.all(userId), "staffTables", cafeId],
  queryFn: () => readAsStaff(cafeId, cafeService.getTables(cafeId)),
});

export const callsQuery = (userId: number | undefined, cafeId: number) => ({
  queryKey: [...cafesKeys.all(userId), "calls", cafeId],
  queryFn: () => cafeService.getWaiterCalls(cafeId),
  staleTime: 0,
});

/**
 * For what guests read too, where it is to be changed: only the staff gets the cafe's figures, so others are refused here,
 * and not after they have typed.
 */
export async function readAsStaff<Answer>(cafeId: number, reading: Promise<Answer>): Promise<Answer> {
  const [answer] = await Promise.all([reading, cafeService.getOrderStats(cafeId)]);
  return answer;
}
