import { ApiFailure, UserError } from "core/api/failure";
import { getJson } from "core/api/getJson";
import { type Json, list, number, shape, text } from "core/api/records";
import { getTranslation } from "core/language/useTranslation";
import { paymentQuestion } from "core/submit/questions";
import { submit } from "core/submit/submit";

/** Amounts in QMX. Only `balance` and `bonusBalance` can be spent, and don't include the others. */
export type WalletBalance = ReturnType<typeof readBalance>;
const readBalance = shape({
  balance: number,
  bonusBalance: number,
  /** Reserved for bookings and other pending operations. */
  frozenBalance: number,
  frozenBonusBalance: number,
  /** Granted, but not active yet. */
  pendingBalance: number,
});

export type WalletTransaction = ReturnType<typeof readTransaction>;
const readTransaction = shape({
  id: text,
  type: text,
  /** Regular and bonus parts together, never negative: the type tells the direction. */
  amount: number,
  bonusAmount: number,
  description: text,
  createdAt: text,
  balanceAfter: number,
});

export type WalletStats = ReturnType<typeof readStats>;
const readStats = shape({
  totalEarned: number,
  totalSpent: number,
  thisMonthIn: number,
  thisMonthOut: number,
});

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

  /** Errors have a message for the user. */
  async transferQumari(transfer: object): Promise<Json> {
    try {
      return await submit("/wallet/transfer", transfer, { question: paymentQuestion });
    } catch (error) {
      const words = error instanceof ApiFailure ? error.words : "";
      throw new UserError(words || getTranslation().t("wallet.transferError"), { cause: error });
    }
  },
};
