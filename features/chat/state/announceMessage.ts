import { personQuery } from "core/directory/personQuery";
import { resolveUserDisplayName } from "core/people/displayNames";
import { queryClient } from "core/query/queryClient";
import { getSession } from "core/session/session";
import type { ChatMessage } from "core/talk/ChatMessage";
import { getPreviewText } from "core/talk/describeMessage";
import { getFacts } from "core/talk/messageFacts";
import type { useNotifications } from "features/notifications";
import type { Conversation } from "../inbox/Conversation";

export type Announce = ReturnType<typeof useNotifications>["announce"];

/** Notifies a user who is on another screen: the server sends no pushes to users whose app is open. */
export async function announceMessage(
  userId: number,
  message: ChatMessage,
  conversation: Conversation | undefined,
  announce: Announce,
): Promise<void> {
  if (!conversation || conversation.muted) return;
  const { senderId, ID } = message;
  // The inbox has no name yet for a person who writes for the first time.
  const person = await queryClient.ensureQueryData(personQuery(userId, senderId)).catch(() => null);
  // Meanwhile another account may have signed in, or the message may have been deleted.
  if (getSession().user?.ID !== userId || getFacts({ userId }).deleted.has(String(ID))) return;
  const senderName = person ? resolveUserDisplayName(person) : conversation.peerUserPreview;
  announce({
    type: "new_message",
    title: senderName,
    body: getPreviewText(message),
    data: { type: "new_message", senderId: String(senderId), senderName, messageId: String(ID) },
  });
}
