import { skipToken, useQueryClient } from "@tanstack/react-query";
import { log } from "core/log";
import { useIsSeen } from "core/navigation/useIsSeen";
import { useRead } from "core/query/useRead";
import { useStoredValue } from "core/query/useStoredValue";
import { getAccessToken, isOfflineDevAccessToken } from "core/session/tokens";
import { useUser } from "core/session/UserProvider";
import { personalValue } from "core/storage/storedValue";
import { createContext, type PropsWithChildren, useContext, useEffect } from "react";
import { formatBalance } from "./currency";
import { type WalletBalance, walletService } from "./walletService";

export interface Wallet {
  /** The last known balance on this device. Undefined before the first one, and for the developer's offline session. */
  wallet?: WalletBalance;
  loading: boolean;
  /** Error of the last request. The previous balance stays. */
  error?: string;
  /** Joins a request that is already running. Never throws. */
  refreshWallet: () => Promise<void>;
  /** Undefined until a balance is known, as 0 would look like lost money. `useFormat` shows it as a dash. */
  regularBalance?: number;
  bonusBalance?: number;
  totalBalance?: number;
  formattedTotalBalance: string;
}

const lastBalance = personalValue<WalletBalance | undefined>("wallet_balance", {
  initial: undefined,
  isSecret: true,
});

export const WalletContext = createContext<Wallet | null>(null);

/**
 * Provides the signed-in user's balance. The history is cached under keys that start the same: `[userId, "wallet",
 * ...]`.
 */
export function WalletProvider({ children }: PropsWithChildren) {
  const { user } = useUser();
  const userId = user?.ID;
  const cache = useQueryClient();
  const { data, error, isFetching } = useRead({
    queryKey: [userId, "wallet"],
    queryFn: userId === undefined ? skipToken : () => readBalance(userId),
    // Another device may have made a payment meanwhile.
    refetchOnWindowFocus: "always",
  });
  const [last] = useStoredValue(lastBalance(userId ?? 0));

  // An updated user record can mean a new balance.
  useEffect(() => {
    if (!user) return;
    const balance = { queryKey: [user.ID, "wallet"], exact: true };
    void cache.invalidateQueries(balance, { cancelRefetch: false });
  }, [user, cache]);

  const balance = (data === undefined ? last : data) ?? undefined;
  const totalBalance = balance && balance.balance + balance.bonusBalance;
  const wallet: Wallet = {
    wallet: balance,
    loading: isFetching,
    error: isFetching ? undefined : error?.message,
    refreshWallet: () => cache.invalidateQueries({ queryKey: [userId, "wallet"] }, { cancelRefetch: false }),
    regularBalance: balance?.balance,
    bonusBalance: balance?.bonusBalance,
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

/**
 * For screens that show what the user can spend. Reloads the balance whenever the screen is seen, as it can change at
 * any time.
 */
export function useFreshWallet(): Wallet {
  const wallet = useWallet();
  const isSeen = useIsSeen();
  // biome-ignore lint/correctness/useExhaustiveDependencies: once per visit to the screen
  useEffect(() => {
    if (isSeen) void wallet.refreshWallet();
  }, [isSeen]);
  return wallet;
}

async function readBalance(userId: number): Promise<WalletBalance | null> {
  if (isOfflineDevAccessToken(await getAccessToken())) return null;
  const balance = await walletService.getWalletBalance();
  lastBalance(userId)
    .set(balance)
    .catch((error) => log.failure("[Wallet] Failed to keep the balance:", error));
  return balance;
}
