/*
 * Floats a search field above the map and turns the typed text into suggested places. The text is
 * kept here and goes to `usePlaceSuggestions` once it is long enough. The places that come back
 * are shown with adapted names and take the position of the children until one is picked or none
 * are left.
 */
import { useScreenPlace } from "core/frame/ScreenPlace";
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import type { PlaceCompletion } from "core/map/map.types";
import { usePlaceSuggestions } from "core/map/usePlaceSuggestions";
import { goBackOr } from "core/navigation/open";
import { BackButton } from "core/ui/BackButton";
import { column } from "core/ui/column";
import { Field } from "core/ui/Field";
import { useTheme } from "core/ui/useTheme";
import Search from "lucide-react-native/icons/search";
import type { Position } from "platform/position.types";
import { type ReactNode, useState } from "react";
import { Keyboard, StyleSheet, View } from "react-native";
import { Suggestions } from "./Suggestions";

interface Props {
  /** Centre of the map: places near it are suggested first. */
  near?: Position;
  onPick: (place: PlaceCompletion) => void;
  /** Shown below the field while there are no suggestions. */
  children: ReactNode;
}

/** Minimum number of characters for a search. */
const shortest = 3;

/** Search field for places, with the back button. */
export function SearchBar({ near, onPick, children }: Props) {
  const { t } = useTranslation();
  const { colors, brand } = useTheme();
  const { top } = useScreenPlace();
  const [wanted, setWanted] = useState("");
  const names = usePlaceNames();
  // Spaces at the ends don't count: " ab " has two characters and gives an empty question, while
  // the field still shows what was typed. A text that is long enough is passed on with its spaces.
  const question = wanted.trim().length < shortest ? "" : wanted;
  const { places, isSearching } = usePlaceSuggestions(question, { shortest, pause: 500, limit: 5, near });
  // Only the displayed name changes. The other fields are kept, so `pick` can hand the parent the
  // coordinates as well. A missing name becomes an empty string before it is adapted.
  const suggestions = places.map((place) => ({ ...place, formatted: names.whole(place.formatted ?? "") }));

  // An empty text also closes the keyboard. `pick` clears the field through this function for that
  // reason, as `setWanted` alone would leave the keyboard open over the map.
  const type = (text: string) => {
    setWanted(text);
    if (!text) Keyboard.dismiss();
  };
  const pick = (place: PlaceCompletion) => {
    type("");
    onPick(place);
  };
  return (
    <View style={[styles.head, { top: top + 8 }]}>
      <View style={[styles.bar, brand.shadows.medium, { backgroundColor: colors.background }]}>
        <BackButton onPress={() => goBackOr("Portal")} />
        <View style={styles.field}>
          <Field
            icon={Search}
            placeholder={t("map.search_placeholder")}
            value={wanted}
            onChange={type}
            returnKeyType="search"
            busy={isSearching}
            isClearable
          />
        </View>
      </View>
      {suggestions.length > 0 ? <Suggestions places={suggestions} onPick={pick} /> : children}
    </View>
  );
}

/**
 * With `box-none`, touches beside the bar and the children reach the map below, although this view
 * lies over it.
 */
const styles = StyleSheet.create({
  head: {
    position: "absolute",
    ...column,
    paddingHorizontal: 12,
    gap: 8,
    pointerEvents: "box-none",
  },
  bar: { flexDirection: "row", alignItems: "center", padding: 4, borderRadius: 20 },
  field: { flex: 1 },
});
