import { NavigationContext } from "@react-navigation/native";
import { useTranslation } from "core/language/useTranslation";
import { replaceWith } from "core/navigation/open";
import { useAction } from "core/query/useAction";
import { useLostOrder } from "core/query/useLostOrder";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import { useContext } from "react";
import { marketKeys } from "../marketQueries";
import type { MarketOrderRequest } from "../marketRecords";
import { marketService, type OrderSource } from "../marketService";
import type { OrderDetails } from "./orderDetails";
import type { OrderLine } from "./orderLines";

interface Order {
  lines: OrderLine[];
  details: OrderDetails;
  origin: OrderSource & { shopId?: number };
  checkTotal: () => Promise<void>;
}

/** Sends the order, once, and shows that it is placed. */
export function usePlacing({ lines, details, origin: { shopId, ...from }, checkTotal }: Order) {
  const { t } = useTranslation();
  const screen = useContext(NavigationContext);
  const userId = useUserId();
  const order: MarketOrderRequest = {
    shopId: shopId || lines[0]?.product?.shopId || 0,
    items: lines.map(({ productId, variantId, quantity }) => ({ productId, variantId, quantity })),
    deliveryType: details.deliveryType,
    paymentMethod: details.paymentMethod,
    deliveryAddress: details.deliveryAddress.trim(),
    deliveryNote: details.deliveryNote.trim(),
    buyerName: details.buyerName.trim(),
    buyerPhone: details.buyerPhone.trim(),
    buyerEmail: details.buyerEmail.trim(),
    buyerNote: details.buyerNote.trim(),
  };
  const isFromChannel = from.sourcePostId || from.sourceChannelId || from.source === "channel_post";
  const place = async () => {
    await checkTotal();
    return isFromChannel
      ? marketService.createOrderFromChannel(order, from)
      : marketService.createOrder(order);
  };
  const lost = useLostOrder(order);
  return useAction(place, {
    confirm: () => lost.confirm(t("market.checkout.second"), t("market.checkout.place")),
    invalidates: [[userId, "wallet"], marketKeys.products(userId), marketKeys.orders(userId)],
    onSuccess: (placed) => {
      if (screen?.isFocused()) replaceWith("OrderSuccess", placed);
      // They have gone on meanwhile, and should know all the same.
      else void dialog.alert({ title: t("market.placed.title"), message: `#${placed.orderNumber}` });
    },
    onFailure: (error) => {
      lost.remember(error);
      showFailure(error, "market.checkout.failed");
    },
  });
}
