import { useTranslation } from "core/language/useTranslation";
import { type Form, FormField } from "core/ui/FormField";

interface About {
  bio: string;
  interests: string;
}

/** Self-description, a part of the profile and of the dating profile. */
export function AboutFields({ form }: { form: Form<About> }) {
  const { t } = useTranslation();
  return (
    <>
      <FormField
        form={form}
        name="bio"
        label={t("dating.bio")}
        placeholder={t("dating.bioPlaceholder")}
        multiline
      />
      <FormField
        form={form}
        name="interests"
        label={t("dating.interests")}
        placeholder={t("dating.interestsPlaceholder")}
        multiline
        isLow
      />
    </>
  );
}
