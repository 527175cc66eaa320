/*
 * Shows one festival of the feed with its time, place and preachers, and with buttons for its page
 * and the map. The functions in ../festivals prepare the texts and openFestival holds the actions,
 * so the card mostly decides which lines appear. Place and preachers are left out when their text
 * is empty.
 */
import { useNow } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { Card } from "core/ui/Card";
import { IconLine } from "core/ui/IconLine";
import CalendarDays from "lucide-react-native/icons/calendar-days";
import MapPin from "lucide-react-native/icons/map-pin";
import User from "lucide-react-native/icons/user";
import { StyleSheet, View } from "react-native";
import { FestivalHead } from "../FestivalHead";
import type { FestivalItem } from "../festivalRecords";
import { findPlace, isOngoing, truncatePreachers, writePlace } from "../festivals";
import { useFestivalTime } from "../useFestivalTime";
import { openFestival, openOnMap } from "./openFestival";

/**
 * The map button depends on the same findPlace that openOnMap uses. A venue name alone appears on
 * the card but doesn't enable the button, as findPlace looks at coordinates, address and city.
 */
export function FestivalCard({ festival }: { festival: FestivalItem }) {
  const { t } = useTranslation();
  const names = usePlaceNames();
  // While this is true, the start time gives way to the word for a festival that is going on.
  const isNow = isOngoing(festival, useNow());
  const start = useFestivalTime(festival);
  const { venueAddress, venueName, city } = festival;
  // Missing texts are read as "", which only || passes over; with ?? an empty address would hide
  // the name of the venue.
  const place = writePlace(venueAddress || venueName, city, names.city(city));
  const preachers = truncatePreachers(festival);
  return (
    <Card style={styles.card}>
      <FestivalHead festival={festival} />
      <IconLine icon={CalendarDays} text={isNow ? t("ads.festivals.ongoing") : start} isStrong={isNow} />
      {place ? <IconLine icon={MapPin} text={place} lines={2} /> : null}
      {preachers ? (
        <IconLine icon={User} text={`${t("ads.festivals.preachers")}: ${preachers}`} lines={1} />
      ) : null}
      <View style={styles.end}>
        <ButtonRow>
          <Button
            title={t("common.details")}
            kind="secondary"
            onPress={() => openFestival(festival)}
            style={styles.button}
          />
          <Button
            title={t("ads.festivals.openMap")}
            kind="secondary"
            disabled={!findPlace(festival)}
            onPress={() => void openOnMap(festival)}
            style={styles.button}
          />
        </ButtonRow>
      </View>
    </Card>
  );
}

/**
 * The automatic margin pushes the buttons to the lower edge, so cards stretched to the same height
 * have them level.
 */
const styles = StyleSheet.create({
  card: { flex: 1, gap: 10 },
  button: { minHeight: 46, paddingHorizontal: 6, paddingVertical: 6 },
  end: { marginTop: "auto", paddingTop: 4 },
});
