/*
 * Draws one month as a grid of seven columns in which a day can be chosen. It keeps no state: the
 * month shown is that of selectedDate, so the arrows turn the page by selecting a day in another
 * month, and the parent has to pass the new date back. The cells come from listCells and the
 * counts from calendar, joined by the text of the date, so the whole grid appears before the
 * counts arrive.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { IconButton } from "core/ui/IconButton";
import { MaxFontScale, Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import ChevronLeft from "lucide-react-native/icons/chevron-left";
import ChevronRight from "lucide-react-native/icons/chevron-right";
import { StyleSheet, View } from "react-native";
import type { FestivalCalendar } from "../festivalRecords";
import { listCells, moveMonth } from "./month";

interface Props {
  /**
   * A day such as "2027-01-05". Its first seven characters choose the month, and the rest of the
   * grid compares it as text, so the zeros must be there.
   */
  selectedDate: string;
  /** Missing while it loads. */
  calendar?: FestivalCalendar;
  /**
   * Called for the arrows, too, with the first day of the neighbouring month: from 2027-03-31 the
   * left one selects 2027-02-01.
   */
  onSelectDate: (date: string) => void;
}

export function FestivalMonthCalendar({ selectedDate, calendar, onSelectDate }: Props) {
  const { t } = useTranslation();
  const format = useFormat();
  // Without a calendar the Map is built from undefined and stays empty. A day that isn't found
  // counts as 0, whether it is still loading or missing from the answer.
  const counts = new Map(calendar?.days.map(({ date, count }) => [date, count]));
  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        <IconButton
          icon={ChevronLeft}
          label={t("ads.festivals.previousMonth")}
          onPress={() => onSelectDate(moveMonth(selectedDate, -1))}
        />
        <View aria-live="polite" style={styles.month}>
          <Text kind="heading" align="center">
            {format.month(selectedDate)}
          </Text>
        </View>
        <IconButton
          icon={ChevronRight}
          label={t("ads.festivals.nextMonth")}
          onPress={() => onSelectDate(moveMonth(selectedDate, 1))}
        />
      </View>
      <View role="toolbar" style={styles.grid}>
        {t("ads.festivals.weekdays")
          .split(",")
          .map((name) => (
            <Text key={name} kind="caption" tone="secondary" align="center" style={styles.cell}>
              {name}
            </Text>
          ))}
        {listCells(selectedDate.slice(0, 7)).map((date, index) =>
          date ? (
            <Day
              key={date}
              date={date}
              count={counts.get(date) ?? 0}
              isSelected={date === selectedDate}
              onPress={() => onSelectDate(date)}
            />
          ) : (
            // biome-ignore lint/suspicious/noArrayIndexKey: empty cells have no identity but their position
            <View key={index} style={styles.cell} />
          ),
        )}
      </View>
    </Card>
  );
}

interface DayProps {
  date: string;
  count: number;
  isSelected: boolean;
  onPress: () => void;
}

/**
 * The count is both in the badge and in the label, and left out of both at 0. Number drops the
 * leading zero: "2027-01-05" ends in "05" and shows 5.
 */
function Day({ date, count, isSelected, onPress }: DayProps) {
  const { dayAndMonth } = useFormat();
  const { colors, onAccent } = useTheme();
  return (
    <Touchable
      label={count > 0 ? `${dayAndMonth(date)}, ${count}` : dayAndMonth(date)}
      selected={isSelected}
      onPress={onPress}
      style={[styles.cell, styles.day, isSelected && { backgroundColor: colors.accentSoft }]}
    >
      <Text isBold={isSelected} tone={isSelected ? "accent" : "primary"}>
        {Number(date.slice(8))}
      </Text>
      {count > 0 ? (
        <View style={[styles.badge, { backgroundColor: colors.accent }]}>
          <MaxFontScale value={1.3}>
            <Text kind="caption" style={[styles.count, { color: onAccent }]}>
              {count}
            </Text>
          </MaxFontScale>
        </View>
      ) : null}
    </Touchable>
  );
}

/**
 * Weekdays, days and empty cells share the width of a seventh, so that their columns line up and
 * the eighth cell wraps. A gap in the grid would push the seventh cell of a row into the next one.
 */
const styles = StyleSheet.create({
  card: { padding: 10 },
  top: { flexDirection: "row", alignItems: "center" },
  month: { flex: 1 },
  grid: { flexDirection: "row", flexWrap: "wrap" },
  cell: { width: `${100 / 7}%`, minWidth: 0 },
  day: { minHeight: 50, alignItems: "center", paddingVertical: 4, borderRadius: 12 },
  badge: { minWidth: 18, minHeight: 17, borderRadius: 9, paddingHorizontal: 5, alignItems: "center" },
  count: { fontSize: 12, lineHeight: 17, fontWeight: "700" },
});
