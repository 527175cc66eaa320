import type { Page } from "@playwright/test";
import { field, press } from "./accountForm";
import { expect, type Person, t, test } from "./fixtures";

async function signOut({ page, open }: Person) {
  await open("AppSettings");
  await press(page, t("auth.logout"));
  await page
    .getByRole("dialog")
    .getByRole("button", { name: t("auth.logout") })
    .click();
}

async function signIn(page: Page, email: string) {
  await page.getByPlaceholder(t("auth.emailPlaceholder")).fill(email);
  await page.getByPlaceholder(t("auth.passwordPlaceholder")).fill("secret words");
  await press(page, t("auth.loginScreen.loginButton"));
  await expect(page.getByRole("button", { name: t("wallet.title") })).toBeVisible();
}

test("an ad that one person was publishing isn't published in the name of the next", async ({
  person,
  control,
  server,
}) => {
  const anna = await person({ karmicName: "Анна" });
  await control("account", { email: "chitra@selvara.local", password: "secret words", language: "ru" });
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
      const response = await route.fetch();
      resolve();
      await line;
      await route.fulfill({ response });
    });
  });
  await press(page, t("ads.create.publish"));
  await isStored;
  await signOut(anna);
  await signIn(page, "chitra@selvara.local");
  const hasArrived = page.waitForResponse("**/ads/upload-photo");
  goOn();
  await (await hasArrived).finished();
  await page.waitForTimeout(500); // in which the ad would follow its photo
  expect(server.core.db.all("SELECT id FROM ads")).toEqual([]);
  await expect(page.getByRole("dialog")).toHaveCount(0);
});
