/*
 * Draws a line across the conversation with the title of the day in its middle. The title is
 * worked out from the current time on each render, so the same `day` can turn from today into
 * yesterday.
 */
import { writeDay } from "core/language/formats";
import { useFormat, useNow } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";

const oneDay = 24 * 3_600_000;

export interface DayColors {
  text: string;
  rule: string;
}

export function DaySeparator({ day, colors }: { day: string; colors: DayColors }) {
  const rule = [styles.rule, { backgroundColor: colors.rule }];
  return (
    <View style={styles.separator}>
      <View style={rule} />
      <Text kind="caption" style={[styles.title, { color: colors.text }]}>
        {useDayTitle(day)}
      </Text>
      <View style={rule} />
    </View>
  );
}

/**
 * `day` is compared as a string and must have the form that `writeDay` gives. If it is now noon on
 * 2 March, 2 March gives today, 1 March yesterday, and 28 February its day and month.
 */
function useDayTitle(day: string): string {
  const { t } = useTranslation();
  const { dayAndMonth } = useFormat();
  const now = useNow();
  if (day === writeDay(new Date(now))) return t("chat.today");
  return day === writeDay(new Date(now - oneDay)) ? t("chat.yesterday") : dayAndMonth(day);
}

const styles = StyleSheet.create({
  separator: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingVertical: 14,
    paddingHorizontal: 8,
  },
  rule: { flex: 1, height: 1 },
  title: { fontSize: 12, lineHeight: 16, fontWeight: "600", letterSpacing: 1, textTransform: "uppercase" },
});
