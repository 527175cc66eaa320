import type { Core } from "../core/core";

const ahead = 15 * 60_000;

/**
 * Notifies a room's members shortly before a reading. Returns a function that schedules this after a room's time was
 * set.
 */
export function readingNotices({ clock, db, people, pushes, rooms }: Core) {
  /** The start time for which each room's notification is scheduled. */
  const awaited = new Map<number, string>();

  function plan(id: number, since = clock.now()) {
    const { startTime } = rooms.get(id);
    if (!startTime || awaited.get(id) === startTime) return;
    const at = Date.parse(startTime) - ahead;
    if (at <= since) return;
    db.afterCommit(() => awaited.set(id, startTime));
    clock.plan(at, () => {
      if (awaited.get(id) !== startTime) return;
      notify(id, startTime);
      db.afterCommit(() => awaited.delete(id));
    });
  }

  function notify(id: number, startTime: string) {
    const [room] = rooms.list("id = ?", id);
    if (room?.startTime !== startTime) return;
    const host = rooms.hostOf(id);
    for (const { user } of rooms.membersOf(id)) {
      if (host && !people.maySee(user, host)) continue;
      pushes.send(user, (say) => ({
        notification: { title: room.name, body: say("The reading begins in 15 minutes") },
        data: { type: "room_message", roomId: String(id), roomName: room.name },
      }));
    }
  }

  for (const { ID } of rooms.list("settings ->> 'startTime' IS NOT NULL")) plan(ID, clock.restedSince);
  return plan;
}
