import type { RouteList } from "core/navigation/routes";

export type AccountRoutes = { Login: { inviteCode?: string } | undefined };

export const accountRoutes: RouteList<AccountRoutes> = {
  Login: { screen: () => import("./LoginScreen"), openTo: "guests", transition: "fade" },
};
