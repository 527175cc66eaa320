import { apiClient } from "core/api/apiClient";
import { ApiFailure, UserError } from "core/api/failure";
import { type Json, list, number, text } from "core/api/records";
import { getTranslation } from "core/language/useTranslation";

/** All in QMX. What can be spent is `balance` and `bonusBalance`; the other amounts stand beside them. */
export interface WalletBalance {
  balance: number;
  bonusBalance: number;
  /** Set aside for bookings and other operations that are not finished. */
  frozenBalance: number;
  frozenBonusBalance: number;
  /** Granted, but not active yet. */
  pendingBalance: number;
}

export interface WalletTransaction {
  id: string;
  type: string;
  /** Regular and bonus parts together, never negative: the type tells the direction. */
  amount: number;
  bonusAmount: number;
  description: string;
  createdAt: string;
  balanceAfter: number;
}

export interface WalletStats {
  totalEarned: number;
  totalSpent: number;
  thisMonthIn: number;
  thisMonthOut: number;
}

export const walletService = {
  async getWalletBalance(): Promise<WalletBalance> {
    const { data } = await apiClient.get("/wallet");
    return {
      balance: number(data.balance),
      bonusBalance: number(data.bonusBalance),
      frozenBalance: number(data.frozenBalance),
      frozenBonusBalance: number(data.frozenBonusBalance),
      pendingBalance: number(data.pendingBalance),
    };
  },

  async getTransactions(query?: { limit?: number }): Promise<WalletTransaction[]> {
    const { data } = await apiClient.get("/wallet/transactions", { query });
    return list(data.transactions, readTransaction);
  },

  async getWalletStats(): Promise<WalletStats> {
    const { data } = await apiClient.get("/wallet/stats");
    return {
      totalEarned: number(data.totalEarned),
      totalSpent: number(data.totalSpent),
      thisMonthIn: number(data.thisMonthIn),
      thisMonthOut: number(data.thisMonthOut),
    };
  },

  /** Fails with a text for the user. */
  async transferQumari(transfer: object): Promise<Json> {
    try {
      return (await apiClient.post("/wallet/transfer", transfer)).data;
    } catch (error) {
      const words = error instanceof ApiFailure ? error.words : "";
      throw new UserError(words || getTranslation().t("wallet.transferError"), { cause: error });
    }
  },
};

const readTransaction = (transaction: Json): WalletTransaction => ({
  id: text(transaction.id),
  type: text(transaction.type),
  amount: number(transaction.amount),
  bonusAmount: number(transaction.bonusAmount),
  description: text(transaction.description),
  createdAt: text(transaction.createdAt),
  balanceAfter: number(transaction.balanceAfter),
});
