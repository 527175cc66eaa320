/*
 * Finds places by name in a sheet and returns the chosen one's name. Typed text is debounced into
 * a search term, which is also part of the query key, so each term has its own cached result. The
 * field shows the current place until the user types, and that text alone starts no search.
 */
import { useTranslation } from "core/language/useTranslation";
import { geoLocationService, type NamedPlace } from "core/location/geoLocationService";
import { usePlaceNames } from "core/location/placeNames";
import { useRead } from "core/query/useRead";
import { Field } from "core/ui/Field";
import { Row } from "core/ui/Row";
import { Sheet } from "core/ui/Sheet";
import { PartState } from "core/ui/states";
import { useDebounced } from "core/ui/useDebounced";
import MapPin from "lucide-react-native/icons/map-pin";
import Search from "lucide-react-native/icons/search";
import { useState } from "react";
import { ScrollView, View } from "react-native";

interface Props {
  title: string;
  /** The current place, or "". */
  place: string;
  onChoose: (place: string) => void;
  onClose: () => void;
}

/**
 * Fewest characters, without outer spaces, that start a search.
 */
const shortest = 3;

/** Searches for places by name, worldwide. */
export function PlaceSearch({ title, place, onChoose, onClose }: Props) {
  const { t } = useTranslation();
  const names = usePlaceNames();
  // Undefined means untouched, which differs from an emptied field. With "" as the start value,
  // the current place would not show; if "" counted as untouched, clearing the field would bring
  // it back.
  const [typed, setTyped] = useState<string>();
  // Debounced, as the public service behind it limits the rate of requests.
  const wanted = useDebounced(typed ?? "", 600).trim();
  // Checks both texts because the debounced one lags by 600 ms. When "Rom" is cut to "Ro", wanted
  // is still "Rom" for a moment, but the 2 typed characters hide the results at once. When "Ro"
  // grows to "Rom", the search waits until wanted has 3 characters too.
  const isWanted = (typed ?? "").trim().length >= shortest && wanted.length >= shortest;
  const search = useRead({
    queryKey: ["places named", wanted],
    queryFn: () => geoLocationService.findPlaces(wanted),
    enabled: isWanted,
    retry: false,
    // Keeps the last results on screen while the next term loads, so the list doesn't flash empty
    // between keystrokes.
    placeholderData: (previous) => previous,
  });
  // Without this test, earlier results could remain below a field that has been cleared.
  const places = isWanted ? search.data : undefined;
  // Only the name is handed over. The coordinates serve in the row keys, where they tell apart
  // places of the same name.
  const choose = ({ name }: NamedPlace) => {
    onClose();
    onChoose(name);
  };
  return (
    <Sheet title={title} onClose={onClose} tall>
      <Field
        icon={Search}
        value={typed ?? names.whole(place)}
        onChange={setTyped}
        placeholder={t("dating.searchCity")}
        autoFocus
        selectTextOnFocus
        isClearable
        busy={search.isFetching}
      />
      <ScrollView keyboardShouldPersistTaps="handled">
        {places?.map((found) => (
          <Row
            key={`${found.name} ${found.latitude} ${found.longitude}`}
            icon={MapPin}
            title={names.whole(found.name)}
            end={<View />}
            onPress={() => choose(found)}
          />
        ))}
        {isWanted && !places?.length ? <PartState query={search} empty={t("common.nothingFound")} /> : null}
      </ScrollView>
    </Sheet>
  );
}
