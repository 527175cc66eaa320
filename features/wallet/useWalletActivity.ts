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

/** Latest transactions, and the totals. */
export function useWalletActivity() {
  const userId = useUserId();
  const { loading, totalBalance, refreshWallet } = useWallet();
  const activity = useRead({
    queryKey: [userId, "wallet", "activity"],
    queryFn: userId === undefined ? skipToken : readActivity,
    staleTime: 0,
  });

  // QMX can arrive at any time: the history may have a newer transaction than the balance.
  const latest = activity.data?.transactions[0];
  const compare = useEffectEvent(() => {
    if (!latest || loading) return;
    const agrees = totalBalance !== undefined && Math.abs(latest.balanceAfter - totalBalance) < 0.01;
    if (!agrees) void refreshWallet();
  });
  const latestId = latest?.id;
  useEffect(() => {
    if (latestId) compare(); // once per transaction, as some servers calculate differently
  }, [latestId]);
  return activity;
}

/** Loads both or fails, so that they always agree. */
async function readActivity(): Promise<WalletActivity> {
  const [transactions, stats] = await Promise.all([
    walletService.getTransactions({ limit: 50 }),
    walletService.getWalletStats(),
  ]);
  return { transactions, stats };
}
