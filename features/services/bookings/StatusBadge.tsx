import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import { type BookingStatus, STATUS_COLORS } from "./bookingRecords";

/** Status of a booking. */
export function StatusBadge({ status }: { status: BookingStatus }) {
  const { t } = useTranslation();
  return <DotBadge color={STATUS_COLORS[status]} title={t(`portal.bookingCard.status.${status}`)} />;
}

interface Props {
  color: string;
  title: string;
  /** Colour behind the badge. Default: the theme's surface. */
  ground?: string;
}

/** Badge with a coloured dot. The text keeps a colour that is readable on any background. */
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
