/*
 * Shows the festival details of an ad in up to two cards, one for time, organizer and place and
 * one for the preachers. Each part is left out when it has nothing to show, so an ad without these
 * details renders nothing. useTimes turns the start, end and time zone into a single line of text,
 * and Fact draws a named value.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { IconLine } from "core/ui/IconLine";
import { Text } from "core/ui/Text";
import CalendarDays from "lucide-react-native/icons/calendar-days";
import { StyleSheet, View } from "react-native";
import type { Ad } from "../adRecords";

/** When and where one celebrates, and who comes. */
export function FestivalPart({ ad }: { ad: Ad }) {
  const { t } = useTranslation();
  const time = useTimes(ad);
  const { organizerName, resolvedPreachers } = ad;
  // Empty parts are dropped before joining, so a venue with only a name gets no trailing comma.
  const venue = [ad.venueName, ad.venueAddress].filter(Boolean).join(", ");
  // The outer condition repeats those of the three rows, so the heading never stands above an
  // empty card.
  return (
    <>
      {time || organizerName || venue ? (
        <View style={styles.part}>
          <Text kind="heading">{t("ads.festivals.aboutFestival")}</Text>
          <Card>
            {time ? <IconLine icon={CalendarDays} text={time} /> : null}
            {organizerName ? <Fact name={t("ads.festivals.organizerName")} value={organizerName} /> : null}
            {venue ? <Fact name={t("ads.festivals.venueName")} value={venue} /> : null}
          </Card>
        </View>
      ) : null}
      {resolvedPreachers.length > 0 ? (
        <View style={styles.part}>
          <Text kind="heading">{t("ads.festivals.preachers")}</Text>
          <Card>
            {resolvedPreachers.map(({ channelId, name }) => (
              <Text key={channelId}>{`• ${name}`}</Text>
            ))}
          </Card>
        </View>
      ) : null}
    </>
  );
}

/** From when to when, by the clock there. */
function useTimes({ festivalStartAt: start, festivalEndAt: end, festivalTimezone: zone }: Ad): string {
  const { numericDateAndTime, placeTime } = useFormat();
  // The empty string makes FestivalPart leave the time row out. An end without a start is not
  // shown.
  if (!start) return "";
  // A festival without an end shows its start alone, with no dash after it.
  if (!end) return placeTime(start, zone, numericDateAndTime);
  return `${numericDateAndTime(start, zone)} — ${placeTime(end, zone, numericDateAndTime)}`;
}

/**
 * Name and value are one text, so they can be selected and copied together.
 */
const Fact = ({ name, value }: { name: string; value: string }) => (
  <Text kind="label" selectable>
    {`${name}: ${value}`}
  </Text>
);

const styles = StyleSheet.create({ part: { gap: 8 } });
