import { useQueryClient } from "@tanstack/react-query";
import { usePolling } from "core/query/usePolling";
import { useRead } from "core/query/useRead";
import { useWebSocket } from "core/realtime";
import { useUserId } from "core/session/UserProvider";
import { useEffect, useEffectEvent } from "react";
import { turnKey } from "./reading/useReading";
import { roomQuery } from "./roomQueries";
import type { RoomId } from "./roomService";

/** A room, kept up to date while other members turn its pages and its owner changes it. */
export function useRoom(roomId: RoomId) {
  const cache = useQueryClient();
  const { addListener, addOpenListener } = useWebSocket();
  const room = useRead(roomQuery(useUserId(), roomId));
  const { refetch } = room;
  const refresh = async () => {
    // Until the server has saved the pages turned here, its response would turn them back. `useReading` reloads after
    // that.
    if (cache.isMutating({ mutationKey: turnKey(roomId) }) > 0) return { isSuccess: true };
    return refetch();
  };
  usePolling(refresh);

  const reload = useEffectEvent(() => void refresh());
  useEffect(() => {
    const stops = [
      addListener((frame) => {
        if (frame.type === "room_changed" && Number(frame.roomId) === Number(roomId)) reload();
      }),
      addOpenListener(() => reload()),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, [roomId, addListener, addOpenListener]);
  return room;
}
