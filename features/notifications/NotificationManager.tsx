import { getTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { queryClient } from "core/query/queryClient";
import { useRead } from "core/query/useRead";
import { useWebSocket } from "core/realtime";
import { useUserId } from "core/session/UserProvider";
import { type FriendRequest, friendRequestsQuery } from "features/friends";
import { useEffect } from "react";
import { useNotifications } from "./NotificationProvider";
import type { Notice } from "./notificationList";
import { notificationService, setNotificationAdder } from "./notificationService";
import { pendingNotifications } from "./pendingNotifications";

/** Adds pushes and open friend requests to the signed-in user's notifications. */
export function NotificationManager() {
  const userId = useUserId();
  const { addNotification, announce } = useNotifications();

  useEffect(() => {
    setNotificationAdder((notice) => {
      announce(notice);
      checkWhetherOver(userId, [notice]);
    });
  }, [userId, announce]);

  useEffect(() => {
    if (userId) void flushPending(userId, addNotification);
  }, [userId, addNotification]);

  useEffect(() => {
    // Pushes that arrived before the listeners were set up were stored.
    if (userId) return receivePushes(() => flushPending(userId, addNotification));
  }, [userId, addNotification]);
  useFriendRequests(userId);
  return null;
}

/** Friend requests stay unread until they are answered, on any device. An open one that was cleared returns. */
function useFriendRequests(userId?: number): void {
  const { addOpenListener } = useWebSocket();
  const { addNotification, markAnswered, isPanelVisible } = useNotifications();
  const { data: requests = [], dataUpdatedAt, error, refetch } = useRead(friendRequestsQuery(userId));

  useEffect(() => {
    if (dataUpdatedAt === 0) return;
    for (const request of requests) addNotification(describeRequest(request));
    markAnswered(requests.map(({ id }) => id));
  }, [requests, dataUpdatedAt, addNotification, markAnswered]);

  useEffect(() => {
    if (error) log.failure("[NotificationManager] Could not sync friend request notifications:", error);
  }, [error]);

  useEffect(() => {
    if (userId && isPanelVisible) void refetch();
  }, [userId, isPanelVisible, refetch]);

  useEffect(() => {
    if (userId) return addOpenListener(() => void refetch({ cancelRefetch: false }));
  }, [userId, addOpenListener, refetch]);
}

/**
 * A push may arrive after its message was deleted or its friend request was withdrawn. Loading the lists again removes
 * such notifications.
 */
function checkWhetherOver(userId: number | undefined, added: Notice[]): void {
  const lists = {
    new_message: [userId, "conversations"],
    friend_request: friendRequestsQuery(userId).queryKey,
  };
  for (const [type, queryKey] of Object.entries(lists))
    if (added.some((notice) => notice.type === type)) void queryClient.invalidateQueries({ queryKey });
}

/** Moves stored pushes into the list. The oldest ends up on top, as it has waited longest. */
async function flushPending(userId: number, addNotification: (notice: Notice) => void): Promise<void> {
  try {
    const pending = await pendingNotifications(userId).take();
    for (const { receivedAt: _, ...notice } of pending.reverse()) addNotification(notice);
    checkWhetherOver(userId, pending);
  } catch (error) {
    log.failure("[NotificationManager] Could not read the waiting notifications:", error);
  }
}

function describeRequest(request: FriendRequest): Notice {
  const { id: requestId, senderId, senderName } = request;
  const data = { type: "friend_request", requestId, senderId, senderName, screen: "FriendRequests" };
  return { type: "friend_request", ...getFriendRequestNotificationCopy(request), data };
}

export function getFriendRequestNotificationCopy({ senderName }: Pick<FriendRequest, "senderName">) {
  const { t } = getTranslation();
  const name = senderName.trim() || t("notifications.friendRequest.someone");
  return {
    title: t("notifications.friendRequest.title"),
    body: t("notifications.friendRequest.body", { name }),
  };
}

/** Listens for pushes. Returns an unsubscribe function, which also works while the permission dialog is open. */
function receivePushes(onListening: () => void): () => void {
  let isWanted = true;
  let stop = () => {};
  const start = async () => {
    if (await notificationService.requestUserPermission()) await notificationService.getFcmToken();
    if (!isWanted) return;
    stop = notificationService.setupListeners();
    onListening();
  };
  start().catch((error) => log.failure("[NotificationManager] Could not set up pushes:", error));
  return () => {
    isWanted = false;
    stop();
  };
}
