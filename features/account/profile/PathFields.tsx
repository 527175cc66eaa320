import { useTranslation } from "core/language/useTranslation";
import { Select } from "core/ui/Select";
import { DATING_TRADITIONS, GUNAS, useOptionTitle, YOGA_STYLES } from "./profileOptions";

interface Path {
  madh: string;
  yogaStyle: string;
  guna: string;
}

interface Props {
  values: Path;
  onChange: (changes: Partial<Path>) => void;
}

/** The spiritual path, as people tell it in their profile and in the union. */
export function PathFields({ values, onChange }: Props) {
  const { t } = useTranslation();
  const titleOf = useOptionTitle();
  return (
    <>
      <Select
        label={t("dating.madh")}
        value={values.madh}
        options={DATING_TRADITIONS}
        titleOf={titleOf}
        onChange={(madh) => onChange({ madh })}
        placeholder={t("dating.selectTradition")}
      />
      <Select
        label={t("dating.yogaStyle")}
        value={values.yogaStyle}
        options={YOGA_STYLES}
        titleOf={titleOf}
        onChange={(yogaStyle) => onChange({ yogaStyle })}
        placeholder={t("dating.selectStyle")}
      />
      <Select
        label={t("dating.guna")}
        value={values.guna}
        options={GUNAS}
        titleOf={titleOf}
        onChange={(guna) => onChange({ guna })}
        placeholder={t("dating.selectGuna")}
      />
    </>
  );
}
