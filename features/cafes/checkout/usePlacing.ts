import { NavigationContext } from "@react-navigation/native";
import { useTranslation } from "core/language/useTranslation";
import { replaceWith } from "core/navigation/open";
import { useAction } from "core/query/useAction";
import { useLostOrder } from "core/query/useLostOrder";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import { useContext } from "react";
import { cafeService } from "../cafeService";
import { cafesKeys } from "../cafesQueries";
import { useCart } from "../cart/CafeCartProvider";
import type { Cart } from "../cart/cart";
import { describeOrder, type OrderDetails } from "./orderDetails";
import { useCartCheck } from "./useCartCheck";

/** Sends the order, once, and shows that it is accepted. `onAccepted` comes before the cart is emptied. */
export function usePlacing(cart: Cart, details: OrderDetails, onAccepted: () => void) {
  const { t } = useTranslation();
  const screen = useContext(NavigationContext);
  const userId = useUserId();
  const { clearOrdered } = useCart();
  const order = describeOrder(cart, details);
  const lost = useLostOrder(order);
  const checkCart = useCartCheck(cart);
  const place = async () => {
    await checkCart();
    return cafeService.createOrder(order);
  };
  return useAction(place, {
    confirm: () => lost.confirm(t("cafe.cart.second"), t("cafe.cart.placeOrder")),
    invalidates: [[userId, "wallet"], cafesKeys.orders(userId), cafesKeys.tables(userId, cart.cafeId)],
    onSuccess: ({ id, orderNumber }) => {
      if (screen?.isFocused()) {
        onAccepted();
        replaceWith("CafeOrderSuccess", { orderId: id, orderNumber });
      }
      // They have gone on meanwhile, and should know all the same.
      else void dialog.alert({ title: t("cafe.success.title"), message: `#${orderNumber}` });
      clearOrdered(cart);
    },
    onFailure: (error) => {
      lost.remember(error);
      showFailure(error, "cafe.cart.errorSubmit");
    },
  });
}
