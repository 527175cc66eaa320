import { queryOptions } from "@tanstack/react-query";
import type { CafeOrder } from "./cafeRecords";
import { cafeService } from "./cafeService";

type UserId = number | undefined;

/** Query keys of the cafes area. */
export const cafesKeys = {
  /** Prefix of all cafe data. Changes made by staff show in so many places that they invalidate all of it. */
  all: (userId: UserId) => [userId, "cafes"] as const,
  /** All lists of cafes, for any search or sorting. */
  list: (userId: UserId) => [userId, "cafes", "list"] as const,
  /** The user's own cafe. */
  own: (userId: UserId) => [userId, "cafes", "own"] as const,
  /** A cafe with its menu and dishes, as guests see it. */
  page: (userId: UserId, cafeId: number) => [userId, "cafes", "page", cafeId] as const,
  tables: (userId: UserId, cafeId: number) => [userId, "cafes", "tables", cafeId] as const,
  /** The user's own orders. */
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
    // Tables are occupied and freed all the time.
    staleTime: 0,
  });

/** The staff changes the status, so the order is always refetched. */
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
