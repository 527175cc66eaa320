import type { Translate } from "core/language/useTranslation";

export interface AccountForm {
  email: string;
  password: string;
  confirmation: string;
  inviteCode: string;
  agrees: boolean;
  hasOpenedTerms: boolean;
  hasOpenedPrivacy: boolean;
}

/** What still stands in the way of an account; the first thing that is missing. */
export function findFault(form: AccountForm, t: Translate): { title: string; message: string } | undefined {
  const error = t("common.error");
  const required = t("registration.required");
  if (!form.email || !form.password) {
    return { title: error, message: t("registration.emailAndPasswordRequired") };
  }
  if (form.password !== form.confirmation) {
    return { title: error, message: t("registration.passwordsDoNotMatch") };
  }
  if (!form.agrees) return { title: required, message: t("registration.agreementRequired") };
  if (!form.hasOpenedTerms) return { title: required, message: t("registration.legalReadTermsRequired") };
  if (!form.hasOpenedPrivacy) return { title: required, message: t("registration.legalReadPrivacyRequired") };
  return undefined;
}
