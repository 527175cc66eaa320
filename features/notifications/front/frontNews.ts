import { createListeners } from "core/listeners";
import { navigationRef } from "core/navigation/open";
import { isAppActive } from "platform/appState";
import type { AppNotification, Notice } from "../notificationList";
import { getNotificationRoute } from "../notificationRoute";

/** What shows over any screen. */
export const frontNews = createListeners<[AppNotification]>();

let letters: unknown[] = [];

/** False for a letter that was announced before: it comes live, and from some servers as a push as well. */
export function noteLetter({ type, data: { messageId } }: Notice): boolean {
  if (type !== "new_message" || !messageId) return true;
  if (letters.includes(messageId)) return false;
  letters = [messageId, ...letters].slice(0, 100);
  return true;
}

/** What somebody waits for. All else waits behind the bell. */
const awaited = /^(waiter_call|cafe_order|market_order|booking|new_message|friend_request)$/;

export const isAwaited = ({ type }: Notice): boolean => awaited.test(type);

const findScreen = () =>
  isAppActive() && navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;

/** Whether the person sees that there is something new without being told: the inbox has its messages on top. */
export const isPlain = (notice: Notice): boolean =>
  isInSight(notice) || (notice.type === "new_message" && findScreen()?.name === "ChatInbox");

/** Whether they are looking at what it tells of. Only ids count: names are written in many ways. */
export function isInSight({ data }: Notice): boolean {
  const target = getNotificationRoute(data);
  const current = findScreen();
  if (!target || target.name !== current?.name) return false;
  const shown = (current.params ?? {}) as Record<string, unknown>;
  const ids = Object.entries(target.params ?? {}).filter(([name]) => /id$/i.test(name));
  return ids.every(([name, id]) => String(shown[name]) === String(id));
}
