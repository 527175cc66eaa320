/*
 * Joins the history of a room with the socket: useTalk reads the messages, and arriving frames are
 * added to the same history.
 */
import { useIsFocused } from "@react-navigation/native";
import { useWebSocket } from "core/realtime";
import { useUserId } from "core/session/UserProvider";
import { useFollowed, useTalk } from "core/talk/useTalk";
import { markNoticesRead } from "features/notifications";
import { useEffect } from "react";
import type { RoomId } from "../../roomService";
import { receiveRoomMessage, roomHistory } from "./roomHistory";

export type RoomTalk = ReturnType<typeof useTalk>;

/** Messages of a room, kept up to date while its chat is open. */
export function useRoomMessages(roomId: RoomId, isOutside: boolean): RoomTalk {
  const userId = useUserId();
  const history = roomHistory(userId, roomId);
  const { addListener } = useWebSocket();
  const talk = useTalk(history);
  // The function that addListener returns serves as the effect's cleanup, so a change of room or
  // user replaces the listener.
  useEffect(
    () => addListener((frame) => receiveRoomMessage(userId, roomId, frame)),
    [userId, roomId, addListener],
  );
  // The talk counts as followed only on a focused screen and while isOutside is false.
  useFollowed(history, useIsFocused() && !isOutside, () => {
    if (userId) void markNoticesRead(userId, "RoomChat", [Number(roomId)]);
  });
  return talk;
}
