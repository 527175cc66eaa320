import { apiClient } from "core/api/apiClient";
import { id, text } from "core/api/records";
import { log } from "core/log";
import { asyncStore } from "platform/asyncStore";

// All of this comes with the log-in. The room service, which would bring much more, stays out.

/** Where an invitation waits until the person has signed in. */
export const PENDING_ROOM_INVITE_TOKEN_KEY = "pending_room_invite_token";

/** Resolves also where the device can't keep it. */
export async function keepInvite(token: string): Promise<void> {
  try {
    await asyncStore.setItem(PENDING_ROOM_INVITE_TOKEN_KEY, token);
  } catch (error) {
    log.failure("Failed to keep a room invite:", error);
  }
}

export async function forgetInvite(): Promise<void> {
  await asyncStore.removeItem(PENDING_ROOM_INVITE_TOKEN_KEY);
}

/** Gives the room into which the invitation has let the person, or 0 where the server names none. */
export async function joinByInvite(token: string): Promise<{ roomId: number; roomName: string }> {
  // First, or an invitation on which the app breaks off would open at every start.
  await forgetInvite();
  const { data } = await apiClient.post("/rooms/join-by-token", { token });
  return { roomId: id(data.roomId), roomName: text(data.roomName).trim() };
}
