import type { Page } from "@playwright/test";
import { say, type Text } from "../server/core/texts";
import { t } from "./fixtures";

/**
 * Goes where a notice leads: by the bell, as people do who were elsewhere when it came. The title is one of the server's
 * own texts, or a name. Their account speaks Russian: `person({ language: "ru" })`.
 */
export async function followNotice(page: Page, title: Text | { name: string }) {
  const words = typeof title === "string" ? say("ru", title) : title.name;
  await page.evaluate(() => selvara.open("Portal"));
  await page.getByRole("button", { name: t("notifications.title") }).click();
  await page.getByRole("dialog").getByRole("button", { name: words }).first().click();
  await page.waitForFunction(() => selvara.current() !== "Portal");
}
