/*
 * Builds the order request from lines and details, sends it and leads to the confirmation. The
 * request is put together anew on each render, so it matches what the buyer sees. `useAction`
 * receives the sending together with the check, the cached data to refresh and what to do on
 * success or failure.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { useReplace } from "core/navigation/useReplace";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import { marketKeys } from "../marketQueries";
import type { MarketOrderRequest } from "../marketRecords";
import { marketService, type OrderSource } from "../marketService";
import type { OrderDetails } from "./orderDetails";
import { isFile, type OrderLine } from "./orderLines";

interface Order {
  lines: OrderLine[];
  details: OrderDetails;
  origin: OrderSource & { shopId?: number };
  check: () => Promise<void>;
  /** Returns the total according to the last check. */
  readPrice: () => Promise<number>;
}

interface Sum {
  sum: number;
  currency: string;
}

/** Places the order once and opens the confirmation. */
export function usePlacing({ lines, details, origin: { shopId, ...from }, check, readPrice }: Order) {
  const { t } = useTranslation();
  const replace = useReplace();
  const format = useFormat();
  const userId = useUserId();
  // A post, a channel or the source name is each enough to mark the order as coming from a
  // channel.
  const isFromChannel = from.sourcePostId || from.sourceChannelId || from.source === "channel_post";
  // The shop comes from the origin or else from the first line's product. Lines are cut down to
  // ids and quantity, and texts are trimmed. `from` is spread last, so a source it carries
  // replaces "channel_post".
  const order: MarketOrderRequest = {
    shopId: shopId || lines[0]?.product?.shopId || 0,
    items: lines.map(({ productId, variantId, quantity }) => ({ productId, variantId, quantity })),
    deliveryType: lines.every(isFile) ? "delivery" : details.deliveryType,
    paymentMethod: details.paymentMethod,
    deliveryAddress: details.deliveryAddress.trim(),
    deliveryNote: details.deliveryNote.trim(),
    buyerName: details.buyerName.trim(),
    buyerPhone: details.buyerPhone.trim(),
    buyerEmail: details.buyerEmail.trim(),
    buyerNote: details.buyerNote.trim(),
    ...(isFromChannel && { source: "channel_post", ...from }),
  };
  // `write` formats amounts in the currency of the sum passed in, so the two must belong together.
  const place = ({ sum: price, currency }: Sum) =>
    marketService.createOrder(order, { price, readPrice, write: (price) => format.price(price, currency) });
  return useAction(place, {
    check,
    invalidates: [[userId, "wallet"], marketKeys.products(userId), marketKeys.orders(userId)],
    onSuccess: ({ orderId, orderNumber, total }) => {
      // Uses the total returned with the order, not the one calculated on the device.
      const held = order.paymentMethod === "qmx" ? total : undefined;
      // "alone" is tested first, because an order of nothing but files would also pass the test
      // for "withGoods".
      const files = lines.every(isFile) ? "alone" : lines.some(isFile) ? "withGoods" : undefined;
      const { ownerId: sellerId, name: shopName } = lines[0]?.product?.shopInfo ?? {};
      const placed = { orderId, orderNumber, sellerId, shopName, held, files } as const;
      const message = `#${orderNumber}`;
      // If the confirmation screen can't be opened, a dialog still tells the buyer the order
      // number.
      if (!replace("OrderSuccess", placed)) void dialog.alert({ title: t("market.placed.title"), message });
    },
    onFailure: (error) => showFailure(error, "market.checkout.failed"),
  });
}
