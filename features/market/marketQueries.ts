import { queryOptions, useQueryClient } from "@tanstack/react-query";
import { useTranslation } from "core/language/useTranslation";
import { findInLists } from "core/query/findInLists";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import type { ProductsPage } from "./marketRecords";
import { marketService } from "./marketService";

type UserId = number | undefined;

/** Query keys of the market area. */
export const marketKeys = {
  /** Prefix of all market data. Shops and products show in so many places that changes invalidate all of it. */
  all: (userId: UserId) => [userId, "market"] as const,
  /** Product lists, for any search or filter. */
  catalogue: (userId: UserId) => [userId, "market", "catalogue"] as const,
  /** Separately loaded products. */
  products: (userId: UserId) => [userId, "market", "product"] as const,
  product: (userId: UserId, productId: number) => [userId, "market", "product", productId] as const,
  /** Shops, single and in lists. */
  shops: (userId: UserId) => [userId, "market", "shops"] as const,
  /** The user's own shop, as its seller sees it. */
  ownShop: (userId: UserId) => [userId, "market", "ownShop"] as const,
  orders: (userId: UserId) => [userId, "market", "orders"] as const,
  reviews: (userId: UserId, productId: number) => [userId, "market", "reviews", productId] as const,
};

export const productCategoriesQuery = (userId: UserId) =>
  queryOptions({
    queryKey: [userId, "market", "categories"],
    queryFn: marketService.getProductCategories,
  });

/** A product. Starts with the catalogue's cached record. */
export function useProduct(productId: number) {
  const userId = useUserId();
  const { language } = useTranslation();
  const cache = useQueryClient();
  return useRead({
    queryKey: [...marketKeys.product(userId, productId), language],
    queryFn: () => marketService.getProduct(productId),
    placeholderData: () =>
      findInLists(cache, marketKeys.catalogue(userId), ({ products }: ProductsPage) =>
        products.find(({ ID }) => ID === productId),
      ),
  });
}
