import { randomUUID } from "node:crypto";
import type { User } from "core/session/user";
import { nameOf } from "../core/accounts";
import type { Core } from "../core/core";
import type { Frame } from "../core/live";
import { Refusal } from "../core/refusal";

const ringingTime = 60_000;
const mostFrames = 100;

/**
 * Carries the frames with which two devices arrange a call. What belongs to a call that nobody has taken yet is kept,
 * so that a phone which wakes up for it finds it.
 */
export function ringing({ accounts, clock, db, events, live, people, pushes }: Core) {
  db.exec(`
    CREATE TABLE IF NOT EXISTS ringing_calls (
      id INTEGER PRIMARY KEY AUTOINCREMENT,
      caller INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      callee INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      UNIQUE (caller, callee)
    );
    CREATE TABLE IF NOT EXISTS ringing_frames (
      id INTEGER PRIMARY KEY AUTOINCREMENT,
      call INTEGER NOT NULL REFERENCES ringing_calls ON DELETE CASCADE,
      frame TEXT NOT NULL
    );
    CREATE INDEX IF NOT EXISTS ringing_frames_of_call ON ringing_frames (call);
    DELETE FROM ringing_calls;
  `);

  live.greet((user, device) => {
    const frames = db.all<{ frame: string }>(
      "SELECT frame FROM ringing_frames JOIN ringing_calls ON ringing_calls.id = call WHERE callee = ? ORDER BY ringing_frames.id",
      user,
    );
    for (const { frame } of frames) device.send(JSON.parse(frame));
  });

  events.on("block", (one, other) => {
    stopRinging(one, other);
    stopRinging(other, one);
    hangUp(one, other);
    hangUp(other, one);
  });

  // Calls between members of a room have names of their own.
  for (const room of ["", "room_"]) {
    live.on(`${room}offer`, (user, input, frame) => {
      const callee = accounts.find(input.id("targetId"));
      if (callee?.ID === user.ID) throw new Refusal(400, "You can't do this with yourself");
      if (!callee || !people.maySee(user.ID, callee.ID)) return hangUp(user.ID, input.id("targetId"));
      const offer = {
        ...sign(user, frame),
        callerName: nameOf(user),
        roomId: room ? frame.roomId : randomUUID(),
      };
      startRinging(user.ID, callee.ID);
      keep(user.ID, callee.ID, offer);
      live.send(callee.ID, offer);
      wake(callee.ID, user, String(offer.roomId));
    });

    live.on(`${room}candidate`, (user, input, frame) => {
      const peer = input.id("targetId");
      if (!people.maySee(user.ID, peer)) return;
      keep(user.ID, peer, sign(user, frame));
      live.send(peer, sign(user, frame));
    });

    for (const end of ["answer", "hangup"]) {
      live.on(room + end, (user, input, frame, device) => {
        const peer = input.id("targetId");
        if (!people.maySee(user.ID, peer)) return;
        const isAnswer = end === "answer";
        const isTalking = !isAnswer && input.flag("isTalking");
        const news = { type: "hangup", senderId: peer, ...(isAnswer && { isTaken: true }) };
        stopRinging(user.ID, peer);
        // Whoever has taken or declined a call on one device doesn't want to hear it on the others.
        if (stopRinging(peer, user.ID)) live.send(user.ID, news, device);
        // Another device was quicker.
        else if (isAnswer) return device.send(news);
        else if (isTalking) return;
        live.send(peer, { ...sign(user, frame), ...(isTalking && { isTalking }) });
      });
    }
  }

  function startRinging(caller: number, callee: number) {
    stopRinging(caller, callee);
    const { id } = db.run("INSERT INTO ringing_calls (caller, callee) VALUES (?, ?)", caller, callee);
    clock.plan(clock.now() + ringingTime, () => {
      if (db.run("DELETE FROM ringing_calls WHERE id = ?", id).changes === 0) return;
      hangUp(caller, callee);
      hangUp(callee, caller);
    });
  }

  /** Tells whether it rang. */
  function stopRinging(caller: number, callee: number): boolean {
    return db.run("DELETE FROM ringing_calls WHERE caller = ? AND callee = ?", caller, callee).changes > 0;
  }

  /** Nothing is kept of a call that doesn't ring. */
  function keep(caller: number, callee: number, frame: Frame) {
    db.run(
      `INSERT INTO ringing_frames (call, frame) SELECT id, ? FROM ringing_calls WHERE caller = ? AND callee = ?
       AND (SELECT count(*) FROM ringing_frames WHERE call = ringing_calls.id) < ?`,
      JSON.stringify(frame),
      caller,
      callee,
      mostFrames,
    );
  }

  /** The app takes a hang-up only from the person it talks to. */
  function hangUp(user: number, peer: number) {
    live.send(user, { type: "hangup", senderId: peer });
  }

  function wake(callee: number, caller: User, callUUID: string) {
    const callerName = nameOf(caller);
    pushes.send(callee, (say) => ({
      notification: { title: callerName, body: say("Incoming call") },
      data: { type: "voip_call", senderId: String(caller.ID), callerName, callUUID },
    }));
  }
}

/** Who sends is known from the channel alone. */
function sign(user: User, { type, roomId, payload }: Frame): Frame {
  return { type, senderId: user.ID, payload, ...(type.startsWith("room_") && { roomId }) };
}
