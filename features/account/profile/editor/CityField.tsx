import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import type { PlaceCompletion } from "core/map/map.types";
import { usePlaceSuggestions } from "core/map/usePlaceSuggestions";
import { Card } from "core/ui/Card";
import { Field } from "core/ui/Field";
import { Row } from "core/ui/Row";
import { useState } from "react";
import { View } from "react-native";
import type { Place } from "./editorValues";

interface Props {
  city: string;
  onChange: (place: Place) => void;
}

const search = { shortest: 2, pause: 350, limit: 5 };

/** A city, typed by hand or picked from those whose names begin like that. */
export function CityField({ city, onChange }: Props) {
  const { t } = useTranslation();
  const [isSearching, setSearching] = useState(false);
  const names = usePlaceNames();
  const { places } = usePlaceSuggestions(isSearching ? names.inEnglish(city) : "", search);
  const suggestions = places.filter(({ city, name }) => city || name);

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
