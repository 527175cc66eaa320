/*
 * Summarises one closed order: number, time, outcome, place, dishes and total. The outcome is
 * reduced to a single flag, from which the edge colour, the pill's text and the pill's tone all
 * follow. Place and dishes are drawn by the shared OrderFacts components, with a max of 2 passed
 * for the dishes.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { StatusPill } from "core/ui/StatusPill";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import type { CafeOrder } from "../../cafeRecords";
import { useRoubles } from "../../useRoubles";
import { OrderDishes, OrderPlace } from "../OrderFacts";

export function PastOrderCard({ order }: { order: CafeOrder }) {
  const { t } = useTranslation();
  const format = useFormat();
  const roubles = useRoubles();
  const { colors } = useTheme();
  const { orderNumber, createdAt, total } = order;
  // Whatever is not "completed" is labelled as cancelled. This suits the history screen, which
  // requests just those two statuses; an order still in progress would be mislabelled here.
  const isDone = order.status === "completed";
  const tone = isDone ? "success" : "danger";
  return (
    <Card style={[styles.card, { borderLeftColor: colors[tone] }]}>
      <View style={styles.row}>
        <View style={styles.fill}>
          <Text kind="strong">{`#${orderNumber}`}</Text>
          <Text kind="caption" tone="secondary">
            {`${format.numericDay(createdAt)} ${format.time(createdAt)}`}
          </Text>
        </View>
        <StatusPill title={t(`cafe.tracking.status.${isDone ? "completed" : "cancelled"}`)} tone={tone} />
      </View>
      <OrderPlace order={order} />
      <OrderDishes order={order} max={2} />
      <View style={[styles.total, { borderTopColor: colors.border }]}>
        <Text kind="strong" tone="accent" align="right">
          {roubles(total)}
        </Text>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { borderLeftWidth: 4 },
  row: { flexDirection: "row", alignItems: "flex-start", gap: 10 },
  fill: { flex: 1 },
  total: { borderTopWidth: StyleSheet.hairlineWidth, paddingTop: 8 },
});
