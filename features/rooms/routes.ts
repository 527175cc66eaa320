import type { RouteList } from "core/navigation/routes";
import type { RoomId } from "./roomService";

export type RoomsRoutes = {
  RoomsHome: undefined;
  RoomChat: RoomChatParams;
  RoomInviteEntry: { token?: string } | undefined;
};

export interface RoomChatParams {
  roomId: RoomId;
  roomName?: string;
  /** The members of a journey talk here: nobody is invited. */
  isYatraChat?: boolean;
  /** Came to listen: without voice and video this time. */
  listenerMode?: boolean;
  /** Whether people may be asked to support the rooms. Yes, unless false. */
  showSupportPrompt?: boolean;
  /** Opens the video call as soon as there is one. */
  autoStartCall?: boolean;
  /** The channel, and its live, that this room carries. */
  liveChannelId?: number;
  liveId?: number;
}

export const roomsRoutes: RouteList<RoomsRoutes> = {
  RoomsHome: { screen: () => import("./list/RoomsHomeScreen"), transition: "quick" },
  RoomChat: {
    screen: () => import("./chat/RoomChatScreen"),
    subject: "roomId",
    transition: "quick",
    staysAwake: true,
    isFullHeight: true,
  },
  RoomInviteEntry: {
    screen: () => import("./invitation/RoomInviteEntryScreen"),
    openTo: "everybody",
    isFullHeight: true,
  },
};
