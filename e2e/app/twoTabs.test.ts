/*
 * Tests sessions in several tabs of one browser, which share their storage. The first test lets
 * the access token expire in two tabs at once, the second leaves almost no storage for two
 * different users, and the third signs in as another user while a form is being filled in. Most
 * checks end by opening the profile form, whose name shows whom the server sees in that tab.
 */
import type { Page } from "@playwright/test";
import { field, fillAccountForm, press } from "../accountForm";
import { untilQuiet } from "../answers";
import { expect, t, test } from "../fixtures";

const password = "secret words";

/**
 * The new page belongs to the same browser context, so it shares localStorage and cookies with the
 * given one.
 */
async function openTab(page: Page): Promise<Page> {
  const tab = await page.context().newPage();
  await tab.goto("/");
  return tab;
}

async function signIn(tab: Page, email: string) {
  await tab.getByPlaceholder(t("auth.emailPlaceholder")).fill(email);
  await tab.getByPlaceholder(t("auth.passwordPlaceholder")).fill(password);
  await press(tab, t("auth.loginScreen.loginButton"));
  await expect(tab).toHaveURL(/portal/);
}

/** Checks which user the server sees in this tab. */
async function expectToBe(tab: Page, name: string) {
  await tab.evaluate(() => globalThis.selvara.open("EditProfile"));
  await expect(field(tab, t("registration.name"))).toHaveValue(name);
}

test("two tabs stay signed in although a refresh token can only be used once", async ({
  person,
  control,
}) => {
  const { user, page } = await person({ karmicName: "Анна" });
  const tabs = [page, await openTab(page)];
  for (const tab of tabs) await untilQuiet(tab);
  const spent = new Set<string>();
  // Set on the whole context to catch both tabs. It imitates a server that accepts a refresh token
  // once: the first use is passed on, a repeated one gets 401.
  await page.context().route("**/api/auth/refresh", async (route) => {
    const { refreshToken } = route.request().postDataJSON();
    if (spent.has(refreshToken)) return route.fulfill({ status: 401, json: {} });
    spent.add(refreshToken);
    const response = await route.fetch();
    // Delays the answer until the other tab has also noticed that its access token has expired.
    const asking = route.request().frame().page();
    for (const tab of tabs) if (tab !== asking) await untilQuiet(tab);
    await route.fulfill({ response });
  });
  // Ends the access token but leaves the refresh token usable, so both tabs need a new one as soon
  // as they ask the server again.
  await control("session", { userId: user.ID, end: "access" });
  await Promise.all(tabs.map((tab) => expectToBe(tab, "Анна")));
  // One token spent means that the second tab went on with the result of the first. A further
  // refresh with the new token would make this 2.
  expect(spent.size).toBe(1);
});

test("with full storage, two users in two tabs stay signed in separately", async ({ visitor, control }) => {
  const people = { "boris@selvara.test": "Борис", "anna@selvara.test": "Анна" };
  for (const [email, karmicName] of Object.entries(people))
    await control("account", { email, karmicName, password });
  const page = await visitor();
  const tabs = [page, await openTab(page)];
  for (const tab of tabs) {
    await untilQuiet(tab);
    const full = tab.getByRole("alertdialog", { name: t("app.fullStorage.title") });
    // The message about full storage can appear at any step. The handler closes it whenever it
    // gets in the way of an action.
    await tab.addLocatorHandler(full, () => press(tab, t("common.ok")));
  }
  // Leaves enough space for tokens, but not for a user's record.
  await page.evaluate(() => {
    // Fills the storage with ever smaller pieces. Each inner loop runs until setItem throws, so
    // after size 1 practically nothing fits. The current length in the key keeps the keys
    // different.
    for (const size of [1_000_000, 10_000, 100, 1])
      try {
        for (;;) localStorage.setItem(`filled ${size} ${localStorage.length}`, "x".repeat(size));
      } catch {}
    // Shortens one of the large pieces by 400 characters, which then are the free space.
    const large = Object.keys(localStorage).find((key) => key.startsWith("filled 1000000")) ?? "";
    localStorage.setItem(large, "x".repeat(1_000_000 - 400));
  });

  for (const [place, email] of Object.keys(people).entries()) await signIn(tabs[place] as Page, email);
  // The names are checked after both have signed in, so a second sign-in that replaced the first
  // one would be noticed.
  for (const [place, name] of Object.values(people).entries()) await expectToBe(tabs[place] as Page, name);
});

test("signing up in a tab with unsaved text doesn't sign out another tab", async ({
  visitor,
  control,
  server,
}) => {
  const email = "boris@selvara.test";
  await control("account", { email, karmicName: "Борис", password });
  const page = await visitor();
  await page.goto("/register");
  await fillAccountForm(page, "olga@selvara.test", password);
  // Refuses the browser's questions, such as whether to leave a page with unsaved text, so that
  // the page and its text stay.
  page.on("dialog", (question) => question.dismiss());
  const tab = await openTab(page);
  await signIn(tab, email);
  const other = page.getByText(t("app.changedAccount.other", { name: "Борис" }));
  await expect(other).toBeVisible();
  await press(page, t("app.changedAccount.copy"));
  await expect(other).toBeHidden();

  // Closing the message doesn't settle the matter: the next step must bring it back instead of
  // creating an account.
  await press(page, t("registration.next"));
  await expect(other).toBeVisible();
  expect(server.core.accounts.findByEmail("olga@selvara.test")).toBeUndefined();
  await expectToBe(tab, "Борис");
});
