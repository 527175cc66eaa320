import { randomUUID } from "node:crypto";
import type { User } from "core/session/user";
import { nameOf } from "../core/accounts";
import type { Core } from "../core/core";
import type { Device, Frame } from "../core/live";
import { Refusal } from "../core/refusal";

const ringingTime = 60_000;
const mostFrames = 100;

/**
 * Carries the frames with which two devices arrange a call. Each is kept for a while, as a line may be dead and still count
 * as open: whoever comes, or wakes up for the call, hears what was said.
 */
export function ringing({ accounts, clock, db, events, live, people, pushes }: Core) {
  db.exec(`
    DROP TABLE IF EXISTS ringing_frames;
    DROP TABLE IF EXISTS ringing_calls;
    CREATE TABLE ringing_calls (
      id INTEGER PRIMARY KEY AUTOINCREMENT,
      caller INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      callee INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      device INTEGER NOT NULL,
      UNIQUE (caller, callee)
    );
    CREATE TABLE IF NOT EXISTS call_frames (
      id INTEGER PRIMARY KEY AUTOINCREMENT,
      sender INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      recipient INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      frame TEXT NOT NULL,
      keptUntil INTEGER NOT NULL
    );
    CREATE INDEX IF NOT EXISTS call_frames_between ON call_frames (recipient, sender);
  `);

  live.greet((user, device) => {
    const frames = db.all<{ frame: string }>(
      "SELECT frame FROM call_frames WHERE recipient = ? AND keptUntil > ? ORDER BY id",
      user,
      clock.now(),
    );
    for (const { frame } of frames) device.send(JSON.parse(frame));
  });

  events.on("block", (one, other) => {
    stopRinging(one, other);
    stopRinging(other, one);
    end(one, other);
  });

  // Calls between members of a room have names of their own.
  for (const room of ["", "room_"]) {
    live.on(`${room}offer`, (user, input, frame, device) => {
      const callee = accounts.find(input.id("targetId"));
      if (callee?.ID === user.ID) throw new Refusal(400, "You can't do this with yourself");
      if (!callee || !people.maySee(user.ID, callee.ID))
        return live.send(user.ID, { type: "hangup", senderId: input.id("targetId") });
      const roomId = room ? frame.roomId : randomUUID();
      startRinging(user.ID, callee.ID, device);
      tell(callee.ID, { ...sign(user, frame), callerName: nameOf(user), roomId });
      wake(callee.ID, user, String(roomId));
    });

    live.on(`${room}candidate`, (user, input, frame) => {
      const peer = input.id("targetId");
      if (people.maySee(user.ID, peer)) tell(peer, sign(user, frame));
    });

    live.on(`${room}answer`, (user, input, frame, device) => {
      const peer = input.id("targetId");
      if (!people.maySee(user.ID, peer)) return;
      const taken = stopRinging(peer, user.ID);
      // Another device was quicker.
      if (!taken) return device.send({ type: "hangup", senderId: peer, isTaken: true });
      live.send(user.ID, { type: "hangup", senderId: peer, isTaken: true }, device.number);
      // They have called each other at once, and the other call rings on for nobody.
      if (stopRinging(user.ID, peer))
        live.send(peer, { type: "hangup", senderId: user.ID, isTaken: true }, taken.device);
      forget(peer, user.ID);
      tell(peer, sign(user, frame));
    });

    live.on(`${room}hangup`, (user, input, frame, device) => {
      const peer = input.id("targetId");
      if (!people.maySee(user.ID, peer)) return;
      const isTalking = input.flag("isTalking");
      const isDeclined = stopRinging(peer, user.ID) !== undefined;
      // Whoever has declined a call on one device doesn't want to hear it on the others.
      if (isDeclined) live.send(user.ID, { type: "hangup", senderId: peer }, device.number);
      // Another device has taken it.
      else if (isTalking) return;
      stopRinging(user.ID, peer);
      forget(peer, user.ID);
      tell(peer, { ...sign(user, frame), ...(isTalking && { isTalking }) });
    });
  }

  function startRinging(caller: number, callee: number, { number }: Device) {
    stopRinging(caller, callee);
    forget(caller, callee);
    const { id } = db.insert("ringing_calls", { caller, callee, device: number });
    clock.plan(clock.now() + ringingTime, () => {
      if (db.run("DELETE FROM ringing_calls WHERE id = ?", id).changes > 0) end(caller, callee);
    });
  }

  /** Gives the call if it rang. */
  function stopRinging(caller: number, callee: number): { device: number } | undefined {
    const sql = "DELETE FROM ringing_calls WHERE caller = ? AND callee = ? RETURNING device";
    return db.get(sql, caller, callee);
  }

  /** The app takes a hang-up only from the person it talks to. */
  function end(one: number, other: number) {
    forget(one, other);
    tell(one, { type: "hangup", senderId: other });
    tell(other, { type: "hangup", senderId: one });
  }

  function tell(recipient: number, frame: SignedFrame) {
    const now = clock.now();
    db.run("DELETE FROM call_frames WHERE keptUntil <= ?", now);
    db.run(
      `INSERT INTO call_frames (sender, recipient, frame, keptUntil) SELECT ?1, ?2, ?3, ?4
       WHERE (SELECT count(*) FROM call_frames WHERE recipient = ?2 AND sender = ?1) < ?5`,
      frame.senderId,
      recipient,
      JSON.stringify(frame),
      now + ringingTime,
      mostFrames,
    );
    live.send(recipient, frame);
  }

  /** What was said before doesn't belong to what comes now: an old hang-up would end a new call. */
  function forget(one: number, other: number) {
    const sql = "DELETE FROM call_frames WHERE (recipient, sender) IN (VALUES (?1, ?2), (?2, ?1))";
    db.run(sql, one, other);
  }

  function wake(callee: number, caller: User, callUUID: string) {
    const callerName = nameOf(caller);
    pushes.send(callee, (say) => ({
      notification: { title: callerName, body: say("Incoming call") },
      data: { type: "voip_call", senderId: String(caller.ID), callerName, callUUID },
    }));
  }
}

type SignedFrame = Frame & { senderId: number };

/** Who sends is known from the channel alone. */
function sign(user: User, { type, roomId, payload }: Frame): SignedFrame {
  return { type, senderId: user.ID, payload, ...(type.startsWith("room_") && { roomId }) };
}
