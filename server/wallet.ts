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
    for (const [person, class_, reading] of lessons) {
      const user = id(person);
      const book = (deed: string, about: string, amount: number, bonus: number, daysAgo: number) =>
        wallet.hold(user, {
          deed,
          description: "Booking: {about}",
          about,
          amount,
          bonus,
          at: ago(daysAgo * day),
        });

      book("demo:class", class_, 300, 50, 12);
      wallet.spendHeld(user, "demo:class", {
        description: "Booking: {about}",
        about: class_,
        at: ago(10 * day),
      });
      book("demo:reading", reading, 120, 0, 1);
      const thanks = { deed: "demo:thanks", description: "Thanks from the Selvara team" } as const;
      wallet.credit(user, { ...thanks, amount: 54.5, at: ago(5 * day) }, "admin_charge");
      const support = { deed: "demo:call", description: "Support after a call" } as const;
      wallet.spend(user, { ...support, amount: 20, at: ago(25) });
    }
  });
}

const day = 24 * 60;

/** What the demo accounts have taken part in, and what they have booked. */
const lessons: [PersonKey, string, string][] = [
  ["vera", "урок фисгармонии", "личная консультация"],
  ["arjun", "बाँसुरी की कक्षा", "ज्योतिष परामर्श"],
  ["grace", "harmonium lesson", "reading of the birth chart"],
];
