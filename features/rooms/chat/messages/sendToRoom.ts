import { ApiFailure } from "core/api/failure";
import { number, text as readText } from "core/api/records";
import type { ChatMessage } from "core/talk/ChatMessage";
import type { Unsent } from "core/talk/drafts";
import { catchUp } from "core/talk/history";
import { sendText } from "core/talk/sending";
import { showFailure } from "core/ui/showFailure";
import { showShortage } from "core/ui/showShortage";
import { type RoomId, roomService } from "../../roomService";
import { addRoomMessage, roomHistory } from "./roomHistory";

/** Sends a text to the room. Resolves to whether it has arrived. */
export function sendToRoom(userId: number, roomId: RoomId, text: string): Promise<boolean> {
  const history = roomHistory(userId, roomId);
  const outlet = {
    history,
    post: (item: Unsent) => roomService.sendMessage(roomId, userId, item.text),
    show(message: ChatMessage) {
      if (message.ID) addRoomMessage(userId, roomId, message);
      else catchUp(history); // some servers return no message
    },
    tellFailure,
  };
  return sendText(outlet, text);
}

/** Messages may cost money, so the wallet can be too empty. */
function tellFailure(error: unknown): void {
  const refusal = error instanceof ApiFailure && error.status === 402 && error.body;
  if (refusal) void showShortage(number(refusal.missing), readText(refusal.message));
  else showFailure(error, "chat.sendError");
}
