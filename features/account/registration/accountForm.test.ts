import { getTranslation } from "core/language/useTranslation";
import { findFault } from "./accountForm";

const { t } = getTranslation("ru");
const form = {
  email: "not an address",
  password: "1",
  confirmation: "1",
  inviteCode: "",
  agrees: true,
  hasOpenedTerms: true,
  hasOpenedPrivacy: true,
};

test.each([
  [{}, undefined],
  [{ email: "", confirmation: "2", agrees: false }, t("registration.emailAndPasswordRequired")],
  [{ confirmation: "1 ", agrees: false }, t("registration.passwordsDoNotMatch")],
  [{ agrees: false, hasOpenedTerms: false }, t("registration.agreementRequired")],
  [{ hasOpenedTerms: false, hasOpenedPrivacy: false }, t("registration.legalReadTermsRequired")],
  [{ hasOpenedPrivacy: false }, t("registration.legalReadPrivacyRequired")],
])("a form with %j is told: %s", (changes, message) => {
  expect(findFault({ ...form, ...changes }, t)?.message).toBe(message);
});
