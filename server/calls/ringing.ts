import { randomUUID } from "node:crypto";
import type { User } from "core/session/user";
import { nameOf } from "../core/accounts";
import type { Core } from "../core/core";
import type { Frame } from "../core/live";
import { Refusal } from "../core/refusal";

const ringingTime = 60_000;
/** The total length of the frames kept between two users. All signals of a normal call need about a tenth of it. */
const maxKept = 100_000;

/**
 * Passes on the signalling frames of calls. They are kept for a minute and sent to each device that connects: a push may have
 * woken it for the call, or its last connection may have been dead.
 */
export function ringing({ accounts, clock, db, events, live, people, pushes }: Core) {
  db.exec(`
    DROP TABLE IF EXISTS ringing_calls;
    DROP TABLE IF EXISTS call_frames;
    CREATE TABLE IF NOT EXISTS call_signals (
      sender INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      recipient INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      callId TEXT NOT NULL,
      frame TEXT NOT NULL,
      keptUntil INTEGER NOT NULL
    );
    CREATE INDEX IF NOT EXISTS call_signals_between ON call_signals (recipient, sender);
  `);

  live.greet((user, device) => {
    const sql = "SELECT frame FROM call_signals WHERE recipient = ? AND keptUntil > ? ORDER BY rowid";
    for (const { frame } of db.all<Kept>(sql, user, clock.now())) device.send(JSON.parse(frame));
  });

  events.on("block", (one, other) => {
    forget(one, other);
    sendAndKeep(one, { type: "hangup", senderId: other });
    sendAndKeep(other, { type: "hangup", senderId: one });
  });

  // The frames of calls within a room have a prefix.
  for (const room of ["", "room_"]) {
    live.on(`${room}offer`, (user, input, frame) => {
      const callee = accounts.find(input.id("targetId"));
      if (callee?.ID === user.ID) throw new Refusal(400, "You can't do this with yourself");
      if (!callee || !people.maySee(user.ID, callee.ID))
        return live.send(user.ID, { type: "hangup", senderId: input.id("targetId") });
      // A caller who reconnects repeats the offer.
      const sql = "SELECT frame FROM call_signals WHERE sender = ? AND recipient = ? AND callId = ?";
      const known = db.get<Kept>(sql, user.ID, callee.ID, findCallId(frame));
      const roomId = room ? frame.roomId : known ? JSON.parse(known.frame).roomId : randomUUID();
      sendAndKeep(callee.ID, { ...sign(user, frame), callerName: nameOf(user), roomId });
      if (!known) wake(callee.ID, user, String(roomId));
    });

    for (const kind of ["answer", "candidate", "hangup"])
      live.on(room + kind, (user, input, frame) => {
        const peer = input.id("targetId");
        if (!people.maySee(user.ID, peer)) return;
        const { news } = Object(frame.payload);
        if (news === "over" || news === "talking") forget(user.ID, peer, findCallId(frame));
        // A plain hang-up names no call, and would end the next one if it arrived late. The news before it are kept.
        if (kind === "hangup") live.send(peer, sign(user, frame));
        else sendAndKeep(peer, sign(user, frame));
      });
  }

  /**
   * Deletes the kept frames between two users, or only those of one call that has ended. Its news stay for devices that are
   * offline and still ring.
   */
  function forget(one: number, other: number, callId?: string) {
    const isBetween = "(sender, recipient) IN (VALUES (?1, ?2), (?2, ?1))";
    const isOver = "callId = ?3 AND frame ->> '$.payload.news' IS NULL";
    db.run(`DELETE FROM call_signals WHERE ${isBetween} AND (?3 IS NULL OR ${isOver})`, one, other, callId);
  }

  function sendAndKeep(recipient: number, frame: SignedFrame) {
    const now = clock.now();
    db.note("DELETE FROM call_signals WHERE keptUntil <= ?", now);
    db.note(
      `INSERT INTO call_signals (sender, recipient, callId, frame, keptUntil) SELECT ?1, ?2, ?3, ?4, ?5
       WHERE length(?4) + (
         SELECT coalesce(sum(length(frame)), 0) FROM call_signals WHERE sender = ?1 AND recipient = ?2
       ) <= ?6`,
      ...[frame.senderId, recipient, findCallId(frame), JSON.stringify(frame), now + ringingTime, maxKept],
    );
    live.send(recipient, frame);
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
type Kept = { frame: string };

/** Falls back to the session description, which is unique too, for apps that send no id. */
const findCallId = ({ payload }: Frame) => String(Object(payload).callId ?? Object(payload).sdp);

/** Sets the sender from the connection, not from the frame. */
function sign(user: User, { type, roomId, payload }: Frame): SignedFrame {
  return { type, senderId: user.ID, payload, ...(type.startsWith("room_") && { roomId }) };
}
