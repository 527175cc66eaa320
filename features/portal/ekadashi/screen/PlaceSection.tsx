/*
 * Form for the city, country and time zone of the calendar, with a button that takes them from the
 * device's position where that is offered. It shows the merged preference of useChoices, and edits
 * go back through changePlace, which only changes local state. Refreshing is left to the caller.
 */
import { useTranslation } from "core/language/useTranslation";
import { usePlaceText } from "core/location/usePlaceText";
import { useAction } from "core/query/useAction";
import { Button } from "core/ui/Button";
import { Field } from "core/ui/Field";
import { showFailure } from "core/ui/showFailure";
import { ZoneField } from "core/ui/ZoneField";
import LocateFixed from "lucide-react-native/icons/locate-fixed";
import MapPin from "lucide-react-native/icons/map-pin";
import { Section } from "./Section";
import type { Choices } from "./useChoices";

interface Props {
  choices: Choices;
  onRefresh: () => void;
}

/** Fasts start at sunrise, so they depend on the place. */
export function PlaceSection({ choices, onRefresh }: Props) {
  const { t } = useTranslation();
  const { preference, changePlace, moveHere } = choices;
  const { organizationId, city, country, timezone } = preference;
  // Each field passes only its own key. changePlace merges it into the earlier changes, so typing
  // a city keeps a country that was typed before.
  const cityField = usePlaceText(city, (city) => changePlace({ city }));
  const countryField = usePlaceText(country, (country) => changePlace({ country }));
  // moveHere can fail before the place changes, when no place name is found, or after it, when
  // saving is refused. Both cases end in the same message.
  const locate = useAction(moveHere, {
    whileOpen: true,
    onFailure: (error) => showFailure(error, "portal.ekadashiCalendar.alerts.locationFailed"),
  });
  // The position button needs an empty city. It goes away once moveHere finds one, but stays if
  // only a country was found.
  return (
    <Section title={t("portal.ekadashiCalendar.locationTitle")} icon={MapPin}>
      {!city && organizationId === "iskcon" ? (
        <Button
          kind="secondary"
          icon={LocateFixed}
          title={locate.isRunning ? t("common.loading") : t("portal.ekadashiCalendar.useCurrentLocation")}
          busy={locate.isRunning}
          onPress={locate.run}
        />
      ) : null}
      <Field
        label={t("portal.ekadashiCalendar.cityPlaceholder")}
        value={cityField.text}
        onChange={cityField.type}
      />
      <Field
        label={t("portal.ekadashiCalendar.countryPlaceholder")}
        value={countryField.text}
        onChange={countryField.type}
      />
      <ZoneField
        label={t("portal.ekadashiCalendar.timezonePlaceholder")}
        value={timezone}
        onChange={(zone) => changePlace({ timezone: zone })}
      />
      <Button title={t("portal.ekadashiCalendar.refreshCalendar")} onPress={onRefresh} />
    </Section>
  );
}
