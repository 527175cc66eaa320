import { ApiFailure } from "core/api/failure";
import { number, text as readText } from "core/api/records";
import type { ChatMessage } from "core/talk/ChatMessage";
import { getNewestKnownId, refreshHistory } from "core/talk/history";
import { sendText } from "core/talk/sending";
import { showFailure } from "core/ui/showFailure";
import { showShortage } from "core/ui/showShortage";
import { type RoomId, roomService } from "../../roomService";
import { addRoomMessage, roomHistory, roomTalk } from "./roomHistory";

/** Sends a text to everybody in the room. Tells whether it has arrived. */
export function sendToRoom(userId: number, roomId: RoomId, text: string): Promise<boolean> {
  const history = roomHistory(userId, roomId);
  const outlet = {
    ...roomTalk(userId, roomId),
    post: (words: string) => roomService.sendMessage(roomId, userId, words),
    show(message: ChatMessage) {
      if (message.ID) addRoomMessage(userId, roomId, message);
      else void refreshHistory(history); // some servers only say that they have it
    },
    tellFailure,
  };
  return sendText(outlet, text, getNewestKnownId(history));
}

/** Messages may cost money, and a wallet can be empty. */
function tellFailure(error: unknown): void {
  const refusal = error instanceof ApiFailure && error.status === 402 && error.body;
  if (refusal) void showShortage(number(refusal.missing), readText(refusal.message));
  else showFailure(error, "chat.sendError");
}
