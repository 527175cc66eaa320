import { notHereYet } from "core/navigation/notHereYet";
import type { RouteList } from "core/navigation/routes";

export type ZevoRoutes = {
  ZevoDezadaZeDuzadHome: undefined;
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

export const zevoRoutes: RouteList<ZevoRoutes> = {
  ZevoDezadaZeDuzadHome: { backSwipe: false, screen: notHereYet },
  ZevoQueue: { subject: "mode", screen: () => import("./queue/ZevoQueueScreen") },
  ZevoLobby: { subject: "matchCode", screen: () => import("./lobby/ZevoLobbyScreen") },
  ZevoMatch: { subject: "matchCode", screen: () => import("./match/ZevoMatchScreen") },
  ZevoResults: { subject: "matchCode", screen: notHereYet },
  ZevoProfile: { screen: notHereYet },
  ZevoStore: { screen: notHereYet },
  ZevoPass: { screen: notHereYet },
};
