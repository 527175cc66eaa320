/*
 * Signs in through the real log-in form, starting from visitors without a session. signIn()
 * returns after the click, so each test has to wait for something that appears after the log-in.
 */
import type { Page } from "@playwright/test";
import { expect, t, test } from "./fixtures";

test.use({ scene: "community" });

async function signIn(page: Page, email: string) {
  await page.getByPlaceholder(t("auth.emailPlaceholder")).fill(email);
  await page.getByPlaceholder(t("auth.passwordPlaceholder")).fill("selvara");
  await page.getByRole("button", { name: t("auth.loginScreen.loginButton") }).click();
}

test("two people sign in and see each other online; a reload leaves them signed in", async ({ visitor }) => {
  const [vera, arjun] = [await visitor(), await visitor()];
  await signIn(vera, "vera@selvara.local");
  await expect(vera.getByRole("button", { name: t("auth.logout") })).toBeVisible();
  await signIn(arjun, "arjun@selvara.local");
  await expect(arjun.getByText("Враджа Лата")).toBeVisible();
  // The reload drops the page's memory, so the session has to come back from what the browser has
  // stored.
  await vera.reload();
  await expect(vera.getByText("Arjuna Das")).toBeVisible();
});

test("code that a poor line lost comes at the next try", async ({ visitor }) => {
  const page = await visitor();
  // The form must be there before the routes are set, so that the aborted loads are those that
  // follow the log-in.
  await page.getByPlaceholder(t("auth.emailPlaceholder")).waitFor();
  // Each pattern has its own route that aborts a single request. The two scripts therefore fail
  // one after the other, and Retry is needed twice.
  for (const script of ["__common", "PortalMainScreen"])
    await page.route(`**/${script}-*.js`, (route) => route.abort(), { times: 1 });
  await signIn(page, "vera@selvara.local");
  const retry = page.getByRole("button", { name: t("common.retry") });
  await retry.click(); // brings what the screens share
  await retry.click(); // brings the portal itself
  await expect(page.getByRole("button", { name: t("auth.logout") })).toBeVisible();
});
