/*
 * Sends the user's answer to one friend request and then records the resulting friendship in the
 * query cache. The answer picks a service call and an error text from one table, and travels
 * through `send` to the success handler, which derives the new relation from it.
 */
import { useQueryClient } from "@tanstack/react-query";
import { UserError } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { type ActionOptions, useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { type FriendRequest, friendRequestService } from "./friendRequestService";
import { friendRequestsQuery, noteFriendship } from "./friendships";

const answers = {
  accept: { send: friendRequestService.acceptRequest, failure: "friendRequests.acceptError" },
  reject: { send: friendRequestService.rejectRequest, failure: "friendRequests.rejectError" },
} as const;

/** Accepts or rejects a friend request, which then leaves the list at once. */
export function useAnswer(request: FriendRequest, options?: Pick<ActionOptions, "onFailure">) {
  const { t } = useTranslation();
  const userId = useUserId();
  const cache = useQueryClient();
  const send = async (answer: keyof typeof answers) => {
    const { send, failure } = answers[answer];
    // Replaces the failure with a translated one that fits the answer, and keeps the original as
    // its cause.
    await send(request.id).catch((cause) => {
      throw new UserError(t(failure), { cause });
    });
    // Becomes the argument of onSuccess, which couldn't tell accepting from rejecting without it.
    return answer;
  };
  return useAction(send, {
    ...options,
    invalidates: [friendRequestsQuery(userId).queryKey], // it may have been answered on another device
    onSuccess: (answer) => {
      const { senderId, senderName, avatarUrl, city, country } = request;
      const sender = { ID: senderId, karmicName: senderName, avatarUrl, city, country };
      return noteFriendship(cache, userId, sender, answer === "accept" ? "friend" : "none");
    },
  });
}
