import { ROOM_IMAGE_PRESETS } from "../pictures/roomImages";
import type { NewRoom } from "../roomService";

/** A room as long as it is only being thought of. */
export interface RoomDraft extends Omit<NewRoom, "ownerId"> {
  /** A preset's name, or a photo on this device. */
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

/** The next room begins empty, but as open as the last one, and with reading if that had it. */
export const clearDraft = ({ isPublic, isReading }: RoomDraft): RoomDraft => ({
  ...firstDraft,
  bookCode: "",
  isPublic,
  isReading,
});

/** Where nothing is read, there is no place and no time for it either. */
export function writeRoom({ picture, isReading, ...room }: RoomDraft, ownerId?: number): NewRoom {
  return { ...room, ownerId, ...(!isReading && { location: "", startTime: "", bookCode: "" }) };
}
