/*
 * Lets two people use the same browser one after the other and checks that nothing of the first
 * reaches the second. The first test delays the sign-out and the push connection, the second an
 * upload that is still running. Both hold something back, change the account through the helpers
 * below, and only then let it go on.
 */
import type { Page } from "@playwright/test";
import type { AuthPayload, User } from "core/session/user";
import { field, press } from "./accountForm";
import { expect, t, test } from "./fixtures";

const account = { email: "chitra@selvara.local", password: "secret words", language: "ru" };

/** On the settings. */
async function signOut(page: Page) {
  await press(page, t("auth.logout"));
  // The settings and the confirmation have buttons of the same name, so the second press is
  // limited to the dialog.
  await page
    .getByRole("dialog")
    .getByRole("button", { name: t("auth.logout") })
    .click();
}

async function signIn(page: Page) {
  await page.getByPlaceholder(t("auth.emailPlaceholder")).fill(account.email);
  await page.getByPlaceholder(t("auth.passwordPlaceholder")).fill(account.password);
  await press(page, t("auth.loginScreen.loginButton"));
  // Seeing the wallet button means that the sign-in is complete, so callers can go on at once.
  await expect(page.getByRole("button", { name: t("wallet.title") })).toBeVisible();
}

test("what is written to somebody who signed out without a line never reaches the next person", async ({
  person,
  control,
  server,
}) => {
  const anna = await person({ karmicName: "Анна" });
  const chitra = await control<AuthPayload>("account", account);
  const { page } = anna;
  const { db, pushes } = server.core;
  // A table name can't be a bound parameter, so it becomes part of the statement. The callers pass
  // fixed names only.
  const countOf = (table: string, { ID }: User) => db.all(`SELECT 1 FROM ${table} WHERE user = ?`, ID).length;
  const write = ({ ID }: User, title: string) =>
    pushes.send(ID, { notification: { title, body: "" }, data: { type: "news" } });
  await expect.poll(() => countOf("push_tokens", anna.user)).toBe(1);
  await anna.open("AppSettings");
  // The settings have to be on display before the connection is cut, as they might not load
  // afterwards.
  await page.getByRole("button", { name: t("auth.logout") }).waitFor();
  // Without a connection the server can't hear of the sign-out. It still has Anna's token, so the
  // push below is sent to this device.
  await page.context().setOffline(true);
  await signOut(page);
  await page.getByPlaceholder(t("auth.emailPlaceholder")).waitFor();
  await page.goto("about:blank");
  write(anna.user, "Только для Анны");

  // What waited for the device arrives when the next person is there, who looks at another tab.
  let connect = () => {};
  // Holds the push connection until `connect` is called. What was kept for Anna can thus arrive
  // only after Chitra has signed in.
  await page.routeWebSocket(/outside.push/, (line) => {
    connect = () => void line.connectToServer();
  });
  await page.context().setOffline(false);
  await page.goto(server.url);
  await signIn(page);
  await page.evaluate(() => {
    Object.defineProperty(document, "hidden", { value: true, configurable: true });
    class Notice {
      static permission = "granted";
      static shown: string[] = [];
      constructor(title: string) {
        // Records the titles, so the test can see what a person in front of the device would have
        // seen.
        Notice.shown.push(title);
      }
    }
    Object.assign(window, { Notification: Notice });
  });
  connect();
  await expect.poll(() => countOf("push_tokens", chitra.user)).toBe(1);
  write(chitra.user, "Для Читры");
  await expect(page.getByLabel(t("notifications.unread", { count: 1 }))).toBeVisible();
  // Chitra's own notification is awaited first, as it was sent last. Anna's would have shown up by
  // then. `Object()` returns the class itself and merely loosens its type.
  expect(await page.evaluate(() => Object(Notification).shown)).toEqual(["Для Читры"]);
  // The server has heard of the sign-out by now.
  await expect.poll(() => countOf("sessions", anna.user)).toBe(0);
  // Anna's late sign-out must not take away the token that now belongs to Chitra.
  expect(countOf("push_tokens", chitra.user)).toBe(1);
});

test("an ad that one person was publishing isn't published in the name of the next", async ({
  person,
  control,
  server,
}) => {
  const anna = await person({ karmicName: "Анна" });
  await control("account", account);
  const { page } = anna;
  await anna.open("CreateAd");
  await field(page, t("ads.create.adTitle")).fill("Самовар");
  await page.getByPlaceholder(t("ads.create.descriptionPlaceholder")).fill("Медный, поёт перед чаем.");
  await field(page, t("ads.filters.city")).fill("Москва");
  const choosing = page.waitForEvent("filechooser");
  await press(page, t("app.photo.add"));
  await (await choosing).setFiles("server/seeds/pictures/ad-room.png");

  let goOn = () => {};
  const line = new Promise<void>((resolve) => (goOn = resolve));
  const isStored = new Promise<void>((resolve) => {
    void page.route("**/ads/upload-photo", async (route) => {
      // The photo is really stored on the server, but the page has to wait for the answer until
      // `goOn` is called. The change of person falls into this gap.
      const response = await route.fetch();
      resolve();
      await line;
      await route.fulfill({ response });
    });
  });
  await press(page, t("ads.create.publish"));
  await isStored;
  await anna.open("AppSettings");
  await signOut(page);
  await signIn(page);
  // The wait is set up before the answer is released, so it can't be missed.
  const hasArrived = page.waitForResponse("**/ads/upload-photo");
  goOn();
  await (await hasArrived).finished();
  await page.waitForTimeout(500); // in which the ad would follow its photo
  expect(server.core.db.all("SELECT id FROM ads")).toEqual([]);
  // The next person isn't told about the ad of the previous one either.
  await expect(page.getByRole("dialog")).toHaveCount(0);
});
