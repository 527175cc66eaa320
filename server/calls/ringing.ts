import { randomUUID } from "node:crypto";
import { isDeepStrictEqual } from "node:util";
import type { User } from "core/session/user";
import { nameOf } from "../core/accounts";
import type { Core } from "../core/core";
import type { Frame } from "../core/live";
import { Refusal } from "../core/refusal";

const ringingTime = 60_000;
const mostFrames = 200;

/**
 * Carries the frames with which two devices arrange a call. Each is kept for a while, as a line may be dead and still count
 * as open: whoever comes, or wakes up for the call, hears what was said.
 */
export function ringing({ accounts, clock, db, events, live, people, pushes }: Core) {
  db.exec("DROP TABLE IF EXISTS ringing_calls; DROP TABLE IF EXISTS call_frames;");
  let kept: { recipient: number; frame: SignedFrame; until: number }[] = [];
  const findKept = (sender: number, recipient: number) =>
    kept.filter((one) => one.frame.senderId === sender && one.recipient === recipient);

  live.greet((user, device) => {
    for (const { recipient, frame, until } of kept)
      if (recipient === user && until > clock.now()) device.send(frame);
  });

  events.on("block", (one, other) => {
    drop(one, other);
    tell(one, { type: "hangup", senderId: other });
    tell(other, { type: "hangup", senderId: one });
  });

  // Calls between members of a room have names of their own.
  for (const room of ["", "room_"]) {
    live.on(`${room}offer`, (user, input, frame) => {
      const callee = accounts.find(input.id("targetId"));
      if (callee?.ID === user.ID) throw new Refusal(400, "You can't do this with yourself");
      if (!callee || !people.maySee(user.ID, callee.ID))
        return live.send(user.ID, { type: "hangup", senderId: input.id("targetId") });
      // A caller whose line comes back offers the same call once more.
      const known = findKept(user.ID, callee.ID).find((one) =>
        isDeepStrictEqual(one.frame.payload, frame.payload),
      );
      const roomId = room ? frame.roomId : (known?.frame.roomId ?? randomUUID());
      tell(callee.ID, { ...sign(user, frame), callerName: nameOf(user), roomId });
      if (!known) wake(callee.ID, user, String(roomId));
    });

    for (const kind of ["answer", "candidate", "hangup"])
      live.on(room + kind, (user, input, frame) => {
        const peer = input.id("targetId");
        if (!people.maySee(user.ID, peer)) return;
        const { callId, news } = Object(frame.payload);
        if (news === "over" || news === "talking") drop(user.ID, peer, callId);
        tell(peer, sign(user, frame));
      });
  }

  /** Forgets what the two have said, or only what was about one call: it rings nowhere any more. */
  function drop(one: number, other: number, callId?: string) {
    kept = kept.filter(({ recipient, frame: { senderId, payload } }) => {
      const isBetween = new Set([one, other, recipient, senderId]).size === 2;
      return !isBetween || (callId && Object(payload).callId !== callId);
    });
  }

  function tell(recipient: number, frame: SignedFrame) {
    const now = clock.now();
    kept = kept.filter(({ until }) => until > now);
    if (findKept(frame.senderId, recipient).length < mostFrames)
      kept.push({ recipient, frame, until: now + ringingTime });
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

/** Who sends is known from the channel alone. */
function sign(user: User, { type, roomId, payload }: Frame): SignedFrame {
  return { type, senderId: user.ID, payload, ...(type.startsWith("room_") && { roomId }) };
}
