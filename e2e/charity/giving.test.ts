/*
 * Makes one donation whose answer gets lost, and then looks for it everywhere a donor could: in
 * the wallet, on the project's page and among the donor's own donations. The form is closed and
 * reopened on the way, to check which entries are kept and for which project.
 */
import { declineSecond, loseAnswer } from "../answers";
import { expect, named, t, test } from "../fixtures";

test("a donation costs what the button says although its answer is lost, and can be found afterwards", async ({
  person,
  server,
}) => {
  // The balance covers exactly one donation: 100 entered and 5 on top make the 105 on the button.
  const { page, open, user } = await person({ karmicName: "Вера", balance: 105 });
  const press = (name: string | RegExp) => page.getByRole("button", { name, exact: true }).click();
  const tick = (name: string) => page.getByRole("checkbox", { name }).click();
  const amount = page.getByPlaceholder(t("charity.donate.customAmount"));
  const message = page.getByPlaceholder(t("charity.donate.message"));
  const give = page.getByRole("button", { name: t("charity.donate.submit", { total: 105 }) });
  const giveTo = (place: number) =>
    page
      .getByRole("button", { name: named(t("charity.hub.donate")) })
      .nth(place)
      .click();

  await open("SevaHub");
  await giveTo(0);
  await amount.fill("100");
  await message.fill("На горячий суп");
  await tick(t("charity.donate.supportPlatform", { tip: 0 }));
  // This label contains the total, so the checkbox can be found only after the amount and the
  // support for the platform have brought it to 105.
  await tick(t("charity.donate.confirmDebit", { total: 105 }));
  await tick(t("charity.donate.understandRefund"));

  // Confirmations for one project don't apply to another, but survive looking at it.
  await press(t("common.close"));
  await giveTo(1);
  await expect(amount).toHaveValue("");
  await expect(page.getByRole("checkbox", { checked: true })).toHaveCount(0);
  await press(t("common.close"));

  await giveTo(0);
  await expect(message).toHaveValue("На горячий суп");
  await loseAnswer(page, "**/api/charity/donate");
  await give.click();
  await expect(page.getByText(t("app.again.unanswered"))).toBeVisible();
  await press(t("common.ok"));
  // Vera's balance is now empty, and the next press explains where to check.
  await expect(page.getByText(`${t("charity.donate.balance")} 0 QMX`)).toBeVisible();
  await give.click();
  await declineSecond(page, t("charity.donate.secondTitle"));
  await press(t("common.close"));
  // The donation whose answer was lost has taken 105 QMX, and declining the second one must leave
  // the balance at 0.
  expect(server.core.wallet.balance(user.ID).balance).toBe(0);

  await page
    .getByRole("button", { name: /Тёплые обеды/ })
    .first()
    .click();
  await expect(page.getByText('"На горячий суп"')).toBeVisible();
  await expect(page.getByText(t("charity.project.donations", { count: 119 }))).toBeVisible();
  await page.getByRole("button", { name: new RegExp(t("charity.evidence.receipt")) }).click();
  await expect(page.getByRole("dialog")).toContainText("Крупы, овощи и масло");
  // The browser's back button must close the receipt first.
  await page.goBack();
  await expect(page.getByRole("dialog")).toHaveCount(0);

  await open("MyDonations");
  // A donation recorded twice would appear here as two entries.
  await expect(page.getByText("105 QMX")).toHaveCount(1);
});
