import type { RouteList } from "core/navigation/routes";

/** With a person, whose name the opener may know, or with the assistant. */
export type ChatRoutes = { Chat: { userId?: number; name?: string } | undefined };

export const chatRoutes: RouteList<ChatRoutes> = {
  Chat: {
    screen: () => import("./conversation/ChatScreen"),
    subject: "userId",
    transition: "quick",
    staysAwake: true,
  },
};
