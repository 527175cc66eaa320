/*
 * Lays out one month as a wrapping grid of seven columns: the weekday captions first, then one
 * cell for each entry of getCalendarGridDays. Entries without a day number become blank cells, the
 * others a DayCell with the events of that day. The selection belongs to the caller, which gets
 * the chosen day through onSelect and passes it back as selected.
 */
import { writeDay } from "core/language/formats";
import { useNow } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import type { EkadashiCalendarEvent } from "../ekadashiRecords";
import { findCalendarEventsForCell, getCalendarGridDays, weekdayKeys, writeCell } from "../monthGrid";
import { BlankCell, DayCell } from "./DayCell";

interface Props {
  date: Date;
  events: EkadashiCalendarEvent[];
  /** "2027-01-05" */
  selected?: string;
  onSelect: (day: string) => void;
}

export function MonthGrid({ date, events, selected, onSelect }: Props) {
  const { t } = useTranslation();
  const today = writeDay(new Date(useNow()));
  return (
    <View role="toolbar" style={styles.grid}>
      {weekdayKeys.map((key) => (
        <View key={key} style={styles.cell}>
          <Text kind="caption" tone="secondary" align="center" style={styles.weekday}>
            {t(key)}
          </Text>
        </View>
      ))}
      {getCalendarGridDays(date).map((number, index) => {
        // A blank entry gets no day, so its key falls back to the index. Days are compared with
        // today and selected as text, so all three need the same form, such as "2027-01-05".
        const day = number && writeCell(date, number);
        return (
          <View key={day ?? index} style={styles.cell}>
            {day ? (
              <DayCell
                day={day}
                isToday={day === today}
                isSelected={day === selected}
                events={findCalendarEventsForCell(events, date, number)}
                onSelect={onSelect}
              />
            ) : (
              <BlankCell />
            )}
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: "row", flexWrap: "wrap" },
  cell: { width: `${100 / 7}%` },
  weekday: { textTransform: "uppercase", fontWeight: "700", paddingBottom: 4 },
});
