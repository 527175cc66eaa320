import {
  getActionFromState,
  getPathFromState,
  getStateFromPath,
  type LinkingOptions,
} from "@react-navigation/native";
import { API_BASE_URL, WEB_SITE_URL } from "core/api/config";
import { readLeadingNumber } from "core/leadingNumber";
import { type AnyScreen, navigationRef } from "core/navigation/open";
import { getSession } from "core/session/session";
import { isTelegramAuthCallbackUrl, isVKAuthCallbackUrl } from "features/account/routes";
import { routes as allRoutes, isOpenTo, type RouteName } from "./routes";

/** The only screens with a URL. Any other screen shows the URL of the nearest one below it in the stack. */
const screens: Record<string, { path: string; parse?: Record<string, (text: string) => unknown> }> = {
  Login: { path: "login/:inviteCode?" },
  Registration: { path: "register/:inviteCode?" },
  Portal: { path: "portal/:initialTab?" },
  InviteFriends: { path: "invite-friends" },
  ChatInbox: { path: "chats" },
  Chat: { path: "chat/:userId?", parse: { userId: (text) => readLeadingNumber(text) || undefined } },
  // Optional, because a missing token would be written as "undefined".
  RoomInviteEntry: { path: "rooms/join/:token?" },
  ContactProfile: { path: "profile/:userId", parse: { userId: Number } },
  ServiceDetail: { path: "services/:serviceId", parse: { serviceId: Number } },
  CafeTable: { path: "cafe/table/:code?" },
  Wallet: { path: "wallet" },
  SupportHome: { path: "support" },
  SupportTicketForm: { path: "support/ticket" },
  SupportInbox: { path: "support/inbox" },
  SupportConversation: { path: "support/conversation/:conversationId", parse: { conversationId: Number } },
};

let missedScreen: AnyScreen | undefined;

/** Returns the screen of the last deep link if that needs a sign-in first, and forgets it. */
export function takeMissedScreen(): AnyScreen | undefined {
  const screen = missedScreen;
  missedScreen = undefined;
  return screen;
}

export const linking: LinkingOptions<ReactNavigation.RootParamList> = {
  prefixes: ["selvara://", WEB_SITE_URL, WEB_SITE_URL.replace("://", "://www."), API_BASE_URL],
  config: { screens: screens as never },

  // OAuth callbacks of VK and Telegram are handled by the screen that started the sign-in.
  filter: (address) => !isVKAuthCallbackUrl(address) && !isTelegramAuthCallbackUrl(address),

  // Writes only the parameters that are part of the path: others may be secret.
  getPathFromState(state, config) {
    const route = state.routes.findLast(({ name }) => name in screens);
    if (!route) return "/";
    const path = screens[route.name]?.path ?? "";
    const isNamed = ([key]: [string, unknown]) => new RegExp(`:${key}\\b`).test(path);
    const params = Object.fromEntries(Object.entries(route.params ?? {}).filter(isNamed));
    return getPathFromState({ routes: [{ name: route.name, params }] }, config);
  },

  getStateFromPath(path, config) {
    const found = getStateFromPath(path, config)?.routes.at(-1);
    if (!found) return undefined;
    // Without `path`, which would be shown in the address bar as it came.
    const target = { name: found.name, params: found.params };
    const isClosed = !getSession().user && !isOpenTo(allRoutes[target.name as RouteName], false);
    missedScreen = isClosed ? target : undefined;
    // "Back" from a linked screen leads to the portal or the log-in. An invitation opens the log-in itself.
    const below = target.name === "RoomInviteEntry" ? ["Portal"] : ["Portal", "Login"];
    const routes = [...below.filter((name) => name !== target.name).map((name) => ({ name })), target];
    // The navigator would ignore the whole URL if one of its routes isn't in the stack for this user.
    const open: string[] | undefined = navigationRef.isReady()
      ? navigationRef.getRootState()?.routeNames
      : undefined;
    return { routes: open ? routes.filter(({ name }) => open.includes(name)) : routes };
  },

  // A link that arrives later opens its screen above the present one, or returns to it, like `open`.
  getActionFromState(state, config) {
    const action = getActionFromState({ routes: state.routes.slice(-1) }, config);
    if (action?.type !== "NAVIGATE") return action;
    return { ...action, payload: { ...action.payload, pop: true } } as typeof action;
  },
};
