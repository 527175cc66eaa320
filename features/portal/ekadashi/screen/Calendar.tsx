/*
 * Holds the shown date and assembles the calendar screen around it. Date and settled place go into
 * the month's data, which feeds the selected day, the month card and the day details. The sections
 * for place and reminders share one set of choices with the month card, so a change in one shows
 * in the others. The calendar's own colours are supplied to everything on the screen.
 */
import { useScreenPlace } from "core/frame/ScreenPlace";
import { useTranslation } from "core/language/useTranslation";
import { Header } from "core/ui/Header";
import { Screen } from "core/ui/Screen";
import { useDebounced } from "core/ui/useDebounced";
import { Look } from "core/ui/useTheme";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { CalendarPlace } from "../ekadashiRecords";
import { moveMonth } from "../monthGrid";
import { useCalendarMonth } from "../useCalendarMonth";
import { DayDetails } from "./DayDetails";
import { MonthCard } from "./MonthCard";
import { PlaceSection } from "./PlaceSection";
import { ReminderSection } from "./ReminderSection";
import { useCalendarColors } from "./useCalendarColors";
import { useChoices } from "./useChoices";
import { useSelectedDay } from "./useSelectedDay";

/** Month view of fasts and commemorations for a place and an organisation, with reminders. */
export function Calendar() {
  const { t } = useTranslation();
  const colors = useCalendarColors();
  const { top } = useScreenPlace();
  // Starts as today and becomes the first of a month after a move, so only its year and month
  // matter for navigation.
  const [date, setDate] = useState(() => new Date());
  const choices = useChoices();
  // The data follow the settled place, whereas the sections below receive the choices as they are
  // being edited.
  const month = useCalendarMonth(date, useSettledPlace(choices.preference));
  const [day, selectDay] = useSelectedDay(month);

  // Moves the date by one month, from January 31 to February 1 for example, and resets the
  // switches held by the choices along with it.
  const showMonth = (by: 1 | -1) => {
    setDate(moveMonth(date, by));
    choices.resetSwitches();
  };
  // The negative margin pulls the bar up by the inset and the padding gives it back, so the colour
  // fills the strip while the title stays below it.
  const header = (
    <View
      style={[
        styles.bar,
        { backgroundColor: colors.surfaceElevated, borderColor: colors.border },
        { marginTop: -top, paddingTop: top + 6 }, // extends behind the status bar
      ]}
    >
      <Header title={t("portal.ekadashiCalendar.title")} detail={t("portal.ekadashiCalendar.subtitle")} />
    </View>
  );
  return (
    <Look value={{ colors }}>
      <Screen
        scroll
        header={header}
        backdrop={<View style={[StyleSheet.absoluteFill, { backgroundColor: colors.background }]} />}
      >
        <MonthCard
          {...{ date, day, month }}
          organizationId={choices.preference.organizationId}
          onMove={showMonth}
          onSelectDay={selectDay}
          onChooseOrganization={(organizationId) => choices.changePlace({ organizationId })}
        />
        {day ? <DayDetails day={day} events={month.events} zone={choices.preference.timezone} /> : null}
        <PlaceSection choices={choices} onRefresh={month.refetch} />
        <ReminderSection choices={choices} />
      </Screen>
    </Look>
  );
}

/** Debounced while the user types, because the server computes a calendar for each place it receives. */
function useSettledPlace({ organizationId, city, country, timezone }: CalendarPlace): CalendarPlace {
  // The organisation is changed by a press, not by typing, so it passes through at once. Each text
  // field settles 400 ms after its own last change.
  return {
    organizationId,
    city: useDebounced(city, 400),
    country: useDebounced(country, 400),
    timezone: useDebounced(timezone, 400),
  };
}

const styles = StyleSheet.create({ bar: { paddingVertical: 6, borderBottomWidth: 1 } });
