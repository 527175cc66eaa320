/*
 * Lists the user's orders in progress as cards that show number, translated status and cafe name,
 * and open the tracking screen. The orders are read per user through runningOrdersQuery.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Card } from "core/ui/Card";
import { Row } from "core/ui/Row";
import CookingPot from "lucide-react-native/icons/cooking-pot";
import { StyleSheet } from "react-native";
import { runningOrdersQuery } from "../cafesQueries";

/** Links to the guest's orders in progress. */
export function RunningOrders() {
  const { t } = useTranslation();
  // While there is no data, the default makes this an empty array. Nothing is then drawn, so the
  // head shows neither a placeholder nor a gap.
  const { data: orders = [] } = useRead(runningOrdersQuery(useUserId()));
  // The status becomes part of the translation key, so every status needs its own text under
  // cafe.tracking.status.
  return orders.map(({ id, orderNumber, status, cafeInfo }) => (
    <Card key={id} style={styles.card}>
      <Row
        icon={CookingPot}
        title={t("cafe.tracking.orderNum", { number: orderNumber })}
        detail={`${t(`cafe.tracking.status.${status}`)} · ${cafeInfo.name}`}
        onPress={() => open("OrderTracking", { orderId: id })}
      />
    </Card>
  ));
}

const styles = StyleSheet.create({ card: { paddingVertical: 2, paddingHorizontal: 12 } });
