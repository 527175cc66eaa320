/*
 * Drives the festivals section against the community scene, and creates a festival from a browser
 * in another time zone. Expected values come partly from the server's database: the first test
 * reads a start date there to find the right calendar day, the second reads back what publishing
 * has stored. Both press controls through one helper that takes the last visible match.
 */
import type { Page } from "@playwright/test";
import { expect, t, test } from "../fixtures";

test.use({ scene: "community" });

/**
 * Screens may hold several controls of one name, hidden ones too; the last visible one gets the
 * click. With a RegExp, `exact` has no effect, so such patterns bring their own anchors.
 */
const press = (page: Page, name: string | RegExp, role: "button" | "tab" | "radio" = "button") =>
  page.getByRole(role, { name, exact: true }).filter({ visible: true }).last().click();

test("festivals can be filtered, and found in the calendar", async ({ person, server }) => {
  const vera = await person({ city: "Moscow" });
  const { page } = vera;
  await vera.open("Ads");
  await press(page, t("ads.sections.festivals"), "tab");
  await expect(page.getByText(t("ads.festivals.ongoing"))).toHaveCount(1);
  await press(page, t("ads.filters.title"));
  await press(page, "Лондон (2)", "radio");
  await press(page, t("ads.festivals.source.sadhu"), "radio");
  await press(page, t("ads.filters.apply"));
  await expect(page.getByText("Reading in the garden")).toBeVisible();
  await press(page, t("common.details"));
  // Going back before the details have opened would leave the wrong screen.
  await page.waitForFunction(() => globalThis.selvara.current() === "ChannelDetails");
  await page.goBack();

  const found = server.core.db.get<{ start: string }>(
    "SELECT record ->> 'festivalStartAt' AS start FROM ads WHERE record ->> 'title' = 'Chariots in the park'",
  );
  // Without a matching ad the date is invalid, and formatting it below throws.
  const start = new Date(found?.start ?? "");
  await press(page, t("ads.festivals.calendarTab"), "tab");
  // One press at most, so the festival must start in this month or the next.
  if (start.getMonth() !== new Date().getMonth()) await press(page, t("ads.festivals.nextMonth"));
  const day = new Intl.DateTimeFormat("ru", { day: "numeric", month: "long" }).format(start);
  // The anchor keeps "7 июля" from matching "17 июля", and the comma with a digit asks for the
  // count after the date.
  await press(page, new RegExp(`^${day}, \\d`));
  await press(page, /^Chariots in the park/);
  await expect(page.getByText("• Gita in the evening")).toBeVisible();
});

test.describe("in another time zone", () => {
  test.use({ timezoneId: "Asia/Vladivostok" });

  test("a festival keeps the time of its own time zone", async ({ person, server }) => {
    const { page, open } = await person({ karmicName: "Вера" });
    await open("CreateAd", { initialCategory: "events" });
    await page.getByLabel(t("ads.create.adTitle"), { exact: true }).fill("Киртан у реки");
    await page.getByPlaceholder(t("ads.create.descriptionPlaceholder")).fill("С вечера и до самого утра.");
    const start = page.getByLabel(t("ads.festivals.startAt"), { exact: true });
    await start.focus();
    await page.keyboard.type("070720301800");
    await press(page, `${t("ads.festivals.timezone")}, Владивосток, Россия`);
    await page.getByPlaceholder(t("common.search")).fill("индия");
    await press(page, "Индия");
    // Choosing another zone must leave the typed clock time alone.
    await expect(start).toHaveValue("2030-07-07T18:00");
    await page.getByLabel(t("ads.filters.city"), { exact: true }).fill("Вриндаван");
    await press(page, t("ads.create.publish"));
    await expect(page.getByText(t("ads.create.success"))).toBeVisible();
    const sql = "SELECT id, record ->> 'festivalStartAt' AS start FROM ads ORDER BY id DESC";
    const ad = server.core.db.get<{ id: number; start: string }>(sql);
    // 18:00 at GMT+5:30 is 12:30 UTC. Had the browser's zone, GMT+10, been used, it would be
    // 08:00.
    expect(ad?.start).toBe("2030-07-07T12:30:00.000Z");
    await open("AdDetail", { adId: ad?.id ?? 0 });
    await expect(page.getByText("07.07.2030, 18:00 (GMT+5:30)")).toBeVisible();
  });
});
