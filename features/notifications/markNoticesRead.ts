import { queryClient } from "core/query/queryClient";
import { changeStored } from "core/query/useStoredValue";
import { type AppNotification, notificationHistory } from "./notificationList";
import { getNotificationRoute } from "./notificationRoute";

/**
 * For whoever has read, here or on another device, what was written in chats with people or in rooms, or knows of their
 * calls: notices that lead there are no news any more.
 */
export async function markNoticesRead(
  userId: number,
  screen: "Chat" | "RoomChat" | "CallScreen",
  subjects: number[],
): Promise<void> {
  const isMeant = ({ data, isRead }: AppNotification) => {
    if (isRead) return false;
    const route = getNotificationRoute(data);
    const params = (route?.params ?? {}) as { userId?: number; roomId?: number; targetId?: number };
    return (
      route?.name === screen && subjects.includes(Number(params.userId ?? params.roomId ?? params.targetId))
    );
  };
  const history = notificationHistory(userId);
  // It is called with every message, and there is seldom something to write.
  const known = await history.get().catch(() => []);
  if (!known.some(isMeant)) return;
  await changeStored(queryClient, history, (list) =>
    list.map((entry) => (isMeant(entry) ? { ...entry, isRead: true } : entry)),
  );
}
