/*
 * Looks up the dishes of an earlier order again, rebuilds a cart entry from each, and opens the
 * cart with those that were found. The reads run side by side in the action. Its success handler
 * then names the dishes that are missing, waits until that message is closed, fills the cart and
 * only then navigates.
 */
import { ifThere } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { readNow } from "core/query/readNow";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import type { CafeOrder, CafeOrderType } from "../cafeRecords";
import { dishQuery } from "../cafesQueries";
import { useCart } from "../cart/CafeCartProvider";
import { composeAgain } from "./composeAgain";

/** Refills the cart with an order's dishes. Delivery and payment are chosen anew. */
export function useRepeat({ cafeId, cafeInfo, orderType, items }: CafeOrder) {
  const { t } = useTranslation();
  const userId = useUserId();
  const { chooseAgain } = useCart();

  const readDish = (dishId: number) => ifThere(readNow(dishQuery(userId, cafeId, dishId)));
  const compose = async (item: (typeof items)[number]) => ({
    name: item.dishName,
    dish: composeAgain(item, await readDish(item.dishId)),
  });
  return useAction(() => Promise.all(items.map(compose)), {
    whileOpen: true,
    async onSuccess(found) {
      // The name travels beside the dish because a missing dish has nothing else to be named by.
      // Of three items with one missing, one is named here and two reach the cart.
      const missing = found.filter(({ dish }) => !dish).map(({ name }) => name);
      const title = t("cafe.tracking.repeatOrder");
      if (missing.length > 0)
        await dialog.alert({ title, message: t("cafe.tracking.notNow", { names: missing.join(", ") }) });
      // Leaves the present cart alone when nothing was found. An order without items stops here
      // too, as 0 equals 0.
      if (missing.length === found.length) return;
      const cart = { cafeId, cafeName: cafeInfo.name, orderType: orderType as CafeOrderType };
      chooseAgain(
        cart,
        found.flatMap(({ dish }) => dish ?? []),
      );
      open("CafeCart");
    },
  });
}
