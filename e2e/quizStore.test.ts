/*
 * Buys two things in the quiz's store and loses the answer to the first attempt at each. The
 * repeated purchase must succeed without a second payment, which is checked on the page and in the
 * server's wallet. A later purchase of the same gift is a new one and is paid again, until the
 * money no longer suffices.
 */
import { loseAnswer } from "./answers";
import { expect, t, test } from "./fixtures";

test("the game's store takes from the wallet what a thing costs, once, though the answer got lost", async ({
  person,
  server,
}) => {
  const vera = await person({ balance: 62.5 });
  const { page } = vera;
  const press = (name: string) => page.getByRole("button", { name, exact: true }).click();
  const see = (sum: string) =>
    expect(page.getByText(sum, { exact: true }).filter({ visible: true })).toBeVisible();
  const balance = () => server.core.wallet.balance(vera.user.ID).balance;
  const buy = async (name: string) => {
    await page.getByRole("button", { name: new RegExp(`^${name}`) }).click();
    await press(t("portal.zevo.store.confirmAction"));
  };

  await vera.open("ZevoStore");
  await see("62,5");
  // The sums follow from the start of 62.5: 5 for the first thing leaves 57.5, and 25 for the gift
  // leaves 32.5.
  for (const [path, name, left] of [
    ["purchase", "Заряд щита мантры", 57.5],
    ["gift", "Подарок гуру", 32.5],
  ] as const) {
    await loseAnswer(page, `**/store/${path}`);
    await buy(name);
    await expect(page.getByText(t("app.noConnection"))).toBeVisible();
    await press(t("common.ok"));
    // The money is already gone after the lost answer, and the page has to show it before the
    // second attempt.
    await see(String(left).replace(".", ","));
    await buy(name);
    await expect(page.getByText(t("common.success"))).toBeVisible();
    await press(t("common.ok"));
    expect(balance()).toBe(left);
  }

  // Bought in earnest once more, it is paid once more.
  await buy("Подарок гуру");
  await expect(page.getByText(t("common.success"))).toBeVisible();
  await press(t("common.ok"));
  await see("7,5");
  // The gift costs 25 and 7.5 is left, so no confirmation is expected this time.
  await page.getByRole("button", { name: /^Подарок гуру/ }).click();
  await expect(page.getByText(t("portal.zevo.store.insufficientTitle"))).toBeVisible();
  await press(t("common.ok"));
  await press(t("portal.zevo.actions.wallet"));
  await expect(page.getByText(/^7,5/).filter({ visible: true }).first()).toBeVisible();
});
