import { queryClient } from "core/query/queryClient";
import { changeStored } from "core/query/useStoredValue";
import { type AppNotification, notificationHistory } from "./notificationList";
import { getNotificationRoute } from "./notificationRoute";

type IsMeant = (entry: AppNotification) => boolean;

/** Writes only if there is something to change, as this runs with every message. */
async function changeIfThere(
  userId: number,
  isMeant: IsMeant,
  change: (list: AppNotification[]) => AppNotification[],
): Promise<void> {
  const history = notificationHistory(userId);
  const known = await history.get().catch(() => []);
  if (known.some(isMeant)) await changeStored(queryClient, history, change);
}

/**
 * Marks notifications as read that lead to the given chats, rooms or calls, after the user has seen these on any
 * device. If a response told so, `askedAt` is when it was requested: it knows nothing about later notifications.
 */
export async function markNoticesRead(
  userId: number,
  screen: "Chat" | "RoomChat" | "CallScreen",
  subjects: number[],
  askedAt = Number.POSITIVE_INFINITY,
): Promise<void> {
  const isMeant: IsMeant = ({ data, isRead, receivedAt }) => {
    if (isRead || receivedAt > askedAt) return false;
    const route = getNotificationRoute(data);
    const params = (route?.params ?? {}) as { userId?: number; roomId?: number; targetId?: number };
    return (
      route?.name === screen && subjects.includes(Number(params.userId ?? params.roomId ?? params.targetId))
    );
  };
  await changeIfThere(userId, isMeant, (list) =>
    list.map((entry) => (isMeant(entry) ? { ...entry, isRead: true } : entry)),
  );
}

/** Removes notifications of messages that no longer exist: they were deleted, or their author's account was. */
export async function forgetMessages(
  userId: number,
  isGone: (message: { messageId: number; senderId: number; receivedAt: number }) => boolean,
): Promise<void> {
  const isMeant: IsMeant = ({ type, data: { messageId, senderId }, receivedAt }) =>
    type === "new_message" &&
    isGone({ messageId: Number(messageId), senderId: Number(senderId), receivedAt });
  await changeIfThere(userId, isMeant, (list) => list.filter((entry) => !isMeant(entry)));
}
