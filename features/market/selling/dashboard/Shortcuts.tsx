/*
 * Offers two buttons side by side, one to add a product and one to open the orders, with a count
 * of pending orders on the second. The plan decides whether adding is possible, and the statistics
 * supply the count.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { usePolling } from "core/query/usePolling";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Badge } from "core/ui/Badge";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import ClipboardList from "lucide-react-native/icons/clipboard-list";
import Plus from "lucide-react-native/icons/plus";
import { StyleSheet, View } from "react-native";
import { sellerStatsQuery, shopPlanQuery } from "../sellerQueries";

/** Links to the shop's products and orders. */
export function Shortcuts() {
  const { t } = useTranslation();
  const userId = useUserId();
  const { data: plan } = useRead(shopPlanQuery(userId));
  const { data: stats, refetch } = useRead(sellerStatsQuery(userId));
  // Polls only the statistics, to keep the order count current; the plan isn't polled here.
  usePolling(refetch);
  // Compares with false on purpose: while the plan is unknown the result is undefined, and the
  // button stays enabled.
  const isFull = plan?.canCreateProducts === false;
  return (
    <ButtonRow>
      <View style={styles.way}>
        <Button
          icon={Plus}
          title={t(isFull ? "market.plan.full" : "market.product.add")}
          onPress={() => open("CreateProduct")}
          disabled={isFull}
          style={styles.button}
        />
      </View>
      <View style={styles.way}>
        <Button
          icon={ClipboardList}
          title={t("market.seller.orders")}
          onPress={() => open("SellerOrders")}
          style={styles.button}
        />
        <View style={styles.badge}>
          <Badge count={stats?.pendingOrders ?? 0} />
        </View>
      </View>
    </ButtonRow>
  );
}

/**
 * The badge overlaps the button's corner, so it ignores touches and lets them reach the button.
 */
const styles = StyleSheet.create({
  way: { flex: 1 },
  button: { flexGrow: 1 },
  badge: { position: "absolute", top: -6, right: -4, pointerEvents: "none" },
});
