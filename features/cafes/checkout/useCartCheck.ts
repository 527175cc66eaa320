import { ifThere, UserError } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { readNow } from "core/query/readNow";
import { useUserId } from "core/session/UserProvider";
import { dishQuery } from "../cafesQueries";
import { useCart } from "../cart/CafeCartProvider";
import { type Cart, findStopped } from "../cart/cart";

/** Before an order goes out: nobody waits for what isn't cooked any more. The cart then has the prices of now, too. */
export function useCartCheck(cart: Cart): () => Promise<void> {
  const { t } = useTranslation();
  const userId = useUserId();
  const { updateDishes } = useCart();

  const read = (dishId: number) => ifThere(readNow(dishQuery(userId, cart.cafeId, dishId)));
  return async () => {
    const ids = new Set(cart.items.map(({ dish }) => dish.id));
    const dishes = (await Promise.all([...ids].map(read))).filter((dish) => dish !== undefined);
    const name = findStopped(cart, dishes);
    if (name) throw new UserError(t("cafe.cart.missing", { name }));
    updateDishes(dishes);
  };
}
