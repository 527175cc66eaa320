import { notifyManager } from "@tanstack/react-query";
import { ApiFailure } from "core/api/failure";
import type { Contact } from "core/directory/contact";
import { getTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { dialog } from "core/ui/dialog";
import { chatInboxService } from "../inbox/chatInboxService";
import { stopUpload } from "../media/uploads";
import type { ChatMessage } from "../messages/ChatMessage";
import { type DisplayMessage, getPreviewText } from "../messages/DisplayMessage";
import { messageService } from "../messages/messageService";
import { addStoredMessage, changeStoredMessage, type Pair } from "./directMessages";
import { takeDraft } from "./drafts";
import { addOwnItem, getOwnItems, markFailed, removeOwnItem } from "./ownItems";

/**
 * Shows a message at once and sends it. The stored one takes its place, here and in the inbox. When that fails the item
 * stays: the caller decides what becomes of it.
 */
export async function deliver(
  userId: number,
  peer: Contact,
  item: DisplayMessage,
  send: () => Promise<ChatMessage>,
): Promise<void> {
  const pair = { userId, peerId: peer.ID };
  addOwnItem(pair, item);
  const message = await send();
  notifyManager.batch(() => {
    removeOwnItem(pair, item.id);
    addStoredMessage(pair, message);
  });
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

/** Sends a text. Tells whether it has arrived; one that hasn't stays in the conversation, marked as failed. */
export async function sendText(userId: number, peer: Contact, text: string): Promise<boolean> {
  const pair = { userId, peerId: peer.ID };
  // A second tap comes before the first one is drawn.
  if (getOwnItems(pair).some(({ status }) => status === "sending")) return false;
  const item: DisplayMessage = {
    id: `pending_${Date.now()}`,
    text,
    content: text,
    sender: "user",
    status: "sending",
    type: "text",
    createdAt: new Date().toISOString(),
  };
  const draft = takeDraft(pair, text);
  try {
    await deliver(userId, peer, item, () => messageService.sendMessage(userId, peer.ID, text));
  } catch (error) {
    log.failure("Failed to send P2P message:", error);
    // It is gone when only the answer was lost.
    if (getOwnItems(pair).some(({ id }) => id === item.id)) {
      markFailed(pair, item.id);
      draft.putBack();
      return false;
    }
  }
  draft.forget();
  return true;
}

/** Removes a message, on the server too if it has got there. */
export async function deleteMessage(pair: Pair, id: string): Promise<void> {
  if (getOwnItems(pair).some((item) => item.id === id)) {
    stopUpload(id);
    return removeOwnItem(pair, id);
  }
  try {
    await messageService.deleteMessage(Number(id));
  } catch (error) {
    log.failure("Failed to delete message:", error);
    const isGone = error instanceof ApiFailure && error.status === 404;
    if (!isGone) {
      const { t } = getTranslation();
      return dialog.alert({ title: t("common.error"), message: t("chat.deleteFailed") });
    }
  }
  changeStoredMessage(pair.userId, id, () => undefined);
}
