import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import type { PlaceCompletion } from "core/map/map.types";
import { mapService } from "core/map/mapService";
import { useRead } from "core/query/useRead";
import { Card } from "core/ui/Card";
import { Field } from "core/ui/Field";
import { Row } from "core/ui/Row";
import { useEffect, useState } from "react";
import { View } from "react-native";
import type { Place } from "./editorValues";

interface Props {
  city: string;
  onChange: (place: Place) => void;
}

/** A city, typed by hand or picked from those whose names begin like that. */
export function CityField({ city, onChange }: Props) {
  const { t } = useTranslation();
  const [isSearching, setSearching] = useState(false);
  const names = usePlaceNames();
  const suggestions = useSuggestions(isSearching ? names.inEnglish(city) : "");

  const type = (text: string) => {
    setSearching(true);
    onChange({ city: text, country: "", latitude: null, longitude: null });
  };
  const pick = ({ city, name, country, lat, lon }: PlaceCompletion) => {
    setSearching(false);
    onChange({ city: city || name || "", country: country ?? "", latitude: lat, longitude: lon });
  };
  return (
    <View>
      <Field
        label={t("registration.city")}
        value={isSearching ? city : names.city(city)}
        onChange={type}
        placeholder={t("registration.selectCity")}
      />
      {suggestions.length > 0 ? (
        <Card style={{ paddingVertical: 4, marginTop: 6, gap: 0 }}>
          {suggestions.map((place) => (
            <Row
              key={place.place_id}
              title={names.city(place.city || place.name)}
              detail={names.country(place.country)}
              end={<View />}
              onPress={() => pick(place)}
            />
          ))}
        </Card>
      ) : null}
    </View>
  );
}

const shortestSearch = 2;
const pauseBeforeSearch = 350;

function useSuggestions(begin: string): PlaceCompletion[] {
  const [wanted, setWanted] = useState("");
  useEffect(() => {
    const timer = setTimeout(setWanted, pauseBeforeSearch, begin);
    return () => clearTimeout(timer);
  }, [begin]);
  const { data } = useRead({
    queryKey: ["places that begin", wanted],
    queryFn: () => mapService.autocomplete(wanted, undefined, undefined, 5),
    enabled: wanted.length >= shortestSearch,
    placeholderData: (previous) => previous,
  });
  if (begin.length < shortestSearch || wanted.length < shortestSearch) return [];
  return (data?.features ?? []).map(({ properties }) => properties).filter(({ city, name }) => city || name);
}
