import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { CheckGroup } from "core/ui/CheckGroup";
import { type Form, FormField } from "core/ui/FormField";
import { Text } from "core/ui/Text";
import type { ReactNode } from "react";
import { DATING_INTENTIONS } from "./profileOptions";

interface Goals {
  intentions: string[];
  skills: string;
  industry: string;
}

interface Props {
  form: Form<Goals>;
  /** Additional fields for users who look for business partners. */
  children?: ReactNode;
}

/** What the user looks for in others, a part of the profile and of the dating profile. */
export function GoalFields({ form, children }: Props) {
  const { t } = useTranslation();
  const { values, change } = form;
  return (
    <>
      <CheckGroup
        label={t("dating.goals")}
        values={values.intentions}
        options={DATING_INTENTIONS}
        titleOf={(intention) => t(`dating.intentions.${intention}`)}
        onChange={(intentions) => change({ intentions })}
        solid
      />
      {values.intentions.includes("business") ? (
        <Card style={{ gap: 14 }}>
          <Text kind="heading">{t("dating.businessProfile")}</Text>
          <FormField
            form={form}
            name="skills"
            label={t("dating.skills")}
            placeholder={t("dating.skillsPlaceholder")}
          />
          <FormField
            form={form}
            name="industry"
            label={t("dating.industry")}
            placeholder={t("dating.industryPlaceholder")}
          />
          {children}
        </Card>
      ) : null}
    </>
  );
}
