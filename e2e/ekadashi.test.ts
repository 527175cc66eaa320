/*
 * Follows the fasting calendar through a devotee's browser and checks that a yogi is kept out. The
 * first test waits for an import for each city, changes city, organisation and reminders, then
 * reloads the page so that the last checks see only what outlived it. The second records network
 * requests while the closed screen opens.
 */
import { expect, t, test } from "./fixtures";

const notice = "portal.ekadashiCalendar.providerNotices";

test("a devotee looks up the fasts of another place, and keeps reminders for it", async ({
  person,
  control,
}) => {
  const { page, open } = await person({ role: "devotee", city: "Moscow" });
  const press = (name: string) => page.getByRole("button", { name }).click();
  const fast = page.getByText(t("portal.ekadashiCalendar.eventTypes.ekadashi"), { exact: true }).nth(1);
  const waitForImport = async () => {
    // The notice has to be seen before the clock moves, as this shows that the import is queued.
    // The server's clock is then advanced, so the test needn't sit through the delay.
    await expect(page.getByText(t(`${notice}.importQueued`))).toBeVisible();
    await control("clock", { advance: 20_000 });
    await expect(fast).toBeVisible({ timeout: 15_000 });
    await expect(page.getByText(t(`${notice}.importQueued`))).toBeHidden();
  };

  await open("EkadashiCalendar");
  await waitForImport();
  await press(t("portal.ekadashiCalendar.nextMonth"));
  await press(t("portal.ekadashiCalendar.locationTitle"));
  await page.getByPlaceholder(t("portal.ekadashiCalendar.cityPlaceholder")).fill("Vrindavan");
  await waitForImport();

  // The button's name includes the current organisation, so this press works only while ISKCON is
  // chosen. After the reload the other one is expected.
  await press(`${t("portal.ekadashiCalendar.organizationLabel")}: ISKCON`);
  await press(t("portal.ekadashiCalendar.notificationTitle"));
  const subscribe = page.getByRole("switch", { name: t("portal.ekadashiCalendar.subscribe") });
  await subscribe.click();
  await press(t("common.done"));
  await expect(page.getByText(t("portal.ekadashiCalendar.alerts.preferencesSaved"))).toBeVisible();

  await page.reload();
  await page.waitForFunction(() => globalThis.selvara?.current());
  await open("EkadashiCalendar");
  await expect(page.getByText("Sri Chaitanya Math")).toBeVisible();
  await press(t("portal.ekadashiCalendar.notificationTitle"));
  await expect(subscribe).toBeChecked();
  await press(t("portal.ekadashiCalendar.locationTitle"));
  await expect(page.getByPlaceholder(t("portal.ekadashiCalendar.cityPlaceholder"))).toHaveValue("Vrindavan");
});

test("the calendar is closed to others", async ({ person }) => {
  const { page, open } = await person({ role: "yogi" });
  const asked: string[] = [];
  // Listening starts before the screen opens, or its first requests would be missed.
  page.on("request", (request) => asked.push(request.url()));
  await open("EkadashiCalendar");
  await expect(page.getByText(t("portal.ekadashiCalendar.onlyForDevotees"))).toBeVisible();
  expect(asked.filter((address) => address.includes("/ekadashi"))).toEqual([]);
});
