/*
 * Walks through the daily path in a browser, once online from the check-in to the weekly summary,
 * and once with the connection cut in the middle. Each test creates its own person, opens
 * PathTrackerHome and then acts through buttons found by their translated labels. After a step
 * that changes the screen, it waits for the app to report the new screen's name before going on.
 */
import type { Page } from "@playwright/test";
import { expect, t, test } from "../fixtures";

/**
 * The name must match exactly, because by default Playwright also accepts a button whose name
 * merely contains the text.
 */
const press = (page: Page, name: string) => page.getByRole("button", { name, exact: true }).click();

/**
 * The name is passed as an argument because the callback is serialized and runs in the browser,
 * where it can't reach this function's variables.
 */
const seen = (page: Page, name: string) => page.waitForFunction((name) => selvara.current() === name, name);

test("a day on the path: mood, a step with the helper, and feedback", async ({ person }) => {
  const { page, open } = await person({ role: "devotee" });
  await open("PathTrackerHome");
  await press(page, t("pathTracker.startCheckin"));
  await page.getByRole("radio", { name: t("pathTracker.moodOptions.tired") }).click();
  await page.getByRole("radio", { name: `3 ${t("common.min")}` }).click();
  await page.getByRole("textbox").fill("Долгий день");
  await press(page, t("pathTracker.submitCheckin"));
  await seen(page, "PathStep");
  await press(page, t("pathTracker.assistantActions.support"));
  await expect(page.getByText("Вы много несли на себе")).toBeVisible();

  await press(page, t("pathTracker.completeStep"));
  await seen(page, "PathReflection");
  await page.goBack(); // to the day's screen, which requests the same data
  await expect(page.getByText(t("pathTracker.stepStatuses.completed"))).toBeVisible();
  await press(page, t("pathTracker.openReflection"));
  await page.getByRole("radio", { name: t("pathTracker.reflectOptions.better") }).click();
  await page.getByRole("textbox").fill("Стало тише");
  await press(page, t("pathTracker.submitReflection"));
  await expect(page.getByText("Прекрасно! До завтра.")).toBeVisible();
  await seen(page, "PathTrackerHome");
  await expect(page.getByText(t("pathTracker.dayDone"))).toBeVisible();
  await press(page, t("pathTracker.openSuggestedService", { title: "Медиа" }));
  await seen(page, "MultimediaHub");
  await page.goBack();
  await expect(page.getByText(t("pathTracker.unlockProgress", { current: 1, total: 6 }))).toBeVisible();
  await press(page, t("pathTracker.weeklyOpen"));
  // The single step of this week is completed, hence 100.
  await expect(page.getByText(t("pathTracker.weeklyCompletionRate", { rate: 100 }))).toBeVisible();
});

test("a step finished while offline still counts after midnight", async ({ person, control }) => {
  const { page, open } = await person();
  await open("PathTrackerHome");
  await press(page, t("pathTracker.startCheckin"));
  await press(page, t("pathTracker.submitCheckin"));
  await seen(page, "PathStep");

  // The connection is cut only after the step is on the screen, so completing and reflecting are
  // what happens offline.
  await page.context().setOffline(true);
  await press(page, t("pathTracker.completeStep"));
  await seen(page, "PathReflection");
  await press(page, t("pathTracker.submitReflection"));
  await expect(page.getByText("Сохранили локально, отправим при следующем подключении.")).toBeVisible();
  await seen(page, "PathTrackerHome");
  await expect(page.getByText(t("pathTracker.offlineCached"))).toBeVisible();

  // 24 × 3,600,000 ms is one day. The clock moves before the connection returns, so the saved
  // actions reach the server on the day after they were made.
  await control("clock", { advance: 24 * 3_600_000 });
  await page.context().setOffline(false);
  await expect(page.getByText(t("pathTracker.offlineCached"))).toHaveCount(0);
  // The streak is 1 although the step was sent a day late, and the new day offers its own
  // check-in.
  await expect(page.getByText(t("pathTracker.streak", { current: 1, best: 1 }))).toBeVisible();
  await expect(page.getByRole("button", { name: t("pathTracker.startCheckin") })).toBeVisible();
});
