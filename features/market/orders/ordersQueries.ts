import { infiniteQueryOptions, queryOptions } from "@tanstack/react-query";
import { marketKeys } from "../marketQueries";
import type { MarketOrdersPage } from "../marketRecords";
import { marketService, type OrderSource } from "../marketService";

type UserId = number | undefined;

/** Others move them on, so each visit asks again. */
const fresh = { staleTime: 0 };

/** Each page begins below the last order: those above come and go meanwhile. */
const pages = {
  initialPageParam: undefined,
  getNextPageParam: ({ page, totalPages, orders }: MarketOrdersPage) =>
    page < totalPages ? orders.at(-1)?.ID : undefined,
};

/** What the person has ordered, page by page. An empty status means all. */
export const myOrdersQuery = (userId: UserId, status: string) =>
  infiniteQueryOptions({
    queryKey: [...marketKeys.orders(userId), "bought", status],
    queryFn: ({ pageParam }) => marketService.getMyOrders(pageParam, status || undefined),
    ...pages,
    ...fresh,
  });

export const soldOrdersKey = (userId: UserId) => [...marketKeys.orders(userId), "sold"] as const;

/** What others have ordered from the person's shop. */
export const sellerOrdersQuery = (userId: UserId, status: string, from: OrderSource) =>
  infiniteQueryOptions({
    queryKey: [...soldOrdersKey(userId), status, from],
    queryFn: ({ pageParam }) => marketService.getSellerOrders(pageParam, status || undefined, from),
    ...pages,
    ...fresh,
  });

export const orderQuery = (userId: UserId, orderId: number) =>
  queryOptions({
    queryKey: [...marketKeys.orders(userId), "one", orderId],
    queryFn: () => marketService.getOrder(orderId),
    ...fresh,
  });
