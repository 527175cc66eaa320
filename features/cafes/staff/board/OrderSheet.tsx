/*
 * Shows one order in a sheet, with the contact details it has, its dishes and a button to cancel
 * it. The board passes the current order on each render, so a status change shows up while the
 * sheet is open. Cancelling is offered for new, confirmed and preparing orders; from ready on, the
 * button is gone.
 */
import { useTranslation } from "core/language/useTranslation";
import { cleanNumber, openAddress } from "core/openAddress";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { IconLine } from "core/ui/IconLine";
import { Sheet } from "core/ui/Sheet";
import { showFailure } from "core/ui/showFailure";
import MapPin from "lucide-react-native/icons/map-pin";
import MessageCircle from "lucide-react-native/icons/message-circle";
import Phone from "lucide-react-native/icons/phone";
import User from "lucide-react-native/icons/user";
import { CancelOrderButton } from "../../CancelOrderButton";
import type { CafeOrder } from "../../cafeRecords";
import { cafeService } from "../../cafeService";
import { cafesKeys } from "../../cafesQueries";
import { OrderItems } from "../../tracking/OrderItems";
import { OrderPlace } from "../OrderFacts";

/** Details of an order. */
export function OrderSheet({ order, onClose }: { order: CafeOrder; onClose: () => void }) {
  const { t } = useTranslation();
  const { orderNumber, customerName, customerNote, deliveryAddress, deliveryPhone } = order;
  // The button shows the number as it was entered, and only the tel: address gets the cleaned one.
  // Without a number there is no button, so this never runs with an empty one.
  const call = () => openAddress(`tel:${cleanNumber(deliveryPhone)}`);
  return (
    <Sheet title={t("cafe.tracking.orderNum", { number: orderNumber })} onClose={onClose}>
      <OrderPlace order={order} />
      {customerName ? <IconLine icon={User} text={customerName} selectable /> : null}
      {deliveryAddress ? <IconLine icon={MapPin} text={deliveryAddress} selectable /> : null}
      {customerNote ? <IconLine icon={MessageCircle} text={customerNote} selectable /> : null}
      {deliveryPhone ? <Button kind="secondary" icon={Phone} title={deliveryPhone} onPress={call} /> : null}
      <OrderItems order={order} />
      {["new", "confirmed", "preparing"].includes(order.status) ? <Refuse id={order.id} /> : null}
    </Sheet>
  );
}

/** Rejects an order, such as when a dish has run out or the guest doesn't come. */
function Refuse({ id }: { id: number }) {
  // Part of the key to invalidate. The board's key starts with it, so the cancelled order is read
  // again there.
  const userId = useUserId();
  return (
    <CancelOrderButton
      cancel={() => cafeService.updateOrderStatus(id, "cancelled")}
      invalidates={[cafesKeys.all(userId)]}
      onFailure={(error) => showFailure(error, "cafe.staff.board.statusUpdateError")}
    />
  );
}
