import type { RouteList } from "core/navigation/routes";
import type { PathStep } from "./pathRecords";

export type PathTrackerRoutes = {
  PathTrackerHome: undefined;
  PathCheckin: undefined;
  /** Opened with its step, it shows that at once; otherwise today's. */
  PathStep: { stepId: number; step?: PathStep };
  PathReflection: { stepId: number };
  PathWeeklySummary: undefined;
};

export const pathTrackerRoutes: RouteList<PathTrackerRoutes> = {
  PathTrackerHome: { screen: () => import("./home/PathTrackerHomeScreen") },
  PathCheckin: { screen: () => import("./checkin/PathCheckinScreen") },
  PathStep: { subject: "stepId", screen: () => import("./step/PathStepScreen") },
  PathReflection: { subject: "stepId", screen: () => import("./reflection/PathReflectionScreen") },
  PathWeeklySummary: { screen: () => import("./week/PathWeeklySummaryScreen") },
};
