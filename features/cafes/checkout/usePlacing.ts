/*
 * Turns the cart and form into one order, checks it, sends it and moves on to the confirmation.
 * The checks, the request and the follow-up are all handed to `useAction`.
 */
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
import { useOpenCheck } from "./useOpenCheck";

/** Places the order once and opens the confirmation. `onAccepted` is called before the cart is cleared. */
export function usePlacing(cart: Cart, details: OrderDetails, onAccepted: () => void) {
  const { t } = useTranslation();
  const replace = useReplace();
  const roubles = useRoubles();
  const userId = useUserId();
  const { clearOrdered } = useCart();
  const order = describeOrder(cart, details);
  const checkOpen = useOpenCheck(cart.cafeId);
  const { check, readPrice } = useCartCheck(cart);
  // Sends the total the guest has seen along with the means to work out the current one, so the
  // service can compare both.
  const place = () => cafeService.createOrder(order, { price: cart.total, readPrice, write: roubles });
  return useAction(place, {
    check: async () => {
      // The closed-cafe question comes first. If the guest declines, it throws and the dishes
      // aren't read at all.
      await checkOpen();
      await check();
    },
    invalidates: [[userId, "wallet"], cafesKeys.orders(userId), cafesKeys.tables(userId, cart.cafeId)],
    onSuccess: ({ id: orderId, orderNumber, total }) => {
      onAccepted();
      // Taken from the total in the service's reply, not from the cart. Other payment methods hold
      // nothing, so the confirmation omits the line.
      const held = order.paymentMethod === "qmx" ? total : undefined;
      const isShown = replace("CafeOrderSuccess", { orderId, orderNumber, cafeId: cart.cafeId, held });
      // The guest has left the checkout meanwhile.
      if (!isShown) void dialog.alert({ title: t("cafe.success.title"), message: `#${orderNumber}` });
      clearOrdered(cart);
    },
    onFailure: (error) => showFailure(error, "cafe.cart.errorSubmit"),
  });
}
