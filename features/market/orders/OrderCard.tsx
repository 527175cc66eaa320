/*
 * Draws the frame that the buyer's and the seller's view of an order share. The caller supplies
 * the order, a formatted date and two slots: `children` goes between the header and the totals,
 * `actions` below them. Number, status, item count and total are read from the order itself, so a
 * caller can't pass values that contradict it. The component keeps no state of its own.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { StatusPill } from "core/ui/StatusPill";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { MarketOrder } from "../marketRecords";
import { ORDER_STATUS_CONFIG } from "./orderStatuses";

interface Props {
  order: MarketOrder;
  /** When the order was placed, already formatted. */
  date: string;
  /**
   * Handed to the card as it is. SellerOrderCard leaves it out, since its buttons in `actions` do
   * the work.
   */
  onPress?: () => void;
  /** Buttons below the total. */
  actions?: ReactNode;
  /** The other party: the shop or the buyer. */
  children?: ReactNode;
}

/** Shared order card for buyers and sellers: number, status and total. */
export function OrderCard({ order, date, onPress, actions, children }: Props) {
  const { t } = useTranslation();
  const format = useFormat();
  const { colors } = useTheme();
  const { orderNumber, status, itemsCount, total, currency } = order;
  // Every status needs an entry in ORDER_STATUS_CONFIG, because destructuring undefined would
  // throw during render. `shipped`, for example, gives the warning tone and 📦.
  const { tone, emoji } = ORDER_STATUS_CONFIG[status];
  const price = format.price(total, currency);
  return (
    <Card name={`#${orderNumber}`} onPress={onPress} style={styles.card}>
      <View style={[styles.row, styles.head]}>
        <View style={styles.number}>
          <Text kind="strong" lines={1}>{`#${orderNumber}`}</Text>
          <Text kind="caption" tone="secondary">
            {date}
          </Text>
        </View>
        <StatusPill title={t(`market.orderStatus.${status}`)} tone={tone} sign={emoji} />
      </View>
      {children}
      <View style={[styles.row, styles.totals, { borderColor: colors.border }]}>
        <Text kind="label" tone="secondary">
          {t("market.orders.items", { count: itemsCount })}
        </Text>
        <Text kind="heading" isHeading={false} tone="accent" align="right" style={styles.start}>
          {price}
        </Text>
      </View>
      {actions}
    </Card>
  );
}

/**
 * Created once when the module loads, so nothing here can depend on the theme. The border colour
 * of the totals is therefore added during render.
 */
const styles = StyleSheet.create({
  card: { gap: 12 },
  row: { flexDirection: "row", alignItems: "center", gap: 12 },
  // The status wraps below the number with a large font size.
  head: { flexWrap: "wrap", rowGap: 6 },
  number: { flexGrow: 1, maxWidth: "100%" },
  start: { flex: 1 },
  totals: { borderTopWidth: StyleSheet.hairlineWidth, paddingTop: 12 },
});
