/*
 * Shows how far an order has come: its status, the promised time while it is running, and a bar
 * with a circle for each step. `OrderProgress` works out the status colour and lateness, and
 * `Steps` turns the status into a position on the bar. A cancelled order shows no steps.
 */
import { useFormat, useNow } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { MaxFontScale, Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import Check from "lucide-react-native/icons/check";
import Clock from "lucide-react-native/icons/clock";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { type CafeOrder, type CafeOrderStatus, ORDER_STATUS_COLORS } from "../cafeRecords";
import { isRunning } from "../cafesQueries";

/**
 * The order matters: a step's index decides which circles are filled and how long the bar is.
 */
const TRACKING_STEPS: CafeOrderStatus[] = ["new", "confirmed", "preparing", "ready", "completed"];

/** Progress steps of an order. */
export function OrderProgress({ order }: { order: CafeOrder }) {
  const { t } = useTranslation();
  const format = useFormat();
  const { colors } = useTheme();
  const { status, estimatedReadyAt } = order;
  const color = ORDER_STATUS_COLORS[status];
  const now = useNow();
  // An order that is no longer running has no promised time, which hides the clock and the late
  // note.
  const promised = isRunning(order) ? estimatedReadyAt : "";
  // An empty string parses to NaN, and comparing NaN with `<` is false, so an order without a
  // promised time is not late.
  const isLate = Date.parse(promised) < now;
  return (
    <Card style={styles.card}>
      <View style={styles.row}>
        <View style={[styles.dot, { backgroundColor: color }]} />
        <Text kind="title" style={styles.fill}>
          {t(`cafe.tracking.status.${status}`)}
        </Text>
        {promised ? (
          <>
            <Clock size={18} color={colors.textSecondary} />
            <Text kind="heading" isHeading={false} tone={isLate ? "danger" : "primary"}>
              {format.time(promised)}
            </Text>
          </>
        ) : null}
      </View>
      {isLate ? <Text tone="danger">{t("cafe.tracking.late", { time: format.time(promised) })}</Text> : null}
      {status === "cancelled" ? null : <Steps status={status} color={color} />}
    </Card>
  );
}

function Steps({ status, color }: { status: CafeOrderStatus; color: string }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  // Served and delivering count as "ready" in the progress bar.
  const hasLeft = status === "served" || status === "delivering";
  // A status missing from the list gives -1. No step then counts as reached, and the width below
  // is held at 0 instead of going negative.
  const current = TRACKING_STEPS.indexOf(hasLeft ? "ready" : status);
  // Five steps have four gaps between them, so "preparing" at index 2 gives 2 / 4, or 50%, which
  // ends at the centre of the third circle.
  const width = `${(Math.max(current, 0) / (TRACKING_STEPS.length - 1)) * 100}%` as const;
  return (
    <View style={styles.steps}>
      <View style={[styles.bar, { backgroundColor: colors.border }]}>
        <View style={[styles.done, growing, { width, backgroundColor: color }]} />
      </View>
      <View style={styles.labels}>
        {TRACKING_STEPS.map((step, index) => {
          // The current step counts as reached, but the tick below needs a smaller index. An order
          // that is "completed" therefore has four ticks and a filled last circle without one.
          const isReached = index <= current;
          const look = isReached
            ? { backgroundColor: color, borderColor: index === current ? colors.border : color }
            : { backgroundColor: colors.surfaceElevated, borderColor: colors.border };
          // The glow appends two alpha digits to the colour, so the status colours must be
          // six-digit hex values.
          return (
            <View key={step} style={styles.step}>
              <View style={index === current && [styles.glow, { backgroundColor: `${color}33` }]}>
                <View style={[styles.circle, look]}>
                  {index < current ? <Check size={14} strokeWidth={3} color="#FFFFFF" /> : null}
                </View>
              </View>
              <MaxFontScale value={1.2}>
                <Text
                  kind="caption"
                  align="center"
                  tone={isReached ? "primary" : "secondary"}
                  style={[styles.label, index % 2 === 1 && styles.lower]}
                >
                  {t(`cafe.tracking.status.${step}`)}
                </Text>
              </MaxFontScale>
            </View>
          );
        })}
      </View>
    </View>
  );
}

/** Animated in browsers only. React Native ignores transitions and shows the new width at once. */
const growing = { transitionProperty: "width", transitionDuration: "500ms" } as ViewStyle;

/**
 * The sizes depend on each other. Five equal steps are 20% wide, so the bar's 10% margin starts it
 * at the first centre. Circle centres lie 4 + 3 + 14 = 21 points down, and the bar, moved by 19
 * and 4 high, has its middle there too. The glow's negative margin cancels its padding, so the
 * current circle doesn't shift.
 */
const styles = StyleSheet.create({
  card: { gap: 18 },
  row: { flexDirection: "row", alignItems: "center", gap: 10 },
  fill: { flex: 1 },
  dot: { width: 14, height: 14, borderRadius: 7 },
  steps: { gap: 0 },
  // From the centre of the first step to the centre of the last one.
  bar: { height: 4, marginHorizontal: "10%", borderRadius: 2, top: 19, overflow: "hidden" },
  done: { height: 4 },
  labels: { flexDirection: "row" },
  step: { flex: 1, alignItems: "center", gap: 4 },
  glow: { margin: -6, padding: 6, borderRadius: 22 },
  circle: {
    width: 28,
    height: 28,
    marginTop: 3,
    borderRadius: 14,
    borderWidth: 2,
    alignItems: "center",
    justifyContent: "center",
  },
  // Five labels must fit on a small phone. Two levels leave enough room for "Подтверждён".
  label: { fontSize: 12, lineHeight: 15, marginHorizontal: "-40%" },
  lower: { marginTop: 15 },
});
