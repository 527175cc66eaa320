import { notHereYet } from "core/navigation/notHereYet";
import type { RouteList } from "core/navigation/routes";

export type PathTrackerRoutes = {
  PathTrackerHome: undefined;
  PathCheckin: undefined;
  PathStep: { stepId: number };
  PathReflection: { stepId: number };
  PathWeeklySummary: undefined;
};

export const pathTrackerRoutes: RouteList<PathTrackerRoutes> = {
  PathTrackerHome: { screen: notHereYet },
  PathCheckin: { screen: notHereYet },
  PathStep: { subject: "stepId", screen: notHereYet },
  PathReflection: { subject: "stepId", screen: notHereYet },
  PathWeeklySummary: { screen: notHereYet },
};
