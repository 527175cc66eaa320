import { type InfiniteData, type QueryClient, queryOptions, useQueryClient } from "@tanstack/react-query";
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import type { Product, ProductsPage } from "./marketRecords";
import { marketService } from "./marketService";

type UserId = number | undefined;

/** Under which keys the market's records are kept, for those who change them. */
export const marketKeys = {
  /** A shop or a product is seen in so many places that its change concerns them all. */
  all: (userId: UserId) => [userId, "market"] as const,
  /** The lists of goods, whatever is looked for in them. */
  catalogue: (userId: UserId) => [userId, "market", "catalogue"] as const,
  /** Every product that was looked at on its own. */
  products: (userId: UserId) => [userId, "market", "product"] as const,
  product: (userId: UserId, productId: number) => [userId, "market", "product", productId] as const,
  /** The shops, alone and in lists. */
  shops: (userId: UserId) => [userId, "market", "shops"] as const,
  /** What a seller reads of their own shop. */
  ownShop: (userId: UserId) => [userId, "market", "ownShop"] as const,
  orders: (userId: UserId) => [userId, "market", "orders"] as const,
  reviews: (userId: UserId, productId: number) => [userId, "market", "reviews", productId] as const,
};

export const productCategoriesQuery = (userId: UserId) =>
  queryOptions({
    queryKey: [userId, "market", "categories"],
    queryFn: marketService.getProductCategories,
  });

/** One product. Whoever comes from the catalogue sees at once what stood there. */
export function useProduct(productId: number) {
  const userId = useUserId();
  const { language } = useTranslation();
  const cache = useQueryClient();
  return useRead({
    queryKey: [...marketKeys.product(userId, productId), language],
    queryFn: () => marketService.getProduct(productId),
    placeholderData: () => findInCatalogue(cache, userId, productId),
  });
}

function findInCatalogue(cache: QueryClient, userId: UserId, productId: number): Product | undefined {
  const lists = cache.getQueriesData<InfiniteData<ProductsPage>>({ queryKey: marketKeys.catalogue(userId) });
  for (const [, list] of lists)
    for (const { products } of list?.pages ?? []) {
      const product = products.find(({ ID }) => ID === productId);
      if (product) return product;
    }
}
