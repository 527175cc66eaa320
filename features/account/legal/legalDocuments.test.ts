/*
 * Checks the built-in documents and the configuration that fills them. The first test compares the
 * translations with each other, the next two look at finished texts, and the last two cover
 * incomplete server responses and a failed request. The expected values come mostly from the
 * defaults, so they follow a change of the build values.
 */
import { DEFAULT_LEGAL_RUNTIME_CONFIG, normalizeLegalRuntimeConfig } from "./legalConfig";
import { legalConfigService } from "./legalConfigService";
import { getLocalLegalDocument, LOCAL_LEGAL_DOCUMENTS } from "./legalDocuments";

const defaults = DEFAULT_LEGAL_RUNTIME_CONFIG;

test("the languages of a document have the same sections, paragraphs and placeholders", () => {
  for (const { en, ...others } of Object.values(LOCAL_LEGAL_DOCUMENTS)) {
    // Reduces a document to what translations must share. Placeholders are collected per section
    // and sorted, because word order differs between languages.
    const outline = ({ sections }: typeof en) =>
      sections.map(({ title, paragraphs }, i) => ({
        isNumbered: title.startsWith(`${i + 1}. `),
        length: paragraphs.length,
        placeholders: paragraphs.flatMap((text) => text.match(/\{\{\w+\}\}/g) ?? []).sort(),
      }));
    // Also fixes the order of the keys, and fails if a translation is missing, which the loop
    // below would not notice.
    expect(Object.keys(others)).toEqual(["ru", "hi"]);
    for (const other of Object.values(others)) expect(outline(other)).toEqual(outline(en));
    // Checking English is enough, since the other outlines were just found equal to it.
    expect(outline(en).every(({ isNumbered }) => isNumbered)).toBe(true);
  }
});

test("fills in every placeholder, and falls back to English", () => {
  const types = ["privacy", "terms", "account-deletion"] as const;
  // German has no translation, so this covers the English fallback for the text as well as for the
  // operator's name.
  const texts = types.map((type) => JSON.stringify(getLocalLegalDocument(type, "de"))).join();
  expect(texts).not.toContain("{{");
  for (const fact of [
    ": Private individual.",
    defaults.supportEmail,
    defaults.privacyEmail,
    defaults.legalEmail,
  ]) {
    expect(texts).toContain(fact);
  }
  // Section 5 has index 4. Its first paragraph is skipped, and the others hold the periods in the
  // order account, media, logs, legal and tax.
  const [, ...retention] = getLocalLegalDocument("privacy", "en").sections[4]?.paragraphs ?? [];
  expect(retention.join(" ").match(/\d+/g)).toEqual(["30", "30", "365", "1825"]);
});

// Three parts give the Russian one; two parts don't match the three languages, so the slash counts
// as part of the name.
test.each([
  ["Private individual / Физическое лицо / निजी व्यक्ति", ": Физическое лицо."],
  ["ООО «Лотос» / Москва", ": ООО «Лотос» / Москва."],
])("the operator %s appears in Russian%s", (operatorFullName, words) => {
  const [about] = getLocalLegalDocument("privacy", "ru", { ...defaults, operatorFullName }).sections;
  expect(about?.paragraphs[0]).toContain(words);
});

// Each row has a response and what differs from the defaults: supportEmail, if given, and
// otherwise retention days by field name.
test.each([
  [undefined, {}],
  [{ supportEmail: " a@b.c " }, { supportEmail: "a@b.c" }],
  [{ supportEmail: "  ", legalEmail: 42, retentionDays: "soon" }, {}],
  [{ retentionDays: { account: "45 days", media: 12.9 } }, { account: 45, media: 12 }],
  [{ retentionDays: { account: "0", media: "-7", logs: "abc", legalTax: "0.5" } }, {}],
  [{ retentionDays: { account: 0.5, media: Number.NaN, logs: true, legalTax: -1 } }, { account: 0 }],
])(
  "completes the configuration %j",
  (sent, { supportEmail = defaults.supportEmail, ...days }: object & Partial<{ supportEmail: string }>) => {
    expect(normalizeLegalRuntimeConfig(sent)).toEqual({
      ...defaults,
      supportEmail,
      retentionDays: { ...defaults.retentionDays, ...days },
    });
  },
);

test("uses the default values when offline", async () => {
  // Both spies must be in place before the request. The one expected warning shows that the
  // failure was logged and not just swallowed.
  jest.spyOn(globalThis, "fetch").mockRejectedValue(new TypeError("Failed to fetch"));
  const warn = jest.spyOn(console, "warn").mockImplementation();
  expect(await legalConfigService.getPublicConfig()).toEqual(defaults);
  expect(warn).toHaveBeenCalledTimes(1);
});
