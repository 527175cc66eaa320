import { useTranslation } from "core/language/useTranslation";
import type { Form } from "core/ui/FormField";
import { Select } from "core/ui/Select";
import type { ReactNode } from "react";
import { DATING_TRADITIONS, GUNAS, useOptionTitle, YOGA_STYLES } from "./profileOptions";

interface Path {
  madh: string;
  yogaStyle: string;
  guna: string;
}

interface Props {
  form: Form<Path>;
  /** Marks the tradition as optional, and lets the user clear it. */
  isOptional?: boolean;
  /** Further fields about the tradition. */
  children?: ReactNode;
}

/** Spiritual path, a part of the profile, of the role profile and of the dating profile. */
export function PathFields({ form: { values, change }, isOptional, children }: Props) {
  const { t } = useTranslation();
  const texts = isOptional ? "registration" : "dating";
  const titleOf = useOptionTitle();
  return (
    <>
      <Select
        label={t(`${texts}.madh`)}
        value={values.madh}
        options={DATING_TRADITIONS}
        titleOf={titleOf}
        none={isOptional ? t("common.none") : undefined}
        onChange={(madh) => change({ madh })}
        placeholder={t(`${texts}.selectTradition`)}
      />
      {children}
      <Select
        label={t("dating.yogaStyle")}
        value={values.yogaStyle}
        options={YOGA_STYLES}
        titleOf={titleOf}
        onChange={(yogaStyle) => change({ yogaStyle })}
        placeholder={t(`${texts}.selectStyle`)}
      />
      <Select
        label={t("dating.guna")}
        value={values.guna}
        options={GUNAS}
        titleOf={titleOf}
        onChange={(guna) => change({ guna })}
        placeholder={t(`${texts}.selectGuna`)}
      />
    </>
  );
}
