/*
 * Shows the festivals of a chosen day as cards, or a message in their place. The list receives
 * both the items and the state of their query from its parent and requests nothing itself. Every
 * card is a component of its own, because it calls hooks for its time and place names, and hooks
 * can't run inside a map whose length changes.
 */
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { open } from "core/navigation/open";
import { Card } from "core/ui/Card";
import { IconLine } from "core/ui/IconLine";
import { Loading, PartState, type ReadQuery } from "core/ui/states";
import { Text } from "core/ui/Text";
import CalendarDays from "lucide-react-native/icons/calendar-days";
import MapPin from "lucide-react-native/icons/map-pin";
import User from "lucide-react-native/icons/user";
import { StyleSheet, View } from "react-native";
import { FestivalHead } from "../FestivalHead";
import type { FestivalItem } from "../festivalRecords";
import { writePlace } from "../festivals";
import { useFestivalTime } from "../useFestivalTime";

interface Props {
  query: ReadQuery;
  items?: FestivalItem[];
}

/** The festivals of one day. */
export function FestivalAgendaList({ query, items }: Props) {
  const { t } = useTranslation();
  // Missing items differ from an empty array. Without items the fetch status decides between the
  // spinner and PartState; an empty array is an answer, and gets the message for a day without
  // festivals.
  if (!items) return query.fetchStatus === "fetching" ? <Loading /> : <PartState query={query} />;
  if (items.length === 0)
    return (
      <Text tone="secondary" align="center" style={styles.empty}>
        {t("ads.festivals.emptyDay")}
      </Text>
    );
  return (
    <View style={styles.list}>
      {items.map((festival) => (
        <Festival key={festival.id} festival={festival} />
      ))}
    </View>
  );
}

function Festival({ festival }: { festival: FestivalItem }) {
  const { t } = useTranslation();
  const names = usePlaceNames();
  const start = useFestivalTime(festival);
  const { adId, organizerName, venueAddress, city, preachers } = festival;
  // The city goes in twice, as recorded and in the reader's language, so that an address which
  // names it in either form isn't followed by it again.
  const place = writePlace(venueAddress, city, names.city(city));
  return (
    <Card onPress={adId ? () => open("AdDetail", { adId }) : undefined} style={styles.card}>
      <FestivalHead festival={festival} />
      <IconLine icon={CalendarDays} text={start} />
      {organizerName ? <IconLine icon={User} text={organizerName} /> : null}
      {place ? <IconLine icon={MapPin} text={place} /> : null}
      {preachers.length > 0 ? (
        <Text kind="caption" tone="secondary" lines={2}>
          {`${t("ads.festivals.preachers")}: ${preachers.map(({ name }) => name).join(", ")}`}
        </Text>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  list: { gap: 12 },
  card: { gap: 8 },
  empty: { paddingVertical: 24 },
});
