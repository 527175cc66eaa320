/*
 * Checks the wallet through its HTTP routes while changing it directly through the server's core.
 * The central helper reads the balance, history and statistics of one person and proves that the
 * three tell the same story, entry by entry. The tests share one running server, so the one that
 * moves money compares Anna's figures before and after instead of expecting fixed totals.
 */
import type { WalletBalance, WalletStats, WalletTransaction } from "features/wallet";
import { type RunningServer, startServer } from "./index";
import { signIn } from "./testing/visitor";

let server: RunningServer;
beforeAll(async () => {
  server = await startServer();
});
afterAll(() => server.close());

type Person = ReturnType<typeof signIn>;

async function readWallet({ get }: Person) {
  const balance: WalletBalance = (await get("/wallet")).body;
  const transactions: WalletTransaction[] = (await get("/wallet/transactions?limit=50")).body.transactions;
  const stats: WalletStats = (await get("/wallet/stats")).body;
  return { balance, transactions, stats };
}

/** Checks that balances, history and statistics agree to the hundredth. */
async function expectAgreement(person: Person) {
  // Held money has left the available balance but isn't spent yet, so earned minus spent must
  // equal available plus frozen.
  const { balance, transactions, stats } = await readWallet(person);
  const { frozenBalance, frozenBonusBalance } = balance;
  const available = balance.balance + balance.bonusBalance;
  expect(stats.totalEarned - stats.totalSpent).toBeCloseTo(available + frozenBalance + frozenBonusBalance, 5);
  // The newest entry comes first and its balance includes the bonus. An empty history fails here,
  // so the person needs at least one entry.
  expect(transactions[0]?.balanceAfter).toBeCloseTo(available, 5);
  // A release is 0 because the hold before it already took the amount off. A type that isn't
  // listed gives NaN, which fails the comparison below.
  const changes = { credit: 1, bonus: 1, refund: 1, admin_charge: 1, debit: -1, hold: -1, release: 0 };
  transactions.forEach(({ type, amount, balanceAfter, createdAt }, index) => {
    // The next index holds the older entry. The oldest one is compared with 0, which works only
    // while the whole history fits in the 50 entries read.
    const before = transactions[index + 1];
    const change = changes[type as keyof typeof changes] * amount;
    expect(balanceAfter).toBeCloseTo((before?.balanceAfter ?? 0) + change, 5);
    expect(createdAt >= (before?.createdAt ?? "")).toBe(true);
  });
}

test.each(["vera", "arjun", "grace", "rohan"] as const)("the demo history of %s adds up", async (name) => {
  await expectAgreement(signIn(server, name));
});

test("holds, payments, refunds and retries keep balances and history consistent", async () => {
  const { wallet } = server.core;
  const anna = signIn(server, "anna");
  const id = anna.user.ID;
  const before = await readWallet(anna);
  const words = { description: "A gift" } as const;
  // The bonus is a part of the amount, not an addition: 30.35 in total, of which 10.1 is bonus.
  wallet.hold(id, { deed: "a", amount: 30.35, bonus: 10.1, ...words });
  wallet.hold(id, { deed: "b", amount: 0.7, ...words });
  wallet.spend(id, { deed: "c", amount: 20.2, ...words });
  wallet.spend(id, { deed: "d", amount: 5, ...words });
  // The second round repeats each call with the same deed and must change nothing.
  for (const _ of [1, 2]) {
    wallet.spendHeld(id, "a", words);
    wallet.giveBack(id, "b", words);
    wallet.giveBack(id, "c", words);
  }
  expect(() => wallet.spend(id, { deed: "e", amount: 100_000, ...words })).toThrow("Not enough");

  await expectAgreement(anna);
  const after = await readWallet(anna);
  // Only deeds “a” and “d” stay paid: 30.35 + 5 = 35.35.
  expect(after.stats.totalSpent).toBeCloseTo(before.stats.totalSpent + 35.35, 5); // refunds don't count as spent
  expect(after.stats.thisMonthOut).toBeCloseTo(before.stats.thisMonthOut + 35.35, 5);
  expect(after.stats.totalEarned).toBe(before.stats.totalEarned);
  expect(after.balance.frozenBalance).toBe(before.balance.frozenBalance);
  // Two holds, two payments, one release and two refunds make 7. The repeated round and the
  // refused payment leave no entry.
  expect(after.transactions).toHaveLength(before.transactions.length + 7);
});

test("the history is in the language of the user's app", async () => {
  const { call } = signIn(server, "vera");
  const read = async (language: string) => {
    const answer = await call("GET", "/wallet/transactions", undefined, { "accept-language": language });
    return answer.body.transactions.map(({ description }: WalletTransaction) => description);
  };
  // Only the words around the lesson's name are translated; the name stays as it was entered.
  expect(await read("ru")).toContain("Запись: урок фисгармонии");
  expect(await read("en")).toContain("Booking: урок фисгармонии");
});
