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

interface Fault {
  title: string;
  message: string;
  /** Where it is put right. */
  field?: "email" | "password" | "confirmation";
}

/** What still stands in the way of an account; the first thing that is missing. */
export function findFault(form: AccountForm, t: Translate): Fault | undefined {
  const error = t("common.error");
  const required = t("registration.required");
  if (!form.email || !form.password) {
    const message = t("registration.emailAndPasswordRequired");
    return { title: error, message, field: form.email ? "password" : "email" };
  }
  if (form.password !== form.confirmation) {
    return { title: error, message: t("registration.passwordsDoNotMatch"), field: "confirmation" };
  }
  if (!form.agrees) return { title: required, message: t("registration.agreementRequired") };
  if (!form.hasOpenedTerms) return { title: required, message: t("registration.legalReadTermsRequired") };
  if (!form.hasOpenedPrivacy) return { title: required, message: t("registration.legalReadPrivacyRequired") };
  return undefined;
}
