import { flag, id, type Json, number, oneOf, optional, shape, text } from "core/api/records";

const roles = ["owner", "admin", "member"] as const;
export type RoomRole = (typeof roles)[number];

const readRole = (role: unknown): RoomRole | undefined => oneOf(text(role).toLowerCase(), roles);

const readBasics = shape({
  ID: id,
  name: text,
  description: text,
  /** Name of a preset or path of a picture. Empty if the room has none. */
  imageUrl: text,
  /** Anyone can find the room and join it. */
  isPublic: flag,
  /** Role of the signed-in user. Undefined for non-members. */
  myRole: readRole,
});

/** A room in the list of rooms. */
export type ListedRoom = ReturnType<typeof readListedRoom>;
export function readListedRoom(room: Json) {
  const { membersCount, members_count, members } = room;
  const listed = Array.isArray(members) ? members.length : 0;
  return {
    ...readBasics(room),
    CreatedAt: text(room.CreatedAt),
    membersCount: number(membersCount) || number(members_count) || listed,
    /** Whether the user can join without an invitation, and hasn't yet. */
    canJoin: Boolean(room.canJoin && !room.isMember), // some servers say 1
    isMember: flag(room.isMember),
  };
}

/** Details of an open room. */
export type Room = ReturnType<typeof readRoom>;
export const readRoom = shape({
  ...readBasics.fields,
  /** Whether the assistant answers here on its own. */
  aiEnabled: flag,
  /** Where and when the members meet to read. */
  location: text,
  startTime: (value) => (Number.isNaN(Date.parse(text(value))) ? null : text(value)),
  /** The book that is read together, or "". */
  bookCode: text,
  /** Shared reading position: numbers as in the book, not indexes. */
  currentChapter: (value) => id(value) || 1,
  currentVerse: (value) => id(value) || 1,
  /** Language of the book. */
  language: (value) => text(value) || "ru",
  showPurport: flag,
  /** Set for the chat of a journey's members. */
  yatraId: optional(id),
  /** Link to a meeting elsewhere on the web. Empty if the room has its own calls. */
  meetingLink: text,
});

export type RoomMember = ReturnType<typeof readMember>;
export const readMember = shape({
  user: shape({ ID: id }),
  role: (value) => readRole(value) ?? "member",
});
