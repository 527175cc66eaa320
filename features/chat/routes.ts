import type { RouteList } from "core/navigation/routes";

export type ChatRoutes = {
  /** With a person, whose name the caller may know, or with the assistant. */
  Chat: { userId?: number; name?: string } | undefined;
  ChatInbox: undefined;
};

export const chatRoutes: RouteList<ChatRoutes> = {
  Chat: {
    screen: () => import("./conversation/ChatScreen"),
    subject: "userId",
    transition: "quick",
    staysAwake: true,
    isFullHeight: true,
  },
  ChatInbox: {
    screen: () => import("./inboxScreen/ChatInboxScreen"),
    transition: "quick",
    staysAwake: true,
  },
};
