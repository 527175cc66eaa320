import type { RouteList } from "core/navigation/routes";

export type CharityRoutes = { MyDonations: undefined };

export const charityRoutes: RouteList<CharityRoutes> = {
  MyDonations: { screen: () => import("./MyDonationsScreen") },
};
