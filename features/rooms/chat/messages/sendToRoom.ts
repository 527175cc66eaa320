import { ApiFailure } from "core/api/failure";
import { text as readText } from "core/api/records";
import { getTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import type { ChatMessage } from "core/talk/ChatMessage";
import { getNewestKnownId, refreshHistory } from "core/talk/history";
import { sendText } from "core/talk/sending";
import { dialog } from "core/ui/dialog";
import { type RoomId, roomService } from "../../roomService";
import { addRoomMessage, roomHistory, roomTalk } from "./roomHistory";

/** Sends a text to everybody in the room. Tells whether it has arrived. */
export function sendToRoom(userId: number, roomId: RoomId, text: string): Promise<boolean> {
  const history = roomHistory(userId, roomId);
  const outlet = {
    ...roomTalk(userId, roomId),
    post: (words: string, id: string) => roomService.sendMessage(roomId, userId, words, id),
    show(message: ChatMessage) {
      if (message.ID) addRoomMessage(userId, roomId, message);
      else void refreshHistory(history); // some servers only say that they have it
    },
    tellFailure,
  };
  return sendText(outlet, text, getNewestKnownId(history));
}

/** Messages may cost money, and a wallet can be empty. */
async function tellFailure(error: unknown): Promise<void> {
  const { t } = getTranslation();
  if (!(error instanceof ApiFailure) || error.status !== 402) {
    const reason = error instanceof ApiFailure && error.words;
    return dialog.alert({ title: t("common.error"), message: reason || t("chat.sendError") });
  }
  const wantsToPay = await dialog.confirm({
    title: t("wallet.insufficientBalance"),
    message: readText(error.body.message) || t("wallet.topUpToChat"),
    yes: t("wallet.goToWallet"),
  });
  if (wantsToPay) open("Wallet");
}
