import { apiClient } from "core/api/apiClient";
import { getJson } from "core/api/getJson";
import { id, list, text } from "core/api/records";
import { upload } from "core/files/upload";
import { submit } from "core/submit/submit";
import { type ChatMessage, readMessage } from "core/talk/ChatMessage";
import type { FilePart } from "platform/formData.types";
import {
  type ListedRoom,
  type Room,
  type RoomMember,
  type RoomRole,
  readListedRoom,
  readMember,
  readRoom,
} from "./Room";

/** Other parts of the app know some rooms by the text of their number. */
export type RoomId = number | string;

export interface NewRoom {
  name: string;
  description: string;
  isPublic: boolean;
  ownerId?: number;
  location: string;
  /** Empty for none. */
  startTime: string;
  bookCode: string;
}

/** Where everybody reads. */
export type RoomPosition = Pick<Room, "currentChapter" | "currentVerse">;

/** What has changed; the rest stays as it is. */
export type RoomSettingsUpdate = Partial<
  RoomPosition &
    Pick<Room, "name" | "description" | "location" | "startTime" | "bookCode" | "language" | "showPurport"> &
    Pick<Room, "isPublic" | "aiEnabled" | "imageUrl">
>;

/** The server's rooms. Failures are passed on: only the screens know what to say. */
export const roomService = {
  async getRooms(): Promise<ListedRoom[]> {
    return list(await getJson("/rooms"), readListedRoom);
  },

  async getRoom(roomId: RoomId): Promise<Room> {
    return readRoom(await getJson(`/rooms/${roomId}`));
  },

  /** Gives the new room's id. */
  async createRoom(room: NewRoom): Promise<number> {
    const data = await submit("/rooms", room, "ask");
    return id(data.ID) || id(data.id);
  },

  /** Every member may move the reading on. */
  async turnPage(roomId: RoomId, to: RoomPosition): Promise<void> {
    await apiClient.put(`/rooms/${roomId}`, to);
  },

  /** The picture is the owner's. */
  async updateRoom(roomId: RoomId, change: Pick<Room, "imageUrl">): Promise<void> {
    await apiClient.put(`/rooms/${roomId}`, change);
  },

  async updateSettings(roomId: RoomId, change: RoomSettingsUpdate): Promise<void> {
    await apiClient.put(`/rooms/${roomId}/settings`, change);
  },

  /** Gives where the server keeps the picture, if it tells. */
  async uploadImage(roomId: RoomId, photo: FilePart): Promise<string> {
    return text((await upload(`/rooms/${roomId}/image`, photo, { part: "image" })).imageUrl);
  },

  /** What was said of late, in a few lines. */
  async getSummary(roomId: RoomId): Promise<string> {
    return text((await getJson(`/rooms/${roomId}/summary`)).summary);
  },

  /** Servers can ask for money (402). */
  async sendMessage(roomId: RoomId, senderId: number, content: string): Promise<ChatMessage> {
    const body = { senderId, roomId, content, type: "text" };
    const data = await submit("/messages", body, "no retry");
    return readMessage(data);
  },

  async joinRoom(roomId: RoomId): Promise<void> {
    await submit(`/rooms/${roomId}/join`, {}, "no retry");
  },

  /** Lets in whoever opens it. Empty where the server gives none. */
  async createInviteLink(roomId: RoomId): Promise<string> {
    const data = await submit(`/rooms/${roomId}/invite-link`, {}, "no retry");
    const token = text(data.inviteToken).trim();
    return text(data.inviteLink).trim() || (token && `selvara://rooms/join/${token}`);
  },

  async getMembers(roomId: RoomId): Promise<RoomMember[]> {
    return list(await getJson(`/rooms/${roomId}/members`), readMember);
  },

  async invite(roomId: RoomId, userId: number): Promise<void> {
    await submit("/rooms/invite", { roomId, userId }, "no retry");
  },

  async removeMember(roomId: RoomId, userId: number): Promise<void> {
    await submit("/rooms/remove", { roomId, userId }, "no retry");
  },

  async setRole(roomId: RoomId, userId: number, role: RoomRole): Promise<void> {
    await submit("/rooms/role", { roomId, userId, role }, "no retry");
  },
};
