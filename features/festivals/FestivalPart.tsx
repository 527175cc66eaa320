/*
 * Renders up to two blocks about a festival: its facts and its preachers. Each block disappears
 * together with its heading when it has nothing to show, so the result can be empty. The time is
 * prepared as a single string by `useTimes`, where an empty string means that there is none.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { IconLine } from "core/ui/IconLine";
import { Text } from "core/ui/Text";
import CalendarDays from "lucide-react-native/icons/calendar-days";
import { StyleSheet, View } from "react-native";
import type { AnnouncedFestival } from "./festivalRecords";

/** Time, place and guests of a festival, on the page of its ad. */
export function FestivalPart({ festival }: { festival: AnnouncedFestival }) {
  const { t } = useTranslation();
  const time = useTimes(festival);
  const { organizerName, resolvedPreachers } = festival;
  // Missing parts are dropped before joining, so a venue with a name but no address gives "Hall"
  // and not "Hall, ".
  const venue = [festival.venueName, festival.venueAddress].filter(Boolean).join(", ");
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

/** Start and end in the time zone of the festival. */
function useTimes({
  festivalStartAt: start,
  festivalEndAt: end,
  festivalTimezone: zone,
}: AnnouncedFestival): string {
  const { numericDateAndTime, placeTime } = useFormat();
  // Without a start nothing is shown, even if an end is known.
  if (!start) return "";
  if (!end) return placeTime(start, zone, numericDateAndTime);
  // Both times are formatted in the festival's zone, but only the end goes through `placeTime`, as
  // the single time does above. The start uses the plain formatter.
  return `${numericDateAndTime(start, zone)} — ${placeTime(end, zone, numericDateAndTime)}`;
}

/**
 * Name and value form one string in one text element, so they can be selected and copied together.
 */
const Fact = ({ name, value }: { name: string; value: string }) => (
  <Text kind="label" selectable>
    {`${name}: ${value}`}
  </Text>
);

const styles = StyleSheet.create({ part: { gap: 8 } });
