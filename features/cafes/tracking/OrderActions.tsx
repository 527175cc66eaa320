/*
 * Offers what a guest can do with an order, depending on its status. A running order at a table
 * can call a waiter, an early one can be cancelled, and one that is no longer running can be
 * repeated. Each button owns its action, so a busy state affects only that button.
 */
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import Hand from "lucide-react-native/icons/hand";
import RotateCw from "lucide-react-native/icons/rotate-cw";
import { CancelOrderButton } from "../CancelOrderButton";
import type { CafeOrder } from "../cafeRecords";
import { cafeService } from "../cafeService";
import { cafesKeys, isRunning } from "../cafesQueries";
import { useOrderAgain } from "./useOrderAgain";
import { useRepeat } from "./useRepeat";

/** Cancelling, calling a waiter and ordering again. */
export function OrderActions({ order }: { order: CafeOrder }) {
  // Once the status moves on, for example to "preparing", the cancel button disappears.
  const canCancel = order.status === "new" || order.status === "confirmed";
  return (
    <>
      {order.tableId && isRunning(order) ? <CallWaiter order={order} /> : null}
      {canCancel ? <Cancel order={order} /> : null}
      {order.cafeId && !isRunning(order) ? <Repeat order={order} /> : null}
    </>
  );
}

function CallWaiter({ order: { cafeId, tableId } }: { order: CafeOrder }) {
  const { t } = useTranslation();
  const call = useAction((reason: string) => cafeService.callWaiter(cafeId, tableId, reason), {
    whileOpen: true,
    onSuccess: () =>
      void dialog.alert({ title: t("common.success"), message: t("cafe.tracking.waiterComing") }),
  });
  // Asks for the reason first. Closing the dialog without a choice gives no reason, and then no
  // call is sent.
  const choose = async () => {
    const reason = await dialog.choose({
      title: t("cafe.tracking.callWaiter"),
      message: t("cafe.tracking.chooseReason"),
      choices: [
        { value: "reorder", title: t("cafe.tracking.reasonOrder") },
        { value: "bill", title: t("cafe.tracking.reasonPayment") },
        { value: "help", title: t("cafe.tracking.reasonService") },
      ],
    });
    if (reason) await call.run(reason);
  };
  return <Button icon={Hand} title={t("cafe.tracking.callWaiter")} onPress={choose} busy={call.isRunning} />;
}

/**
 * Refreshes the wallet as well as the orders, so that both are read again after a cancellation.
 */
function Cancel({ order: { id } }: { order: CafeOrder }) {
  const { t } = useTranslation();
  const userId = useUserId();
  return (
    <CancelOrderButton
      cancel={() => cafeService.cancelOrder(id, t("cafe.tracking.status.cancelled"))}
      invalidates={[cafesKeys.orders(userId), [userId, "wallet"]]}
    />
  );
}

function Repeat({ order }: { order: CafeOrder }) {
  const { t } = useTranslation();
  // Both hooks run on each render, because React needs the same hooks in the same order. Only one
  // result is used.
  const [fillCart, orderAgain] = [useRepeat(order), useOrderAgain(order)];
  // The cart can be refilled only if every item still has a dish id. A single item without one
  // sends the whole order through `orderAgain`.
  const { run, isRunning } = order.items.every(({ dishId }) => dishId) ? fillCart : orderAgain;
  return <Button icon={RotateCw} title={t("cafe.tracking.repeatOrder")} onPress={run} busy={isRunning} />;
}
