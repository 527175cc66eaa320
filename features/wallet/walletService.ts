import { ApiFailure, UserError } from "core/api/failure";
import { getJson } from "core/api/getJson";
import { type Json, list, number, text } from "core/api/records";
import { getTranslation } from "core/language/useTranslation";
import { paymentQuestion } from "core/submit/questions";
import { submit } from "core/submit/submit";

export const walletService = {
  async getWalletBalance(): Promise<WalletBalance> {
    return readBalance(await getJson("/wallet"));
  },

  async getTransactions(query?: { limit?: number }): Promise<WalletTransaction[]> {
    return list((await getJson("/wallet/transactions", query)).transactions, readTransaction);
  },

  async getWalletStats(): Promise<WalletStats> {
    return readStats(await getJson("/wallet/stats"));
  },

  /** Fails with a text for the user. */
  async transferQumari(transfer: object): Promise<Json> {
    try {
      return await submit("/wallet/transfer", transfer, { question: paymentQuestion });
    } catch (error) {
      const words = error instanceof ApiFailure ? error.words : "";
      throw new UserError(words || getTranslation().t("wallet.transferError"), { cause: error });
    }
  },
};

export type WalletTransaction = ReturnType<typeof readTransaction>;
const readTransaction = (transaction: Json) => ({
  id: text(transaction.id),
  type: text(transaction.type),
  /** Regular and bonus parts together, never negative: the type tells the direction. */
  amount: number(transaction.amount),
  bonusAmount: number(transaction.bonusAmount),
  description: text(transaction.description),
  createdAt: text(transaction.createdAt),
  balanceAfter: number(transaction.balanceAfter),
});

/** All in QMX. What can be spent is `balance` and `bonusBalance`; the other amounts stand beside them. */
export type WalletBalance = ReturnType<typeof readBalance>;
const readBalance = (balance: Json) => ({
  balance: number(balance.balance),
  bonusBalance: number(balance.bonusBalance),
  /** Set aside for bookings and other operations that are not finished. */
  frozenBalance: number(balance.frozenBalance),
  frozenBonusBalance: number(balance.frozenBonusBalance),
  /** Granted, but not active yet. */
  pendingBalance: number(balance.pendingBalance),
});

export type WalletStats = ReturnType<typeof readStats>;
const readStats = (stats: Json) => ({
  totalEarned: number(stats.totalEarned),
  totalSpent: number(stats.totalSpent),
  thisMonthIn: number(stats.thisMonthIn),
  thisMonthOut: number(stats.thisMonthOut),
});
