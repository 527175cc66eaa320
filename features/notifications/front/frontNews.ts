import { createListeners } from "core/listeners";
import { navigationRef } from "core/navigation/open";
import { isAppActive } from "platform/appState";
import type { AppNotification, Notice } from "../notificationList";
import { getNotificationRoute } from "../notificationRoute";

/** Emits the notifications that appear as banners. */
export const frontNews = createListeners<[AppNotification]>();

let announcedMessages: unknown[] = [];

/** Remembers a message, and returns false for the second time: some servers send it live and as a push. */
export function isFirstAnnouncement({ type, data: { messageId } }: Notice): boolean {
  if (type !== "new_message" || !messageId) return true;
  if (announcedMessages.includes(messageId)) return false;
  announcedMessages = [messageId, ...announcedMessages].slice(0, 100);
  return true;
}

/** Types that ring and appear as banners. All others only appear in the panel. */
const awaited = /^(waiter_call|cafe_order|market_order|booking|new_message|friend_request)$/;

export const isAwaited = ({ type }: Notice): boolean => awaited.test(type);

const findScreen = () =>
  isAppActive() && navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;

/** Whether the current screen already shows the news. The inbox lists new messages at the top. */
export const isAlreadyShown = (notice: Notice): boolean =>
  isInSight(notice) || (notice.type === "new_message" && findScreen()?.name === "ChatInbox");

/** Whether the user is looking at what the notification is about. Compares only ids, as names vary. */
export function isInSight({ data }: Notice): boolean {
  const target = getNotificationRoute(data);
  const current = findScreen();
  if (!target || target.name !== current?.name) return false;
  const shown = (current.params ?? {}) as Record<string, unknown>;
  const ids = Object.entries(target.params ?? {}).filter(([name]) => /id$/i.test(name));
  return ids.every(([name, id]) => String(shown[name]) === String(id));
}
