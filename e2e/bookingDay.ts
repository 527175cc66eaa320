import type { Page } from "@playwright/test";
import { t } from "./fixtures";

/** Chooses a day in the calendar of a service, which begins with the first month that has free hours. Gives how it is written. */
export async function chooseDay(page: Page, day: Date): Promise<string> {
  const date = day.toLocaleDateString("ru-RU", { weekday: "long", day: "numeric", month: "long" });
  const button = (name: string | RegExp) => page.getByRole("button", { name, exact: true });
  await button(/^\S+, 15 \S+$/).waitFor();
  if (!(await button(date).isVisible())) await button(t("portal.ekadashiCalendar.nextMonth")).click();
  await button(date).click();
  return date;
}
