import { useQueryClient } from "@tanstack/react-query";
import { useUserId } from "core/session/UserProvider";
import type { Room } from "../Room";
import { roomQuery, roomsQuery } from "../roomQueries";
import { type RoomId, type RoomSettingsUpdate, roomService } from "../roomService";

export type SettingsStore = ReturnType<typeof useSettingsStore>;

/** Reads and saves the settings of a room. Saved changes show at once in the chat behind the sheet. */
export function useSettingsStore(roomId: RoomId) {
  const cache = useQueryClient();
  const userId = useUserId();
  const { queryKey } = roomQuery(userId, roomId);
  const show = (change: Partial<Room>) => {
    cache.setQueryData(queryKey, (now) => now && { ...now, ...change });
    void cache.invalidateQueries(roomsQuery(userId));
  };
  const save = async (change: RoomSettingsUpdate) => {
    await roomService.updateSettings(roomId, change);
    show(change);
  };
  return { queryKey, save, show };
}
