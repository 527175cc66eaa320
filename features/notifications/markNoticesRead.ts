import { queryClient } from "core/query/queryClient";
import { changeStored } from "core/query/useStoredValue";
import { type AppNotification, notificationHistory } from "./notificationList";
import { getNotificationRoute } from "./notificationRoute";

type IsMeant = (entry: AppNotification) => boolean;

/** They are called with every message, and there is seldom something to write. */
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
 * For whoever has read, here or on another device, what was written in chats with people or in rooms, or knows of their
 * calls: notices that lead there are no news any more.
 */
export async function markNoticesRead(
  userId: number,
  screen: "Chat" | "RoomChat" | "CallScreen",
  subjects: number[],
): Promise<void> {
  const isMeant: IsMeant = ({ data, isRead }) => {
    if (isRead) return false;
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

/** Takes the words of messages out of the list that nobody can read any more: their author has taken them back, or has left. */
export async function forgetMessages(
  userId: number,
  isGone: (message: { messageId: number; senderId: number }) => boolean,
): Promise<void> {
  const isMeant: IsMeant = ({ type, data }) =>
    type === "new_message" && isGone({ messageId: Number(data.messageId), senderId: Number(data.senderId) });
  await changeIfThere(userId, isMeant, (list) => list.filter((entry) => !isMeant(entry)));
}
