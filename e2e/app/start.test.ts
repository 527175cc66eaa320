/*
 * Checks the start of the app under difficult conditions: a limit on the script for the log-in, a
 * first script that fails to load, a splash screen that stays, and code that a new build has
 * removed. Failures are simulated with routes on the page. Where a test expects recovery through a
 * button, it lifts them with unrouteAll() first, as the reload would otherwise fail again.
 */
import type { Page } from "@playwright/test";
import english from "i18n/en/start";
import hindi from "i18n/hi/start";
import russian from "i18n/ru/start";
import { press } from "../accountForm";
import { untilQuiet } from "../answers";
import { openDrawer } from "../drawer";
import { expect, t, test } from "../fixtures";
import { readScriptSize, scriptMark } from "../scriptSize";
import { holdSplash } from "../splash";

/**
 * The keys set the browser's locale, and the texts beside them give the label of the log-in button
 * in that language.
 */
const languages = { "ru-RU": russian, "en-GB": english, "hi-IN": hindi };

for (const [locale, { auth }] of Object.entries(languages)) {
  test.describe(locale, () => {
    test.use({ locale });

    test("the log-in needs little script", async ({ visitor }) => {
      const page = await visitor();
      await page.getByRole("button", { name: auth.loginScreen.loginButton, exact: true }).waitFor();
      const advice =
        "KiB of script. What isn't needed for the log-in is loaded later, by open() or loadCode()";
      expect(await readScriptSize(page), advice).toBeLessThanOrEqual(scriptMark);
    });
  });
}

test("retries the app's first script when it fails to load, and offers another attempt if it fails again", async ({
  visitor,
}) => {
  const page = await visitor();
  const logIn = page.getByRole("button", { name: t("auth.loginScreen.loginButton"), exact: true });
  // Only the first request is aborted, so the app's own retry gets through. The route further down
  // has no such limit, so each attempt fails until it is removed.
  await page.route(/js\/web\/index-/, (route) => route.abort(), { times: 1 });
  await page.reload();
  await logIn.waitFor();

  await page.route(/js\/web\/index-/, (route) => route.abort());
  await page.reload();
  const again = page.getByRole("alert").getByRole("button", { name: "Попробовать ещё раз" });
  await again.waitFor();
  await page.unrouteAll();
  await again.click();
  await logIn.waitFor();
});

test("the guest menu loads its code and texts only when it is opened with a swipe", async ({ visitor }) => {
  const page = await visitor();
  const email = page.getByPlaceholder(t("auth.emailPlaceholder"));
  await email.fill("vera@selvara.local");
  await expect(page.locator("#splash")).toBeHidden();
  await expect(await openDrawer(page)).toBeVisible();
  await page.keyboard.press("Escape");
  // The typed address would be lost if opening the menu reloaded the page.
  await expect(email).toHaveValue("vera@selvara.local");
});

test("the portal renders behind the splash screen; screens that play audio or ask questions wait for its end", async ({
  person,
}) => {
  const { page } = await person();
  // Counts buttons in the document, including those covered by the splash screen.
  const isSomethingDrawn = () => page.locator("#root").getByRole("button").count();
  await holdSplash(page);
  await page.goto("/portal");
  await expect.poll(isSomethingDrawn).toBeGreaterThan(3);
  await expect(page.locator("#splash")).toBeVisible();

  await page.goto("/portal/radio");
  // A count of 0 is also true before anything has loaded, so it is read only after the page has
  // settled.
  await untilQuiet(page);
  expect(await isSomethingDrawn()).toBe(0);
});

/** Simulates a new build on the server: index.html references another script, and the old code is gone. */
async function bringNewBuild(page: Page, code: RegExp) {
  // Requests still under way could otherwise run into the 404. The pattern has to match code that
  // the page hasn't loaded yet, or nothing will be missing.
  await untilQuiet(page);
  await page.route(code, (route) => route.fulfill({ status: 404 }));
  await page.route("/", async (route) => {
    const response = await route.fetch();
    // For example, "index-Ab12.js" becomes "index-0123456789abcdef.js", while the rest of the real
    // answer is kept. The page can thus notice that its own script is no longer the current one.
    const body = (await response.text()).replace(/index-\w+\.js/, "index-0123456789abcdef.js");
    await route.fulfill({ response, body });
  });
}

test("an outdated tab reports a missing chunk and offers to reload", async ({ person }) => {
  const { page } = await person();
  await bringNewBuild(page, /\/NewsScreen-/);
  await page.evaluate(() => globalThis.selvara.open("NewsHome"));
  await page.getByText(t("app.newVersion.title")).waitFor();
  await page.unrouteAll();
  await page.getByRole("button", { name: t("app.loadAgain") }).click();
  await page
    .getByRole("heading", { name: t("news.title") })
    .first()
    .waitFor();
});

test("the guest menu reports a missing chunk too, and opens after a reload", async ({ visitor }) => {
  const page = await visitor();
  await bringNewBuild(page, /\/MemberProviders-/);
  await expect(await openDrawer(page)).toBeHidden();
  await page.getByText(t("app.newVersion.title")).waitFor();
  await page.unrouteAll();
  // Both start together, as a load event that fires right after the click could be missed by a
  // later wait.
  await Promise.all([page.waitForEvent("load"), press(page, t("app.loadAgain"))]);
  await page.getByPlaceholder(t("auth.emailPlaceholder")).waitFor();
  await expect(await openDrawer(page)).toBeVisible();
});
