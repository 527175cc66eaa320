import type { RoomId } from "../roomService";

/** Asks now and then for help with the rooms. Mounted for whoever may be asked: when it shows is its own affair. */
export function RoomSupportPrompt(_: { roomId: RoomId }) {
  return null;
}
