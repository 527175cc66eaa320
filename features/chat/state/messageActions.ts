import { ApiFailure } from "core/api/failure";
import type { Contact } from "core/directory/contact";
import { getTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import type { ChatMessage } from "core/talk/ChatMessage";
import { getPreviewText } from "core/talk/describeMessage";
import type { Unsent } from "core/talk/drafts";
import { deleteStored } from "core/talk/history";
import { sendText } from "core/talk/sending";
import { findStoredId, forgetUnsent } from "core/talk/unsent";
import { showFailure } from "core/ui/showFailure";
import { showProblem } from "core/ui/showProblem";
import { chatInboxService } from "../inbox/chatInboxService";
import { stopUpload } from "../media/uploads";
import { messageService } from "../messages/messageService";
import { addStoredMessage, historyWith, type Pair, talkWith } from "./directMessages";
import { removeQuestion } from "./questions";

/** Sends a text to a person. Resolves to whether it has arrived. */
export function sendTextTo(userId: number, peer: Contact, text: string): Promise<boolean> {
  const outlet = {
    history: historyWith({ userId, peerId: peer.ID }),
    post: ({ text }: Unsent) => messageService.sendMessage(userId, peer.ID, text),
    show: (message: ChatMessage) => showStored(userId, peer, message),
    tellFailure,
  };
  return sendText(outlet, text);
}

/** Shows why the server refuses a text. For a lost connection, the mark on the message is enough. */
function tellFailure(error: unknown): void {
  if (error instanceof ApiFailure && error.status) showFailure(error, "chat.sendError");
}

/** Adds a sent message to the conversation and to the inbox. */
export function showStored(userId: number, peer: Contact, message: ChatMessage): void {
  addStoredMessage({ userId, peerId: peer.ID }, message);
  void chatInboxService.upsertConversationFromMessage({
    currentUserId: userId,
    peerUserId: peer.ID,
    peerUser: peer,
    content: getPreviewText(message),
    type: message.type,
    senderId: userId,
    messageId: message.ID,
    createdAt: message.CreatedAt,
    seen: false,
  });
}

/** Deletes a message. One that is still being sent is deleted as soon as the server returns its id. */
export async function deleteMessage(pair: Pair, chosenId: string): Promise<void> {
  // Its response may have arrived while the user was asked for confirmation.
  const id = findStoredId(talkWith(pair), chosenId) ?? chosenId;
  if (Number.isNaN(Number(id))) {
    forgetUnsent(talkWith(pair), id);
    removeQuestion(pair, id);
    return stopUpload(id);
  }
  try {
    await deleteStored(historyWith(pair), id);
  } catch (error) {
    log.failure("Failed to delete message:", error);
    showProblem(getTranslation().t("chat.deleteFailed"));
  }
}
