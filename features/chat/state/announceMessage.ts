import { personQuery } from "core/directory/personQuery";
import { resolveUserDisplayName } from "core/people/displayNames";
import { queryClient } from "core/query/queryClient";
import { getSession } from "core/session/session";
import type { ChatMessage } from "core/talk/ChatMessage";
import { getPreviewText } from "core/talk/sayMessage";
import type { useNotifications } from "features/notifications";
import type { Conversation } from "../inbox/Conversation";

export type Announce = ReturnType<typeof useNotifications>["announce"];

/** For a user who looks at another screen: the server's own pushes leave out people whose app is open. */
export async function announceMessage(
  userId: number,
  message: ChatMessage,
  conversation: Conversation | undefined,
  announce: Announce,
): Promise<void> {
  if (!conversation || conversation.muted) return;
  const { senderId, ID } = message;
  // Somebody who writes for the first time is only a number in the inbox.
  const person = await queryClient.ensureQueryData(personQuery(userId, senderId)).catch(() => null);
  if (getSession().user?.ID !== userId) return; // it is nobody else's news
  const senderName = person ? resolveUserDisplayName(person) : conversation.peerUserPreview;
  announce({
    type: "new_message",
    title: senderName,
    body: getPreviewText(message),
    data: { type: "new_message", senderId: String(senderId), senderName, messageId: String(ID) },
  });
}
