import { isGone, UserError } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { readNow } from "core/query/readNow";
import { useUserId } from "core/session/UserProvider";
import { dishQuery } from "../cafesQueries";
import { useCart } from "../cart/CafeCartProvider";
import { type Cart, findStopped, renewDishes } from "../cart/cart";
import { useRoubles } from "../useRoubles";

/** Before an order goes out: nobody pays a price that they haven't seen, or waits for what isn't cooked any more. */
export function useCartCheck(cart: Cart): () => Promise<void> {
  const { t } = useTranslation();
  const roubles = useRoubles();
  const userId = useUserId();
  const { updateDishes } = useCart();

  const read = (dishId: number) =>
    readNow(dishQuery(userId, cart.cafeId, dishId)).catch((error) => {
      if (isGone(error)) return undefined;
      throw error;
    });
  return async () => {
    const ids = new Set(cart.items.map(({ dish }) => dish.id));
    const dishes = (await Promise.all([...ids].map(read))).filter((dish) => dish !== undefined);
    const name = findStopped(cart, dishes);
    if (name) throw new UserError(t("cafe.cart.missing", { name }));
    const { total } = renewDishes(cart, dishes);
    if (total === cart.total) return;
    updateDishes(dishes);
    throw new UserError(t("market.checkout.newTotal", { total: roubles(total) }));
  };
}
