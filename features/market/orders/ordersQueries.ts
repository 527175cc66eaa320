/*
 * Defines the cache keys and requests for bought, sold and single orders. All keys start with
 * `marketKeys.orders(userId)`, so invalidating that prefix reaches all three kinds, which
 * useStatusChange relies on after a failure.
 */
import { infiniteQueryOptions, queryOptions } from "@tanstack/react-query";
import { countedPages } from "core/query/useRead";
import { marketKeys } from "../marketQueries";
import { marketService, type OrderSource } from "../marketService";

type UserId = number | undefined;

/** The other party changes orders, so they are always refetched. */
const fresh = { staleTime: 0 };

/** The user's orders, paged. An empty status means all. */
export const myOrdersQuery = (userId: UserId, status: string) =>
  infiniteQueryOptions({
    queryKey: [...marketKeys.orders(userId), "bought", status],
    queryFn: ({ pageParam: page }) => marketService.getMyOrders(page, status || undefined),
    ...countedPages,
    ...fresh,
  });

/**
 * Common start of all seller lists, whatever their filter or origin. useStatusChange rewrites
 * everything cached under it as paged orders, so data of another shape must not be stored there.
 */
export const soldOrdersKey = (userId: UserId) => [...marketKeys.orders(userId), "sold"] as const;

/** Orders of the user's shop. */
export const sellerOrdersQuery = (userId: UserId, status: string, from: OrderSource) =>
  infiniteQueryOptions({
    queryKey: [...soldOrdersKey(userId), status, from],
    queryFn: ({ pageParam: page }) => marketService.getSellerOrders(page, status || undefined, from),
    ...countedPages,
    ...fresh,
  });

/**
 * "one" keeps single orders apart from the lists, whose cached data has pages.
 */
export const orderQuery = (userId: UserId, orderId: number) =>
  queryOptions({
    queryKey: [...marketKeys.orders(userId), "one", orderId],
    queryFn: () => marketService.getOrder(orderId),
    ...fresh,
  });
