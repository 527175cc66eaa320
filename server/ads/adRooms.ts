import type { Core } from "../core/core";

interface Talk {
  author: number;
  asker: number;
  /** The author hides their profile and hasn't written in this room yet. */
  isUnnamed: number;
}

/** The author and the asker, if the room belongs to an ad. */
export const findAdTalk = ({ db }: Core, room: number): Talk | undefined =>
  db.get(
    `SELECT owner AS author, asker, coalesce(record ->> 'showProfile', 0) = 0 AND NOT EXISTS (
       SELECT 1 FROM room_messages WHERE room = ad_rooms.room AND sender = owner
     ) AS isUnnamed
     FROM ad_rooms JOIN ads ON ads.id = ad WHERE room = ?`,
    room,
  );
