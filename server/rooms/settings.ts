/*
 * Turns a request's input into the room fields to store. `readNewRoom` yields a full set for a new
 * room, while the other exported readers yield just the fields that are to change, so that a
 * partial update leaves the rest alone. Names and start times follow the same rules in both cases.
 */
import { type Input, wrongField } from "../core/input";
import { Refusal } from "../core/refusal";
import type { StoredRoom } from "../core/rooms";

type Changes = Partial<StoredRoom>;

export const readNewRoom = (input: Input) => ({
  name: readName(input),
  description: input.text("description", 2000),
  isPublic: input.flag("isPublic"),
  location: input.text("location", 300),
  startTime: readTime(input),
  bookCode: input.text("bookCode", 50),
});

export function readPosition(input: Input): Changes {
  const change: Changes = {};
  if (input.has("currentChapter")) change.currentChapter = input.id("currentChapter");
  if (input.has("currentVerse")) change.currentVerse = input.id("currentVerse");
  return change;
}

/**
 * Accepts the name of a preset, or the room's current photo. New photos are uploaded as files, so that a room can't
 * use another user's.
 */
export function readPicture(input: Input, { imageUrl }: StoredRoom): Changes {
  const wanted = input.text("imageUrl", 300);
  // An empty value means no change, so it can't clear the picture.
  if (!wanted || wanted === imageUrl) return {};
  // `lotus_2` passes as a preset, while the slash and dot in `/files/a.png` get it refused.
  if (/^\w+$/.test(wanted)) return { imageUrl: wanted };
  throw wrongField("imageUrl");
}

/** A partial update. */
export function readSettings(input: Input, room: StoredRoom): Changes {
  const changes: Changes = { ...readPosition(input), ...readPicture(input, room) };
  if (input.has("name")) changes.name = readName(input);
  if (input.has("description")) changes.description = input.text("description", 2000);
  if (input.has("location")) changes.location = input.text("location", 300);
  // An unreadable time becomes null here and so clears the stored one.
  if (input.wasSent("startTime")) changes.startTime = readTime(input);
  if (input.has("bookCode")) changes.bookCode = input.text("bookCode", 50);
  if (input.has("language")) changes.language = input.choice("language", ["ru", "en"]);
  for (const field of ["showPurport", "isPublic", "aiEnabled"] as const)
    if (input.has(field)) changes[field] = input.flag(field);
  return changes;
}

function readName(input: Input): string {
  const name = input.text("name", 300);
  // Trimming serves the check alone; the name keeps its outer spaces.
  if (name.trim()) return name;
  throw new Refusal(400, "Please name the room");
}

/** Returns null when the time is missing or invalid. */
function readTime(input: Input): string | null {
  // Times are normalised to UTC: 10:00+03:00 is stored as 07:00Z.
  const time = Date.parse(input.text("startTime", 100));
  return Number.isNaN(time) ? null : new Date(time).toISOString();
}
