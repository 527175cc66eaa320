/*
 * Exposes a person's balance, history and statistics over HTTP, leaving the arithmetic to the core
 * wallet. It also seeds demo accounts with a paid lesson, a credit and a small payment, made
 * through the same wallet calls as real ones so that the balances and the history agree.
 */
import type { FastifyInstance } from "fastify";
import type { WalletBalance, WalletStats, WalletTransaction } from "features/wallet";
import type { Core } from "./core/core";
import type { PersonKey } from "./seeds/people";

export function wallet(api: FastifyInstance, { demo, secrets, wallet }: Core) {
  secrets.push(`SELECT user AS id, sum(amount) FROM wallet_entries
                WHERE kind IN ('debit', 'hold', 'admin_seize') GROUP BY user`);
  api.get("/wallet", async ({ user }): Promise<WalletBalance> => wallet.balance(user.ID));

  api.get("/wallet/transactions", async ({ user, input, language }) => {
    const transactions: WalletTransaction[] = wallet.history(user.ID, language, input.page(50).limit);
    return { transactions };
  });

  api.get("/wallet/stats", async ({ user }): Promise<WalletStats> => wallet.statistics(user.ID));

  demo.set("wallet", ({ id, ago }) => {
    // The calls run from the oldest moment to the newest, because each entry records the balance
    // after it. Together they lower the available total by 265.5: -300 + 54.5 - 20.
    for (const [person, lesson] of lessons) {
      const user = id(person);
      const words = { description: "Booking: {about}", about: lesson } as const;
      wallet.hold(user, { ...words, deed: "demo:class", amount: 300, bonus: 50, at: ago(12 * day) });
      // The deed ties this to the hold above, so the 300 isn't taken twice.
      wallet.spendHeld(user, "demo:class", { ...words, at: ago(10 * day) });
      const thanks = { deed: "demo:thanks", description: "Thanks from the Selvara team" } as const;
      wallet.credit(user, { ...thanks, amount: 54.5, at: ago(5 * day) }, "admin_charge");
      const support = { deed: "demo:call", description: "Support after a call" } as const;
      wallet.spend(user, { ...support, amount: 20, at: ago(25) });
    }
  });
}

/**
 * In minutes, so 12 * day is 17,280, while the bare 25 above means 25 minutes.
 */
const day = 24 * 60;

/** Lessons that the demo accounts have paid for. */
const lessons: [PersonKey, string][] = [
  ["vera", "урок фисгармонии"],
  ["arjun", "बाँसुरी की कक्षा"],
  ["grace", "harmonium lesson"],
];
