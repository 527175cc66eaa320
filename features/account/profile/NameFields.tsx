import { useTranslation } from "core/language/useTranslation";
import { type Form, FormField } from "core/ui/FormField";

interface Names {
  karmicName: string;
  spiritualName: string;
}

interface Props {
  form: Form<Names>;
  /** Decides the label of the name. */
  role: string;
  hasSpiritualName: boolean;
  hint?: string;
}

export function NameFields({ form, role, hasSpiritualName, hint }: Props) {
  const { t } = useTranslation();
  return (
    <>
      <FormField
        form={form}
        name="karmicName"
        label={t(role === "user" ? "registration.name" : "registration.karmicName")}
        placeholder={t("registration.namePlaceholder")}
        autoComplete="name"
        hint={hint}
      />
      {hasSpiritualName ? (
        <FormField
          form={form}
          name="spiritualName"
          label={t("registration.spiritualName")}
          placeholder={t("registration.spiritualNamePlaceholder")}
        />
      ) : null}
    </>
  );
}
