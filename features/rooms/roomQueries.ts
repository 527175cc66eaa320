import { queryOptions } from "@tanstack/react-query";
import { ApiFailure } from "core/api/failure";
import { type RoomId, roomService } from "./roomService";

/** The rooms that a person belongs to or may enter. */
export const roomsQuery = (userId?: number) =>
  queryOptions({
    queryKey: [userId, "rooms"],
    queryFn: () => roomService.getRooms(),
  });

/** One room: read anew whenever it is opened, since others move its reading on. */
export const roomQuery = (userId: number | undefined, roomId: RoomId) =>
  queryOptions({
    queryKey: [userId, "room", Number(roomId)],
    queryFn: () => roomService.getRoom(roomId),
    refetchOnMount: "always",
  });

/** Somebody was removed from the room, or it is no more: what was read before isn't theirs any longer. */
export const isShutOut = (error: unknown): boolean =>
  error instanceof ApiFailure && (error.status === 403 || error.status === 404);

export const roomMembersQuery = (userId: number | undefined, roomId: RoomId) =>
  queryOptions({
    queryKey: [userId, "roomMembers", Number(roomId)],
    queryFn: () => roomService.getMembers(roomId),
  });
