import { useQueryClient } from "@tanstack/react-query";
import { ifThere } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { type Friendship, friendRequestService, noteFriendship } from "features/friends";
import { StyleSheet } from "react-native";
import type { Conversation } from "../inbox/Conversation";
import { chatInboxService } from "../inbox/chatInboxService";

type Answer = "accept" | "reject" | "cancel" | "send";

/** Actions for a friend request: send, accept, reject, cancel. */
export function RequestButtons({ conversation }: { conversation: Conversation }) {
  const { t } = useTranslation();
  const userId = useUserId();
  const cache = useQueryClient();
  const { relationshipStatus, peerUserId, peerUser, peerUserPreview } = conversation;
  const { run, isRunning } = useAction((answer: Answer) => carryOut(answer, conversation), {
    onSuccess: (friendship) => {
      const person = { spiritualName: peerUserPreview, ...peerUser, ID: peerUserId };
      return friendship && noteFriendship(cache, userId, person, friendship);
    },
    invalidates: [[userId, "conversations"]],
    onFailure: () => {}, // the row stays as it was
  });
  return (
    <ButtonRow style={styles.buttons}>
      {relationshipStatus === "incoming_request" ? (
        <>
          <Button
            title={t("chat.inbox.acceptRequest")}
            onPress={() => run("accept")}
            busy={isRunning}
            style={styles.button}
          />
          <Button
            kind="secondary"
            title={t("chat.inbox.rejectRequest")}
            onPress={() => run("reject")}
            disabled={isRunning}
            style={styles.button}
          />
        </>
      ) : relationshipStatus === "outgoing_request" ? (
        <Button
          kind="secondary"
          title={t("chat.inbox.cancelRequest")}
          onPress={() => run("cancel")}
          busy={isRunning}
          style={styles.button}
        />
      ) : (
        <Button
          title={t("chat.inbox.sendRequest")}
          onPress={() => run("send")}
          busy={isRunning}
          style={styles.button}
        />
      )}
    </ButtonRow>
  );
}

const requests = {
  accept: friendRequestService.acceptRequest,
  reject: friendRequestService.rejectRequest,
  cancel: friendRequestService.cancelRequest,
};

/** Returns the new friendship status. */
async function carryOut(answer: Answer, conversation: Conversation): Promise<Friendship | undefined> {
  const { peerUserId, friendRequestId } = conversation;
  const { updateConversationPatch } = chatInboxService;
  if (answer === "send") {
    const { id } = await friendRequestService.sendRequest(peerUserId);
    const relationshipStatus = "outgoing_request";
    await updateConversationPatch(peerUserId, { relationshipStatus, friendRequestId: id });
    return relationshipStatus;
  }
  if (!friendRequestId) return undefined;
  const isAnswered = await ifThere(requests[answer](friendRequestId).then(() => true));
  // If another device has already answered the request, the reloaded list brings the real status.
  const relationshipStatus = isAnswered && answer === "accept" ? "friend" : "none";
  await updateConversationPatch(peerUserId, { relationshipStatus, friendRequestId: null });
  return relationshipStatus;
}

const styles = StyleSheet.create({
  buttons: { paddingHorizontal: 12, paddingBottom: 12 },
  button: { minHeight: 44, paddingVertical: 6 },
});
