import type { Page } from "@playwright/test";
import { say, type Text } from "../server/core/texts";
import { t } from "./fixtures";

/**
 * Opens a notification from the bell's list. `title` is one of the server's own texts, or a name. The user's language
 * must be Russian: `person({ language: "ru" })`.
 */
export async function followNotice(page: Page, title: Text | { name: string }) {
  const words = typeof title === "string" ? say("ru", title) : title.name;
  await page.evaluate(() => selvara.open("Portal"));
  await page.getByRole("button", { name: t("notifications.title") }).click();
  await page.getByRole("dialog").getByRole("button", { name: words }).first().click();
  await page.waitForFunction(() => selvara.current() !== "Portal");
}
