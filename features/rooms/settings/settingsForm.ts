/*
 * Translates between a room and the values of its settings form, and checks them before saving.
 * `fillSettings` runs on loading, `findMissing` before a save, and `writeSettings` builds the
 * update.
 */
import type { Fault } from "core/ui/FormField";
import type { Room } from "../Room";
import type { RoomSettingsUpdate } from "../roomService";

/** Values that are sent with the save button. Others are sent at once (`useInstantChanges`). */
export interface SettingsValues
  extends Pick<
    Room,
    | "name"
    | "description"
    | "bookCode"
    | "currentChapter"
    | "currentVerse"
    | "location"
    | "language"
    | "showPurport"
    | "startTime"
  > {
  /**
   * Exists only in the form: derived from a non-empty `bookCode`, and sent back as an empty one
   * when off.
   */
  isReading: boolean;
}

export const fillSettings = (room: Room, roomName = ""): SettingsValues => ({
  name: room.name || roomName,
  description: room.description,
  isReading: room.bookCode !== "",
  bookCode: room.bookCode,
  currentChapter: room.currentChapter,
  currentVerse: room.currentVerse,
  location: room.location,
  language: room.language,
  showPurport: room.showPurport,
  startTime: room.startTime,
});

/** Returns the first error that prevents saving. */
export function findMissing({
  name,
  isReading,
  bookCode,
}: SettingsValues): Fault<SettingsValues> | undefined {
  // The name comes first, so with both name and book missing only the name is reported.
  if (!name.trim()) return { field: "name", text: "chat.roomNameRequired" };
  return isReading && !bookCode.trim() ? { text: "reader.selectBook" } : undefined;
}

/** Without a reading, its place, time and book are cleared. */
export function writeSettings({ isReading, ...values }: SettingsValues): RoomSettingsUpdate {
  const { name, description, location, startTime } = values;
  const told = { ...values, name: name.trim(), description: description.trim() };
  // A null start time stays null, as `new Date(null)` would mean 1970. An unreadable date makes
  // `toISOString` throw.
  return isReading
    ? { ...told, location: location.trim(), startTime: startTime && new Date(startTime).toISOString() }
    : { ...told, bookCode: "", currentChapter: 1, currentVerse: 1, location: "", startTime: null };
}
