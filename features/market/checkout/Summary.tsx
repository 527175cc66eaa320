/*
 * Sums up the order before it is placed: subtotal, delivery, total and a note on how payment
 * works. The total arrives as finished text, so no prices are calculated here. Delivery adds
 * nothing to it, which is why subtotal and total show the same value.
 */
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import type { Tone } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import type { OrderDetails } from "./orderDetails";
import { isFile, type OrderLine } from "./orderLines";

interface Props {
  lines: OrderLine[];
  /**
   * Already formatted, with several currencies joined by a plus sign. Undefined while a price is
   * unknown, and then a dash stands in both places.
   */
  total?: string;
  details: OrderDetails;
}

export function Summary({ lines, total = "—", details: { deliveryType, paymentMethod } }: Props) {
  const { t } = useTranslation();
  // Counts units, not lines: two lines with quantities 2 and 3 give 5.
  const count = lines.reduce((sum, { quantity }) => sum + quantity, 0);
  // Delivery costs are left to be discussed, while pickup is shown as free. An order of nothing
  // but files has no such row.
  const isDelivered = deliveryType === "delivery";
  return (
    <>
      <Card>
        <Text kind="heading">{t("market.checkout.summary")}</Text>
        <Entry title={t("market.checkout.subtotal", { count })} value={total} />
        {lines.every(isFile) ? null : (
          <Entry
            title={t("market.checkout.delivery")}
            value={t(isDelivered ? "market.checkout.discuss" : "market.checkout.free")}
            tone={isDelivered ? "secondary" : "success"}
          />
        )}
        <View style={styles.row}>
          <Text kind="heading" isHeading={false}>
            {t("market.checkout.total")}
          </Text>
          <Text kind="title" tone="accent" align="right" style={styles.value}>
            {total}
          </Text>
        </View>
      </Card>
      <View style={styles.note}>
        <Text>💬</Text>
        <Text kind="caption" tone="secondary" style={styles.fill}>
          {t(paymentMethod === "qmx" ? "market.checkout.qmxNote" : "market.checkout.externalNote")}
        </Text>
      </View>
    </>
  );
}

/**
 * One row of the card. Title and value may wrap, and the value grows to fill the row so that it
 * stays on the right.
 */
function Entry({ title, value, tone }: { title: string; value: string; tone?: Tone }) {
  return (
    <View style={styles.row}>
      <Text tone="secondary">{title}</Text>
      <Text tone={tone} align="right" style={styles.value}>
        {value}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "baseline", columnGap: 12 },
  value: { flexGrow: 1, flexShrink: 1 },
  fill: { flex: 1 },
  note: { flexDirection: "row", gap: 10, paddingHorizontal: 4 },
});
