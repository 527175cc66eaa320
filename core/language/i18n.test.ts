import type { Language } from "./languages";

type Instance = typeof import("./i18n");
type Texts = typeof import("./useTranslation");

/** Loads the language module as on a fresh start. */
async function open({ device = "ru-RU", stored }: { device?: string; stored?: string }) {
  jest.resetModules();
  const { asyncStore } = require("platform/asyncStore") as typeof import("platform/asyncStore");
  if (stored) await asyncStore.setItem("app_language", stored);
  const options = new Intl.DateTimeFormat().resolvedOptions();
  jest
    .spyOn(Intl.DateTimeFormat.prototype, "resolvedOptions")
    .mockReturnValue({ ...options, locale: device });
  const instance: Instance = require("./i18n");
  const { getTranslation }: Texts = require("./useTranslation");
  const spokenAtFirst = instance.getSpokenLanguage();
  await instance.languageChosen;
  return { ...instance, spokenAtFirst, getTranslation, readStored: () => asyncStore.getItem("app_language") };
}

/** Like `open`, but after the log-in. */
async function start(device: Parameters<typeof open>[0]) {
  const app = await open(device);
  await app.textsReady();
  return app;
}

test.each([
  ["hi-IN", undefined, "hi"],
  ["en-GB", undefined, "en"],
  ["zh-Hans-CN", undefined, "ru"],
  ["en_US", undefined, "ru"],
  ["ru-RU", "EN", "en"],
  ["hi-IN", "de", "hi"], // not supported by the app
])("a device in %s with %s stored starts in %s, and stores it", async (device, stored, language) => {
  const { i18n, readStored, spokenAtFirst, getSpokenLanguage } = await start({ device, stored });
  expect(i18n.language).toBe(language);
  expect([spokenAtFirst, getSpokenLanguage()]).toEqual([undefined, language]);
  expect(await readStored()).toBe(language);
});

test("the log-in has every language built in; the other texts are loaded again after an error", async () => {
  const load = jest.fn(() => jest.requireActual("i18n/hi"));
  load.mockImplementationOnce(() => {
    throw new Error("Loading module failed");
  });
  jest.doMock("i18n/hi", load);
  const { getTranslation, changeLanguage, textsReady } = await open({ device: "en-US" });
  await changeLanguage("hi");
  expect(load).not.toHaveBeenCalled();
  const { find } = getTranslation();
  expect(find("auth.loginScreen.loginButton")).toMatch(/\p{Script=Devanagari}/u);
  expect(find("wallet.title")).toBeUndefined();

  await expect(textsReady()).rejects.toThrow("Loading module failed");
  await textsReady();
  jest.dontMock("i18n/hi");
  expect(find("wallet.title")).toMatch(/\p{Script=Devanagari}/u);
});

test("the language chosen last wins, however long each takes to load", async () => {
  const { i18n, changeLanguage, readStored } = await start({});
  await Promise.all([changeLanguage("hi"), changeLanguage("en"), changeLanguage("ru")]);
  expect(i18n.language).toBe("ru");
  expect(await readStored()).toBe("ru");
});

test("a text falls back to English, then to the default value, then to its key", async () => {
  const { i18n, changeLanguage, getTranslation } = await start({ device: "en-US" });
  await changeLanguage("hi");
  i18n.addResource("en", "translation", "test.text", "English");
  expect(i18n.t("test.text", { defaultValue: "Default" })).toBe("English");
  i18n.addResource("hi", "translation", "test.text", "हिंदी");
  expect(i18n.t("test.text")).toBe("हिंदी");
  expect(i18n.t("test.none", { defaultValue: "Default" })).toBe("Default");
  // Callers compare the result with the key.
  expect(i18n.t("portal.filters.new: mantra_yoga")).toBe("portal.filters.new: mantra_yoga");

  const { find } = getTranslation();
  expect(find("portal.roles.yogi")).toBe("योगी");
  expect(["portal.roles", "portal.roles.", "portal.roles.toString"].map(find)).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
});

test("values are inserted unescaped, and a missing one leaves its placeholder visible", async () => {
  const { i18n } = await start({ device: "en-US" });
  const name = "<b>{{name}}</b> $t(common.error) $&";
  expect(i18n.t("dating.shareMessage", { name })).toBe(`Meet ${name} on Selvara!`);
  expect(i18n.t("dating.shareMessage")).toBe("Meet {{name}} on Selvara!");
});

describe("on a phone without Intl.PluralRules", () => {
  const { PluralRules } = Intl;
  beforeAll(() => Object.assign(Intl, { PluralRules: undefined }));
  afterAll(() => Object.assign(Intl, { PluralRules }));

  test.each<[Language, [count: number, text: string][]]>([
    [
      "ru",
      [
        [0, "0 мест"],
        [1, "1 место"],
        [3, "3 места"],
        [11, "11 мест"],
        [21, "21 место"],
        [22, "22 места"],
      ],
    ],
    [
      "en",
      [
        [0, "0 seats"],
        [1, "1 seat"],
        [2, "2 seats"],
      ],
    ],
    [
      "hi",
      [
        [0, "0 सीट"],
        [1, "1 सीट"],
        [2, "2 सीटें"],
      ],
    ],
  ])("%s has the right plural forms", async (language, expected) => {
    const { getTranslation } = await start({ device: language });
    const { t } = getTranslation();
    const texts = expected.map(([count]) => [count, t("cafe.staff.tables.seatsCount", { count })]);
    expect(texts).toEqual(expected);
    // Not a plural: the caller chooses between these two keys itself.
    expect(t("cafe.staff.waiterCalls.alert_many", { count: 21 })).toContain("21");
  });
});
