import { getTranslation } from "core/language/useTranslation";
import { readLeadingNumber } from "core/leadingNumber";
import type { RouteName } from "core/navigation/open";
import { buildDirectChatRoute } from "core/people/directChat";
import { type PushData, parseNumericId, safeParseParams } from "./push";

interface NotificationRoute {
  name: RouteName;
  params?: object;
}

/**
 * Where a tap on a notification leads, if anywhere. A `screen` that the sender names counts more than the type, but for
 * calls.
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
  const targetId = parseNumericId(...idsOf(merged), ...idsOf(params));
  return { name: "CallScreen", params: { isIncoming: true, callerName, targetId } };
}

function findScreen(data: PushData, params: PushData): NotificationRoute {
  switch (data.screen) {
    case "Chat":
    case "ChatInbox":
      return buildDirectChatRoute({
        userId: parseNumericId(data.userId, data.senderId, params.userId, params.senderId),
        name: firstText(data.name, params.name),
      });
    case "UnionApprovals": {
      const focusApprovalId = parseNumericId(data.approvalId, params.approvalId);
      return { name: "UnionApprovals", params: { focusApprovalId } };
    }
    default:
      return { name: data.screen as RouteName, params };
  }
}

function findByType(data: PushData, params: PushData): NotificationRoute | undefined {
  // Of several values the first present one counts, even if it makes no sense.
  const id = (name: string) => readLeadingNumber(data[name] || params[name]);
  const openRoom = (usualName: string, more?: object): NotificationRoute | undefined => {
    const roomId = id("roomId");
    const roomName = firstText(data.roomName || params.roomName)?.trim() || usualName;
    return roomId ? { name: "RoomChat", params: { roomId, roomName, ...more } } : undefined;
  };
  const openTrip = (): NotificationRoute => {
    const yatraId = id("yatraId");
    if (yatraId) return { name: "YatraDetail", params: { yatraId } };
    return { name: "Portal", params: { initialTab: "travel" } };
  };

  switch (data.type) {
    case "video_circle_publish_result":
      return { name: "VideoCirclesScreen" };
    case "friend_request":
      return { name: "FriendRequests" };
    case "wallet_bonus":
    case "wallet_activated":
      return { name: "Wallet" };
    case "referral_joined":
    case "referral_activated":
      return { name: "InviteFriends" };
    case "channel_news_personal": {
      const channelId = id("channelId");
      return channelId ? { name: "ChannelDetails", params: { channelId } } : undefined;
    }
    case "new_message":
      return buildDirectChatRoute({
        userId: readLeadingNumber(data.senderId || params.userId || params.senderId),
        name: firstText(data.senderName, data.name, params.name),
      });
    case "room_message":
      return openRoom(getTranslation().t("chat.rooms.invite.room"));
    case "yatra_broadcast":
      return openRoom(getTranslation().t("chat.yatraChat"), { isYatraChat: true }) ?? openTrip();
    case "yatra_join_requested":
    case "yatra_join_approved":
    case "yatra_join_rejected":
    case "yatra_approved":
    case "yatra_rejected":
    case "yatra_cancelled":
      return openTrip();
    case "news":
      return { name: "NewsHome" };
    default:
      return undefined;
  }
}

const firstText = (...candidates: unknown[]) =>
  candidates.find((candidate): candidate is string => typeof candidate === "string");
