/*
 * Describes the queries a seller's own pages read: the shop, its statistics, its plan and its
 * products. Their keys all start with `marketKeys.ownShop(userId)`, so invalidating that prefix
 * reaches all of them, and the data of two users never shares an entry.
 */
import { infiniteQueryOptions, queryOptions } from "@tanstack/react-query";
import { countedPages } from "core/query/useRead";
import { marketKeys } from "../marketQueries";
import { marketService } from "../marketService";

type UserId = number | undefined;

/** Buyers and moderators change this data too, so it is always refetched. */
const fresh = { staleTime: 0 };

/** Polling interval while a shop waits for approval. */
const pollingInterval = 10_000;

export const myShopQuery = (userId: UserId) =>
  queryOptions({
    queryKey: [...marketKeys.ownShop(userId), "shop"],
    queryFn: marketService.getMyShop,
    // Evaluated again whenever the query updates, so polling ends by itself once the status is no
    // longer "pending". It is also off before the first data has arrived.
    refetchInterval: ({ state }) => (state.data?.shop?.status === "pending" ? pollingInterval : false),
    ...fresh,
  });

export const sellerStatsQuery = (userId: UserId) =>
  queryOptions({
    queryKey: [...marketKeys.ownShop(userId), "stats"],
    queryFn: marketService.getSellerStats,
    ...fresh,
  });

/** The current plan, and the codes of all plans. */
export const shopPlanQuery = (userId: UserId) =>
  queryOptions({
    queryKey: [...marketKeys.ownShop(userId), "plan"],
    // The two requests run in parallel, and the query fails if either of them does. The current
    // plan is taken out of `others`: with codes a, b, c and current plan b, it holds a and c.
    queryFn: async () => {
      const [status, codes] = await Promise.all([
        marketService.getShopPlanStatus(),
        marketService.getShopPlans(),
      ]);
      return { ...status, others: codes.filter((code) => code !== status.planCode) };
    },
    ...fresh,
  });

export const firstProductsQuery = (userId: UserId) =>
  queryOptions({
    queryKey: [...marketKeys.ownShop(userId), "firstProducts"],
    // Keeps just the list from the first page of 10. It needs a key of its own, because the paged
    // query below stores its data in a different shape.
    queryFn: async () => (await marketService.getMyProducts(1, 10)).products,
    ...fresh,
  });

export const myProductsQuery = (userId: UserId) =>
  infiniteQueryOptions({
    queryKey: [...marketKeys.ownShop(userId), "products"],
    queryFn: ({ pageParam }) => marketService.getMyProducts(pageParam),
    ...countedPages,
    ...fresh,
  });
