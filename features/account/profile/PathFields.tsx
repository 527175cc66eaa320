import { useTranslation } from "core/language/useTranslation";
import type { Form } from "core/ui/FormField";
import { Select } from "core/ui/Select";
import { DATING_TRADITIONS, GUNAS, useOptionTitle, YOGA_STYLES } from "./profileOptions";

interface Path {
  madh: string;
  yogaStyle: string;
  guna: string;
}

/** The spiritual path, as people tell it in their profile and in the union. */
export function PathFields({ form: { values, change } }: { form: Form<Path> }) {
  const { t } = useTranslation();
  const titleOf = useOptionTitle();
  return (
    <>
      <Select
        label={t("dating.madh")}
        value={values.madh}
        options={DATING_TRADITIONS}
        titleOf={titleOf}
        onChange={(madh) => change({ madh })}
        placeholder={t("dating.selectTradition")}
      />
      <Select
        label={t("dating.yogaStyle")}
        value={values.yogaStyle}
        options={YOGA_STYLES}
        titleOf={titleOf}
        onChange={(yogaStyle) => change({ yogaStyle })}
        placeholder={t("dating.selectStyle")}
      />
      <Select
        label={t("dating.guna")}
        value={values.guna}
        options={GUNAS}
        titleOf={titleOf}
        onChange={(guna) => change({ guna })}
        placeholder={t("dating.selectGuna")}
      />
    </>
  );
}
