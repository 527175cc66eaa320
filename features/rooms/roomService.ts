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

/** Routes and links of other features pass the id as text. */
export type RoomId = number | string;

export interface NewRoom {
  name: string;
  description: string;
  isPublic: boolean;
  ownerId?: number;
  location: string;
  /** Empty if there is none. */
  startTime: string;
  bookCode: string;
}

/** The shared reading position. */
export type RoomPosition = Pick<Room, "currentChapter" | "currentVerse">;

/** Only the changed fields. */
export type RoomSettingsUpdate = Partial<
  RoomPosition &
    Pick<Room, "name" | "description" | "location" | "startTime" | "bookCode" | "language" | "showPurport"> &
    Pick<Room, "isPublic" | "aiEnabled" | "imageUrl">
>;

/** Requests for rooms. Errors are passed on: only the screens know what to say. */
export const roomService = {
  async getRooms(): Promise<ListedRoom[]> {
    return list(await getJson("/rooms"), readListedRoom);
  },

  async getRoom(roomId: RoomId): Promise<Room> {
    return readRoom(await getJson(`/rooms/${roomId}`));
  },

  /** Returns the new room's id. */
  async createRoom(room: NewRoom): Promise<number> {
    const data = await submit("/rooms", room, "ask");
    return id(data.ID) || id(data.id);
  },

  /** Every member may turn the page. */
  async turnPage(roomId: RoomId, to: RoomPosition): Promise<void> {
    await apiClient.put(`/rooms/${roomId}`, to);
  },

  /** Only the owner may change the picture. */
  async updateRoom(roomId: RoomId, change: Pick<Room, "imageUrl">): Promise<void> {
    await apiClient.put(`/rooms/${roomId}`, change);
  },

  async updateSettings(roomId: RoomId, change: RoomSettingsUpdate): Promise<void> {
    await apiClient.put(`/rooms/${roomId}/settings`, change);
  },

  /** Returns the path of the picture, or "" if the server doesn't send it. */
  async uploadImage(roomId: RoomId, photo: FilePart): Promise<string> {
    return text((await upload(`/rooms/${roomId}/image`, photo, { part: "image" })).imageUrl);
  },

  /** Returns a short summary of recent messages. */
  async getSummary(roomId: RoomId): Promise<string> {
    return text((await getJson(`/rooms/${roomId}/summary`)).summary);
  },

  /** Some servers charge for messages, and respond with 402 if the wallet is too empty. */
  async sendMessage(roomId: RoomId, senderId: number, content: string): Promise<ChatMessage> {
    const body = { senderId, roomId, content, type: "text" };
    const data = await submit("/messages", body, "no retry");
    return readMessage(data);
  },

  async joinRoom(roomId: RoomId): Promise<void> {
    await submit(`/rooms/${roomId}/join`, {}, "no retry");
  },

  /** Returns a link that lets anyone join, or "" if the server sends none. */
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
