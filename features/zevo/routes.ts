/*
 * Declares the parameters of the feature's screens and maps each route to a function that imports
 * its screen on demand. The list is typed by ZevoRoutes, so the two have to change together.
 */
import type { RouteList } from "core/navigation/routes";

export type ZevoRoutes = {
  ZevoDezadaZeDuzadHome: undefined;
  /**
   * The queue can be opened without a mode, unlike the match screens, which need both parameters.
   */
  ZevoQueue: { mode?: ZevoMode } | undefined;
  ZevoLobby: MatchParams;
  ZevoMatch: MatchParams;
  ZevoResults: MatchParams;
  ZevoProfile: undefined;
  ZevoStore: undefined;
  ZevoPass: undefined;
};

export type ZevoMode = "duel" | "sabha" | "survival";

export interface MatchParams {
  mode: ZevoMode;
  matchCode: string;
}

/**
 * Where a subject is given, it names one of that route's own parameters.
 */
export const zevoRoutes: RouteList<ZevoRoutes> = {
  ZevoDezadaZeDuzadHome: { backSwipe: false, screen: () => import("./home/ZevoDezadaZeDuzadHomeScreen") },
  ZevoQueue: { subject: "mode", screen: () => import("./queue/ZevoQueueScreen") },
  ZevoLobby: { subject: "matchCode", screen: () => import("./lobby/ZevoLobbyScreen") },
  ZevoMatch: { subject: "matchCode", screen: () => import("./match/ZevoMatchScreen") },
  ZevoResults: { subject: "matchCode", screen: () => import("./results/ZevoResultsScreen") },
  ZevoProfile: { screen: () => import("./profile/ZevoProfileScreen") },
  ZevoStore: { screen: () => import("./store/ZevoStoreScreen") },
  ZevoPass: { screen: () => import("./pass/ZevoPassScreen") },
};
