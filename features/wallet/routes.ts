/*
 * Registers the wallet's screen, whose module is imported only when `screen` is called.
 */
import type { RouteList } from "core/navigation/routes";

export type WalletRoutes = { Wallet: undefined };

export const walletRoutes: RouteList<WalletRoutes> = {
  Wallet: { screen: () => import("./WalletScreen"), background: "#0A0A14" },
};
