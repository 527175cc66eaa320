/*
 * Shows one order on the board and moves it to its next status. Pressing the facts opens the
 * details through the parent, while the button below sends the next status to the server. Text and
 * target of the button come from the same step, so they agree even while the delayed status lags
 * behind the real one. A status without a next step, such as cancelled, has no button.
 */
import { useFormat, useNow } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { showFailure } from "core/ui/showFailure";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useDebounced } from "core/ui/useDebounced";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import type { CafeOrder } from "../../cafeRecords";
import { cafeService } from "../../cafeService";
import { cafesKeys } from "../../cafesQueries";
import { useRoubles } from "../../useRoubles";
import { OrderDishes, OrderPlace } from "../OrderFacts";
import { countMinutes, isUrgent, nextSteps } from "./orderSteps";

export function OrderCard({ order, onOpen }: { order: CafeOrder; onOpen: () => void }) {
  const { t } = useTranslation();
  const format = useFormat();
  const roubles = useRoubles();
  // One value for both the minutes shown and the lateness, so the two can't disagree within a
  // render.
  const now = useNow();
  const { colors } = useTheme();
  const userId = useUserId();
  // The card doesn't change the order itself. The board's query key starts with the key
  // invalidated here, so the new status arrives with the board's next data.
  const advance = useAction(cafeService.updateOrderStatus, {
    invalidates: [cafesKeys.all(userId)],
    onFailure: (error) => showFailure(error, "cafe.staff.board.statusUpdateError"),
  });
  // Other devices can change the status at any moment. The delay keeps a press from triggering a step that has only
  // just appeared.
  const step = nextSteps[useDebounced(order.status, 800)];
  // Late from 16 rounded minutes on: 15 min 29 s counts as 15 and is fine, 15 min 30 s counts as
  // 16 and gets the red border and red minutes.
  const isLate = isUrgent(order, now);
  return (
    <Card
      name={`#${order.orderNumber}`}
      style={[styles.card, isLate && { borderWidth: 1, borderColor: colors.danger }]}
    >
      <Touchable onPress={onOpen} style={styles.facts}>
        <View style={styles.row}>
          <Text kind="strong" lines={1} style={styles.number}>
            {`#${order.orderNumber}`}
          </Text>
          <Text kind="label" tone={isLate ? "danger" : "secondary"}>
            {`${format.number(countMinutes(order.createdAt, now))} ${t("common.min")}`}
          </Text>
        </View>
        <OrderPlace order={order} />
        <OrderDishes order={order} max={3} />
        {order.customerNote ? (
          <Text kind="caption" lines={4}>
            {`💬 ${order.customerNote}`}
          </Text>
        ) : null}
      </Touchable>
      <View style={styles.row}>
        <Text kind="strong" tone="accent" style={styles.number}>
          {roubles(order.total)}
        </Text>
        {step ? (
          <Button
            title={t(step.action)}
            onPress={() => advance.run(order.id, step.status)}
            busy={advance.isRunning}
            style={styles.button}
          />
        ) : null}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { padding: 12, gap: 8 },
  facts: { gap: 8 },
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  number: { flex: 1 },
  button: { minHeight: 44, paddingHorizontal: 14, paddingVertical: 6, borderRadius: 14, maxWidth: "66%" },
});
