import type { Core } from "../core/core";

interface Talk {
  author: number;
  asker: number;
  /** The author wants to be known by those alone to whom they write, and hasn't written here yet. */
  isUnnamed: number;
}

/** The two who talk in a room, if an ad has opened it. */
export const findAdTalk = ({ db }: Core, room: number): Talk | undefined =>
  db.get(
    `SELECT owner AS author, asker, coalesce(record ->> 'showProfile', 0) = 0 AND NOT EXISTS (
       SELECT 1 FROM room_messages WHERE room = ad_rooms.room AND sender = owner
     ) AS isUnnamed
     FROM ad_rooms JOIN ads ON ads.id = ad WHERE room = ?`,
    room,
  );
