import { ROOM_IMAGE_PRESETS } from "../pictures/roomImages";
import type { NewRoom } from "../roomService";

/** Form values of a new room. */
export interface RoomDraft extends Omit<NewRoom, "ownerId"> {
  /** Name of a preset, or a photo on this device. */
  picture: string | { uri: string };
  isReading: boolean;
}

export const firstDraft: RoomDraft = {
  picture: ROOM_IMAGE_PRESETS[0].id,
  name: "",
  description: "",
  isPublic: true,
  isReading: true,
  location: "",
  bookCode: "bg",
  startTime: "",
};

/** Clears the form for the next room, but keeps its switches. */
export const clearDraft = ({ isPublic, isReading }: RoomDraft): RoomDraft => ({
  ...firstDraft,
  bookCode: "",
  isPublic,
  isReading,
});

/** Without a reading, its place, time and book are cleared. */
export function writeRoom({ picture, isReading, ...room }: RoomDraft, ownerId?: number): NewRoom {
  return { ...room, ownerId, ...(!isReading && { location: "", startTime: "", bookCode: "" }) };
}
