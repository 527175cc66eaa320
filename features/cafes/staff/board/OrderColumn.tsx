/*
 * Lays out one column of the board: a coloured heading with the number of orders, and under it a
 * list of cards that scrolls by itself and can be pulled to refresh. It keeps no state; orders,
 * width and callbacks come from the board.
 */
import { useTranslation } from "core/language/useTranslation";
import { PullToRefresh } from "core/ui/PullToRefresh";
import { MaxFontScale, Text } from "core/ui/Text";
import { inkOnBright, useTheme } from "core/ui/useTheme";
import { ScrollView, StyleSheet, View } from "react-native";
import type { CafeOrder } from "../../cafeRecords";
import { OrderCard } from "./OrderCard";

interface Props {
  title: string;
  /**
   * Names the theme colour of the top border and the count. The ink on the count depends on it
   * too: onAccent for accent, inkOnBright for the others.
   */
  tone: "warning" | "accent" | "success";
  orders: CafeOrder[];
  width: number;
  /**
   * Passes an id instead of the order, so that the board can look the order up in its latest data.
   */
  onOpen: (id: number) => void;
  /**
   * Reloads the whole board, not just this column.
   */
  onRefresh: () => Promise<unknown>;
}

export function OrderColumn({ title, tone, orders, width, onOpen, onRefresh }: Props) {
  const { t } = useTranslation();
  const { colors, onAccent } = useTheme();
  return (
    <View style={[styles.column, { width }]}>
      <View style={[styles.top, { borderTopColor: colors[tone], backgroundColor: colors.surface }]}>
        <Text kind="strong" lines={1} style={styles.title}>
          {title}
        </Text>
        <View style={[styles.count, { backgroundColor: colors[tone] }]}>
          <MaxFontScale value={1}>
            <Text kind="label" style={{ color: tone === "accent" ? onAccent : inkOnBright }}>
              {orders.length}
            </Text>
          </MaxFontScale>
        </View>
      </View>
      <PullToRefresh onRefresh={onRefresh}>
        {(scrolling) => (
          <ScrollView {...scrolling} style={styles.fill} contentContainerStyle={styles.cards}>
            {orders.map((order) => (
              <OrderCard key={order.id} order={order} onOpen={() => onOpen(order.id)} />
            ))}
            {orders.length === 0 ? (
              <Text kind="label" tone="secondary" align="center" style={styles.none}>
                {t("cafe.staff.board.noOrders")}
              </Text>
            ) : null}
          </ScrollView>
        )}
      </PullToRefresh>
    </View>
  );
}

/**
 * The count is at least 26 wide, twice its radius of 13, so a single digit still gets a round
 * badge.
 */
const styles = StyleSheet.create({
  column: { paddingHorizontal: 4 },
  top: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 12,
    borderTopWidth: 3,
    borderRadius: 12,
  },
  title: { flex: 1 },
  count: { minWidth: 26, borderRadius: 13, paddingHorizontal: 7, paddingVertical: 3, alignItems: "center" },
  fill: { flex: 1 },
  cards: { gap: 10, paddingVertical: 10 },
  none: { paddingVertical: 32 },
});
