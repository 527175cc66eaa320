import { Declined } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { useReplace } from "core/navigation/useReplace";
import { readNow } from "core/query/readNow";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import type { Cafe } from "../cafeRecords";
import { cafeService } from "../cafeService";
import { cafePageQuery, cafesKeys } from "../cafesQueries";
import { useCart } from "../cart/CafeCartProvider";
import type { Cart } from "../cart/cart";
import { useRoubles } from "../useRoubles";
import { describeOrder, type OrderDetails } from "./orderDetails";
import { useCartCheck } from "./useCartCheck";

/** Sends the order, once, and shows that it is accepted. `onAccepted` comes before the cart is emptied. */
export function usePlacing(cart: Cart, details: OrderDetails, onAccepted: () => void) {
  const { t } = useTranslation();
  const replace = useReplace();
  const roubles = useRoubles();
  const userId = useUserId();
  const { clearOrdered } = useCart();
  const order = describeOrder(cart, details);
  const wantsToWait = ({ workingHours }: Cafe) =>
    dialog.confirm({
      title: t("cafe.detail.closed"),
      message: t("cafe.cart.closed", { hours: workingHours }),
      yes: t("cafe.cart.orderAnyway"),
      isOffer: true,
    });
  const { check, readPrice } = useCartCheck(cart);
  const place = () => cafeService.createOrder(order, { price: cart.total, readPrice, write: roubles });
  return useAction(place, {
    check: async () => {
      const { cafe } = await readNow(cafePageQuery(userId, cart.cafeId));
      if (cafe.isClosed && !(await wantsToWait(cafe))) throw new Declined();
      await check();
    },
    invalidates: [[userId, "wallet"], cafesKeys.orders(userId), cafesKeys.tables(userId, cart.cafeId)],
    onSuccess: ({ id: orderId, orderNumber, total }) => {
      onAccepted();
      const held = order.paymentMethod === "qmx" ? total : undefined;
      const isShown = replace("CafeOrderSuccess", { orderId, orderNumber, cafeId: cart.cafeId, held });
      // Whoever has gone on to another screen hears it there.
      if (!isShown) void dialog.alert({ title: t("cafe.success.title"), message: `#${orderNumber}` });
      clearOrdered(cart);
    },
    onFailure: (error) => showFailure(error, "cafe.cart.errorSubmit"),
  });
}
