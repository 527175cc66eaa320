import { writeDay } from "core/language/formats";
import { useNow } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import { useWidgetLook, type WidgetLook } from "../../widgets/frame/widgetLook";
import type { EkadashiCalendarEvent } from "../ekadashiRecords";
import { findCalendarEventsForCell, getCalendarGridDays, weekdayKeys, writeCell } from "../monthGrid";
import { SmallDay } from "./SmallDay";

interface Props {
  date: Date;
  /** Height for the weeks, of which there are four to six. */
  height: number;
  events?: readonly EkadashiCalendarEvent[];
  onOpen?: (events: EkadashiCalendarEvent[]) => void;
}

/** Grid of a month's days, scaled to the available height. */
export function SmallMonth({ date, height, events = [], onOpen }: Props) {
  const { t } = useTranslation();
  const { name, faintInk, textShadow } = useWidgetLook();
  const today = writeDay(new Date(useNow()));
  const days = getCalendarGridDays(date);
  const rowHeight = height / Math.ceil(days.length / 7);
  return (
    <View>
      <View style={styles.grid}>
        {weekdayKeys.map((key, column) => (
          <View key={key} style={styles.cell}>
            <Text style={[styles.weekday, { color: column < 5 ? faintInk : weekendInks[name] }, textShadow]}>
              {t(key)}
            </Text>
          </View>
        ))}
      </View>
      <View style={[styles.grid, { height }]}>
        {days.map((day, index) => {
          const kept = findCalendarEventsForCell(events, date, day);
          return (
            // Days with events have a touch target larger than their cell, so touches must pass through the others.
            <View
              key={day ?? index - 7}
              style={[styles.cell, { height: rowHeight }, kept.length === 0 && styles.plain]}
            >
              {day ? (
                <SmallDay
                  day={day}
                  size={Math.min(rowHeight - 1, 21)}
                  isToday={writeCell(date, day) === today}
                  events={kept}
                  onOpen={onOpen}
                />
              ) : null}
            </View>
          );
        })}
      </View>
    </View>
  );
}

/** The theme's orange has too little contrast for small text on white. */
const weekendInks: Record<WidgetLook["name"], string> = {
  gold: "#EF4444",
  overImage: "#FF9933",
  dark: "#FF9933",
  light: "#C2410C",
};

const styles = StyleSheet.create({
  grid: { flexDirection: "row", flexWrap: "wrap", alignContent: "flex-start" },
  cell: { width: `${100 / 7}%`, alignItems: "center", justifyContent: "center" },
  plain: { pointerEvents: "none" },
  weekday: { fontSize: 11, lineHeight: 13, fontWeight: "700" },
});
