/*
 * Loads one order, keeps it up to date by polling, and shows its progress, actions, facts and
 * items. The polling, the refresh button and pulling down all use the same refetch. Until there is
 * an order to show, the screen displays either a "not found" message or the state of the read.
 */
import { isGone } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { goBackOr } from "core/navigation/open";
import { usePolling } from "core/query/usePolling";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { column } from "core/ui/column";
import { IconButton } from "core/ui/IconButton";
import { PullToRefresh } from "core/ui/PullToRefresh";
import { Screen } from "core/ui/Screen";
import { StaleNote } from "core/ui/StaleNote";
import { Empty, ReadState } from "core/ui/states";
import CircleX from "lucide-react-native/icons/circle-x";
import RefreshCw from "lucide-react-native/icons/refresh-cw";
import type { ReactNode } from "react";
import { ScrollView, StyleSheet } from "react-native";
import type { CafeOrder } from "../cafeRecords";
import { orderQuery } from "../cafesQueries";
import { OrderActions } from "./OrderActions";
import { OrderFacts } from "./OrderFacts";
import { OrderItems } from "./OrderItems";
import { OrderProgress } from "./OrderProgress";

/** Status and details of the guest's order. */
export default function OrderTrackingScreen({ orderId }: { orderId: number }) {
  const { t } = useTranslation();
  const order = useRead(orderQuery(useUserId(), orderId));
  usePolling(order.refetch);
  // Data is checked before errors, so an order that has already loaded stays on screen when a
  // later refetch fails. `StaleNote` gets the query to report on it.
  if (order.data)
    return <Order order={order.data} note={<StaleNote query={order} />} refresh={order.refetch} />;
  // A missing id, such as 0, and an order that is gone both lead to "not found" with a way back.
  // Other failures go to `ReadState`.
  return (
    <Screen title={t("cafe.order.tracking")}>
      {!orderId || isGone(order.error) ? (
        <Empty icon={CircleX} title={t("cafe.tracking.notFound")}>
          <Button kind="secondary" title={t("common.back")} onPress={() => goBackOr("CafeHome")} />
        </Empty>
      ) : (
        <ReadState query={order} failedText={t("cafe.dashboard.loadError")} />
      )}
    </Screen>
  );
}

interface OrderProps {
  order: CafeOrder;
  note: ReactNode;
  refresh: () => Promise<unknown>;
}

/**
 * Draws a loaded order. It does no reading of its own: the note and the refetch come from the
 * screen above.
 */
function Order({ order, note, refresh }: OrderProps) {
  const { t } = useTranslation();
  // `void` drops the promise, since the button has no use for the result.
  const again = (
    <IconButton icon={RefreshCw} label={t("cafe.tracking.refresh")} onPress={() => void refresh()} />
  );
  return (
    <Screen title={t("cafe.tracking.orderNum", { number: order.orderNumber })} actions={again}>
      {note}
      <PullToRefresh onRefresh={refresh}>
        {(scrolling) => (
          <ScrollView {...scrolling} contentContainerStyle={styles.page}>
            <OrderProgress order={order} />
            <OrderActions order={order} />
            <OrderFacts order={order} />
            <OrderItems order={order} />
          </ScrollView>
        )}
      </PullToRefresh>
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, paddingBottom: 40, gap: 14, ...column },
});
