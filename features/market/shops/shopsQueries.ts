/*
 * Defines how shops, their categories and their products are read and cached. The user's id is
 * part of each key, so accounts don't share entries, and the lists that depend on a tradition
 * include that too. Keys under `marketKeys.shops` have a common prefix, which lets `useShop`
 * search the cached lists for a record to show while its own request runs.
 */
import { infiniteQueryOptions, queryOptions, useQueryClient } from "@tanstack/react-query";
import { findInLists } from "core/query/findInLists";
import { countedPages, useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { marketKeys } from "../marketQueries";
import type { ShopsPage } from "../marketRecords";
import { marketService } from "../marketService";

type UserId = number | undefined;

/** The top shops, for the map's list. */
export const bestShopsQuery = (userId: UserId, tradition: string | undefined) =>
  queryOptions({
    queryKey: [...marketKeys.shops(userId), "best", tradition],
    queryFn: () => marketService.getShops({ math: tradition, status: "active", limit: 50, sort: "rating" }),
    // `select` shapes only what the component receives. The cache keeps the whole response with
    // its `shops` field, which is what `useShop` looks for.
    select: ({ shops }) => shops,
  });

export const shopCategoriesQuery = (userId: UserId) =>
  queryOptions({
    queryKey: [userId, "market", "shopCategories"],
    queryFn: marketService.getShopCategories,
  });

/** A shop. Starts with the list's cached record. */
export function useShop(shopId: number) {
  const userId = useUserId();
  const cache = useQueryClient();
  return useRead({
    queryKey: [...marketKeys.shops(userId), "one", shopId],
    // Still runs when a list supplied the placeholder, because placeholder data is not stored as
    // this query's result.
    queryFn: () => marketService.getShop(shopId),
    // The key also finds single shops, which have no `shops`.
    placeholderData: () =>
      findInLists(cache, marketKeys.shops(userId), ({ shops }: Partial<ShopsPage>) =>
        shops?.find(({ ID }) => ID === shopId),
      ),
  });
}

/** Products of a shop, paged. */
export const shopProductsQuery = (userId: UserId, shopId: number, tradition: string | undefined) =>
  infiniteQueryOptions({
    queryKey: [...marketKeys.catalogue(userId), "shop", shopId, tradition],
    // The first page number and the rule for the next one come from `countedPages`, spread in
    // below.
    queryFn: ({ pageParam: page }) =>
      marketService.getShopProducts(shopId, { page, limit: 20, math: tradition }),
    ...countedPages,
  });
