/*
 * Shows the city filter as a bar: a chip that opens the picker, a button that clears the choice,
 * and a caption with the numbers of cities and countries. The choice itself belongs to the parent,
 * and every change goes back through `onChange` as a complete new list. Only whether the picker is
 * open is kept here.
 */
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Chip } from "core/ui/Chip";
import { IconButton } from "core/ui/IconButton";
import { Text } from "core/ui/Text";
import MapPin from "lucide-react-native/icons/map-pin";
import X from "lucide-react-native/icons/x";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { CityPicker } from "./CityPicker";
import type { countPlaces } from "./contactLists";
import { citiesQuery } from "./contactsQueries";

interface Props {
  chosen: string[];
  /** Places of the people loaded so far. */
  places?: ReturnType<typeof countPlaces>;
  onChange: (cities: string[]) => void;
}

/** Filters the directory by city. */
export function CityFilter({ chosen, places, onChange }: Props) {
  const { t } = useTranslation();
  const [isOpen, setOpen] = useState(false);
  // The full list of cities is requested only once the picker is open.
  const query = useRead({ ...citiesQuery(useUserId()), enabled: isOpen });
  // An empty or absent result falls back to the cities of the people loaded so far: with `[]` from
  // the query and people in Riga and Oslo, this gives Oslo, Riga. The caption counts this same
  // list, so its number can change after the picker has been opened.
  const cities = query.data?.length ? query.data : [...(places?.cities.keys() ?? [])].sort();
  const count = chosen.length;
  // The picker is mounted only while open, so each opening starts with an empty search.
  return (
    <View style={styles.bar}>
      <Chip
        icon={MapPin}
        title={count > 0 ? `${count} ${t("contacts.cities", { count })}` : t("contacts.city")}
        selected={count > 0}
        onPress={() => setOpen(true)}
      />
      {count > 0 ? (
        <IconButton
          icon={X}
          label={t("contacts.clearCityFilter", { count })}
          size={18}
          onPress={() => onChange([])}
        />
      ) : null}
      {places ? (
        <Text kind="caption" tone="secondary" lines={1} align="right" style={styles.places}>
          {cities.length} {t("contacts.cities", { count: cities.length })} • {places.countries}{" "}
          {t("contacts.countries", { count: places.countries })}
        </Text>
      ) : null}
      {isOpen ? (
        <CityPicker
          query={query}
          cities={cities}
          people={places?.cities}
          chosen={chosen}
          onChange={onChange}
          onClose={() => setOpen(false)}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center", gap: 4, paddingHorizontal: 12, paddingTop: 8 },
  places: { flex: 1, paddingLeft: 8 },
});
