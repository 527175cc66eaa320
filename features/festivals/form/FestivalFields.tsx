/*
 * Shows the festival's part of an ad form and sends each edit to the form as a partial change. The
 * chosen time zone governs both date fields: `moveFestival` returns the zone together with the
 * shifted start and end, so the three change in one step. Switching the end off hides its field
 * but keeps its value, which returns when the switch is turned on again.
 */
import { useTranslation } from "core/language/useTranslation";
import { DateField } from "core/ui/DateField";
import { type Form, FormField } from "core/ui/FormField";
import { Section } from "core/ui/Section";
import { SwitchRow } from "core/ui/SwitchRow";
import { ZoneField } from "core/ui/ZoneField";
import { type FestivalValues, moveFestival } from "./festivalValues";
import { Guests } from "./guests/Guests";

/**
 * Each name is a key of the form's values and also the last part of a translation key, so a new
 * entry needs both.
 */
const lines = ["organizerName", "organizerContact", "venueName", "venueAddress"] as const;

/** Time, place and guests of a festival, in the form of its ad. */
export function FestivalFields({ form }: { form: Form<FestivalValues> }) {
  const { t } = useTranslation();
  // A date field that reports nothing leaves the old moment in place, so the values keep a start
  // and an end. The fault of the end is displayed while the switch is on.
  const { values, change, fault } = form;
  return (
    <Section title={t("ads.festivals.eventBlockTitle")}>
      <ZoneField
        label={t("ads.festivals.timezone")}
        value={values.festivalTimezone}
        onChange={(zone) => change(moveFestival(values, zone))}
      />
      <DateField
        withTime
        zone={values.festivalTimezone}
        label={t("ads.festivals.startAt")}
        value={values.festivalStartAt}
        onChange={(festivalStartAt) => festivalStartAt && change({ festivalStartAt })}
      />
      <SwitchRow
        title={t("ads.festivals.hasEndAt")}
        value={values.hasEnd}
        onChange={(hasEnd) => change({ hasEnd })}
      />
      {values.hasEnd ? (
        <DateField
          withTime
          zone={values.festivalTimezone}
          label={t("ads.festivals.endAt")}
          error={fault?.field === "festivalEndAt" ? fault.message : undefined}
          value={values.festivalEndAt}
          onChange={(festivalEndAt) => festivalEndAt && change({ festivalEndAt })}
        />
      ) : null}
      {lines.map((name) => (
        <FormField
          key={name}
          form={form}
          name={name}
          label={t(`ads.festivals.${name}`)}
          placeholder={t(`ads.festivals.${name}`)}
        />
      ))}
      <Guests form={form} />
    </Section>
  );
}
