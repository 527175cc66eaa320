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
  /** The chat of a journey's members, to which nobody can be invited. */
  isYatraChat?: boolean;
  /** Joined as a listener, without voice and video. */
  listenerMode?: boolean;
  /** Whether the prompt for donations may appear. Default: true. */
  showSupportPrompt?: boolean;
  /** Joins the video call as soon as it is available. */
  autoStartCall?: boolean;
  /** The channel whose live takes place in this room, and the live. */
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
