/*
 * Lets one user follow another in the same browser and checks that nothing of the first reaches
 * the second: neither pending push notifications, nor a record whose picture is still uploading,
 * nor unsaved text in another tab. signIn uses the shared account, so each test first creates it
 * on the server through control(). The table of forms yields one publishing test per entry, and
 * its ads entry also serves the test with two tabs.
 */
import type { Page } from "@playwright/test";
import type { AuthPayload, User } from "core/session/user";
import { field, press } from "../accountForm";
import { holdAnswer } from "../answers";
import { expect, t, test } from "../fixtures";

const account = { email: "chitra@selvara.local", password: "secret words", language: "ru" };

/** Call this on the settings screen. */
async function signOut(page: Page) {
  // The button and the dialog that confirms it carry the same label, so the second click is
  // limited to the dialog.
  await press(page, t("auth.logout"));
  await page
    .getByRole("dialog")
    .getByRole("button", { name: t("auth.logout") })
    .click();
}

/**
 * Needs the log-in form on the page. It resolves only once the wallet button is visible, so
 * callers can rely on the user being signed in.
 */
async function signIn(page: Page) {
  await page.getByPlaceholder(t("auth.emailPlaceholder")).fill(account.email);
  await page.getByPlaceholder(t("auth.passwordPlaceholder")).fill(account.password);
  await press(page, t("auth.loginScreen.loginButton"));
  await expect(page.getByRole("button", { name: t("wallet.title") })).toBeVisible();
}

test("push notifications for a user who signed out while offline never reach the next user of the device", async ({
  person,
  control,
  server,
}) => {
  const anna = await person({ karmicName: "Анна" });
  const chitra = await control<AuthPayload>("account", account);
  const { page } = anna;
  const { db, pushes } = server.core;
  // A table name can't be a bound parameter, so it is put into the query as text; pass only fixed
  // names.
  const countOf = (table: string, { ID }: User) => db.all(`SELECT 1 FROM ${table} WHERE user = ?`, ID).length;
  const write = ({ ID }: User, title: string) =>
    pushes.send(ID, { notification: { title, body: "" }, data: { type: "news" } });
  // If Anna's device had no push token yet, her message would have no device to go to, and its
  // absence at the end would prove nothing.
  await expect.poll(() => countOf("push_tokens", anna.user)).toBe(1);
  await anna.open("AppSettings");
  await page.getByRole("button", { name: t("auth.logout") }).waitFor();
  await page.context().setOffline(true);
  await signOut(page);
  await page.getByPlaceholder(t("auth.emailPlaceholder")).waitFor();
  // Unloads the app while it is still offline, so the server hasn't heard of the sign-out and the
  // message written next is still meant for this device.
  await page.goto("about:blank");
  write(anna.user, "Только для Анны");

  // Pending pushes arrive when the next user is signed in and the page is hidden.
  let connect = () => {};
  // A routed socket reaches the server only when connectToServer() is called, so pushes are held
  // back until then. Until the page opens a matching socket, connect does nothing, which is why it
  // is called after the sign-in.
  await page.routeWebSocket(/outside.push/, (line) => {
    connect = () => void line.connectToServer();
  });
  await page.context().setOffline(false);
  await page.goto(server.url);
  await signIn(page);
  // Has to run after the last page load, which would discard these replacements, and before
  // connect(), so that the first push already finds a hidden page and the recording class.
  await page.evaluate(() => {
    Object.defineProperty(document, "hidden", { value: true, configurable: true });
    class Notice {
      static permission = "granted";
      static shown: string[] = [];
      constructor(title: string) {
        Notice.shown.push(title);
      }
    }
    Object.assign(window, { Notification: Notice });
  });
  connect();
  // Chitra's message can reach this device only after her own token is stored.
  await expect.poll(() => countOf("push_tokens", chitra.user)).toBe(1);
  write(chitra.user, "Для Читры");
  await expect(page.getByLabel(t("notifications.unread", { count: 1 }))).toBeVisible();
  // Anna's title would come first in this list if her push had been shown.
  expect(await page.evaluate(() => Object(Notification).shown)).toEqual(["Для Читры"]);
  // By now the server knows about the sign-out.
  await expect.poll(() => countOf("sessions", anna.user)).toBe(0);
  // Ending Anna's session late must not remove the token that the same device now holds for
  // Chitra.
  expect(countOf("push_tokens", chitra.user)).toBe(1);
});

/** Forms that upload a picture before they create the record, with their required fields. */
const forms = {
  ads: {
    screen: "CreateAd",
    picture: t("app.photo.add"),
    words: {
      [t("ads.create.adTitle")]: "Самовар",
      [`${t("ads.create.description")} (0/20)`]: "Медный, поёт перед чаем.",
      [t("ads.filters.city")]: "Москва",
    },
    publish: t("ads.create.publish"),
  },
  // This form is saved even if the cover fails to upload.
  services: {
    screen: "CreateService",
    picture: t("portal.createService.cover.addCover"),
    words: {
      [t("portal.createService.fields.serviceTitle")]: "Разговор за чаем",
      [t("portal.createService.fields.description")]: "Час без спешки",
      [t("portal.createService.tariffs.priceLabel")]: "100",
    },
    publish: t("common.save"),
  },
  shops: {
    screen: "CreateShop",
    picture: t("market.shop.logo"),
    words: { [`${t("market.shop.name")} *`]: "Медовая лавка", [`${t("market.shop.city")} *`]: "Казань" },
    publish: t("market.shop.createBtn"),
  },
  cafes: {
    screen: "CreateCafe",
    picture: t("market.shop.logo"),
    words: { [t("cafe.form.name")]: "Самовар", [t("cafe.form.city")]: "Казань" },
    publish: t("cafe.form.createBtn"),
  },
  stays: {
    screen: "CreateShelter",
    picture: t("travel.stayForm.photo"),
    words: {
      [t("travel.stayForm.title")]: "Дом у озера",
      [t("travel.stayForm.city")]: "Валдай",
      [t("travel.stayForm.price")]: "900 ₽",
      [t("travel.stayForm.contact")]: "+7 (900) 000-00-14",
    },
    publish: t("travel.stayForm.create"),
  },
} as const;

// The key of each entry is also the name of the table that has to stay empty.
for (const [table, { screen, picture, words, publish }] of Object.entries(forms))
  test(`a record being published isn't created under the next user's name: ${table}`, async ({
    person,
    control,
    server,
  }) => {
    const { page, open } = await person({ karmicName: "Анна" });
    await control("account", account);
    await open(screen);
    for (const [name, text] of Object.entries(words)) await field(page, name).fill(text);
    // The wait starts before the click, as the event could otherwise fire unnoticed.
    const choosing = page.waitForEvent("filechooser");
    await press(page, picture);
    await (await choosing).setFiles("server/seeds/pictures/ad-room.png");
    // Keeps the form between its two steps: the picture is on its way and the record isn't created
    // yet. The user changes only after isHeld, when publishing has surely begun.
    const upload = await holdAnswer(page, /upload/);
    await press(page, publish);
    await upload.isHeld;

    await open("AppSettings");
    await signOut(page);
    await signIn(page);
    // The form can now go on, but Chitra is the one signed in. Neither a record nor a dialog about
    // Anna's form may appear.
    await upload.release();
    expect(server.core.db.all(`SELECT * FROM ${table}`)).toEqual([]);
    await expect(page.getByRole("dialog").or(page.getByRole("alertdialog"))).toHaveCount(0);
  });

test("a tab with unsaved text doesn't send it for another user, and shows who is signed in now", async ({
  person,
  control,
  server,
}) => {
  const { page, open } = await person({ karmicName: "Анна" });
  await control("account", { ...account, karmicName: "Читра" });
  const { screen, words, publish } = forms.ads;
  await open(screen);
  for (const [name, text] of Object.entries(words)) await field(page, name).fill(text);
  // A browser dialog blocks the page until it is answered, and this listener has to do so.
  // Dismissing a question about leaving keeps the page and its text. Exactly one dialog is
  // expected by the end.
  let questions = 0;
  page.on("dialog", async (question) => {
    questions++;
    await question.dismiss();
  });

  // Tabs of one context share cookies and storage, so signing out here changes the account under
  // the first tab as well.
  const tab = await page.context().newPage();
  await tab.goto(server.url);
  await tab.waitForFunction(() => globalThis.selvara?.current());
  await tab.evaluate(() => globalThis.selvara.open("AppSettings"));
  await signOut(tab);
  await expect(page.getByRole("dialog", { name: t("app.changedAccount.nobody") })).toBeVisible();
  await signIn(tab);
  const other = page.getByText(t("app.changedAccount.other", { name: "Читра" }));
  await expect(other).toBeVisible();
  await press(page, t("app.changedAccount.copy"));
  await expect(other).toBeHidden();

  // The notice was closed before, so publishing has to bring it back instead of sending Anna's
  // text as Chitra.
  await press(page, publish);
  await expect(other).toBeVisible();
  await press(page, t("common.ok"));
  await expect(field(page, t("ads.create.adTitle"))).toHaveValue("Самовар");
  expect(server.core.db.all("SELECT * FROM ads")).toEqual([]);
  expect(questions).toBe(1);
  await expect(tab.getByRole("button", { name: t("wallet.title") })).toBeVisible();
});
