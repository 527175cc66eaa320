/*
 * Checks what happens between the first load and the end of the splash screen: how much script the
 * log-in needs, when the guest's menu arrives, and what is drawn beneath the splash. The size is
 * measured once per language, while the other tests use the default one.
 */
import english from "i18n/en/start";
import hindi from "i18n/hi/start";
import russian from "i18n/ru/start";
import { untilQuiet } from "./answers";
import { openDrawer } from "./drawer";
import { expect, t, test } from "./fixtures";
import { readScriptSize, scriptMark } from "./scriptSize";

const languages = { "ru-RU": russian, "en-GB": english, "hi-IN": hindi };

for (const [locale, { auth }] of Object.entries(languages)) {
  test.describe(locale, () => {
    test.use({ locale });

    test("little has to be loaded before the log-in", async ({ visitor }) => {
      const page = await visitor();
      // The name comes from the texts of the tested language, as t() knows Russian alone.
      await page.getByRole("button", { name: auth.loginScreen.loginButton, exact: true }).waitFor();
      const advice =
        "KiB of script. What isn't needed for the log-in is loaded later, by open() or loadCode()";
      // The second argument is the message shown if the size exceeds the mark.
      expect(await readScriptSize(page), advice).toBeLessThanOrEqual(scriptMark);
    });
  });
}

test("a guest's swipe from the right edge brings the menu, whose code and texts come only then", async ({
  visitor,
}) => {
  const page = await visitor();
  const email = page.getByPlaceholder(t("auth.emailPlaceholder"));
  // Text typed before the menu's code is loaded must still be there afterwards, which a reload or
  // a rebuilt form would break.
  await email.fill("vera@selvara.local");
  await expect(page.locator("#splash")).toBeHidden();
  await expect(await openDrawer(page)).toBeVisible();
  await page.keyboard.press("Escape");
  await expect(email).toHaveValue("vera@selvara.local");
});

test("members find the portal beneath the splash; what may play or ask for something waits for its end", async ({
  person,
}) => {
  const { page } = await person();
  const isSomethingDrawn = () => page.locator("#root").getByRole("button").count();
  // An init script takes effect at the next load, so it has to be added before goto().
  await page.addInitScript(() => {
    // The splash stays for a second and a half from here: in this test, until it has been looked beneath.
    Object.defineProperty(performance, "timeOrigin", { value: Date.now() + 60_000 });
  });
  await page.goto("/portal");
  await expect.poll(isSomethingDrawn).toBeGreaterThan(3);
  await expect(page.locator("#splash")).toBeVisible();

  await page.goto("/portal/radio");
  // A count of 0 would also be true of a page that has barely started, hence the wait before the
  // single look.
  await untilQuiet(page);
  expect(await isSomethingDrawn()).toBe(0);
});
