import { asyncStore } from "platform/asyncStore";

/** Where an invitation waits until the person has signed in. */
export const PENDING_ROOM_INVITE_TOKEN_KEY = "pending_room_invite_token";

export async function keepInvite(token: string): Promise<void> {
  await asyncStore.setItem(PENDING_ROOM_INVITE_TOKEN_KEY, token);
}
