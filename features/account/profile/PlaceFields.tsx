import { useTranslation } from "core/language/useTranslation";
import type { DetectedPlace } from "core/location/detectPlace";
import { usePlaceNames } from "core/location/placeNames";
import { useCities, useLocation } from "core/location/useLocation";
import { useAction } from "core/query/useAction";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import { Field } from "core/ui/Field";
import type { Form } from "core/ui/FormField";
import { IconButton } from "core/ui/IconButton";
import { Select } from "core/ui/Select";
import { showProblem } from "core/ui/showProblem";
import Check from "lucide-react-native/icons/check";
import LocateFixed from "lucide-react-native/icons/locate-fixed";
import Pencil from "lucide-react-native/icons/pencil";
import { useState } from "react";
import { StyleSheet, View } from "react-native";

interface Place {
  country: string;
  city: string;
}

interface Props {
  form: Form<Place>;
  /** Fills in the capital when another country is chosen. */
  suggestCapital?: boolean;
}

/** Place of residence: a country with a listed or typed city, or both from the device's position. */
export function PlaceFields({ form: { values, change }, suggestCapital }: Props) {
  const { t } = useTranslation();
  const { country, city } = values;
  const names = usePlaceNames();
  const { countriesData, loadingCountries, autoDetectLocation } = useLocation();

  const chooseCountry = (name: string) => {
    const chosen = countriesData.find((entry) => entry.name.common === name);
    change({ country: name, city: (suggestCapital && chosen?.capital[0]) || "" });
  };

  const showPlace = (place?: DetectedPlace) => {
    if (!place) {
      return showProblem(t("registration.locationDetectionFailed"));
    }
    const isSameCountry = place.country === country;
    change({ country: place.country, city: place.city || (isSameCountry ? city : "") });
    const found = names.place(place);
    return dialog.alert({
      title: t("common.success"),
      message: `${t("registration.locationDetected")}: ${found}`,
    });
  };
  const detect = useAction(autoDetectLocation, { whileOpen: true, onSuccess: showPlace });

  return (
    <>
      <Select
        label={t("registration.country")}
        value={country}
        options={names.inOrder(countriesData.map((entry) => entry.name.common))}
        titleOf={names.country}
        onChange={chooseCountry}
        placeholder={t(loadingCountries ? "registration.loadingCountries" : "registration.selectCountry")}
        emptyText={t(
          loadingCountries ? "registration.loadingCountriesWait" : "registration.noCountriesAvailable",
        )}
        busy={loadingCountries}
      />
      <Button
        kind="secondary"
        icon={LocateFixed}
        title={t("registration.detectLocation")}
        onPress={detect.run}
        busy={detect.isRunning}
      />
      <CityField country={country} city={city} onChange={(name) => change({ city: name })} />
    </>
  );
}

interface CityProps extends Place {
  onChange: (city: string) => void;
}

function CityField({ country, city, onChange }: CityProps) {
  const { t } = useTranslation();
  const names = usePlaceNames();
  const cities = useCities(country);
  const [isTyping, setTyping] = useState(false);
  return (
    <View style={styles.line}>
      <View style={styles.field}>
        {isTyping ? (
          <Field
            label={t("registration.city")}
            value={city}
            onChange={onChange}
            placeholder={t("registration.enterCityName")}
            autoFocus
          />
        ) : (
          <Select
            label={t("registration.city")}
            value={city}
            options={names.inOrder(cities.data)}
            titleOf={names.city}
            onChange={onChange}
            placeholder={t(country ? "registration.selectCity" : "registration.selectCountry")}
            none={t("common.clear")}
            emptyText={t(cities.isLoading ? "registration.loadingCities" : "registration.enterCityName")}
            disabled={!country && !city}
          />
        )}
      </View>
      {/* Also shown without a country: only some are listed while the place service can't be reached. */}
      <View style={styles.button}>
        <IconButton
          icon={isTyping ? Check : Pencil}
          label={t(isTyping ? "common.done" : "registration.enterCityName")}
          onPress={() => setTyping(!isTyping)}
          filled
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "flex-end", gap: 8 },
  field: { flex: 1 },
  // Centred on the field, whose label is above it.
  button: { height: 52, justifyContent: "center" },
});
