import { useIsFocused } from "@react-navigation/native";
import { useQuery } from "@tanstack/react-query";
import { useUserId } from "core/session/UserProvider";
import { useUnsent } from "core/talk/drafts";
import { changeHistory, historyQuery, loadOlder, refreshHistory, useIsLoadingOlder } from "core/talk/history";
import { forgetOlder, joinMessages, markBreak, showUnsent } from "core/talk/messageList";
import { markNoticesRead } from "features/notifications";
import { useWebSocket } from "features/realtime";
import { watchAppState } from "platform/appState";
import { useEffect } from "react";
import type { RoomId } from "../../roomService";
import { receiveRoomMessage, roomHistory } from "./roomHistory";

export type RoomTalk = ReturnType<typeof useRoomMessages>;

/** What is said in a room, for as long as its chat is open. */
export function useRoomMessages(roomId: RoomId) {
  const userId = useUserId();
  const history = roomHistory(userId, roomId);
  const query = useQuery({ ...historyQuery(history), enabled: userId !== undefined });
  const unsent = useUnsent(history.talk);
  useLiveRoom(userId, roomId);
  return {
    query,
    messages: joinMessages(query.data?.items ?? [], unsent.map(showUnsent)),
    hasOlder: Boolean(query.data?.hasMore && query.data.nextBeforeId),
    isLoadingOlder: useIsLoadingOlder(history),
    loadOlder: () => loadOlder(history),
  };
}

/** Follows the socket, and asks for what may have been missed: away from the room, from the app or from the line. */
function useLiveRoom(userId: number | undefined, roomId: RoomId): void {
  const { addListener, addOpenListener } = useWebSocket();
  const isFocused = useIsFocused();

  useEffect(() => {
    if (!userId) return;
    const history = roomHistory(userId, roomId);
    const stops = [
      addListener((frame) => receiveRoomMessage(userId, roomId, frame)),
      addOpenListener(() => {
        changeHistory(history, markBreak);
        void refreshHistory(history);
      }),
    ];
    return () => {
      for (const stop of stops) stop();
      changeHistory(history, forgetOlder); // the next visit begins at the end
    };
  }, [userId, roomId, addListener, addOpenListener]);

  useEffect(() => {
    if (!userId || !isFocused) return;
    const catchUp = async () => {
      const isShown = await refreshHistory(roomHistory(userId, roomId));
      if (isShown) await markNoticesRead(userId, "RoomChat", [Number(roomId)]);
    };
    void catchUp();
    return watchAppState((state) => {
      if (state === "active") void catchUp();
    });
  }, [userId, roomId, isFocused]);
}
