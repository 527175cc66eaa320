import { writeDay } from "core/language/formats";
import { useNow } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { DateField } from "core/ui/DateField";
import { type Form, FormField } from "core/ui/FormField";
import { RadioGroup } from "core/ui/RadioGroup";
import { PathFields } from "./PathFields";
import { DIETS, GENDERS, IDENTITY_OPTIONS, useOptionTitle } from "./profileOptions";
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
  return (
    <PathFields form={form} isOptional>
      <FormField
        form={form}
        name="mentor"
        label={t("registration.mentor")}
        placeholder={t("registration.mentorPlaceholder")}
      />
      <RadioGroup
        label={t("registration.identity")}
        value={form.values.identity}
        options={IDENTITY_OPTIONS}
        titleOf={useOptionTitle()}
        onChange={(identity) => form.change({ identity })}
      />
    </PathFields>
  );
}
