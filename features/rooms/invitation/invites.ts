import { id, text } from "core/api/records";
import { log } from "core/log";
import { getVisit } from "core/session/visit";
import { submit } from "core/submit/submit";
import { asyncStore } from "platform/asyncStore";

// This file is loaded with the log-in, so it doesn't import the room service, which is much larger.

/** Stores an invitation until the user has signed in. */
export const PENDING_ROOM_INVITE_TOKEN_KEY = "pending_room_invite_token";
/** The visit in which the invitation was opened. */
const visitKey = "pending_room_invite_visit";

/** Also resolves if the storage fails. */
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

/** Otherwise another person than the invited one may have signed in. */
export async function isInviteOfThisVisit(): Promise<boolean> {
  return (await asyncStore.getItem(visitKey)) === getVisit();
}

/** Joins a room. Returns its id, or 0 if the server names none. */
export async function joinByInvite(token: string): Promise<{ roomId: number; roomName: string }> {
  // Removed first: an invitation that crashes the app would otherwise open at every start.
  await forgetInvite();
  const data = await submit("/rooms/join-by-token", { token }, "no retry");
  return { roomId: id(data.roomId), roomName: text(data.roomName).trim() };
}
