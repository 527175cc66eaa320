/*
 * Asks before a change of role that would clear filled profile fields. The values are examined
 * when the returned function is called, and its promise tells whether the change may go on.
 */
import { useTranslation } from "core/language/useTranslation";
import { resolvePortalRole } from "core/theme/roleThemes";
import { dialog } from "core/ui/dialog";
import { useRoleTexts } from "../roles/roleOptions";
import { daysBetweenRoles } from "./profileFailures";
import { useOptionTitle } from "./profileOptions";
import { findLost, type ProfileValues } from "./profileValues";

/**
 * Needs a key for each field that findLost can return: a field newly hidden from some role needs a
 * name here, too.
 */
const names = {
  spiritualName: "registration.spiritualName",
  madh: "dating.tradition",
  mentor: "registration.mentor",
  identity: "registration.identity",
  yogaStyle: "dating.yogaStyle",
  guna: "dating.guna",
  diet: "registration.diet",
} as const;

/** Returns a function that asks for confirmation if a change to this role would clear filled fields, and lists them. */
export function useLossQuestion(role: string): (values: ProfileValues) => Promise<boolean> {
  const { t } = useTranslation();
  const titleOf = useOptionTitle();
  const textsOf = useRoleTexts();
  return async (values) => {
    // Values without a translation, such as a mentor's name, are listed as they were typed.
    const lost = findLost(values, role).map((field) => `${t(names[field])}: ${titleOf(values[field])}`);
    // Nothing would be lost, so the change goes on without a dialog.
    if (lost.length === 0) return true;
    return dialog.confirm({
      title: t("profile.roleLoss.title", { role: textsOf(resolvePortalRole(role)).title }),
      message: t("profile.roleLoss.message", { lost: lost.join("\n"), days: daysBetweenRoles }),
      yes: t("settings.changeRole"),
      danger: true,
    });
  };
}
