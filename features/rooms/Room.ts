import { flag, id, type Json, number, oneOf, optional, shape, text } from "core/api/records";

const roles = ["owner", "admin", "member"] as const;
export type RoomRole = (typeof roles)[number];

const readRole = (role: unknown): RoomRole | undefined => oneOf(text(role).toLowerCase(), roles);

const readBasics = shape({
  ID: id,
  name: text,
  description: text,
  /** A preset's name or the path of a picture; empty when it has none of its own. */
  imageUrl: text,
  /** Everybody can find it and come in. */
  isPublic: flag,
  /** Of the one who asks; none for those who don't belong to it. */
  myRole: readRole,
});

/** A room as the list shows it. */
export type ListedRoom = ReturnType<typeof readListedRoom>;
export function readListedRoom(room: Json) {
  const { membersCount, members_count, members } = room;
  const listed = Array.isArray(members) ? members.length : 0;
  return {
    ...readBasics(room),
    CreatedAt: text(room.CreatedAt),
    membersCount: number(membersCount) || number(members_count) || listed,
    /** Without an invitation, and hasn't yet. */
    canJoin: Boolean(room.canJoin && !room.isMember), // some servers say 1
    isMember: flag(room.isMember),
  };
}

/** A room that is open. */
export type Room = ReturnType<typeof readRoom>;
export const readRoom = shape({
  ...readBasics.fields,
  /** The assistant answers here by itself. */
  aiEnabled: flag,
  /** Where and when people meet to read. */
  location: text,
  startTime: (value) => (Number.isNaN(Date.parse(text(value))) ? null : text(value)),
  /** The book that is read together; empty where none is. */
  bookCode: text,
  /** Where everybody reads: numbers as in the book, not places in a list. */
  currentChapter: (value) => id(value) || 1,
  currentVerse: (value) => id(value) || 1,
  /** In which it is read. */
  language: (value) => text(value) || "ru",
  showPurport: flag,
  /** Set where the members of a journey talk. */
  yatraId: optional(id),
  /** Where its people meet in the web; empty where they meet here. */
  meetingLink: text,
});

export type RoomMember = ReturnType<typeof readMember>;
export const readMember = shape({
  user: shape({ ID: id }),
  role: (value) => readRole(value) ?? "member",
});
