/*
 * Draws the festival's part of the ad form: start, optional end, time zone, organizer, venue and
 * guests. It has no state, as everything is kept in the values of the form passed in. Switching
 * the end off hides its date but doesn't clear it, so it is there again when switched back on.
 */
import { useTranslation } from "core/language/useTranslation";
import { DateField } from "core/ui/DateField";
import { type Form, FormField } from "core/ui/FormField";
import { Section } from "core/ui/Section";
import { SwitchRow } from "core/ui/SwitchRow";
import type { AdValues } from "./adValues";
import { Guests } from "./guests/Guests";

/**
 * Each name is both a field of AdValues and the end of a translation key under ads.festivals, so a
 * new line needs the two.
 */
const lines = ["organizerName", "organizerContact", "venueName", "venueAddress"] as const;

/** When and where one celebrates, and who comes. */
export function FestivalFields({ form }: { form: Form<AdValues> }) {
  const { t } = useTranslation();
  // The date fields pass a change on only if there is a date, so neither start nor end can be
  // cleared here. The end's fault is picked out by hand because DateField isn't given the form, as
  // FormField is.
  const { values, change, fault } = form;
  return (
    <Section title={t("ads.festivals.eventBlockTitle")}>
      <DateField
        withTime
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
          label={t("ads.festivals.endAt")}
          error={fault?.field === "festivalEndAt" ? t(fault.text) : undefined}
          value={values.festivalEndAt}
          onChange={(festivalEndAt) => festivalEndAt && change({ festivalEndAt })}
        />
      ) : null}
      <FormField
        form={form}
        name="festivalTimezone"
        label={t("ads.festivals.timezone")}
        placeholder="Europe/Moscow"
        autoCapitalize="none"
        maxLength={100}
      />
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
