import type { RouteList } from "core/navigation/routes";

export type RoomsRoutes = { RoomInviteEntry: { token?: string } | undefined };

export const roomsRoutes: RouteList<RoomsRoutes> = {
  RoomInviteEntry: { screen: () => import("./RoomInviteEntryScreen"), openTo: "everybody" },
};
