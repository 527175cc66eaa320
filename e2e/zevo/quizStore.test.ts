/*
 * Buys one item from each of the store's two balances while the server's answer is lost on the
 * way. The server has charged by then, so the balance must drop once, and repeating the purchase
 * must ask first. The parts share one account, and each expected sum rests on the purchases before
 * it.
 */
import { declineSecond, loseAnswers } from "../answers";
import { expect, t, test } from "../fixtures";

test("the game's store charges either balance once, although the answer is lost", async ({
  person,
  server,
}) => {
  const vera = await person({ balance: 12.5 });
  const { page, user } = vera;
  const press = (name: string) => page.getByRole("button", { name, exact: true }).click();
  // The match is exact, because "2,5" is also a part of "12,5".
  const see = (sum: string) =>
    expect(page.getByText(sum, { exact: true }).filter({ visible: true })).toBeVisible();
  const buy = async (name: string) => {
    await page.getByRole("button", { name: new RegExp(`^${name}`) }).click();
    await press(t("portal.zevo.store.confirmAction"));
  };
  const [charge, gift] = ["Заряд щита мантры", "Подарок гуру"];
  // Buys, loses the answer, then tries again and declines the question about paying twice. The sum
  // left must be the same after both attempts.
  const buyAfterLoss = async (path: string, name: string, left: string) => {
    await loseAnswers(page, `**/store/${path}`);
    await buy(name);
    await expect(page.getByText(t("app.again.unanswered"))).toBeVisible();
    await press(t("common.ok"));
    await see(left);
    await buy(name);
    await declineSecond(page, t("wallet.payment.again.title"));
    await see(left);
  };

  await vera.open("ZevoStore");
  await see("12,5");
  await buyAfterLoss("purchase", charge, "7,5");
  expect(server.core.wallet.balance(user.ID).balance).toBe(7.5);

  // A deliberate second purchase is charged again.
  await buy(charge);
  // A confirmed repeat takes 5 more, from 7.5 to 2.5, which is too little for a third purchase.
  await press(t("wallet.payment.again.yes"));
  await expect(page.getByText(t("common.success"))).toBeVisible();
  await press(t("common.ok"));
  await see("2,5");
  await page.getByRole("button", { name: new RegExp(`^${charge}`) }).click();
  await expect(page.getByText(t("portal.zevo.store.insufficientTitle"))).toBeVisible();
  await press(t("common.ok"));

  // Puts 110 on the game's own balance directly in the database. The gift costs 50, so 60 remain,
  // and the wallet still shows 2,5.
  const won =
    "INSERT INTO zevo_ledger (user, deed, reason, about, amount, at) VALUES (?, '', 'chest', '', 110, 0)";
  server.core.db.run(won, user.ID);
  await vera.open("Portal");
  await vera.open("ZevoStore");
  await see("110");
  await buyAfterLoss("gift", gift, "60");
  await press(t("portal.zevo.actions.wallet"));
  await expect(page.getByText(/^2,5/).filter({ visible: true }).first()).toBeVisible();
});
