/*
 * Checks which error `findFault` reports first: each row changes a valid form, and where several
 * things are wrong at once, only the named message may win.
 */
import { findFault } from "./accountForm";

/**
 * Passes as it stands: the address is trimmed for the check, and one character is enough for a
 * password.
 */
const form = {
  email: " anna@mail.ru ",
  password: "1",
  confirmation: "1",
  inviteCode: "",
  agrees: true,
  hasOpenedTerms: true,
  hasOpenedPrivacy: true,
};

test.each([
  [{}, undefined],
  [{ email: "", confirmation: "2", agrees: false }, "registration.emailAndPasswordRequired"],
  [{ email: "anna@mail,ru", password: "" }, "registration.emailFault"],
  [{ confirmation: "1 ", agrees: false }, "registration.passwordsDoNotMatch"],
  [{ agrees: false, hasOpenedTerms: false }, "registration.agreementRequired"],
  [{ hasOpenedTerms: false, hasOpenedPrivacy: false }, "registration.legalReadTermsRequired"],
  [{ hasOpenedPrivacy: false }, "registration.legalReadPrivacyRequired"],
])("for a form with %j, the first error is: %s", (changes, message) => {
  expect(findFault({ ...form, ...changes })?.text).toBe(message);
});
