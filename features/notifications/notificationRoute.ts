/*
 * Turns the data of a push into the route that a tap opens, or into `undefined` if it leads
 * nowhere. Values may stand at the top level or within `params`, so both are searched. Calls are
 * handled first, then data that names a screen, and the remaining types are looked up in `ways`.
 */
import { getTranslation } from "core/language/useTranslation";
import { readLeadingNumber } from "core/leadingNumber";
import type { RouteName } from "core/navigation/open";
import { buildDirectChatRoute } from "core/people/directChat";
import { type PushData, parseNumericId, safeParseParams } from "./push";

type Screens = ReactNavigation.RootParamList;
/**
 * A union with one member for each route name, so that a name goes only with its own params.
 */
type NotificationRoute = { [Name in RouteName]: { name: Name; params?: Screens[Name] } }[RouteName];

/**
 * Returns the screen that a tap on a notification opens. An explicit `screen` takes precedence over the type, except
 * for calls.
 */
export function getNotificationRoute(data: PushData): NotificationRoute | undefined {
  const params = safeParseParams(data.params);
  if (data.type === "voip_call") return findCall(data, params);
  return data.screen ? findScreen(data, params) : findByType(data, params);
}

function findCall(data: PushData, params: PushData): NotificationRoute {
  const merged = { ...params, ...data };
  const idsOf = ({ senderId, targetId, userId }: PushData) => [senderId, targetId, userId];
  const callerName = firstText(merged.callerName)?.trim() || getTranslation().t("calls.incomingCall");
  // The merged values hide a nested id behind an invalid one at the top level, so the nested ones
  // are tried again: "x" outside and "7" inside gives 7.
  const targetId = parseNumericId(...idsOf(merged), ...idsOf(params));
  return { name: "CallScreen", params: { isIncoming: true, callerName, targetId } };
}

function findScreen(data: PushData, params: PushData): NotificationRoute {
  switch (data.screen) {
    case "Chat":
    case "ChatInbox":
      // Both names share this path because the id decides: a valid one opens the chat, otherwise
      // the inbox opens.
      return buildDirectChatRoute({
        userId: parseNumericId(data.userId, data.senderId, params.userId, params.senderId),
        name: firstText(data.name, params.name),
      });
    case "UnionApprovals": {
      const focusApprovalId = parseNumericId(data.approvalId, params.approvalId);
      return { name: "UnionApprovals", params: { focusApprovalId } };
    }
    default:
      return { name: data.screen, params } as NotificationRoute; // as sent
  }
}

interface Told {
  data: PushData;
  params: PushData;
  /** Reads the first value that is present, even if it isn't an id. */
  id: (name: string) => number;
}

function openRoom(
  { data, params, id }: Told,
  defaultName: string,
  isYatraChat?: true,
): NotificationRoute | undefined {
  const roomId = id("roomId");
  // An empty name at the top level gives way to the one in `params`. A name of spaces doesn't, but
  // trimming empties it and the default applies.
  const roomName = firstText(data.roomName || params.roomName)?.trim() || defaultName;
  return roomId ? { name: "RoomChat", params: { roomId, roomName, isYatraChat } } : undefined;
}

function openTrip({ id }: Told): NotificationRoute {
  const yatraId = id("yatraId");
  if (yatraId) return { name: "YatraDetail", params: { yatraId } };
  return { name: "Portal", params: { initialTab: "travel" } };
}

const toWallet = (): NotificationRoute => ({ name: "Wallet" });
const toFriends = (): NotificationRoute => ({ name: "InviteFriends" });

/** Screens for pushes without an explicit `screen`. */
const ways = {
  video_circle_publish_result: () => ({ name: "VideoCirclesScreen" }),
  friend_request: () => ({ name: "FriendRequests" }),
  wallet_bonus: toWallet,
  wallet_activated: toWallet,
  referral_joined: toFriends,
  referral_activated: toFriends,
  channel_news_personal({ id }) {
    const channelId = id("channelId");
    return channelId ? { name: "ChannelDetails", params: { channelId } } : undefined;
  },
  // Takes the first id that isn't empty and tries no other if it is invalid: sender "a" with a
  // nested user 7 opens the inbox.
  new_message: ({ data, params }) =>
    buildDirectChatRoute({
      userId: readLeadingNumber(data.senderId || params.userId || params.senderId),
      name: firstText(data.senderName, data.name, params.name),
    }),
  room_message: (push) => openRoom(push, getTranslation().t("chat.rooms.invite.room")),
  // Without a room id, `openRoom` returns `undefined` and the trip is tried, which ends at the
  // travel tab if it has no id either.
  yatra_broadcast: (push) => openRoom(push, getTranslation().t("chat.yatraChat"), true) ?? openTrip(push),
  yatra_join_requested: openTrip,
  yatra_join_approved: openTrip,
  yatra_join_rejected: openTrip,
  yatra_approved: openTrip,
  yatra_rejected: openTrip,
  yatra_cancelled: openTrip,
  yatra_moved: openTrip,
  news: () => ({ name: "NewsHome" }),
} satisfies Record<string, (push: Told) => NotificationRoute | undefined>;

/** Types of pushes that lead to a screen without naming it. */
export type LeadingPushType = keyof typeof ways | "voip_call";

function findByType(data: PushData, params: PushData): NotificationRoute | undefined {
  const type = String(data.type);
  const id = (name: string) => readLeadingNumber(data[name] || params[name]);
  // Checks own keys only, so a type such as "toString" leads nowhere instead of reaching an
  // inherited method.
  return Object.hasOwn(ways, type) ? ways[type as keyof typeof ways]({ data, params, id }) : undefined;
}

/**
 * Skips numbers and missing values, but accepts an empty text.
 */
const firstText = (...candidates: unknown[]) =>
  candidates.find((candidate): candidate is string => typeof candidate === "string");
