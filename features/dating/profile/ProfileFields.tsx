/*
 * Supplies the groups of fields that the dating profile editor puts together, with their labels
 * and options. The groups keep no state: they read from the shared form and report a change as a
 * small object with just the field concerned. Text fields take the whole form and a field name
 * instead, so FormField can do the reading and changing itself. Option lists come from
 * profileValues and the account feature, and their values become titles through translation keys.
 */
import { writeDay } from "core/language/formats";
import { useNow } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { CheckGroup } from "core/ui/CheckGroup";
import { DateField } from "core/ui/DateField";
import { type Form, FormField } from "core/ui/FormField";
import { RadioGroup } from "core/ui/RadioGroup";
import { Section } from "core/ui/Section";
import { SwitchRow } from "core/ui/SwitchRow";
import { IDENTITY_OPTIONS, useOptionTitle } from "features/account";
import Clock from "lucide-react-native/icons/clock";
import { PlaceField } from "./PlaceField";
import {
  CHILDREN_INTENTS,
  DATING_ELEMENTS,
  LOVE_LANGUAGES,
  MEETING_PLACE_TYPES,
  type ProfileValues,
} from "./profileValues";

/**
 * The same form goes to every group, so they all edit one set of values and a single save covers
 * them.
 */
interface Props {
  form: Form<ProfileValues>;
}

/**
 * Changes the form value and sends nothing. Like the other fields, the switch takes effect when
 * the editor is saved.
 */
export function EnableCard({ form: { values, change } }: Props) {
  const { t } = useTranslation();
  return (
    <Card style={{ paddingVertical: 6 }}>
      <SwitchRow
        title={t("dating.enableProfile")}
        value={values.datingEnabled}
        onChange={(datingEnabled) => change({ datingEnabled })}
      />
    </Card>
  );
}

/**
 * Questions about the person, answered by choosing from fixed lists. Radio groups hold a single
 * value, check groups an array that is replaced as a whole on each change. Love languages are
 * limited to 2, while meeting preferences have no limit here. A new option in a list also needs a
 * text under the matching translation prefix, such as dating.childrenOptions.
 */
export function PersonFields({ form: { values, change } }: Props) {
  const { t } = useTranslation();
  // Shared by the primary and secondary element, which offer the same list. Nothing here keeps the
  // user from choosing the same element for both.
  const nameElement = (element: (typeof DATING_ELEMENTS)[number]) => t(`dating.elementOptions.${element}`);
  return (
    <>
      <RadioGroup
        label={t("dating.childrenIntent")}
        value={values.childrenIntent}
        options={CHILDREN_INTENTS}
        titleOf={(intent) => t(`dating.childrenOptions.${intent}`)}
        onChange={(childrenIntent) => change({ childrenIntent })}
        solid
      />
      <CheckGroup
        label={t("dating.loveLanguages")}
        values={values.loveLanguages}
        options={LOVE_LANGUAGES}
        titleOf={(language) => t(`dating.loveLanguageOptions.${language}`)}
        onChange={(loveLanguages) => change({ loveLanguages })}
        max={2}
        solid
      />
      <RadioGroup
        label={t("dating.elementalPrimary")}
        value={values.elementalPrimary}
        options={DATING_ELEMENTS}
        titleOf={nameElement}
        onChange={(elementalPrimary) => change({ elementalPrimary })}
        solid
      />
      <RadioGroup
        label={t("dating.elementalSecondary")}
        value={values.elementalSecondary}
        options={DATING_ELEMENTS}
        titleOf={nameElement}
        onChange={(elementalSecondary) => change({ elementalSecondary })}
        solid
      />
      <CheckGroup
        label={t("dating.meetingPreferences")}
        values={values.meetingPreferences}
        options={MEETING_PLACE_TYPES}
        titleOf={(place) => t(`dating.meetingOptions.${place}`)}
        onChange={(meetingPreferences) => change({ meetingPreferences })}
        solid
      />
    </>
  );
}

/** Additional field for users with business plans. */
export function BusinessWish({ form }: Props) {
  // Placed by the editor inside GoalFields as a child, so that component decides where it appears
  // among the goals.
  const { t } = useTranslation();
  return (
    <FormField
      form={form}
      name="lookingForBusiness"
      label={t("dating.lookingForBusiness")}
      placeholder={t("dating.lookingForBusinessPlaceholder")}
      multiline
    />
  );
}

/**
 * Uses the options and titles of the account feature, so the choices read the same here as there.
 * The hook is called directly in the props, which is allowed because this component renders them
 * unconditionally.
 */
export function IdentityField({ form: { values, change } }: Props) {
  const { t } = useTranslation();
  return (
    <RadioGroup
      label={t("dating.identity")}
      value={values.identity}
      options={IDENTITY_OPTIONS}
      titleOf={useOptionTitle()}
      onChange={(identity) => change({ identity })}
      solid
    />
  );
}

/**
 * Groups two free-text fields with the birth details under their own heading. Date, time and place
 * are three separate values, and each can be changed without touching the others.
 */
export function BirthFields({ form }: Props) {
  const { t } = useTranslation();
  // Both forms of access are needed: FormField takes the form with a field name, while the date,
  // time and place fields take a value and a callback.
  const { values, change } = form;
  // Latest day that can be chosen as the date of birth. It is made from the current time with
  // writeDay, to give the date field a day in written form instead of a timestamp.
  const today = writeDay(new Date(useNow()));
  return (
    <>
      <FormField
        form={form}
        name="lookingFor"
        label={t("dating.lookingFor")}
        placeholder={t("dating.lookingForPlaceholder")}
      />
      <FormField
        form={form}
        name="maritalStatus"
        label={t("dating.maritalStatus")}
        placeholder={t("dating.maritalStatusPlaceholder")}
      />
      <Section title={t("dating.astroDetails")}>
        <DateField
          label={t("registration.dob")}
          value={values.dob}
          onChange={(dob) => change({ dob })}
          placeholder={t("dating.selectDate")}
          latest={today}
        />
        <DateField
          label={t("dating.birthTime")}
          value={values.birthTime}
          onChange={(birthTime) => change({ birthTime })}
          placeholder={t("dating.selectTime")}
          icon={Clock}
          isTime
        />
        <PlaceField
          label={t("dating.birthPlace")}
          place={values.birthPlaceLink}
          onChange={(birthPlaceLink) => change({ birthPlaceLink })}
          title={t("dating.birthPlace")}
        />
      </Section>
    </>
  );
}
