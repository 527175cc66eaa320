/*
 * Shows an order's status as a small rounded badge with its emoji and translated label. It draws
 * on the same configuration and texts as OrderCard, so a status looks alike in both.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import { type MarketOrderStatus, ORDER_STATUS_CONFIG } from "./orderStatuses";

/** How far an order has come. */
export function StatusBadge({ status }: { status: MarketOrderStatus }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  // Only the label takes the status's tone, danger for `cancelled` for instance; the background is
  // the same for every status.
  const { tone, emoji } = ORDER_STATUS_CONFIG[status];
  return (
    <View style={[styles.badge, { backgroundColor: colors.accentSoft }]}>
      <Text kind="caption">{emoji}</Text>
      <Text kind="label" tone={tone}>
        {t(`market.orderStatus.${status}`)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    flexDirection: "row",
    alignItems: "center",
    gap: 5,
    borderRadius: 14,
    paddingHorizontal: 10,
    paddingVertical: 4,
  },
});
