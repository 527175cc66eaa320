/*
 * Shows a service's rating, views and bookings side by side in one bordered row. The outer
 * component reads the numbers and turns them into text in the user's format, and a small private
 * component lays out each icon, value and label.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import CalendarCheck from "lucide-react-native/icons/calendar-check";
import Eye from "lucide-react-native/icons/eye";
import Star from "lucide-react-native/icons/star";
import { StyleSheet, View } from "react-native";
import type { BookableService } from "../serviceRecords";

export function Figures({ service }: { service: BookableService }) {
  const { t } = useTranslation();
  const format = useFormat();
  const { colors } = useTheme();
  const { rating, viewsCount, bookingsCount } = service;
  return (
    <View style={[styles.row, { backgroundColor: colors.surface, borderColor: colors.border }]}>
      <Figure
        icon={Star}
        value={format.decimal(rating || 5)}
        label={t("portal.serviceDetail.stats.rating")}
      />
      <View style={[styles.divider, { backgroundColor: colors.border }]} />
      <Figure icon={Eye} value={format.number(viewsCount)} label={t("portal.serviceDetail.stats.views")} />
      <View style={[styles.divider, { backgroundColor: colors.border }]} />
      <Figure
        icon={CalendarCheck}
        value={format.number(bookingsCount)}
        label={t("portal.serviceDetail.stats.bookings")}
      />
    </View>
  );
}

/**
 * Takes the value as finished text, because the rating is formatted as a decimal and the two
 * counts as plain numbers.
 */
function Figure({ icon: Icon, value, label }: { icon: LucideIcon; value: string; label: string }) {
  const { colors } = useTheme();
  return (
    <View style={styles.figure}>
      <View style={styles.value}>
        <Icon size={16} color={colors.accent} />
        <Text kind="strong">{value}</Text>
      </View>
      <Text kind="caption" tone="secondary" lines={1}>
        {label}
      </Text>
    </View>
  );
}

/**
 * The dividers have a fixed width of 1, and flex: 1 splits the rest evenly, so the columns stay
 * equally wide however long their values are. Labels are cut to one line, which keeps the row's
 * height steady in languages with longer words.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", paddingVertical: 12, borderRadius: 18, borderWidth: 1 },
  divider: { width: 1, height: 28 },
  figure: { flex: 1, alignItems: "center", gap: 2, paddingHorizontal: 4 },
  value: { flexDirection: "row", alignItems: "center", gap: 6 },
});
