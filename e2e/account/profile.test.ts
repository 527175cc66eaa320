/*
 * Drives the account screens in a browser and checks the outcome on the page or in the server's
 * stored account. The tests cover saving a profile from two devices, signing out while the
 * requests hang, and completing a profile by adding a city.
 */
import { field, press } from "../accountForm";
import { holdAnswer } from "../answers";
import { expect, t, test } from "../fixtures";

test("profile changes on two devices are merged, without adding answers that weren't given", async ({
  person,
  server,
}) => {
  const { accounts } = server.core;
  const phone = await person({ karmicName: "Вера", city: "Moscow", country: "Russia", latitude: 55.7 });
  const laptop = await phone.secondDevice();
  await phone.open("EditProfile");
  // Both editors are open before either one saves, so the laptop's form still shows the profile
  // without the new bio.
  await laptop.open("EditProfile");
  await field(phone.page, t("dating.bio")).fill("Рисую акварелью");
  await press(phone.page, t("common.save"));
  await press(phone.page, t("common.ok"));

  await field(laptop.page, t("registration.city")).fill("Вриндаван");
  await press(laptop.page, t("common.save"));
  await press(laptop.page, t("common.ok"));
  await laptop.page.waitForFunction(() => globalThis.selvara.current() === "Portal");
  const saved = accounts.get(phone.user.ID);
  // The phone's bio survives the laptop's save. The country that belonged to Moscow is emptied,
  // and the city is stored in its English spelling.
  expect(saved).toMatchObject({ bio: "Рисую акварелью", city: "Vrindavan", country: "" });
  // The old coordinates don't belong to the new city.
  expect([saved.latitude, saved.gender, saved.diet]).toEqual([undefined, "", ""]);
});

test("signing out takes effect immediately with a hanging connection, and stays if the page is closed", async ({
  person,
}) => {
  const { page, open } = await person({ karmicName: "Вера" });
  await open("AppSettings");
  // Neither answer is released in this test, so the log-in can only appear if the app doesn't wait
  // for them.
  for (const path of ["push-tokens/unregister", "auth/logout"]) await holdAnswer(page, `**/api/${path}`);
  await press(page, t("auth.logout"));
  await page
    .getByRole("dialog")
    .getByRole("button", { name: t("auth.logout") })
    .click();
  await expect(page.getByPlaceholder(t("auth.emailPlaceholder"))).toBeVisible();
  await page.reload();
  await expect(page.getByPlaceholder(t("auth.emailPlaceholder"))).toBeVisible();
});

test("a user who signed in through another service adds a city, which completes the profile", async ({
  person,
}) => {
  const { page } = await person({ karmicName: "Ольга", city: "", isProfileComplete: false });
  // A locator searches anew on each use, so this one can show first that the locked folder is
  // there and later that it's gone.
  const waiting = page.getByRole("button", { name: t("portal.folderLabels.lockedAfterProfile") });
  await expect(waiting).toBeVisible();
  await page.getByRole("button", { name: t("portal.seekerTravelLocked.action") }).click();
  await page.getByRole("textbox", { name: t("registration.city"), exact: true }).fill("Тверь");
  await page.getByRole("button", { name: t("common.save") }).click();
  await page.getByRole("button", { name: t("common.ok"), exact: true }).click();
  await expect(page.getByRole("button", { name: t("portal.folderLabels.community") })).toBeVisible();
  await expect(waiting).toHaveCount(0);
});
