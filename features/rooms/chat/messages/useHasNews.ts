/*
 * Compares the newest loaded message with the newest one seen, which is stored per user and room.
 * While the talk is shown, the stored id follows the newest, so news can only be reported while it
 * is hidden.
 */
import { useStoredValue } from "core/query/useStoredValue";
import { useUserId } from "core/session/UserProvider";
import { personalValue } from "core/storage/storedValue";
import { getNewestId } from "core/talk/messageList";
import { useEffect, useEffectEvent } from "react";
import type { RoomId } from "../../roomService";
import type { RoomTalk } from "./useRoomMessages";

/** Id of the newest message that the user has seen, by room. */
const seenMessages = personalValue<Record<string, number>>("room_messages_seen", { initial: {} });

/** Whether there are new messages behind the open book. */
export function useHasNews(roomId: RoomId, { query: { data } }: RoomTalk, isTalkShown: boolean): boolean {
  const userId = useUserId();
  const room = Number(roomId);
  const [seen, changeSeen] = useStoredValue(seenMessages(userId ?? 0));
  const newestId = data ? getNewestId(data) : 0;
  // With 40 seen and 42 newest there is news. A room without an entry counts from 0, and an
  // undefined store reports nothing.
  const isNew = seen !== undefined && newestId > (seen[room] ?? 0);
  // Spreading the stored rooms keeps the entries of the others.
  const noteSeen = useEffectEvent(() => void changeSeen((rooms) => ({ ...rooms, [room]: newestId })));
  useEffect(() => {
    if (isTalkShown && isNew && newestId) noteSeen();
  }, [isTalkShown, isNew, newestId]);
  return isNew && !isTalkShown;
}
