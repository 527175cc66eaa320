import { useTranslation } from "core/language/useTranslation";
import { openAddress } from "core/openAddress";
import { Row } from "core/ui/Row";
import { Sheet } from "core/ui/Sheet";
import { Text } from "core/ui/Text";
import MapPin from "lucide-react-native/icons/map-pin";
import Phone from "lucide-react-native/icons/phone";
import User from "lucide-react-native/icons/user";
import type { CafeOrder } from "../../cafeRecords";
import { OrderItems } from "../../tracking/OrderItems";
import { OrderPlace } from "../OrderFacts";

/** All that was ordered, and where it goes. */
export function OrderSheet({ order, onClose }: { order: CafeOrder; onClose: () => void }) {
  const { t } = useTranslation();
  const { orderNumber, customerName, customerNote, deliveryAddress, deliveryPhone } = order;
  const call = () => openAddress(`tel:${deliveryPhone.replace(/[^\d+]/g, "")}`);
  return (
    <Sheet title={t("cafe.tracking.orderNum", { number: orderNumber })} onClose={onClose}>
      <OrderPlace order={order} />
      {customerName ? <Row icon={User} title={customerName} /> : null}
      {deliveryAddress ? <Row icon={MapPin} title={deliveryAddress} /> : null}
      {deliveryPhone ? <Row icon={Phone} title={deliveryPhone} onPress={call} /> : null}
      {customerNote ? <Text>{`💬 ${customerNote}`}</Text> : null}
      <OrderItems order={order} />
    </Sheet>
  );
}
