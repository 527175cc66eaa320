/*
 * Rereads the cart's dishes before an order is placed and stops it if one can't be had any more.
 * `check` has to run first: its reads are what `readPrice` later finds in the query cache.
 */
import { useQueryClient } from "@tanstack/react-query";
import { ifThere, UserError } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { readNow } from "core/query/readNow";
import { useUserId } from "core/session/UserProvider";
import type { CafeDish } from "../cafeRecords";
import { dishQuery } from "../cafesQueries";
import { useCart } from "../cart/CafeCartProvider";
import { type Cart, findStopped, renewDishes } from "../cart/cart";

/** Checks before ordering that everything is still available, and updates the cart's prices. */
export function useCartCheck(cart: Cart) {
  const { t } = useTranslation();
  const userId = useUserId();
  const { updateDishes } = useCart();

  const cache = useQueryClient();
  // The same dish can be in the cart several times with different extras. The Set leaves one query
  // per dish, so items with dishes 7, 7 and 9 cause two reads.
  const queries = [...new Set(cart.items.map(({ dish }) => dish.id))].map((dishId) =>
    dishQuery(userId, cart.cafeId, dishId),
  );
  const check = async () => {
    const read = await Promise.all(queries.map((query) => ifThere(readNow(query))));
    const dishes = read.filter((dish) => dish !== undefined);
    const name = findStopped(cart, dishes);
    if (name) throw new UserError(t("cafe.cart.missing", { name }));
    updateDishes(dishes);
  };
  /** The cart's total according to the last check. */
  const readPrice = async () => {
    // Dishes missing from the cache are skipped, as `flatMap` drops the empty array.
    const dishes = queries.flatMap(({ queryKey }) => cache.getQueryData<CafeDish>(queryKey) ?? []);
    return renewDishes(cart, dishes).total;
  };
  return { check, readPrice };
}
