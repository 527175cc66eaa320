import { storedValue } from "core/storage/storedValue";
import { useSupportPrompt } from "features/charity";
import type { RoomId } from "../roomService";
import { roomSupportService } from "./roomSupportService";

/** Returns the prompt that is due in this room, if any, and a function to call after the answer. */
export const useDuePrompt = (roomId: RoomId) =>
  useSupportPrompt({
    getConfig: roomSupportService.getSupportConfig,
    getLastAnswer: (userId) => answeredAt(userId, roomId).get(),
    keepAnswer: (userId) => answeredAt(userId, roomId).set(Date.now()),
    failed: "Error loading room support config:",
  });

const answeredAt = (userId: number, roomId: RoomId) =>
  storedValue(`rooms_support_prompt:${userId}:${roomId}`, {
    initial: 0,
    read: (text) => Number.parseInt(text, 10) || 0,
    write: String,
  });
