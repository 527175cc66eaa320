/*
 * Draws a month as a grid of days, lets the user press the offered ones, and lists the times of
 * the chosen day below. Dates travel as "2027-01-31" strings, so they can be compared and looked
 * up without any timezone conversion; Date objects serve only for month arithmetic, in UTC. The
 * chosen date and time belong to the parent and return through props, while the month turned to is
 * the only state kept here. Pressing a day calls the parent, whose new selectedDate then fills
 * that day and brings up Times.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { IconButton } from "core/ui/IconButton";
import { Loading } from "core/ui/states";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import ChevronLeft from "lucide-react-native/icons/chevron-left";
import ChevronRight from "lucide-react-native/icons/chevron-right";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { type CalendarSlotDay, listMonth } from "./slotDays";
import { Times } from "./Times";

interface Props {
  /** Today's date in the service's timezone, like all dates here: "2027-01-31". */
  today: string;
  /** The service's timezone. */
  timezone: string;
  /**
   * Days before today are left out of the grid's offer, but the list goes to Times unfiltered.
   */
  availableSlots: CalendarSlotDay[];
  selectedDate?: string;
  selectedTime?: string;
  onDateSelect: (date: string) => void;
  onTimeSelect: (time: string) => void;
  /**
   * Puts a spinner in place of the grid and holds back the message that there are no days.
   */
  loading?: boolean;
  durationMinutes?: number;
}

/**
 * Sunday must stay first, because listMonth counts its leading empty cells from Sunday. The
 * entries are also the endings of translation keys.
 */
const weekDays = ["sun", "mon", "tue", "wed", "thu", "fri", "sat"] as const;
/**
 * Indexed by getUTCMonth, so January is at 0.
 */
const months = ["jan", "feb", "mar", "apr", "may", "jun", "jul", "aug", "sep", "oct", "nov", "dec"] as const;

/** Calendar that starts with the first month that has free times, with the times of the selected day. */
export function ServiceCalendar(props: Props) {
  const { today, availableSlots, selectedDate, onDateSelect, loading = false } = props;
  const { t } = useTranslation();
  // "2027-01-31" gives 2027 and 1. Months count from 1 here, but from 0 in Date.UTC and listMonth.
  const [year = 0, thisMonth = 1] = today.split("-").map(Number);
  // Zero-padded dates sort as text in calendar order, so >= works on the strings. A listed day is
  // offered even if all its slots are taken or too short; Times then shows them disabled.
  const offered = new Set(availableSlots.filter(({ date }) => date >= today).map(({ date }) => date));
  // A Set keeps insertion order, so this is the first date as listed in availableSlots, which is
  // not sorted here. With no offered day, today's month is used.
  const [firstYear = 0, firstMonth = 1] = ([...offered][0] ?? today).split("-").map(Number);
  // Undefined until the user turns the page, so the opening month can still follow slots that
  // arrive after the first render. After the first turn, new slots no longer move the calendar.
  const [turned, setShift] = useState<number>();
  // Months between today's month and the one shown. With today in December 2026 and the first
  // offered day in February 2027: (2027 - 2026) * 12 + 2 - 12 = 2.
  const shift = turned ?? (firstYear - year) * 12 + firstMonth - thisMonth;
  // Date.UTC carries a month index beyond 11, or below 0, into the neighbouring year: 12 - 1 + 2 =
  // 13 counted from 2026 is February 2027. Read it back with the getUTC methods only, or the
  // device's timezone could show the month before.
  const shown = new Date(Date.UTC(year, thisMonth - 1 + shift, 1));
  const month = months[shown.getUTCMonth()] ?? "jan";
  return (
    <Card style={styles.card}>
      <View style={styles.bar}>
        <IconButton
          icon={ChevronLeft}
          label={t("portal.ekadashiCalendar.previousMonth")}
          onPress={() => setShift(shift - 1)}
        />
        <View aria-live="polite">
          <Text kind="heading">
            {`${t(`portal.serviceCalendar.months.${month}`)} ${shown.getUTCFullYear()}`}
          </Text>
        </View>
        <IconButton
          icon={ChevronRight}
          label={t("portal.ekadashiCalendar.nextMonth")}
          onPress={() => setShift(shift + 1)}
        />
      </View>
      <View style={styles.week} aria-hidden>
        {weekDays.map((day) => (
          <Text key={day} kind="caption" tone="secondary" align="center" style={styles.weekday}>
            {t(`portal.serviceCalendar.days.${day}`).toUpperCase()}
          </Text>
        ))}
      </View>
      {loading ? (
        <View style={styles.loading}>
          <Loading />
        </View>
      ) : (
        <View role="toolbar" style={styles.days}>
          {listMonth(shown.getUTCFullYear(), shown.getUTCMonth()).map((date, place) =>
            date ? (
              <Day
                key={date}
                date={date}
                isToday={date === today}
                isChosen={date === selectedDate}
                isOffered={offered.has(date)}
                onPress={() => onDateSelect(date)}
              />
            ) : (
              // biome-ignore lint/suspicious/noArrayIndexKey: empty cells have no identity but their position
              <View key={place} style={styles.place} />
            ),
          )}
        </View>
      )}
      {!loading && offered.size === 0 ? (
        <Text kind="label" tone="secondary" align="center" style={styles.none}>
          {t("portal.serviceCalendar.noDays")}
        </Text>
      ) : null}
      {selectedDate ? <Times {...props} selectedDate={selectedDate} /> : null}
    </Card>
  );
}

interface DayProps {
  date: string;
  isToday: boolean;
  isChosen: boolean;
  isOffered: boolean;
  onPress: () => void;
}

/**
 * The number is cut from the date text: "2027-01-05" gives "05", shown as 5. Today's ring and the
 * chosen fill can appear together, while the dot gives way to the fill because both use the accent
 * colour.
 */
function Day({ date, isToday, isChosen, isOffered, onPress }: DayProps) {
  const format = useFormat();
  const { colors, onAccent } = useTheme();
  return (
    <View style={styles.place}>
      <Touchable
        label={format.weekdayAndMonth(date)}
        selected={isChosen}
        disabled={!isOffered}
        onPress={onPress}
        style={styles.target}
      >
        <View
          style={[
            styles.day,
            isToday && { borderWidth: 1.5, borderColor: colors.accent },
            isChosen && { backgroundColor: colors.accent },
          ]}
        >
          <Text isBold={isOffered} style={[styles.number, isChosen && { color: onAccent }]}>
            {Number(date.slice(8))}
          </Text>
          {isOffered && !isChosen ? <View style={[styles.dot, { backgroundColor: colors.accent }]} /> : null}
        </View>
      </Touchable>
    </View>
  );
}

/**
 * weekday and place share the width of a seventh, which wraps the days after seven cells and keeps
 * them under their names. The loading height is six rows of 44, the most a month can take.
 */
const styles = StyleSheet.create({
  card: { padding: 12, gap: 6 },
  bar: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  week: { flexDirection: "row" },
  weekday: { width: `${100 / 7}%`, fontSize: 11, fontWeight: "700" },
  loading: { height: 264 },
  none: { padding: 12 },
  days: { flexDirection: "row", flexWrap: "wrap" },
  place: { width: `${100 / 7}%`, height: 44 },
  target: { minWidth: 0, alignItems: "center", justifyContent: "center" },
  day: { width: 38, height: 38, borderRadius: 19, alignItems: "center", justifyContent: "center" },
  number: { fontSize: 15, lineHeight: 20 },
  dot: { position: "absolute", bottom: 4, width: 4, height: 4, borderRadius: 2 },
});
