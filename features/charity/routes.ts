import { notHereYet } from "core/navigation/notHereYet";
import type { RouteList } from "core/navigation/routes";
import type { CharityProject } from "./charityRecords";

export type CharityRoutes = {
  MyDonations: undefined;
  SevaHub: undefined;
  /** Opened from a list, it shows the project at once. */
  SevaProjectDetails: { project?: CharityProject; projectId?: number };
};

export const charityRoutes: RouteList<CharityRoutes> = {
  MyDonations: { screen: () => import("./MyDonationsScreen") },
  SevaHub: { screen: notHereYet },
  SevaProjectDetails: { screen: notHereYet, subject: "projectId" },
};
