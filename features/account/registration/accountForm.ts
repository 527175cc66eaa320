/*
 * Validates the sign-up form rule by rule and stops at the first failure, so that the user gets a
 * single error, tied to the field that caused it. The order runs from the address over the
 * passwords to the consent.
 */
import type { Fault } from "core/ui/FormField";

export interface AccountForm {
  email: string;
  password: string;
  confirmation: string;
  inviteCode: string;
  agrees: boolean;
  hasOpenedTerms: boolean;
  hasOpenedPrivacy: boolean;
}

/** Returns the first error that prevents creating the account. */
export function findFault(form: AccountForm): Fault<AccountForm> | undefined {
  const title = "registration.required";
  if (!form.email) return { field: "email", text: "registration.emailAndPasswordRequired" };
  if (!isAddress(form.email)) return { field: "email", text: "registration.emailFault" };
  if (!form.password) return { field: "password", text: "registration.emailAndPasswordRequired" };
  // Compared untrimmed, so "1" and "1 " differ.
  if (form.password !== form.confirmation)
    return { field: "confirmation", text: "registration.passwordsDoNotMatch" };
  if (!form.agrees) return { field: "agrees", title, text: "registration.agreementRequired" };
  if (!form.hasOpenedTerms)
    return { field: "hasOpenedTerms", title, text: "registration.legalReadTermsRequired" };
  if (!form.hasOpenedPrivacy)
    return { field: "hasOpenedPrivacy", title, text: "registration.legalReadPrivacyRequired" };
  return undefined;
}

/**
 * Trims for the test only, the form keeps its spaces. "anna@mail,ru" fails because no dot follows
 * the @.
 */
const isAddress = (email: string) => /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email.trim());
