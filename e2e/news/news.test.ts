/*
 * Follows a news source and checks its switch in the list, after reading an article, after
 * reopening the screen, and after a refused change.
 */
import { expect, t, test } from "../fixtures";

test.use({ scene: "community" });

test("a followed source's news shows immediately, and still does after returning", async ({
  person,
  control,
}) => {
  const { page, open } = await person();
  await open("NewsHome");
  const bell = page.getByRole("switch", { name: `${t("news.subscribe")}, Вестник общины` });
  // Several items share this source, so switching the first must switch the second as well.
  await bell.first().click();
  await expect(bell.first()).toBeChecked();
  await expect(bell.nth(1)).toBeChecked();

  await page.getByRole("button", { name: "Тысяча огней: один вечер песен в двенадцати городах" }).click();
  await expect(page.getByText("Всё началось с одиннадцати человек")).toBeVisible();
  await page.goBack();
  await expect(bell.first()).toBeChecked();
  await page.goBack();
  await open("NewsHome");
  await expect(bell.first()).toBeChecked();

  // The refused tap must leave the source followed, as it was before.
  await control("fault", { path: "/api/news/sources/1/subscribe", kind: "refuse" });
  await bell.first().click();
  await expect(bell.first()).toBeChecked();
});
