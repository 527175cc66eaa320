/*
 * Draws one day of the week as a date, a short status and an icon. The day's two flags are reduced
 * to one of three looks, which supplies the icon, the colour and the text together, so these can't
 * disagree.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import CircleCheck from "lucide-react-native/icons/circle-check";
import Footprints from "lucide-react-native/icons/footprints";
import Minus from "lucide-react-native/icons/minus";
import { StyleSheet, View } from "react-native";
import type { PathWeekDay } from "../pathRecords";

/**
 * `as const` keeps each `tone` a literal type, which lets it index the theme's `inks` as well as
 * set the text's tone.
 */
const looks = {
  done: { icon: CircleCheck, tone: "success", text: "pathTracker.dayCompleted" },
  begun: { icon: Footprints, tone: "accent", text: "pathTracker.dayInProgress" },
  missed: { icon: Minus, tone: "secondary", text: "pathTracker.dayMissed" },
} as const;

export function WeekDay({ day }: { day: PathWeekDay }) {
  const { t } = useTranslation();
  const { inks } = useTheme();
  // Completion outranks the check-in: a day with both is `done`, one with only a check-in is
  // `begun`, and one with neither is `missed`.
  const { icon: Icon, tone, text } = looks[day.completed ? "done" : day.hasCheckin ? "begun" : "missed"];
  return (
    <View style={styles.day}>
      <Text style={styles.date}>{day.date}</Text>
      <Text kind="label" tone={tone}>
        {t(text)}
      </Text>
      <Icon size={20} color={inks[tone]} />
    </View>
  );
}

const styles = StyleSheet.create({
  day: { minHeight: 40, flexDirection: "row", alignItems: "center", gap: 10 },
  date: { flex: 1 },
});
