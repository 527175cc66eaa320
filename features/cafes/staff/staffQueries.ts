import { cafeService } from "../cafeService";
import { cafesKeys } from "../cafesQueries";

/** The menu without the cafe's record, for editing. */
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
 * Loads public data for editing. The order statistics are only available to staff, so requesting them too rejects
 * other users before they start typing.
 */
export async function readAsStaff<Answer>(cafeId: number, reading: Promise<Answer>): Promise<Answer> {
  const [answer] = await Promise.all([reading, cafeService.getOrderStats(cafeId)]);
  return answer;
}
