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

/** The only screens with an address of their own. Where another is open, the address is that of the nearest below it. */
const screens: Record<string, { path: string; parse?: Record<string, (text: string) => unknown> }> = {
  Login: { path: "login/:inviteCode?" },
  Registration: { path: "register/:inviteCode?" },
  Portal: { path: "portal/:initialTab?" },
  InviteFriends: { path: "invite-friends" },
  ChatInbox: { path: "chats" },
  Chat: { path: "chat/:userId?", parse: { userId: (text) => readLeadingNumber(text) || undefined } },
  // Without "?" a missing token would read "undefined".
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

/** What the last link named, if its reader has to sign in first. Given once. */
export function takeMissedScreen(): AnyScreen | undefined {
  const screen = missedScreen;
  missedScreen = undefined;
  return screen;
}

export const linking: LinkingOptions<ReactNavigation.RootParamList> = {
  prefixes: ["selvara://", WEB_SITE_URL, WEB_SITE_URL.replace("://", "://www."), API_BASE_URL],
  config: { screens: screens as never },

  // What VK and Telegram answer is for the screen on which the person wanted to sign in.
  filter: (address) => !isVKAuthCallbackUrl(address) && !isTelegramAuthCallbackUrl(address),

  // Writes only the parameters that the path names: others may be secret.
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
    const target = { name: found.name, params: found.params }; // without its address, which would be shown as it came
    const isClosed = !getSession().user && !isOpenTo(allRoutes[target.name as RouteName], false);
    missedScreen = isClosed ? target : undefined;
    // The way back from a linked screen leads to the portal, or to the log-in. An invitation goes on to the log-in itself.
    const below = target.name === "RoomInviteEntry" ? ["Portal"] : ["Portal", "Login"];
    const routes = [...below.filter((name) => name !== target.name).map((name) => ({ name })), target];
    // One route that is closed to this person would make the navigator ignore the whole address.
    const open: string[] | undefined = navigationRef.isReady()
      ? navigationRef.getRootState()?.routeNames
      : undefined;
    return { routes: open ? routes.filter(({ name }) => open.includes(name)) : routes };
  },

  // A link that comes later opens its screen over the present one, or returns to it, as open() does.
  getActionFromState(state, config) {
    const action = getActionFromState({ routes: state.routes.slice(-1) }, config);
    if (action?.type !== "NAVIGATE") return action;
    return { ...action, payload: { ...action.payload, pop: true } } as typeof action;
  },
};
