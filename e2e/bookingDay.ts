import type { Page } from "@playwright/test";
import { t } from "./fixtures";

/**
 * Selects a day in a service's calendar, which starts with the first month with free times. Returns the date as
 * displayed.
 */
export async function chooseDay(page: Page, day: Date): Promise<string> {
  const date = day.toLocaleDateString("ru-RU", { weekday: "long", day: "numeric", month: "long" });
  const button = (name: string | RegExp) => page.getByRole("button", { name, exact: true });
  await button(/^\S+, 15 \S+$/).waitFor();
  if (!(await button(date).isVisible())) await button(t("portal.ekadashiCalendar.nextMonth")).click();
  await button(date).click();
  return date;
}
