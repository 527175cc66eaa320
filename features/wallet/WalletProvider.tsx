import { skipToken, useQueryClient } from "@tanstack/react-query";
import { log } from "core/log";
import { useRead } from "core/query/useRead";
import { getAccessToken, isOfflineDevAccessToken } from "core/session/tokens";
import { useUser } from "core/session/UserProvider";
import { createContext, type PropsWithChildren, useContext, useEffect } from "react";
import { formatBalance } from "./currency";
import { type WalletBalance, walletService } from "./walletService";

export interface Wallet {
  /** None before the first answer, and for the developer's session without a server. */
  wallet?: WalletBalance;
  loading: boolean;
  /** Why the last reading failed. The balance before it stays. */
  error?: string;
  /** For screens that move QMX. Never fails. */
  refreshWallet: () => Promise<void>;
  regularBalance: number;
  bonusBalance: number;
  totalBalance: number;
  formattedTotalBalance: string;
}

const WalletContext = createContext<Wallet | null>(null);

/** Keeps the balance of the signed-in person, whose history stands in the cache below it: `[userId, "wallet", ...]`. */
export function WalletProvider({ children }: PropsWithChildren) {
  const { user } = useUser();
  const userId = user?.ID;
  const cache = useQueryClient();
  const { data, error, isFetching } = useRead({
    queryKey: [userId, "wallet"],
    queryFn: userId === undefined ? skipToken : readBalance,
  });

  // A new record of the same person can come with another balance.
  useEffect(() => {
    if (!user) return;
    const balance = { queryKey: [user.ID, "wallet"], exact: true };
    void cache.invalidateQueries(balance, { cancelRefetch: false });
  }, [user, cache]);

  const regularBalance = data?.balance ?? 0;
  const bonusBalance = data?.bonusBalance ?? 0;
  const totalBalance = regularBalance + bonusBalance;
  const wallet: Wallet = {
    wallet: data ?? undefined,
    loading: isFetching,
    error: isFetching ? undefined : error?.message,
    refreshWallet: () => cache.invalidateQueries({ queryKey: [userId, "wallet"] }),
    regularBalance,
    bonusBalance,
    totalBalance,
    formattedTotalBalance: formatBalance(totalBalance),
  };
  return <WalletContext value={wallet}>{children}</WalletContext>;
}

export function useWallet(): Wallet {
  const wallet = useContext(WalletContext);
  if (!wallet) throw new Error("useWallet must be used within a WalletProvider");
  return wallet;
}

async function readBalance(): Promise<WalletBalance | null> {
  if (isOfflineDevAccessToken(await getAccessToken())) return null;
  try {
    return await walletService.getWalletBalance();
  } catch (error) {
    log.failure("[Wallet] Failed to fetch balance:", error);
    throw error;
  }
}
