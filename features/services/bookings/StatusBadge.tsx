import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import { type BookingStatus, STATUS_COLORS } from "./bookingRecords";

/** How far a booking has come. */
export function StatusBadge({ status }: { status: BookingStatus }) {
  const { t } = useTranslation();
  return <DotBadge color={STATUS_COLORS[status]} title={t(`portal.bookingCard.status.${status}`)} />;
}

interface Props {
  color: string;
  title: string;
  /** What it lies on, where that is not a plain surface. */
  ground?: string;
}

/** The dot has the state's colour; the letters have one that can be read on every ground. */
export function DotBadge({ color, title, ground }: Props) {
  const { colors } = useTheme();
  return (
    <View style={[styles.badge, { backgroundColor: ground ?? `${color}15` }]}>
      <View style={[styles.dot, { backgroundColor: color }]} />
      <Text kind="label" lines={1} style={[styles.title, { color: ground ? "#FFFFFF" : colors.textPrimary }]}>
        {title}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    flexDirection: "row",
    alignItems: "center",
    flexShrink: 1,
    gap: 7,
    height: 28,
    borderRadius: 14,
    paddingHorizontal: 11,
  },
  dot: { width: 8, height: 8, borderRadius: 4 },
  title: { fontSize: 12, letterSpacing: 0.4, textTransform: "uppercase", flexShrink: 1 },
});
