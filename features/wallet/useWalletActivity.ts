import { skipToken } from "@tanstack/react-query";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { useEffect, useEffectEvent } from "react";
import { useWallet } from "./WalletProvider";
import { type WalletStats, type WalletTransaction, walletService } from "./walletService";

interface WalletActivity {
  transactions: WalletTransaction[];
  stats: WalletStats;
}

/** The latest transactions and the sums over all of them. */
export function useWalletActivity() {
  const userId = useUserId();
  const { loading, totalBalance, refreshWallet } = useWallet();
  const activity = useRead({
    queryKey: [userId, "wallet", "activity"],
    queryFn: userId === undefined ? skipToken : readActivity,
    staleTime: 0,
  });

  // Gifts come at any time: the history may know of one that the balance was read before.
  const latest = activity.data?.transactions[0];
  const compare = useEffectEvent(() => {
    if (!latest || loading) return;
    const agrees = totalBalance !== undefined && Math.abs(latest.balanceAfter - totalBalance) < 0.01;
    if (!agrees) void refreshWallet();
  });
  const latestId = latest?.id;
  useEffect(() => {
    if (latestId) compare(); // once for each, as a server may count in another way
  }, [latestId]);
  return activity;
}

/** Both or neither, so that they always agree. */
async function readActivity(): Promise<WalletActivity> {
  const [transactions, stats] = await Promise.all([
    walletService.getTransactions({ limit: 50 }),
    walletService.getWalletStats(),
  ]);
  return { transactions, stats };
}
