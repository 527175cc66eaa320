/*
 * Pairs the parameters of the support screens with their loaders. A screen's module is imported
 * only when its `screen` function is called.
 */
import type { RouteList } from "core/navigation/routes";
import type { TicketParams } from "./ticket/ticketParams";

/**
 * `undefined` in a union lets a screen open without parameters. A conversation has no such option,
 * as it can't be shown without its ID.
 */
export type SupportRoutes = {
  SupportHome: { entryPoint?: string; conversationId?: number } | undefined;
  SupportTicketForm: TicketParams | undefined;
  SupportInbox: undefined;
  SupportConversation: { conversationId: number };
};

export const supportRoutes: RouteList<SupportRoutes> = {
  // Open to guests, as users who can't sign in need the support most.
  SupportHome: { screen: () => import("./home/SupportHomeScreen"), openTo: "everybody" },
  SupportTicketForm: {
    screen: () => import("./ticket/SupportTicketFormScreen"),
    openTo: "everybody",
    subject: ["entryPoint", "reportedUserId", "reportedContentType", "reportedContentId", "targetPreacherId"],
  },
  SupportInbox: { screen: () => import("./inbox/SupportInboxScreen") },
  SupportConversation: {
    screen: () => import("./conversation/SupportConversationScreen"),
    subject: "conversationId",
  },
};
