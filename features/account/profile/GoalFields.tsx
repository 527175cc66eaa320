import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { CheckGroup } from "core/ui/CheckGroup";
import { Field } from "core/ui/Field";
import { Text } from "core/ui/Text";
import type { ReactNode } from "react";
import { DATING_INTENTIONS } from "./profileOptions";

interface Goals {
  intentions: string[];
  skills: string;
  industry: string;
}

interface Props {
  values: Goals;
  onChange: (changes: Partial<Goals>) => void;
  /** What else is asked of those who look for business partners. */
  children?: ReactNode;
}

/** What people hope to find in others, in their profile and in the union. */
export function GoalFields({ values, onChange, children }: Props) {
  const { t } = useTranslation();
  return (
    <>
      <CheckGroup
        label={t("dating.goals")}
        values={values.intentions}
        options={DATING_INTENTIONS}
        titleOf={(intention) => t(`dating.intentions.${intention}`)}
        onChange={(intentions) => onChange({ intentions })}
        solid
      />
      {values.intentions.includes("business") ? (
        <Card style={{ gap: 14 }}>
          <Text kind="heading">{t("dating.businessProfile")}</Text>
          <Field
            label={t("dating.skills")}
            value={values.skills}
            onChange={(skills) => onChange({ skills })}
            placeholder={t("dating.skillsPlaceholder")}
          />
          <Field
            label={t("dating.industry")}
            value={values.industry}
            onChange={(industry) => onChange({ industry })}
            placeholder={t("dating.industryPlaceholder")}
          />
          {children}
        </Card>
      ) : null}
    </>
  );
}
