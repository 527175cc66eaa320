import { getTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { useUserId } from "core/session/UserProvider";
import { type FriendRequest, friendRequestService } from "features/friends";
import { useEffect } from "react";
import { useNotifications } from "./NotificationProvider";
import type { Notice } from "./notificationList";
import { notificationService, setNotificationAdder } from "./notificationService";
import { pendingNotifications } from "./pendingNotifications";

type AddNotification = (notice: Notice) => void;

/** Fills the list of whoever is signed in: with pushes, and with friend requests that wait for an answer. */
export function NotificationManager() {
  const userId = useUserId();
  const { addNotification, isPanelVisible } = useNotifications();

  useEffect(() => setNotificationAdder(addNotification), [addNotification]);

  useEffect(() => {
    if (userId) void flushPending(userId, addNotification);
  }, [userId, addNotification]);

  useEffect(() => {
    if (userId) void syncFriendRequests(addNotification);
  }, [userId, addNotification]);

  useEffect(() => {
    if (isPanelVisible) void syncFriendRequests(addNotification);
  }, [isPanelVisible, addNotification]);

  useEffect(() => (userId ? receivePushes() : undefined), [userId]);
  return null;
}

/** Moves what came while nobody looked into the list: the oldest on top, as they have waited longest. */
async function flushPending(userId: number, addNotification: AddNotification): Promise<void> {
  try {
    const pending = await pendingNotifications(userId).take();
    for (const { receivedAt: _, ...notice } of pending.reverse()) addNotification(notice);
  } catch (error) {
    log.failure("[NotificationManager] Could not read the waiting notifications:", error);
  }
}

async function syncFriendRequests(addNotification: AddNotification): Promise<void> {
  try {
    for (const request of await friendRequestService.getIncomingRequests()) {
      const { id: requestId, senderId, senderName } = request;
      const data = { type: "friend_request", requestId, senderId, senderName, screen: "FriendRequests" };
      addNotification({ type: "friend_request", ...getFriendRequestNotificationCopy(request), data });
    }
  } catch (error) {
    log.failure("[NotificationManager] Could not sync friend request notifications:", error);
  }
}

export function getFriendRequestNotificationCopy({ senderName }: Pick<FriendRequest, "senderName">) {
  const { t } = getTranslation();
  const name = senderName.trim() || t("notifications.friendRequest.someone");
  return {
    title: t("notifications.friendRequest.title"),
    body: t("notifications.friendRequest.body", { name }),
  };
}

/** Until the returned function is called, which may be while the person is still being asked for the permission. */
function receivePushes(): () => void {
  let isWanted = true;
  let stop = () => {};
  const start = async () => {
    if (await notificationService.requestUserPermission()) await notificationService.getFcmToken();
    if (isWanted) stop = notificationService.setupListeners();
  };
  start().catch((error) => log.failure("[NotificationManager] Could not set up pushes:", error));
  return () => {
    isWanted = false;
    stop();
  };
}
