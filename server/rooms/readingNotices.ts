import type { Core } from "../core/core";

const ahead = 15 * 60_000;

/** Tells everybody in a room shortly before they meet to read. Gives how to plan that for a room whose time was set. */
export function readingNotices({ clock, pushes, rooms }: Core) {
  /** For which beginning each room waits. */
  const awaited = new Map<number, string>();

  function plan(id: number) {
    const { startTime } = rooms.get(id);
    if (!startTime || awaited.get(id) === startTime) return;
    const at = Date.parse(startTime) - ahead;
    if (at <= clock.now()) return;
    awaited.set(id, startTime);
    clock.plan(at, () => {
      if (awaited.get(id) !== startTime) return;
      awaited.delete(id);
      tell(id, startTime);
    });
  }

  function tell(id: number, startTime: string) {
    const [room] = rooms.list("id = ?", id);
    if (room?.startTime !== startTime) return;
    for (const { user } of rooms.membersOf(id))
      pushes.send(user, (say) => ({
        notification: { title: room.name, body: say("The reading begins in 15 minutes") },
        data: { type: "room_message", roomId: String(id), roomName: room.name },
      }));
  }

  for (const { ID } of rooms.list("settings ->> 'startTime' IS NOT NULL")) plan(ID);
  return plan;
}
