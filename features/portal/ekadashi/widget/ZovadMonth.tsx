/*
 * Connects the stored organisation, the month's events and the sheet for a pressed day. A press on
 * the organisation chip stores the next id. The place then changes, and with it the query of
 * useCalendarMonth, so the events follow without further calls.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Sheet } from "core/ui/Sheet";
import { Text } from "core/ui/Text";
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useWidgetLook } from "../../widgets/frame/widgetLook";
import { EventCard } from "../EventCard";
import type { EkadashiCalendarEvent } from "../ekadashiRecords";
import { useCalendarMonth } from "../useCalendarMonth";
import { useOrganization } from "../useOrganization";
import { useOwnPlace } from "../useOwnPlace";
import { SmallMonth } from "./SmallMonth";
import { SmallChip } from "./smallControls";

interface Props {
  date: Date;
  /** Mode buttons, shown in one row with the organisation. */
  modes: ReactNode;
}

/** Month with the fasts and commemorations of an organisation. A press on a marked day opens a sheet. */
export function ZovadMonth({ date, modes }: Props) {
  const { t } = useTranslation();
  const { dayAndMonth } = useFormat();
  const { ink, textShadow } = useWidgetLook();
  const { place, chooseOrganization } = useOwnPlace();
  // The chip has no list to pick from: each press moves on to next.
  const { organization, next } = useOrganization(place.organizationId);
  // After a change of month or organisation, the earlier events are still returned until the new
  // answer arrives, because useCalendarMonth keeps the previous data.
  const { events, noticeKey } = useCalendarMonth(date, place);
  // Events of the pressed day, where an empty list means that the sheet is closed. They are kept
  // as they were at the press, so a later answer doesn't change an open sheet.
  const [opened, setOpened] = useState<EkadashiCalendarEvent[]>([]);
  const [first] = opened;
  return (
    <>
      <View style={styles.chips}>
        {modes}
        <View style={styles.gap} />
        <SmallChip
          kind="organization"
          title={organization.name}
          label={`${t("portal.ekadashiCalendar.organizationLabel")}: ${organization.name}`}
          onPress={() => chooseOrganization(next.id)}
        />
      </View>
      {noticeKey ? (
        <Text lines={2} style={[styles.notice, { color: ink }, textShadow]}>
          {t(noticeKey)}
        </Text>
      ) : null}
      <SmallMonth date={date} height={noticeKey ? 68 : 95} events={events} onOpen={setOpened} />
      {first ? (
        <Sheet title={dayAndMonth(first.date)} onClose={() => setOpened([])}>
          {opened.map((event) => (
            <EventCard key={event.eventId} event={event} zone={place.timezone} isBrief />
          ))}
        </Sheet>
      ) : null}
    </>
  );
}

/**
 * The notice takes two lines of 13, so 26 in all. To make room, the weeks get 68 instead of 95
 * while it is shown; these numbers must be changed together.
 */
const styles = StyleSheet.create({
  chips: { flexDirection: "row", gap: 2 },
  gap: { flex: 1 },
  notice: { height: 26, fontSize: 11, lineHeight: 13 },
});
