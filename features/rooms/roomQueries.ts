import { queryOptions } from "@tanstack/react-query";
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

export const roomMembersQuery = (userId: number | undefined, roomId: RoomId) =>
  queryOptions({
    queryKey: [userId, "roomMembers", Number(roomId)],
    queryFn: () => roomService.getMembers(roomId),
  });
