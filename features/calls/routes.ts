import type { RouteList } from "core/navigation/routes";

export interface CallScreenParams {
  /** Unset if the peer is unknown. */
  targetId?: number;
  isIncoming?: boolean;
  /** Shown until the profile has loaded. */
  callerName?: string;
  /** The id of the call on the system's call screen. */
  callUUID?: string;
  /** The user has answered on the system's call screen. */
  autoAccept?: boolean;
  presentedByCallKeep?: boolean;
}

export type CallRoutes = {
  CallScreen: CallScreenParams | undefined;
  CallsHome: undefined;
};

export const callRoutes: RouteList<CallRoutes> = {
  CallScreen: {
    screen: () => import("./call/CallScreen"),
    transition: "none",
    presentation: "fullScreen",
    staysAwake: true,
    endsWithPage: true,
    isFullHeight: true,
    background: "#000000",
  },
  CallsHome: { screen: () => import("./history/CallHistoryScreen") },
};
