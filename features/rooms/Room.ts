import { flag, id, type Json, number, oneOf, text } from "core/api/records";

const roles = ["owner", "admin", "member"] as const;
export type RoomRole = (typeof roles)[number];

function readBasics(room: Json) {
  return {
    ID: id(room.ID),
    name: text(room.name),
    description: text(room.description),
    /** A preset's name or the path of a picture; empty when it has none of its own. */
    imageUrl: text(room.imageUrl),
    /** Everybody can find it and come in. */
    isPublic: flag(room.isPublic),
    /** Of the one who asks; none for those who don't belong to it. */
    myRole: readRole(room.myRole),
  };
}

const readRole = (role: unknown): RoomRole | undefined => oneOf(text(role).toLowerCase(), roles);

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
export function readRoom(room: Json) {
  return {
    ...readBasics(room),
    /** The assistant answers here by itself. */
    aiEnabled: flag(room.aiEnabled),
    /** Where and when people meet to read. */
    location: text(room.location),
    startTime: Number.isNaN(Date.parse(text(room.startTime))) ? null : text(room.startTime),
    /** The book that is read together; empty where none is. */
    bookCode: text(room.bookCode),
    /** Where everybody reads: numbers as in the book, not places in a list. */
    currentChapter: id(room.currentChapter) || 1,
    currentVerse: id(room.currentVerse) || 1,
    /** In which it is read. */
    language: text(room.language) || "ru",
    showPurport: flag(room.showPurport),
    /** Set where the members of a journey talk. */
    yatraId: id(room.yatraId) || undefined,
    /** Where its people meet in the web; empty where they meet here. */
    meetingLink: text(room.meetingLink),
  };
}

export type RoomMember = ReturnType<typeof readMember>;
export const readMember = (member: Json) => ({
  user: { ID: id(member.user?.ID) },
  role: readRole(member.role) ?? "member",
});
