import { useTranslation } from "core/language/useTranslation";
import { Field } from "core/ui/Field";

interface About {
  bio: string;
  interests: string;
}

interface Props {
  values: About;
  onChange: (changes: Partial<About>) => void;
}

/** What people say about themselves, in their profile and in the union. */
export function AboutFields({ values, onChange }: Props) {
  const { t } = useTranslation();
  return (
    <>
      <Field
        label={t("dating.bio")}
        value={values.bio}
        onChange={(bio) => onChange({ bio })}
        placeholder={t("dating.bioPlaceholder")}
        multiline
      />
      <Field
        label={t("dating.interests")}
        value={values.interests}
        onChange={(interests) => onChange({ interests })}
        placeholder={t("dating.interestsPlaceholder")}
        multiline
        isLow
      />
    </>
  );
}
