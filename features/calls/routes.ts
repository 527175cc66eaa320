import type { RouteList } from "core/navigation/routes";

export interface CallScreenParams {
  /** The other person, unless they are unknown. */
  targetId?: number;
  isIncoming?: boolean;
  /** Shown until their profile is known. */
  callerName?: string;
  /** The call as the phone's own call screen knows it. */
  callUUID?: string;
  /** It was answered there already, and starts without another press. */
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
    subject: "targetId",
    transition: "none",
    presentation: "fullScreen",
    staysAwake: true,
    endsWithPage: true,
    isFullHeight: true,
    background: "#000000",
  },
  CallsHome: { screen: () => import("./history/CallHistoryScreen") },
};
