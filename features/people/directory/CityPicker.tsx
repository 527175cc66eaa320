/*
 * Shows a searchable list of cities with check marks in a sheet. Every press hands the parent a
 * complete new selection, which comes back as `chosen` and redraws the marks. There is no draft to
 * confirm or discard: the footer button only closes the sheet. City values travel unchanged
 * through the selection, while the names from `usePlaceNames` serve for search, order and display.
 */
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { Button } from "core/ui/Button";
import { CheckMark } from "core/ui/CheckMark";
import { Field } from "core/ui/Field";
import { PagedList } from "core/ui/PagedList";
import { Sheet } from "core/ui/Sheet";
import { Empty } from "core/ui/states";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { inkOnBright } from "core/ui/useTheme";
import { createSearch } from "core/words";
import MapPin from "lucide-react-native/icons/map-pin";
import { type ComponentProps, useState } from "react";
import { StyleSheet, View } from "react-native";

interface Props {
  /**
   * Gives the list its loading state only; the rows come from `cities`, which may have another
   * source.
   */
  query: ComponentProps<typeof PagedList>["query"];
  cities: string[];
  /** Number of people loaded so far, by city. */
  people?: Map<string, number>;
  chosen: string[];
  onChange: (cities: string[]) => void;
  onClose: () => void;
}

/** Choice of cities. Each press filters the list below at once. */
export function CityPicker({ query, cities, people, chosen, onChange, onClose }: Props) {
  const { t } = useTranslation();
  const names = usePlaceNames();
  const [search, setSearch] = useState("");
  const isWanted = createSearch(search);
  const count = chosen.length;
  // Matches both the displayed name and the stored value, so a city is found under either
  // spelling. Sorting comes after filtering and handles just the matches.
  const found = names.inOrder(cities.filter((city) => isWanted(names.city(city), city)));
  // Builds a new array and leaves `chosen` untouched. With A and B chosen, pressing A gives B
  // alone, and pressing C gives A, B, C.
  const toggle = (city: string) =>
    onChange(chosen.includes(city) ? chosen.filter((other) => other !== city) : [...chosen, city]);
  return (
    <Sheet
      tall
      title={t("contacts.selectCities", { count })}
      onClose={onClose}
      footer={<Button title={t("contacts.applyFilter", { count })} gradient={seaColors} onPress={onClose} />}
    >
      <Field value={search} onChange={setSearch} placeholder={t("dating.searchCity")} isClearable />
      <Button
        kind="quiet"
        title={t("contacts.clearAll", { count })}
        onPress={() => onChange([])}
        disabled={count === 0} // disabled, not hidden: otherwise the cities would move under the finger
      />
      <View style={styles.list}>
        <PagedList
          query={query}
          items={found}
          keyOf={(city) => city}
          renderItem={(city) => (
            <CityRow
              city={city}
              people={people?.get(city) ?? 0}
              isChosen={chosen.includes(city)}
              onPress={() => toggle(city)}
            />
          )}
          empty={<Empty icon={MapPin} title={t("contacts.noCitiesFound")} />}
          inset={0}
          gap={0}
        />
      </View>
    </Sheet>
  );
}

interface CityRowProps {
  city: string;
  /**
   * Counts only the people loaded so far, so 0 doesn't mean that nobody lives there.
   */
  people: number;
  isChosen: boolean;
  onPress: () => void;
}

function CityRow({ city, people, isChosen, onPress }: CityRowProps) {
  // Keeps the part before the first comma: "Porto, Portugal" is shown as "Porto". The search above
  // still sees the full name.
  const name = usePlaceNames().city(city).split(",")[0]?.trim() ?? "";
  return (
    <Touchable role="checkbox" selected={isChosen} onPress={onPress} style={styles.city}>
      <CheckMark value={isChosen} fill={seaColors[1]} ink={inkOnBright} />
      <Text lines={1} style={styles.name}>
        {name}
      </Text>
      <Text kind="label" tone="secondary">
        {people}
      </Text>
    </Touchable>
  );
}

/**
 * The whole pair colours the footer button, and the second colour fills the check marks. It may
 * stand below the components because they read it only when they render.
 */
const seaColors = ["#3B82F6", "#2DD4BF"] as const;

const styles = StyleSheet.create({
  list: { flex: 1 },
  city: { minHeight: 48, flexDirection: "row", alignItems: "center", gap: 12 },
  name: { flex: 1 },
});
