import { notifyManager } from "@tanstack/react-query";
import { ApiFailure, isGone } from "core/api/failure";
import type { Contact } from "core/directory/contact";
import { getTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import type { ChatMessage } from "core/talk/ChatMessage";
import type { DisplayMessage } from "core/talk/DisplayMessage";
import { getNewestKnownId } from "core/talk/history";
import { getPreviewText } from "core/talk/sayMessage";
import { removeUnsent, sendText } from "core/talk/sending";
import { showFailure } from "core/ui/showFailure";
import { showProblem } from "core/ui/showProblem";
import { chatInboxService } from "../inbox/chatInboxService";
import { stopUpload } from "../media/uploads";
import { forgetMedia } from "../media/waiting";
import { messageService } from "../messages/messageService";
import { addStoredMessage, changeStoredMessage, historyWith, type Pair, talkWith } from "./directMessages";
import { addOwnItem, removeOwnItem } from "./ownItems";

/** Sends a text to a person. Tells whether it has arrived. */
export function sendTextTo(userId: number, peer: Contact, text: string): Promise<boolean> {
  const pair = { userId, peerId: peer.ID };
  const outlet = {
    ...talkWith(pair),
    post: (words: string) => messageService.sendMessage(userId, peer.ID, words),
    show: (message: ChatMessage) => showStored(userId, peer, message),
    tellFailure,
  };
  return sendText(outlet, text, getNewestKnownId(historyWith(pair)));
}

/** A mark tells that a line was lost. Why the server refuses a text, only it can say. */
function tellFailure(error: unknown): void {
  if (error instanceof ApiFailure && error.status) showFailure(error, "chat.sendError");
}

/**
 * Shows a medium at once and sends it. The stored message takes its place. When that fails the item stays: the caller
 * decides what becomes of it.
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
    showStored(userId, peer, message);
  });
}

/** Here and in the inbox. */
function showStored(userId: number, peer: Contact, message: ChatMessage): void {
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

/** Removes a message, on the server too if it has got there. */
export async function deleteMessage(pair: Pair, id: string): Promise<void> {
  if (Number.isNaN(Number(id))) {
    if (removeOwnItem(pair, id)) void forgetMedia(pair.userId, id);
    removeUnsent(talkWith(pair), id);
    return stopUpload(id);
  }
  try {
    await messageService.deleteMessage(Number(id));
  } catch (error) {
    log.failure("Failed to delete message:", error);
    if (!isGone(error)) {
      const { t } = getTranslation();
      return showProblem(t("chat.deleteFailed"));
    }
  }
  changeStoredMessage(pair.userId, id, () => undefined);
}
