import { queryOptions } from "@tanstack/react-query";
import { marketService } from "../marketService";

type UserId = number | undefined;

/** All that the market shows somebody: a shop's or a product's change can be seen in many places. */
export const marketOf = (userId: UserId) => [userId, "market"] as const;

/** What belongs to somebody's own shop. */
export const ownShopKey = (userId: UserId) => [...marketOf(userId), "ownShop"] as const;

const categories = { staleTime: 600_000 };

export const shopCategoriesQuery = (userId: UserId) =>
  queryOptions({
    queryKey: [...marketOf(userId), "shopCategories"],
    queryFn: marketService.getShopCategories,
    ...categories,
  });

export const productCategoriesQuery = (userId: UserId) =>
  queryOptions({
    queryKey: [...marketOf(userId), "productCategories"],
    queryFn: marketService.getProductCategories,
    ...categories,
  });
