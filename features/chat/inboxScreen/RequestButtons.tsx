import { useQueryClient } from "@tanstack/react-query";
import { renewContacts } from "core/directory/contactCaches";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { friendRequestService } from "features/friends";
import { StyleSheet } from "react-native";
import type { Conversation } from "../inbox/Conversation";
import { chatInboxService } from "../inbox/chatInboxService";

type Answer = "accept" | "reject" | "cancel" | "send";

/** How friendship goes on with somebody who isn't a friend yet. */
export function RequestButtons({ conversation }: { conversation: Conversation }) {
  const { t } = useTranslation();
  const cache = useQueryClient();
  const { relationshipStatus } = conversation;
  const { run, isRunning } = useAction((answer: Answer) => carryOut(answer, conversation), {
    onSuccess: () => renewContacts(cache),
    onFailure: () => {}, // the row stays as it was
  });
  return (
    <ButtonRow style={styles.buttons}>
      {relationshipStatus === "incoming_request" ? (
        <>
          <Button
            kind="role"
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
          kind="role"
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

async function carryOut(answer: Answer, { peerUserId, friendRequestId }: Conversation): Promise<void> {
  const { updateConversationPatch } = chatInboxService;
  if (answer === "send") {
    const { id } = await friendRequestService.sendRequest(peerUserId);
    return updateConversationPatch(peerUserId, {
      relationshipStatus: "outgoing_request",
      friendRequestId: id,
    });
  }
  if (!friendRequestId) return;
  await requests[answer](friendRequestId);
  const relationshipStatus = answer === "accept" ? "friend" : "none";
  await updateConversationPatch(peerUserId, { relationshipStatus, friendRequestId: null });
}

const styles = StyleSheet.create({
  buttons: { paddingHorizontal: 12, paddingBottom: 12 },
  button: { minHeight: 44, paddingVertical: 6 },
});
