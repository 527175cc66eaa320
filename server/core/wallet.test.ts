/*
 * Runs the wallet's ledger against a real core opened with the default settings, checking balances
 * after sequences of credits, holds, refunds and payments. The tests share one core and its
 * database, which is closed after the last of them. Each test creates its own users, and entry
 * keys count per user, so keys such as "top-up" can recur without being ignored as repeats.
 */
import { defaultSettings } from "../settings";
import { openCore } from "./core";

const core = openCore(defaultSettings);
const { accounts, db, wallet } = core;
afterAll(core.close);

const newUser = () => accounts.create({}).ID;
const description = "A gift" as const;

test("a held amount is spent or refunded once, and bonuses stay bonuses", () => {
  const user = newUser();
  wallet.credit(user, { deed: "top-up", amount: 100.5, description });
  wallet.credit(user, { deed: "gift", amount: 50, bonus: 50, description }, "bonus");
  wallet.hold(user, { deed: "booking:1", amount: 70.25, bonus: 20, description });
  wallet.hold(user, { deed: "booking:2", amount: 30, description });
  // The first hold takes 50.25 regular and 20 bonus, the second 30 regular: 100.5 - 50.25 - 30
  // leaves 20.25.
  expect(wallet.balance(user)).toMatchObject({
    balance: 20.25,
    bonusBalance: 30,
    frozenBalance: 80.25,
    frozenBonusBalance: 20,
  });

  // The refund comes first, so spending "booking:1" finds nothing held. The second pass must
  // change nothing.
  for (const _ of [1, 2]) {
    wallet.giveBack(user, "booking:1", { description });
    wallet.spendHeld(user, "booking:1", { description });
    wallet.spendHeld(user, "booking:2", { description });
  }
  const left = { balance: 70.5, bonusBalance: 50, frozenBalance: 0, frozenBonusBalance: 0 };
  expect(wallet.balance(user)).toMatchObject(left);
});

test("a held amount is paid out once, unless it was refunded", () => {
  const [buyer, seller] = [newUser(), newUser()];
  wallet.credit(buyer, { deed: "top-up", amount: 100, description });
  wallet.hold(buyer, { deed: "order:1", amount: 40, description });
  wallet.hold(buyer, { deed: "order:2", amount: 20.5, description });
  wallet.giveBack(buyer, "order:2", { description });
  // Only the first call pays, 40 - 2.3 = 37.7. The repeat finds a release, and "order:2" a refund.
  for (const deed of ["order:1", "order:1", "order:2"])
    wallet.payHeld(buyer, seller, deed, { description }, 2.3);
  expect(wallet.balance(buyer)).toMatchObject({ balance: 60, frozenBalance: 0 });
  expect(wallet.balance(seller)).toMatchObject({ balance: 37.7 });
});

test("no entry makes a balance negative or counts twice", () => {
  const user = newUser();
  wallet.credit(user, { deed: "top-up", amount: 10, description });
  wallet.credit(user, { deed: "gift", amount: 5, bonus: 5, description }, "bonus");
  // One hundredth more than the regular balance. The 5 bonus must not cover the gap, because an
  // entry draws on bonus only through its `bonus` part.
  const dear = { amount: 10.01, description };
  expect(() => wallet.spend(user, { deed: "dear", ...dear })).toThrow("Not enough QMX");
  expect(() => wallet.hold(user, { deed: "dear", ...dear })).toThrow("Not enough QMX");
  expect(() => wallet.spend(user, { deed: "odd", amount: -5, description })).toThrow("Invalid amount");

  for (const _ of [1, 2]) wallet.spend(user, { deed: "tea", amount: 6, description });
  expect(wallet.balance(user)).toMatchObject({ balance: 4, bonusBalance: 5 });
});

test("a payment that fails halfway leaves no entries", () => {
  const [payer, receiver] = [newUser(), newUser()];
  wallet.credit(payer, { deed: "top-up", amount: 10, description });
  const pay = () =>
    db.transact(() => {
      // The credit precedes the failing payment, so the receiver's zero balance proves the
      // rollback.
      wallet.credit(receiver, { deed: "gift", amount: 20, description });
      wallet.spend(payer, { deed: "gift", amount: 20, description });
    });
  expect(pay).toThrow("Not enough QMX");
  expect(wallet.balance(receiver).balance).toBe(0);
  expect(wallet.balance(payer).balance).toBe(10);
});

test("the history stays readable when stored texts have been reworded since", () => {
  const user = newUser();
  // The cast admits a text outside the `Text` type, as an old row could hold.
  wallet.credit(user, { deed: "older", amount: 1, description: "Thanks for {about}" as never, about: "tea" });
  expect(wallet.history(user, "ru", 1)).toMatchObject([{ description: "Thanks for tea" }]);
});
