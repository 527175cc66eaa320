export { BalanceNote } from "./BalanceNote";
export { BalancePill } from "./BalancePill";
export {
  CURRENCY_CODE,
  formatBalance,
  formatBalanceWithSymbol,
  formatCompactQmx,
} from "./currency";
export { ShortageNote } from "./ShortageNote";
export { useAskToPay } from "./useAskToPay";
export { useFreshWallet, useWallet, WalletContext, WalletProvider } from "./WalletProvider";
export type { WalletBalance, WalletStats, WalletTransaction } from "./walletService";
