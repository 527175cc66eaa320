/*
 * Shows the weekdays as a row of tabs and reports the pressed one through onChange. The chosen day
 * belongs to the parent, and the row keeps no state of its own. Whether a day is enabled is read
 * from the week on each render, so the tabs follow edits made before saving.
 */
import { useTranslation } from "core/language/useTranslation";
import { MaxFontScale, Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import { type WeekDay, weekDays } from "../../serviceRecords";
import type { Week } from "./week";

interface Props {
  week: Week;
  value: WeekDay;
  onChange: (day: WeekDay) => void;
}

/** The days of the week. Those open for booking have a dot. */
export function DayTabs({ week, value, onChange }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <View style={styles.block}>
      <Text kind="heading">{t("portal.serviceSchedule.weekDays")}</Text>
      <MaxFontScale value={1.2}>
        <View role="tablist" style={styles.row}>
          {weekDays.map((day) => {
            // The chosen tab swaps its colors: textPrimary becomes the fill, and the label takes
            // the background color so that it stays readable whatever its tone.
            const isChosen = day === value;
            // The dot is laid out for a day off too, just without a fill, so the labels stay at
            // the same height. On the chosen tab it stays unfilled even if the day is on.
            const { enabled } = week[day];
            return (
              <Touchable
                key={day}
                role="tab"
                label={t(`portal.serviceSchedule.days.${day}`)}
                selected={isChosen}
                onPress={() => onChange(day)}
                style={[
                  styles.day,
                  {
                    backgroundColor: isChosen ? colors.textPrimary : colors.surface,
                    borderColor: colors.border,
                  },
                ]}
              >
                <Text
                  kind="strong"
                  lines={1}
                  tone={enabled ? "primary" : "secondary"}
                  style={isChosen && { color: colors.background }}
                >
                  {t(`portal.serviceSchedule.daysShort.${day}`)}
                </Text>
                <View style={[styles.dot, enabled && !isChosen && styles.amber]} />
              </Touchable>
            );
          })}
        </View>
      </MaxFontScale>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 10 },
  row: { flexDirection: "row", gap: 3 },
  day: {
    flex: 1,
    minWidth: 0, // lets all seven fit on the smallest phone
    height: 56,
    borderRadius: 14,
    borderWidth: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: 3,
  },
  dot: { width: 6, height: 6, borderRadius: 3 },
  amber: { backgroundColor: "#F59E0B" },
});
