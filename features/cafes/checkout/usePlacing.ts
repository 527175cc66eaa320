import { useTranslation } from "core/language/useTranslation";
import { useReplace } from "core/navigation/useReplace";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import { cafeService } from "../cafeService";
import { cafesKeys } from "../cafesQueries";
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
  const ask = () =>
    dialog.confirm({
      title: t("market.checkout.secondTitle"),
      message: t("cafe.cart.second"),
      yes: t("cafe.cart.placeOrder"),
      isOffer: true,
    });
  return useAction(() => cafeService.createOrder(order, cart.total, roubles), {
    confirm: () => cafeService.confirmOrder(order, ask),
    check: useCartCheck(cart),
    invalidates: [[userId, "wallet"], cafesKeys.orders(userId), cafesKeys.tables(userId, cart.cafeId)],
    onSuccess: ({ id: orderId, orderNumber }) => {
      onAccepted();
      const message = `#${orderNumber}`;
      if (!replace("CafeOrderSuccess", { orderId, orderNumber }))
        void dialog.alert({ title: t("cafe.success.title"), message });
      clearOrdered(cart);
    },
    onFailure: (error) => showFailure(error, "cafe.cart.errorSubmit"),
  });
}
