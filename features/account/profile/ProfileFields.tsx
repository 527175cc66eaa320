import { writeDay } from "core/language/formats";
import { useNow } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { DateField } from "core/ui/DateField";
import { Field } from "core/ui/Field";
import { RadioGroup } from "core/ui/RadioGroup";
import { Select } from "core/ui/Select";
import {
  DATING_TRADITIONS,
  DIETS,
  GENDERS,
  GUNAS,
  IDENTITY_OPTIONS,
  useOptionTitle,
  YOGA_STYLES,
} from "./profileOptions";
import type { ProfileValues } from "./profileValues";

/** The form that a group of fields is part of. */
interface Props {
  values: ProfileValues;
  onChange: (changes: Partial<ProfileValues>) => void;
}

export function BirthdayField({ values, onChange }: Props) {
  const { t } = useTranslation();
  const today = writeDay(new Date(useNow()));
  return (
    <DateField
      label={t("registration.dob")}
      value={values.dob}
      onChange={(dob) => onChange({ dob })}
      latest={today}
    />
  );
}

export function GenderField({ values, onChange }: Props) {
  const { t } = useTranslation();
  return (
    <RadioGroup
      label={t("registration.gender")}
      value={values.gender}
      options={GENDERS}
      titleOf={useOptionTitle()}
      onChange={(gender) => onChange({ gender })}
    />
  );
}

export function DietField({ values, onChange }: Props) {
  const { t } = useTranslation();
  return (
    <RadioGroup
      label={t("registration.diet")}
      value={values.diet}
      options={DIETS}
      titleOf={useOptionTitle()}
      onChange={(diet) => onChange({ diet })}
    />
  );
}

export function SpiritualFields({ values, onChange }: Props) {
  const { t } = useTranslation();
  const titleOf = useOptionTitle();
  return (
    <>
      <Select
        label={t("registration.madh")}
        value={values.madh}
        options={DATING_TRADITIONS}
        titleOf={titleOf}
        none={t("common.none")}
        onChange={(madh) => onChange({ madh })}
        placeholder={t("registration.selectTradition")}
      />
      <Field
        label={t("registration.mentor")}
        value={values.mentor}
        onChange={(mentor) => onChange({ mentor })}
        placeholder={t("registration.mentorPlaceholder")}
      />
      <RadioGroup
        label={t("registration.identity")}
        value={values.identity}
        options={IDENTITY_OPTIONS}
        titleOf={titleOf}
        onChange={(identity) => onChange({ identity })}
      />
      <Select
        label={t("dating.yogaStyle")}
        value={values.yogaStyle}
        options={YOGA_STYLES}
        titleOf={titleOf}
        onChange={(yogaStyle) => onChange({ yogaStyle })}
        placeholder={t("registration.selectYogaStyle")}
      />
      <Select
        label={t("dating.guna")}
        value={values.guna}
        options={GUNAS}
        titleOf={titleOf}
        onChange={(guna) => onChange({ guna })}
        placeholder={t("registration.selectGuna")}
      />
    </>
  );
}
