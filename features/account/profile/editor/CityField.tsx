import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { usePlaceText } from "core/location/usePlaceText";
import type { PlaceCompletion } from "core/map/map.types";
import { usePlaceSuggestions } from "core/map/usePlaceSuggestions";
import { Card } from "core/ui/Card";
import { type Form, FormField } from "core/ui/FormField";
import { Row } from "core/ui/Row";
import { useEffect, useRef, useState } from "react";
import { View } from "react-native";
import type { Place } from "./editorValues";

const search = { shortest: 2, pause: 350, limit: 5 };

interface Props {
  form: Form<Place>;
  /** Scrolls an element to the top of the screen. */
  onScroll: (piece: View | null) => void;
}

/** City field that suggests places while the user types. */
export function CityField({ form, onScroll }: Props) {
  const { t } = useTranslation();
  const { city, country, latitude, longitude } = form.values;
  /** The place in the profile, and the picked suggestions. */
  const [known, setKnown] = useState<Place[]>([{ city, country, latitude, longitude }]);
  const [isSearching, setSearching] = useState(false);
  const names = usePlaceNames();
  const { places } = usePlaceSuggestions(isSearching ? city : "", search);
  const suggestions = places.filter(({ city, name }) => city || name);
  const hasSuggestions = suggestions.length > 0;
  const field = useRef<View>(null);

  // A phone's keyboard would cover them.
  // biome-ignore lint/correctness/useExhaustiveDependencies: scrolls only when suggestions appear
  useEffect(() => {
    if (hasSuggestions) onScroll(field.current);
  }, [hasSuggestions]);

  const { text, type } = usePlaceText(city, (typed) => {
    setSearching(true);
    const unknown = { city: typed, country: "", latitude: null, longitude: null };
    form.change(known.find(({ city }) => city === typed) ?? unknown);
  });
  const pick = ({ city, name, country, lat, lon }: PlaceCompletion) => {
    const place = { city: city || name || "", country: country ?? "", latitude: lat, longitude: lon };
    setSearching(false);
    setKnown((known) => [place, ...known]);
    form.change(place);
  };
  return (
    <View ref={field}>
      <FormField
        form={{
          values: { city: text },
          change: ({ city = "" }) => type(city),
          fault: form.fault,
        }}
        name="city"
        label={t("registration.city")}
        placeholder={t("registration.selectCity")}
      />
      {hasSuggestions ? (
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
