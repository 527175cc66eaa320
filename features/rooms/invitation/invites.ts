import { id, text } from "core/api/records";
import { log } from "core/log";
import { getVisit } from "core/session/visit";
import { submit } from "core/submit/submit";
import { asyncStore } from "platform/asyncStore";

// All of this comes with the log-in. The room service, which would bring much more, stays out.

/** Where an invitation waits until the person has signed in. */
export const PENDING_ROOM_INVITE_TOKEN_KEY = "pending_room_invite_token";
/** Beside it: the visit in which it was opened. */
const visitKey = "pending_room_invite_visit";

/** Resolves also where the device can't keep it. */
export async function keepInvite(token: string): Promise<void> {
  try {
    await asyncStore.multiSet([
      [PENDING_ROOM_INVITE_TOKEN_KEY, token],
      [visitKey, getVisit()],
    ]);
  } catch (error) {
    log.failure("Failed to keep a room invite:", error);
  }
}

export async function forgetInvite(): Promise<void> {
  await asyncStore.multiRemove([PENDING_ROOM_INVITE_TOKEN_KEY, visitKey]);
}

/** Else somebody else may have signed in than the one who was invited. */
export async function isInviteOfThisVisit(): Promise<boolean> {
  return (await asyncStore.getItem(visitKey)) === getVisit();
}

/** Gives the room into which the invitation has let the person, or 0 where the server names none. */
export async function joinByInvite(token: string): Promise<{ roomId: number; roomName: string }> {
  // First, or an invitation on which the app breaks off would open at every start.
  await forgetInvite();
  const data = await submit("/rooms/join-by-token", { token }, "no retry");
  return { roomId: id(data.roomId), roomName: text(data.roomName).trim() };
}
