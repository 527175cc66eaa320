/*
 * Shows a booking's money as three lines, with the fee and the provider's share worked out by
 * `splitPrice` and the amounts turned into text here. `Line` only lays out finished strings, so
 * signs and currency are decided in `Earnings`.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { type Tone, useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import type { Booking } from "../bookingRecords";
import { splitPrice } from "./splitPrice";

/** What the client pays, the fee, and what the provider receives. */
export function Earnings({ booking }: { booking: Booking }) {
  const { t } = useTranslation();
  const format = useFormat();
  const { colors } = useTheme();
  // The fee is clamped at 0, so the minus written in front of it below can't meet a negative
  // amount. `net` may come straight from the server, so don't replace it with price minus fee.
  const { fee, net } = splitPrice(booking);
  return (
    <View style={[styles.block, { backgroundColor: colors.surface }]}>
      <Line
        label={t("portal.incomingBookings.finance.price")}
        amount={format.price(booking.pricePaid, "₵")}
      />
      <Line
        label={t("portal.incomingBookings.finance.platformFee")}
        amount={`-${format.price(fee, "₵")}`}
        tone="warning"
      />
      <Line
        label={t("portal.incomingBookings.finance.toReceive")}
        amount={format.price(net, "₵")}
        tone="success"
        isSum
      />
    </View>
  );
}

interface LineProps {
  label: string;
  amount: string;
  tone?: Tone;
  /**
   * Marks the closing line, with a strong amount and a label in the primary tone.
   */
  isSum?: boolean;
}

const Line = ({ label, amount, tone, isSum }: LineProps) => (
  <View style={styles.line}>
    <Text kind="label" tone={isSum ? "primary" : "secondary"} style={styles.label}>
      {label}
    </Text>
    <Text kind={isSum ? "strong" : "label"} tone={tone}>
      {amount}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  block: { borderRadius: 14, padding: 12, gap: 6 },
  line: { flexDirection: "row", alignItems: "baseline", gap: 12 },
  label: { flex: 1 },
});
