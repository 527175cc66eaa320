/*
 * Renders one calendar event as a card: a coloured dot with the type's label, the title, then the
 * fasting times, notes and data source as far as they apply. Dot and label are looked up
 * separately: a style key on the event can change the dot, while the label follows the event type
 * alone. Times are written in the zone passed by the caller, and absent values are replaced by
 * translated phrases or left out. The brief variant drops the end of the parana window, both
 * section headings and the placeholder for absent notes.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import type { EkadashiCalendarEvent } from "./ekadashiRecords";
import { getCalendarEventLabelKey, getCalendarEventMarkerColor } from "./eventLook";
import { getEkadashiProviderDetailKey } from "./providerNotice";

interface Props {
  event: EkadashiCalendarEvent;
  /** Time zone in which times are shown. */
  zone: string;
  /** Leaves out what only fits on the large screen. */
  isBrief?: boolean;
}

/** Details of a fast or commemoration. */
export function EventCard({ event, zone, isBrief }: Props) {
  const { t } = useTranslation();
  const { dayAndTime, placeTime } = useFormat();
  // Binds zone and style once, so that every time on the card is written alike. The rows below
  // test the result with `||`, so an empty text turns into a phrase instead of a bare label.
  const format = (moment: string) => placeTime(moment, zone, dayAndTime);
  const { colors } = useTheme();
  const { eventType, title, subtitle, notes, isEkadashi, isMahadvadashi } = event;
  // Undefined without a decision or with an unknown mode; the source heading and its text then
  // both disappear.
  const sourceKey = getEkadashiProviderDetailKey(event.providerDecision);
  // Stands in for the fast's start, the window's end and the notes; a missing parana start has its
  // own wording.
  const unknown = t("portal.ekadashiCalendar.notAvailable");
  return (
    <Card style={[styles.card, { backgroundColor: colors.surface }]}>
      <View style={styles.top}>
        <View style={[styles.dot, { backgroundColor: getCalendarEventMarkerColor(event) }]} />
        <Text kind="caption" tone="secondary" style={styles.type}>
          {t(getCalendarEventLabelKey(eventType))}
        </Text>
      </View>
      <Text kind="heading" isHeading={false}>
        {title}
      </Text>
      {subtitle ? <Text tone="secondary">{subtitle}</Text> : null}
      {isEkadashi || isMahadvadashi ? (
        <View>
          <Fact name={t("portal.ekadashiCalendar.fastStarts")} value={format(event.fastStartAt) || unknown} />
          <Fact
            name={t("portal.ekadashiCalendar.parana")}
            value={format(event.paranaStartAt) || t("portal.ekadashiCalendar.noParanaTime")}
          />
          {isBrief ? null : (
            <Fact
              name={t("portal.ekadashiCalendar.paranaWindowEnd")}
              value={format(event.paranaEndAt) || unknown}
            />
          )}
        </View>
      ) : null}
      {isBrief ? null : (
        <Text kind="label" style={styles.heading}>
          {t("portal.ekadashiCalendar.observanceNotes")}
        </Text>
      )}
      {notes || !isBrief ? <Text tone="secondary">{notes || unknown}</Text> : null}
      {sourceKey && !isBrief ? (
        <Text kind="label" style={styles.heading}>
          {t("portal.ekadashiCalendar.dataSourceTitle")}
        </Text>
      ) : null}
      {sourceKey ? (
        <Text kind="caption" tone="secondary">
          {t(sourceKey)}
        </Text>
      ) : null}
    </Card>
  );
}

function Fact({ name, value }: { name: string; value: string }) {
  return (
    <Text>
      {name}: <Text isBold>{value}</Text>
    </Text>
  );
}

const styles = StyleSheet.create({
  heading: { marginTop: 6, marginBottom: -4 },
  card: { gap: 6 },
  top: { flexDirection: "row", alignItems: "center", gap: 8 },
  dot: { width: 10, height: 10, borderRadius: 5 },
  type: { textTransform: "uppercase", letterSpacing: 0.8, fontWeight: "700" },
});
