/*
 * Signs in through the log-in form and checks where the user ends up: on the portal, at a link
 * opened as a guest, or back at the form once the session has ended. `signIn` only submits the
 * form, and each test then waits for the screen it expects, often through `isInside`.
 */
import type { Page } from "@playwright/test";
import { expect, t, test } from "../fixtures";

test.use({ scene: "community" });

/**
 * Expects the log-in form to be open already and doesn't wait for the result, as the next screen
 * differs between the tests.
 */
async function signIn(page: Page, email: string) {
  await page.getByPlaceholder(t("auth.emailPlaceholder")).fill(email);
  await page.getByPlaceholder(t("auth.passwordPlaceholder")).fill("selvara");
  await page.getByRole("button", { name: t("auth.loginScreen.loginButton") }).click();
}

/** The portal is the first screen after signing in. */
const isInside = (page: Page) => expect(page.getByRole("button", { name: t("wallet.title") })).toBeVisible();

test("two users sign in and find each other, and stay signed in after a reload", async ({ visitor }) => {
  const [vera, arjun] = [await visitor(), await visitor()];
  await signIn(vera, "vera@selvara.local");
  await isInside(vera);
  await signIn(arjun, "arjun@selvara.local");
  await arjun.getByRole("button", { name: t("portal.serviceLabels.contacts") }).click();
  await expect(arjun.getByText("Враджа Лата")).toBeVisible();
  await vera.reload();
  await vera.getByRole("button", { name: t("portal.serviceLabels.contacts") }).click();
  await expect(vera.getByText("Arjuna Das")).toBeVisible();
});

test("a guest's link continues after the log-in, once", async ({ visitor }) => {
  const page = await visitor();
  await page.goto("/chats");
  await signIn(page, "vera@selvara.local");
  await expect(page).toHaveURL(/\/chats$/);
  await expect(page.getByText("Arjuna Das").first()).toBeVisible();
  // Going back reaches the portal and not the chats again: the remembered link is used up by the
  // first log-in.
  await page.goBack();
  await isInside(page);
});

test("a table's code scanned with the phone's camera app continues after the log-in", async ({
  visitor,
  server,
}) => {
  const page = await visitor();
  // The code is read from the server's database, and the number of the same row identifies the
  // table on the page later.
  const sql = "SELECT number, code FROM cafe_tables WHERE reservedAt IS NULL";
  const table = server.core.db.get<{ number: string; code: string }>(sql);
  await page.goto(`/cafe/table/${table?.code}`);
  await signIn(page, "vera@selvara.local");
  const place = t("cafe.detail.tableInfo", { tableNumber: table?.number ?? "" });
  await expect(page.getByText(place, { exact: true })).toBeVisible();
  await page.goBack();
  await isInside(page);
});

test("a chunk that failed to load is loaded on the next attempt", async ({ visitor }) => {
  const page = await visitor();
  // Waits for the form so that the scripts are blocked only after the start page has loaded.
  await page.getByPlaceholder(t("auth.emailPlaceholder")).waitFor();
  const [shared, portal] = ["**/home-code-*.js", "**/PortalMainScreen-*.js"];
  for (const script of [shared, portal]) await page.route(script, (route) => route.abort());
  await signIn(page, "vera@selvara.local");
  const retry = page.getByRole("button", { name: t("common.retry") });
  await retry.waitFor();
  await page.unroute(shared);
  // Listens before the click, as the request could otherwise fail unnoticed. The shared script is
  // available again by now, so this attempt gets as far as the portal's own script and fails
  // there. The second click must then request a script that has already failed once.
  const failure = page.waitForEvent("requestfailed", (request) => request.url().includes("PortalMainScreen"));
  await retry.click();
  await failure;
  await page.unroute(portal);
  await retry.click();
  await isInside(page);
});

test("a user whose session ends on a public page can get to the log-in", async ({ person, control }) => {
  const { user, page, open } = await person();
  await open("LegalDocument", { type: "terms", language: "en" });
  await page.getByText("Terms of Use").waitFor();
  // Ends the session on the server while the user reads a page that needs no log-in.
  await control("session", { userId: user.ID, end: "session" });
  await expect(page).toHaveURL(/login/);
  await page.getByRole("button", { name: t("common.back") }).click();
  await expect(page.getByPlaceholder(t("auth.passwordPlaceholder"))).toBeVisible();
});
