import { writeDay } from "core/language/formats";
import { useNow } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { DateField } from "core/ui/DateField";
import { type Form, FormField } from "core/ui/FormField";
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

interface Props {
  form: Form<ProfileValues>;
}

export function BirthdayField({ form: { values, change } }: Props) {
  const { t } = useTranslation();
  const today = writeDay(new Date(useNow()));
  return (
    <DateField
      label={t("registration.dob")}
      value={values.dob}
      onChange={(dob) => change({ dob })}
      latest={today}
    />
  );
}

export function GenderField({ form: { values, change } }: Props) {
  const { t } = useTranslation();
  return (
    <RadioGroup
      label={t("registration.gender")}
      value={values.gender}
      options={GENDERS}
      titleOf={useOptionTitle()}
      onChange={(gender) => change({ gender })}
    />
  );
}

export function DietField({ form: { values, change } }: Props) {
  const { t } = useTranslation();
  return (
    <RadioGroup
      label={t("registration.diet")}
      value={values.diet}
      options={DIETS}
      titleOf={useOptionTitle()}
      onChange={(diet) => change({ diet })}
    />
  );
}

export function SpiritualFields({ form }: Props) {
  const { t } = useTranslation();
  const { values, change } = form;
  const titleOf = useOptionTitle();
  return (
    <>
      <Select
        label={t("registration.madh")}
        value={values.madh}
        options={DATING_TRADITIONS}
        titleOf={titleOf}
        none={t("common.none")}
        onChange={(madh) => change({ madh })}
        placeholder={t("registration.selectTradition")}
      />
      <FormField
        form={form}
        name="mentor"
        label={t("registration.mentor")}
        placeholder={t("registration.mentorPlaceholder")}
      />
      <RadioGroup
        label={t("registration.identity")}
        value={values.identity}
        options={IDENTITY_OPTIONS}
        titleOf={titleOf}
        onChange={(identity) => change({ identity })}
      />
      <Select
        label={t("dating.yogaStyle")}
        value={values.yogaStyle}
        options={YOGA_STYLES}
        titleOf={titleOf}
        onChange={(yogaStyle) => change({ yogaStyle })}
        placeholder={t("registration.selectYogaStyle")}
      />
      <Select
        label={t("dating.guna")}
        value={values.guna}
        options={GUNAS}
        titleOf={titleOf}
        onChange={(guna) => change({ guna })}
        placeholder={t("registration.selectGuna")}
      />
    </>
  );
}
