/*
 * Shows one small labelled dot for each known event type, in the order of the shared list. Colours
 * and labels come from the same lookups that the events use, so a colour changed there changes
 * here too.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import { eventTypes, getCalendarEventLabelKey, getCalendarEventMarkerColor } from "../eventLook";

/** Explains the colours of the days. */
export function Legend() {
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <View style={styles.legend}>
      {eventTypes.map((eventType) => {
        // Passes the bare type without style key or flag, which yields its basic colour: gold for
        // "ekadashi", amber for "mahadvadashi".
        const backgroundColor = getCalendarEventMarkerColor({ eventType });
        return (
          <View key={eventType} style={[styles.entry, { backgroundColor: colors.surface }]}>
            <View style={[styles.dot, { backgroundColor }]} />
            <Text kind="caption">{t(getCalendarEventLabelKey(eventType))}</Text>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  legend: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center", gap: 6 },
  entry: {
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 14,
  },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
