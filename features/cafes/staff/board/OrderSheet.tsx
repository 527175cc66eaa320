import { useTranslation } from "core/language/useTranslation";
import { openAddress } from "core/openAddress";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import { IconLine } from "core/ui/IconLine";
import { Sheet } from "core/ui/Sheet";
import { showFailure } from "core/ui/showFailure";
import CircleX from "lucide-react-native/icons/circle-x";
import MapPin from "lucide-react-native/icons/map-pin";
import MessageCircle from "lucide-react-native/icons/message-circle";
import Phone from "lucide-react-native/icons/phone";
import User from "lucide-react-native/icons/user";
import type { CafeOrder } from "../../cafeRecords";
import { cafeService } from "../../cafeService";
import { cafesKeys } from "../../cafesQueries";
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
      {customerName ? <IconLine icon={User} text={customerName} selectable /> : null}
      {deliveryAddress ? <IconLine icon={MapPin} text={deliveryAddress} selectable /> : null}
      {customerNote ? <IconLine icon={MessageCircle} text={customerNote} selectable /> : null}
      {deliveryPhone ? <Button kind="secondary" icon={Phone} title={deliveryPhone} onPress={call} /> : null}
      <OrderItems order={order} />
      {["new", "confirmed", "preparing"].includes(order.status) ? <Refuse id={order.id} /> : null}
    </Sheet>
  );
}

/** A dish has run out, or nobody comes. */
function Refuse({ id }: { id: number }) {
  const { t } = useTranslation();
  const userId = useUserId();
  const refuse = useAction(() => cafeService.updateOrderStatus(id, "cancelled"), {
    confirm: () =>
      dialog.confirm({
        title: t("cafe.tracking.cancelConfirmTitle"),
        message: t("cafe.tracking.cancelConfirmDesc"),
        yes: t("cafe.tracking.cancelYes"),
        no: t("cafe.tracking.cancelNo"),
        danger: true,
      }),
    invalidates: [cafesKeys.all(userId)],
    onFailure: (error) => showFailure(error, "cafe.staff.board.statusUpdateError"),
  });
  return (
    <Button
      kind="secondary"
      tone="danger"
      icon={CircleX}
      title={t("cafe.tracking.cancelOrder")}
      onPress={refuse.run}
      busy={refuse.isRunning}
    />
  );
}
