import { textsReady } from "core/language/i18n";
import { getTranslation } from "core/language/useTranslation";
import { readStoredUserId } from "core/session/storedAccount";
import { personalValue } from "core/storage/storedValue";
import type { Notice } from "./notificationList";
import type { PushPayload } from "./push";

interface PendingNotification extends Notice {
  receivedAt: number;
}

/** Pushes that arrived in the background, oldest first. The next start moves them into the list. */
export const pendingNotifications = personalValue<PendingNotification[]>("pending_notifications", {
  initial: [],
  read(stored) {
    const pushes = JSON.parse(stored);
    if (!Array.isArray(pushes)) throw new Error("expected a list");
    return pushes;
  },
});

/** Stores a push. The system may have started the app just for this, without screens and session. */
export async function keepForLater({ notification, data = {} }: PushPayload): Promise<void> {
  const userId = readStoredUserId();
  if (!userId) return; // sent before the server knew about the sign-out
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
