/*
 * Draws the week as one narrow column per day, in the order of weekDays. It only reads the form's
 * values, so unsaved edits show at once.
 */
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import { weekDays } from "../../serviceRecords";
import type { Week } from "./week";

/** Overview of the week: a dot per window, a dash for a day off. */
export function WeekPreview({ week }: { week: Week }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <Card style={styles.card}>
      <Text kind="heading">{t("portal.serviceSchedule.weekPreview")}</Text>
      <View style={styles.row}>
        {weekDays.map((day) => {
          // The switch decides, not the number of windows: a day that was just switched off still
          // holds its windows until the week is written. A day that is on but has no windows shows
          // neither dots nor a dash.
          const { enabled, slots } = week[day];
          return (
            <View key={day} style={styles.day}>
              <Text kind="label" tone={enabled ? "warning" : "secondary"} lines={1}>
                {t(`portal.serviceSchedule.daysShort.${day}`)}
              </Text>
              {enabled ? (
                [...slots.keys()].map((place) => <View key={place} style={styles.dot} />)
              ) : (
                <View style={[styles.dash, { backgroundColor: colors.border }]} />
              )}
            </View>
          );
        })}
      </View>
    </Card>
  );
}

/**
 * The dash is 3 high with a margin of 3 above, which puts its middle at 4.5, close to the 4 of a
 * dot.
 */
const styles = StyleSheet.create({
  card: { gap: 12 },
  row: { flexDirection: "row" },
  day: { flex: 1, alignItems: "center", gap: 6, minHeight: 48 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: "#F59E0B" },
  dash: { width: 14, height: 3, borderRadius: 2, marginTop: 3 },
});
