import { writeDay } from "core/language/formats";
import { useNow } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { CheckGroup } from "core/ui/CheckGroup";
import { DateField } from "core/ui/DateField";
import { Field } from "core/ui/Field";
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

/** The form that a group of fields is part of. */
interface Props {
  values: ProfileValues;
  onChange: (changes: Partial<ProfileValues>) => void;
}

export function EnableCard({ values, onChange }: Props) {
  const { t } = useTranslation();
  return (
    <Card style={{ paddingVertical: 6 }}>
      <SwitchRow
        title={t("dating.enableProfile")}
        value={values.datingEnabled}
        onChange={(datingEnabled) => onChange({ datingEnabled })}
      />
    </Card>
  );
}

export function PersonFields({ values, onChange }: Props) {
  const { t } = useTranslation();
  const nameElement = (element: (typeof DATING_ELEMENTS)[number]) => t(`dating.elementOptions.${element}`);
  return (
    <>
      <RadioGroup
        label={t("dating.childrenIntent")}
        value={values.childrenIntent}
        options={CHILDREN_INTENTS}
        titleOf={(intent) => t(`dating.childrenOptions.${intent}`)}
        onChange={(childrenIntent) => onChange({ childrenIntent })}
        solid
      />
      <CheckGroup
        label={t("dating.loveLanguages")}
        values={values.loveLanguages}
        options={LOVE_LANGUAGES}
        titleOf={(language) => t(`dating.loveLanguageOptions.${language}`)}
        onChange={(loveLanguages) => onChange({ loveLanguages })}
        most={2}
        solid
      />
      <RadioGroup
        label={t("dating.elementalPrimary")}
        value={values.elementalPrimary}
        options={DATING_ELEMENTS}
        titleOf={nameElement}
        onChange={(elementalPrimary) => onChange({ elementalPrimary })}
        solid
      />
      <RadioGroup
        label={t("dating.elementalSecondary")}
        value={values.elementalSecondary}
        options={DATING_ELEMENTS}
        titleOf={nameElement}
        onChange={(elementalSecondary) => onChange({ elementalSecondary })}
        solid
      />
      <CheckGroup
        label={t("dating.meetingPreferences")}
        values={values.meetingPreferences}
        options={MEETING_PLACE_TYPES}
        titleOf={(place) => t(`dating.meetingOptions.${place}`)}
        onChange={(meetingPreferences) => onChange({ meetingPreferences })}
        solid
      />
    </>
  );
}

/** Beside what people with business plans tell in their profile. */
export function BusinessWish({ values, onChange }: Props) {
  const { t } = useTranslation();
  return (
    <Field
      label={t("dating.lookingForBusiness")}
      value={values.lookingForBusiness}
      onChange={(lookingForBusiness) => onChange({ lookingForBusiness })}
      placeholder={t("dating.lookingForBusinessPlaceholder")}
      multiline
    />
  );
}

export function IdentityField({ values, onChange }: Props) {
  const { t } = useTranslation();
  return (
    <RadioGroup
      label={t("dating.identity")}
      value={values.identity}
      options={IDENTITY_OPTIONS}
      titleOf={useOptionTitle()}
      onChange={(identity) => onChange({ identity })}
      solid
    />
  );
}

export function BirthFields({ values, onChange }: Props) {
  const { t } = useTranslation();
  const today = writeDay(new Date(useNow()));
  return (
    <>
      <Field
        label={t("dating.lookingFor")}
        value={values.lookingFor}
        onChange={(lookingFor) => onChange({ lookingFor })}
        placeholder={t("dating.lookingForPlaceholder")}
      />
      <Field
        label={t("dating.maritalStatus")}
        value={values.maritalStatus}
        onChange={(maritalStatus) => onChange({ maritalStatus })}
        placeholder={t("dating.maritalStatusPlaceholder")}
      />
      <Section title={t("dating.astroDetails")}>
        <DateField
          label={t("registration.dob")}
          value={values.dob}
          onChange={(dob) => onChange({ dob })}
          placeholder={t("dating.selectDate")}
          latest={today}
        />
        <DateField
          label={t("dating.birthTime")}
          value={values.birthTime}
          onChange={(birthTime) => onChange({ birthTime })}
          placeholder={t("dating.selectTime")}
          icon={Clock}
          isTime
        />
        <PlaceField
          label={t("dating.birthPlace")}
          place={values.birthPlaceLink}
          onChange={({ name }) => onChange({ birthPlaceLink: name })}
          title={t("dating.birthPlace")}
        />
      </Section>
    </>
  );
}
