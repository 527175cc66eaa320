/*
 * Lists the charity screens with the parameters they take; the import functions load a screen's
 * code when they are called, not at start.
 */
import type { RouteList } from "core/navigation/routes";

export type CharityRoutes = {
  MyDonations: undefined;
  SevaHub: undefined;
  SevaProjectDetails: { projectId: number };
};

export const charityRoutes: RouteList<CharityRoutes> = {
  MyDonations: { screen: () => import("./MyDonationsScreen") },
  SevaHub: { screen: () => import("./hub/SevaHubScreen"), background: "#121212" },
  SevaProjectDetails: {
    screen: () => import("./project/SevaProjectDetailsScreen"),
    subject: "projectId",
    background: "#121212",
  },
};
