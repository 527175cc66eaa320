import { flag, id, type Json, number, oneOf, text } from "core/api/records";

const roles = ["owner", "admin", "member"] as const;
export type RoomRole = (typeof roles)[number];

interface RoomBasics {
  ID: number;
  name: string;
  description: string;
  /** A preset's name or the path of a picture; empty when it has none of its own. */
  imageUrl: string;
  /** Everybody can find it and come in. */
  isPublic: boolean;
  /** Of the one who asks; none for those who don't belong to it. */
  myRole?: RoomRole;
}

/** A room as the list shows it. */
export interface ListedRoom extends RoomBasics {
  CreatedAt: string;
  membersCount: number;
  /** Without an invitation, and hasn't yet. */
  canJoin: boolean;
  isMember: boolean;
}

/** A room that is open. */
export interface Room extends RoomBasics {
  /** The assistant answers here by itself. */
  aiEnabled: boolean;
  /** Where and when people meet to read. */
  location: string;
  startTime: string | null;
  /** The book that is read together; empty where none is. */
  bookCode: string;
  /** Where everybody reads: numbers as in the book, not places in a list. */
  currentChapter: number;
  currentVerse: number;
  /** In which it is read. */
  language: string;
  showPurport: boolean;
  /** Set where the members of a journey talk. */
  yatraId?: number;
}

export interface RoomMember {
  user: { ID: number };
  role: RoomRole;
}

function readBasics(room: Json): RoomBasics {
  return {
    ID: id(room.ID),
    name: text(room.name),
    description: text(room.description),
    imageUrl: text(room.imageUrl),
    isPublic: flag(room.isPublic),
    myRole: readRole(room.myRole),
  };
}

const readRole = (role: unknown): RoomRole | undefined => oneOf(text(role).toLowerCase(), roles);

export function readListedRoom(room: Json): ListedRoom {
  const { membersCount, members_count, members } = room;
  const listed = Array.isArray(members) ? members.length : 0;
  return {
    ...readBasics(room),
    CreatedAt: text(room.CreatedAt),
    membersCount: number(membersCount) || number(members_count) || listed,
    canJoin: Boolean(room.canJoin && !room.isMember), // some servers say 1
    isMember: flag(room.isMember),
  };
}

export function readRoom(room: Json): Room {
  return {
    ...readBasics(room),
    aiEnabled: flag(room.aiEnabled),
    location: text(room.location),
    startTime: Number.isNaN(Date.parse(text(room.startTime))) ? null : text(room.startTime),
    bookCode: text(room.bookCode),
    currentChapter: id(room.currentChapter) || 1,
    currentVerse: id(room.currentVerse) || 1,
    language: text(room.language) || "ru",
    showPurport: flag(room.showPurport),
    yatraId: id(room.yatraId) || undefined,
  };
}

export const readMember = (member: Json): RoomMember => ({
  user: { ID: id(member.user?.ID) },
  role: readRole(member.role) ?? "member",
});
