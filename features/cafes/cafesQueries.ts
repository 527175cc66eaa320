import { queryOptions } from "@tanstack/react-query";
import type { CafeOrder } from "./cafeRecords";
import { cafeService } from "./cafeService";

type UserId = number | undefined;

/** Under which keys the records are kept, for those who change them. */
export const cafesKeys = {
  /** What a cafe's staff changes is seen in so many places that it concerns them all. */
  all: (userId: UserId) => [userId, "cafes"] as const,
  /** The cafes that can be found, whatever is looked for. */
  list: (userId: UserId) => [userId, "cafes", "list"] as const,
  /** The person's own cafe. */
  own: (userId: UserId) => [userId, "cafes", "own"] as const,
  /** One cafe with its menu and dishes, as guests see them. */
  page: (userId: UserId, cafeId: number) => [userId, "cafes", "page", cafeId] as const,
  tables: (userId: UserId, cafeId: number) => [userId, "cafes", "tables", cafeId] as const,
  /** What the person has ordered. */
  orders: (userId: UserId) => [userId, "cafes", "orders"] as const,
};

export const ownCafeQuery = (userId: UserId) =>
  queryOptions({ queryKey: cafesKeys.own(userId), queryFn: cafeService.getMyCafe });

export const cafePageQuery = (userId: UserId, cafeId: number) =>
  queryOptions({
    queryKey: cafesKeys.page(userId, cafeId),
    queryFn: async () => {
      const [cafe, menu] = await Promise.all([cafeService.getCafe(cafeId), cafeService.getMenu(cafeId)]);
      return { cafe, menu };
    },
  });

export const dishQuery = (userId: UserId, cafeId: number, dishId: number) =>
  queryOptions({
    queryKey: [...cafesKeys.page(userId, cafeId), dishId],
    queryFn: () => cafeService.getDish(cafeId, dishId),
  });

export const tablesQuery = (userId: UserId, cafeId: number) =>
  queryOptions({
    queryKey: cafesKeys.tables(userId, cafeId),
    queryFn: () => cafeService.getTables(cafeId),
    // Tables are reserved and set free all the time.
    staleTime: 0,
  });

/** Others move it on: each look at it reads it again. */
export const orderQuery = (userId: UserId, orderId: number) =>
  queryOptions({
    queryKey: [...cafesKeys.orders(userId), orderId],
    queryFn: () => cafeService.getOrder(orderId),
    staleTime: 0,
  });

export const runningOrdersQuery = (userId: UserId) =>
  queryOptions({
    queryKey: [...cafesKeys.orders(userId), "running"],
    queryFn: async () => (await cafeService.getMyOrders()).filter(isRunning),
    staleTime: 0,
  });

export const isRunning = ({ status }: Pick<CafeOrder, "status">): boolean =>
  status !== "completed" && status !== "cancelled";
