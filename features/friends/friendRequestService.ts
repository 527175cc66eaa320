/*
 * Sends, lists, accepts, rejects and withdraws friend requests. Each method passes its request
 * through `explain`, which turns a failure into a `UserError` whose message can be shown as it is.
 * Callers therefore need no texts of their own.
 */
import { ApiFailure, UserError } from "core/api/failure";
import { getJson } from "core/api/getJson";
import { id, list, shape, text } from "core/api/records";
import { contactService } from "core/directory/contactService";
import { getTranslation, type TextKey } from "core/language/useTranslation";
import { submit } from "core/submit/submit";

/** A friend request to the signed-in user. */
export type FriendRequest = ReturnType<typeof readRequest>;
/**
 * The type `FriendRequest` is derived from this reader, so a field added here appears in the type
 * as well.
 */
const readRequest = shape({
  id,
  senderId: id,
  /** May be empty, like the fields below. */
  senderName: text,
  avatarUrl: text,
  city: text,
  country: text,
  createdAt: text,
});

/** Errors have a message for the user. */
export const friendRequestService = {
  /** Returns the new request's id. */
  async sendRequest(receiverId: number): Promise<{ id: number }> {
    return { id: await explain(contactService.addFriend(receiverId), "friendRequests.sendError") };
  },

  async getIncomingRequests(): Promise<FriendRequest[]> {
    const request = getJson("/friends/requests");
    // A response that isn't a list gives an empty list, not an error.
    return list(await explain(request, "friendRequests.loadError"), readRequest);
  },

  async acceptRequest(requestId: number): Promise<void> {
    // The request is submitted with "no retry", as are the other two that change an existing
    // request.
    const request = submit("/friends/request/accept", { requestId }, "no retry");
    await explain(request, "friendRequests.acceptError");
  },

  async rejectRequest(requestId: number): Promise<void> {
    const request = submit("/friends/request/reject", { requestId }, "no retry");
    await explain(request, "friendRequests.rejectError");
  },

  /** Withdraws the user's own request. */
  async cancelRequest(requestId: number): Promise<void> {
    const request = submit("/friends/request/cancel", { requestId }, "no retry");
    await explain(request, "friendRequests.cancelError");
  },
};

async function explain<Answer>(request: Promise<Answer>, fallback: TextKey): Promise<Answer> {
  try {
    // The `await` is needed: returning the bare promise would let its rejection pass by the
    // `catch`.
    return await request;
  } catch (error) {
    const words = error instanceof ApiFailure ? error.words : "";
    // Empty words fall through to the translated fallback. The original error stays available as
    // the cause.
    throw new UserError(words || getTranslation().t(fallback), { cause: error });
  }
}
