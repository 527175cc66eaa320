import { useTranslation } from "core/language/useTranslation";
import { useReplace } from "core/navigation/useReplace";
import { dialog } from "core/ui/dialog";
import type { PlacedOrder } from "./cafeService";

/** Tells that the cafe has the order, also somebody who has gone on to another screen. */
export function useShowPlaced() {
  const { t } = useTranslation();
  const replace = useReplace();
  return ({ id: orderId, orderNumber }: PlacedOrder) => {
    const isShown = replace("CafeOrderSuccess", { orderId, orderNumber });
    if (!isShown) void dialog.alert({ title: t("cafe.success.title"), message: `#${orderNumber}` });
  };
}
