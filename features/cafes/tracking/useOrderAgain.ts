/*
 * Asks the guest to confirm, has the server repeat the order, and then replaces the screen with
 * the success page. The question depends on whether the order belongs to a table.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useReplace } from "core/navigation/useReplace";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import type { CafeOrder } from "../cafeRecords";
import { cafeService } from "../cafeService";
import { cafesKeys } from "../cafesQueries";
import { useOpenCheck } from "../checkout/useOpenCheck";
import { useRoubles } from "../useRoubles";

/** Repeats an order on the server, for orders that lack the details to refill the cart. */
export function useOrderAgain(order: CafeOrder) {
  const { cafeId, tableId, tableInfo, total: price } = order;
  const { t } = useTranslation();
  const userId = useUserId();
  const replace = useReplace();
  const roubles = useRoubles();
  const title = t("cafe.tracking.repeatOrder");
  const askForPlace = async () => {
    // Without a table there is no place to ask about, so a plain yes or no is enough.
    if (!tableId)
      return dialog.confirm({
        title,
        message: t("cafe.tracking.orderSame", { price: roubles(price) }),
        yes: t("cafe.cart.placeOrder"),
      });
    const answer = await dialog.choose({
      title,
      message: t("cafe.tracking.sameTable", { price: roubles(price), number: tableInfo.number }),
      choices: [
        { value: "here", title: t("cafe.tracking.orderHere") },
        { value: "menu", title: t("cafe.tracking.toMenu") },
      ],
    });
    if (answer === "menu") open("CafeDetail", { cafeId });
    // Only "here" goes on to order. Choosing the menu or closing the dialog gives false, so
    // nothing is ordered.
    return answer === "here";
  };
  // Passes on the same total that the dialog showed, together with the function that formats it.
  return useAction(() => cafeService.repeatOrder(order, { price, write: roubles }), {
    confirm: askForPlace,
    check: useOpenCheck(cafeId),
    invalidates: [[userId, "wallet"], cafesKeys.orders(userId), cafesKeys.tables(userId, cafeId)],
    onSuccess: ({ id: orderId, orderNumber }) =>
      void replace("CafeOrderSuccess", { orderId, orderNumber, cafeId }),
  });
}
