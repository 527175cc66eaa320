/*
 * Sums up tariff, date, time and price from the booking state that the form passes in; it changes
 * nothing. Date and hour are those of the service's timezone. If the user's clock differs at that
 * moment, a further line gives the start in their own time.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { isOtherClock, readWallTime, writeWallTime } from "core/language/wallTime";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import type { BookingChoice } from "./useBooking";

/** Summary of the booking before payment. */
export function FinalCheck({ booking }: { booking: BookingChoice }) {
  const { t } = useTranslation();
  const format = useFormat();
  const { colors } = useTheme();
  const { tariff, start, hour, timezone } = booking;
  // The price needs a tariff and the dates need a start, so nothing is shown until both are
  // chosen. The hooks stand above this return because React needs the same ones on each render.
  if (!tariff || !start) return null;
  const date = start.slice(0, 10);
  const at = readWallTime(start, timezone);
  // The same moment on the user's clock, split into date and hour. For a start at
  // "2027-01-05T20:00" and a user six hours ahead, this gives "2027-01-06" and "02:00". As that
  // date differs from `date`, the line below names the day too; on the same date it shows the hour
  // alone.
  const [ownDate = "", ownHour] = writeWallTime(at, "").split("T");
  return (
    <Card style={{ borderColor: colors.accent, borderWidth: 1 }}>
      <Text kind="label" tone="accent" style={styles.title}>
        {t("portal.serviceBooking.review.title")}
      </Text>
      <Line name={t("portal.serviceBooking.review.tariff")} value={tariff.name} />
      <Line name={t("portal.serviceBooking.review.date")} value={format.weekdayAndMonth(date)} />
      <Line name={t("portal.serviceBooking.review.time")} value={hour} />
      {isOtherClock(at, timezone) ? (
        <Line
          name={t("portal.serviceBooking.review.yourTime")}
          value={ownDate === date ? `${ownHour}` : `${format.weekdayAndDay(ownDate)}, ${ownHour}`}
        />
      ) : null}
      {tariff.sessionsCount > 1 ? (
        <Text kind="label">{t("portal.serviceBooking.review.package", { count: tariff.sessionsCount })}</Text>
      ) : null}
      <View style={[styles.total, { borderColor: colors.border }]}>
        <Text kind="label">{t("portal.serviceBooking.review.toPay")}</Text>
        <Text kind="title">{format.price(tariff.price, "₵")}</Text>
      </View>
    </Card>
  );
}

/**
 * One row of the summary, with the name on the left and the value on the right.
 */
function Line({ name, value }: { name: string; value: string }) {
  return (
    <View style={styles.line}>
      <Text kind="caption" tone="secondary" style={styles.name}>
        {name}
      </Text>
      <Text kind="strong" align="right" style={styles.value}>
        {value}
      </Text>
    </View>
  );
}

/**
 * `value` may shrink, so a long tariff name wraps instead of pushing its row past the card.
 */
const styles = StyleSheet.create({
  title: { letterSpacing: 0.6 },
  line: { flexDirection: "row", alignItems: "baseline", justifyContent: "space-between", gap: 16 },
  name: { letterSpacing: 0.4 },
  value: { flexShrink: 1 },
  total: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingTop: 10,
    marginTop: 2,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
});
