import { useTranslation } from "core/language/useTranslation";
import { Field } from "core/ui/Field";

interface Names {
  karmicName: string;
  spiritualName: string;
}

interface Props {
  values: Names;
  onChange: (changes: Partial<Names>) => void;
  /** Decides what the first name is called. */
  role: string;
  hasSpiritualName: boolean;
  hint?: string;
  error?: string;
}

export function NameFields({ values, onChange, role, hasSpiritualName, hint, error }: Props) {
  const { t } = useTranslation();
  return (
    <>
      <Field
        label={t(role === "user" ? "registration.name" : "registration.karmicName")}
        value={values.karmicName}
        onChange={(karmicName) => onChange({ karmicName })}
        placeholder={t("registration.namePlaceholder")}
        autoComplete="name"
        hint={hint}
        error={error}
      />
      {hasSpiritualName ? (
        <Field
          label={t("registration.spiritualName")}
          value={values.spiritualName}
          onChange={(spiritualName) => onChange({ spiritualName })}
          placeholder={t("registration.spiritualNamePlaceholder")}
        />
      ) : null}
    </>
  );
}
