/*
 * Lists the events of the selected day as full cards under a dated heading, or a short text if
 * there are none. It receives a whole month and picks the day itself, so the caller needs no
 * filtering.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { StyleSheet } from "react-native";
import { EventCard } from "../EventCard";
import type { EkadashiCalendarEvent } from "../ekadashiRecords";

interface Props {
  /** "2027-01-05" */
  day: string;
  events: EkadashiCalendarEvent[];
  /** Time zone in which times are shown. */
  zone: string;
}

export function DayDetails({ day, events, zone }: Props) {
  const { t } = useTranslation();
  const { dayAndMonth } = useFormat();
  // Compares calendar days as text, so `zone` affects only the times shown, never which day an
  // event belongs to. The order of `events` is kept.
  const kept = events.filter(({ date }) => date === day);
  return (
    <Card style={styles.card}>
      <Text kind="heading">{t("portal.ekadashiCalendar.dayEventsTitle", { date: dayAndMonth(day) })}</Text>
      {kept.length === 0 ? <Text tone="secondary">{t("portal.ekadashiCalendar.emptyDay")}</Text> : null}
      {kept.map((event) => (
        <EventCard key={event.eventId} event={event} zone={zone} />
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({ card: { borderRadius: 24, gap: 12 } });
