import { textsReady } from "core/language/i18n";
import { getTranslation } from "core/language/useTranslation";
import { readStoredUserId } from "core/session/whoIsHere";
import { personalValue } from "core/storage/storedValue";
import type { Notice } from "./notificationList";
import type { PushPayload } from "./push";

interface PendingNotification extends Notice {
  receivedAt: number;
}

/** Pushes that came while nobody looked, in the order in which they came. The next start moves them into the list. */
export const pendingNotifications = personalValue<PendingNotification[]>("pending_notifications", {
  initial: [],
  read(stored) {
    const pushes = JSON.parse(stored);
    if (!Array.isArray(pushes)) throw new Error("no list");
    return pushes;
  },
});

/** The phone can start the app for this alone, without its screens and its session. */
export async function keepForLater({ notification, data = {} }: PushPayload): Promise<void> {
  const userId = readStoredUserId();
  if (!userId) return; // sent before the server heard of the sign-out
  await textsReady();
  const pending: PendingNotification = {
    type: String(data.type || "general"),
    title: notification?.title || getTranslation().t("notifications.untitled"),
    body: notification?.body ?? "",
    data,
    receivedAt: Date.now(),
  };
  await pendingNotifications(userId).update((earlier) => [...earlier, pending]);
}
