/*
 * Lists what was ordered, followed by up to three lines for delivery, payment and the buyer's
 * note. The values are first turned into display texts, and a line without content is then left
 * out instead of being shown empty.
 */
import { getMediaUrl } from "core/api/media";
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { IconLine } from "core/ui/IconLine";
import { OrderedItems } from "core/ui/OrderedItems";
import MessageCircle from "lucide-react-native/icons/message-circle";
import Package from "lucide-react-native/icons/package";
import Store from "lucide-react-native/icons/store";
import Truck from "lucide-react-native/icons/truck";
import Wallet from "lucide-react-native/icons/wallet";
import type { MarketOrder } from "../marketRecords";

/** Items, delivery and payment of an order. */
export function OrderContents({ order }: { order: MarketOrder }) {
  const { t } = useTranslation();
  const format = useFormat();
  const { items, currency, deliveryType, deliveryAddress, deliveryNote, paymentMethod, buyerNote } = order;
  // Each row shows the item's `total` in the currency of the order; items carry no currency of
  // their own here.
  const products = items.map(({ name, imageUrl, quantity, total }) => ({
    name,
    picture: getMediaUrl(imageUrl),
    quantity,
    price: format.price(total, currency),
  }));
  const isDelivered = deliveryType === "delivery";
  // Dropping empty parts first avoids a blank line when only one is set. With both, the note
  // stands on the second line; with neither, the result is "" and the line disappears.
  const address = [deliveryAddress, deliveryNote].filter(Boolean).join("\n");
  const way = isDelivered ? address : t("market.checkout.pickup");
  // Any method other than "qmx" gets the external text, even a missing one, so the line below must
  // check `paymentMethod` itself.
  const payment = paymentMethod === "qmx" ? "QMX" : t("market.checkout.external");
  return (
    <>
      <OrderedItems items={products} icon={Package} />
      {way ? <IconLine icon={isDelivered ? Truck : Store} text={way} selectable /> : null}
      {paymentMethod ? <IconLine icon={Wallet} text={`${t("market.checkout.payment")}: ${payment}`} /> : null}
      {buyerNote ? <IconLine icon={MessageCircle} text={buyerNote} selectable /> : null}
    </>
  );
}
