import type { RouteList } from "core/navigation/routes";
import * as RoomInviteEntryScreen from "./RoomInviteEntryScreen";

export type RoomsRoutes = { RoomInviteEntry: { token?: string } | undefined };

export const roomsRoutes: RouteList<RoomsRoutes> = {
  // The first screen of guests: fetched on its own it would bring along what all later screens share.
  RoomInviteEntry: { screen: RoomInviteEntryScreen, openTo: "everybody" },
};
