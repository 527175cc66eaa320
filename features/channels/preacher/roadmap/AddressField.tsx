/*
 * Edits a stop's address as free text or by picking a suggested place. Typing changes the form and
 * starts a search, and picking fills address, city and coordinates together and ends the search.
 * The isTyping flag separates the two, because both change the same address value.
 */
import { useTranslation } from "core/language/useTranslation";
import type { PlaceCompletion } from "core/map/map.types";
import { usePlaceSuggestions } from "core/map/usePlaceSuggestions";
import { Card } from "core/ui/Card";
import { Field } from "core/ui/Field";
import type { Form } from "core/ui/FormField";
import { Row } from "core/ui/Row";
import MapPin from "lucide-react-native/icons/map-pin";
import { useState } from "react";
import { ActivityIndicator, View } from "react-native";
import { type PointValues, typePlace } from "./pointValues";

/**
 * Kept outside the component so that each render passes the same object to the hook.
 */
const search = { shortest: 3, pause: 260, limit: 6 };

/** Address field with suggestions. */
export function AddressField({ form }: { form: Form<PointValues> }) {
  const { t } = useTranslation();
  // False at first, so opening a stop that already has an address doesn't bring up suggestions.
  const [isTyping, setTyping] = useState(false);
  const { address } = form.values;
  const { places, isSearching } = usePlaceSuggestions(isTyping ? address : "", search);
  // Places with a missing or blank text are dropped, because the text serves as the row's title
  // and pick trims it.
  const suggestions = places.filter(({ formatted }) => formatted?.trim());

  const type = (text: string) => {
    setTyping(true);
    // typePlace also clears the coordinates, which belonged to the former address.
    form.change(typePlace({ address: text }));
  };
  const pick = ({ formatted, city, lat, lon }: PlaceCompletion) => {
    // Without this the picked address would itself be searched for, and the list would open again.
    setTyping(false);
    // The coordinates are set along with the address in one change. A place without a city leaves
    // the entered city as it is.
    form.change({ address: formatted.trim(), ...(city ? { city } : {}), latitude: lat, longitude: lon });
  };
  return (
    <View>
      <Field
        label={t("portal.channelRoadmapManage.placeholders.address")}
        value={address}
        disabled={form.isSending}
        onChange={type}
      />
      {isSearching && suggestions.length === 0 ? (
        <ActivityIndicator size="small" style={{ marginTop: 10 }} />
      ) : null}
      {suggestions.length > 0 ? (
        <Card style={{ paddingVertical: 4, marginTop: 6, gap: 0 }}>
          {suggestions.map((place) => (
            <Row
              key={place.place_id}
              icon={MapPin}
              title={place.formatted}
              end={<View />}
              onPress={() => pick(place)}
            />
          ))}
        </Card>
      ) : null}
    </View>
  );
}
