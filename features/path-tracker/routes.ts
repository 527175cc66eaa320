/*
 * Describes the path tracker's screens twice: as a type with the parameters of each route, and as
 * a list whose `screen` functions import a screen's module only when called.
 */
import type { RouteList } from "core/navigation/routes";
import type { PathStep } from "./pathRecords";

export type PathTrackerRoutes = {
  PathTrackerHome: undefined;
  PathCheckin: undefined;
  /** `step` is shown at once; without it, today's step is loaded. */
  PathStep: { stepId: number; step?: PathStep };
  PathReflection: { stepId: number };
  PathWeeklySummary: undefined;
};

/**
 * The two routes that take a `stepId` name it as their `subject`; the others take no parameters.
 */
export const pathTrackerRoutes: RouteList<PathTrackerRoutes> = {
  PathTrackerHome: { screen: () => import("./home/PathTrackerHomeScreen") },
  PathCheckin: { screen: () => import("./checkin/PathCheckinScreen") },
  PathStep: { subject: "stepId", screen: () => import("./step/PathStepScreen") },
  PathReflection: { subject: "stepId", screen: () => import("./reflection/PathReflectionScreen") },
  PathWeeklySummary: { screen: () => import("./week/PathWeeklySummaryScreen") },
};
