/*
 * Checks which web address each document gets, with build values that are set, padded with spaces,
 * missing or the word "null".
 */
import { getLegalDocumentUrl } from "./legalAddresses";

jest.mock("platform/buildValues", () => ({
  buildValue: (name: string) =>
    ({ WEB_SITE_URL: "https://site.test", TERMS_URL_RU: " https://law.test/ru ", TERMS_URL_EN: "null" })[
      name
    ],
}));

// The rows cover a regional code, an unsupported language, a padded code in capitals, no language,
// and the page that ignores the language.
test.each([
  ["terms", "ru-RU", "https://law.test/ru"],
  ["terms", "de", "https://site.test/terms?lang=en"],
  ["privacy", " HI ", "https://site.test/privacy?lang=hi"],
  ["privacy", undefined, "https://site.test/privacy?lang=en"],
  ["account-deletion", "ru", "https://site.test/delete-account"],
] as const)("%s in %s has the address %s", (type, language, address) => {
  expect(getLegalDocumentUrl(type, language)).toBe(address);
});
