import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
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

/** Fasts begin with the sunrise, so they depend on where one is. */
export function PlaceSection({ choices, onRefresh }: Props) {
  const { t } = useTranslation();
  const names = usePlaceNames();
  const { preference, changePlace, moveHere } = choices;
  const { organizationId, city, country, timezone } = preference;
  const locate = useAction(moveHere, {
    whileOpen: true,
    onFailure: (error) => showFailure(error, "portal.ekadashiCalendar.alerts.locationFailed"),
  });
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
        value={names.city(city)}
        onChange={(text) => changePlace({ city: names.keep(text) })}
      />
      <Field
        label={t("portal.ekadashiCalendar.countryPlaceholder")}
        value={names.country(country)}
        onChange={(text) => changePlace({ country: names.keep(text) })}
      />
      <ZoneField
        label={t("portal.ekadashiCalendar.timezonePlaceholder")}
        value={timezone}
        onChange={(zone) => changePlace({ timezone: zone })}
      />
      <Button kind="role" title={t("portal.ekadashiCalendar.refreshCalendar")} onPress={onRefresh} />
    </Section>
  );
}
