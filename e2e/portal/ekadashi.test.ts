/*
 * Tests the fasting calendar as a screen and as a portal widget. The fasts for a city don't show
 * at once: the tests move the clock forward by 20 seconds with `control` instead of waiting, and
 * then look for them. A devotee's city, organization and reminder settings are checked again after
 * a reload, and a user with another role must get an explanation without any calendar request.
 */
import { expect, t, test } from "../fixtures";

const notice = "portal.ekadashiCalendar.providerNotices";

test("a devotee finds the fasts for a location and saves reminders", async ({ person, control }) => {
  const { page, open } = await person({ role: "devotee" });
  const press = (name: string) => page.getByRole("button", { name }).click();
  // A locator is evaluated anew at each use, so this one still works after the reload below.
  const city = page.getByRole("textbox", { name: t("portal.ekadashiCalendar.cityPlaceholder") });
  await page.context().grantPermissions(["geolocation"]);
  // Permission and position are set before the button asks for them. These coordinates are the
  // ones for which the city field must show "Вриндаван".
  await page.context().setGeolocation({ latitude: 27.58, longitude: 77.7 });

  await open("EkadashiCalendar");
  await expect(page.getByText(t(`${notice}.cityRequiredForImport`))).toBeVisible();
  await press(t("portal.ekadashiCalendar.locationTitle"));
  await press(t("portal.ekadashiCalendar.useCurrentLocation"));
  await expect(city).toHaveValue("Вриндаван");
  await expect(page.getByText(t(`${notice}.importQueued`))).toBeVisible();
  await control("clock", { advance: 20_000 });
  await expect(page.getByText(/-экадаши/).first()).toBeVisible();
  await expect(page.getByText(t(`${notice}.importQueued`))).toBeHidden();

  await press(`${t("portal.ekadashiCalendar.organizationLabel")} ISKCON`);
  await press(t("portal.ekadashiCalendar.notificationTitle"));
  const subscribe = page.getByRole("switch", { name: t("portal.ekadashiCalendar.subscribe") });
  await subscribe.click();
  await press(t("common.done"));
  // Waits for the confirmation, because a reload before it could interrupt the saving.
  await expect(page.getByText(t("portal.ekadashiCalendar.alerts.preferencesSaved"))).toBeVisible();

  await page.reload();
  // `selvara` doesn't exist until the reloaded app has started, hence the `?.`. Opening a screen
  // has to wait for it.
  await page.waitForFunction(() => globalThis.selvara?.current());
  await open("EkadashiCalendar");
  await expect(page.getByText("Sri Chaitanya Math")).toBeVisible();
  await press(t("portal.ekadashiCalendar.notificationTitle"));
  await expect(subscribe).toBeChecked();
  await press(t("portal.ekadashiCalendar.locationTitle"));
  await expect(city).toHaveValue("Вриндаван");
});

test("the calendar is only available to devotees", async ({ person }) => {
  const { page, open } = await person({ role: "yogi" });
  const asked: string[] = [];
  // Listens before the screen is opened, so that its first requests are recorded too.
  page.on("request", (request) => asked.push(request.url()));
  await open("EkadashiCalendar");
  await expect(page.getByText(t("portal.ekadashiCalendar.onlyForDevotees"))).toBeVisible();
  expect(asked.filter((address) => address.includes("/ekadashi"))).toEqual([]);
});

test("the calendar widget marks the fasts, and a marked day opens", async ({ person, control }) => {
  const { page, open } = await person({ role: "devotee", city: "Moscow" });
  await open("Portal", { initialPage: "widgets" });
  await page
    .getByRole("button", { name: t("portal.widgets.addWidget") })
    .last()
    .click();
  // `nth` counts from zero, so this adds the third widget offered. A change to their order in the
  // picker would make the test add a different one.
  await page
    .getByRole("button", { name: t("portal.widgets.add"), exact: true })
    .nth(2)
    .click();
  // Escape closes the picker, and the button after it ends the edit mode. Otherwise a click on a
  // day would meet a portal that is still being edited.
  await page.keyboard.press("Escape");
  await page.getByRole("button", { name: t("common.done") }).click();

  await control("clock", { advance: 20_000 });
  await page
    .getByRole("button", { name: /экадаши/ })
    .first()
    .click();
  await expect(page.getByRole("dialog").getByText(t("portal.ekadashiCalendar.fastStarts"))).toBeVisible();
});
