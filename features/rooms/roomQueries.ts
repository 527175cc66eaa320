import { queryOptions } from "@tanstack/react-query";
import { ApiFailure } from "core/api/failure";
import { type RoomId, roomService } from "./roomService";

/** The rooms that a user is a member of or may join. */
export const roomsQuery = (userId?: number) =>
  queryOptions({
    queryKey: [userId, "rooms"],
    queryFn: () => roomService.getRooms(),
  });

/** One room. Reloaded whenever it is opened, as other members turn its pages. */
export const roomQuery = (userId: number | undefined, roomId: RoomId) =>
  queryOptions({
    queryKey: [userId, "room", Number(roomId)],
    queryFn: () => roomService.getRoom(roomId),
    refetchOnMount: "always",
  });

/** Whether the user was removed from the room or it was deleted. Its cached data must no longer be shown. */
export const isShutOut = (error: unknown): boolean =>
  error instanceof ApiFailure && (error.status === 403 || error.status === 404);

export const roomMembersQuery = (userId: number | undefined, roomId: RoomId) =>
  queryOptions({
    queryKey: [userId, "roomMembers", Number(roomId)],
    queryFn: () => roomService.getMembers(roomId),
  });
