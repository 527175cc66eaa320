/*
 * Lists the seminars that `useHubSeminars` has already filtered and shortened, with a switch for
 * showing only those with a date. The switch's value lives in that hook, so toggling it changes
 * `shown` and comes back here as new props. Each card shows the title, whether it is online, the
 * time, the venue and the buttons.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { ReadPart } from "core/ui/ReadPart";
import { Text } from "core/ui/Text";
import type { UpcomingSeminar } from "features/services";
import { StyleSheet, View } from "react-native";
import { OnlyWithDate } from "../seminars/OnlyWithDate";
import { SeminarButtons } from "../seminars/SeminarButtons";
import { isOffline } from "../seminars/useSeminars";
import { useVenue } from "../seminars/useVenue";
import type { useHubSeminars } from "./useHubSeminars";

/** Upcoming seminars, which can be booked. */
export function Seminars({ query, shown, isDated, setDated }: ReturnType<typeof useHubSeminars>) {
  // The empty text is passed both for an empty list and for an undefined `shown`. `ReadPart` also
  // gets the query, which tells the state of the reading.
  const { t } = useTranslation();
  return (
    <ReadPart
      title={t("portal.sadhuSangaHub.seminars.title")}
      end={<OnlyWithDate value={isDated} onChange={setDated} />}
      query={query}
      empty={shown?.length ? undefined : t("portal.sadhuSangaHub.seminars.empty")}
    >
      {shown?.map((seminar) => (
        <SeminarCard key={seminar.service.id} {...seminar} />
      ))}
    </ReadPart>
  );
}

/**
 * A seminar can lack a date, and then a text stands in for the time. The check is against
 * undefined, so a numeric 0 would still be formatted as a time.
 */
function SeminarCard({ service, nextAt }: UpcomingSeminar) {
  const { t } = useTranslation();
  // `placeTime` gets the service's own time zone, and `dayAndTime` as the format to apply.
  const { dayAndTime, placeTime } = useFormat();
  const venue = useVenue();
  return (
    <Card name={service.title} style={styles.card}>
      <View style={styles.line}>
        <Text kind="strong" lines={2} style={styles.fill}>
          {service.title}
        </Text>
        <Text kind="caption" tone="accent">
          {t(`portal.sadhuSangaHub.tags.${isOffline(service) ? "offline" : "online"}`)}
        </Text>
      </View>
      <Text kind="label">
        {nextAt === undefined
          ? t("portal.sadhuSangaHub.seminars.datePending")
          : placeTime(nextAt, service.timezone, dayAndTime)}
      </Text>
      <Text kind="label" tone="secondary" lines={1}>
        {venue(service)}
      </Text>
      <SeminarButtons service={service} />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 6 },
  line: { flexDirection: "row", gap: 10 },
  fill: { flex: 1 },
});
