import { resolveUserDisplayName } from "core/people/displayNames";
import type { Conversation } from "../inbox/Conversation";
import { searchConversationItems } from "../inbox/conversationList";

/** The name that a conversation has in the list. */
export function getConversationName(conversation: Conversation, fallbackLabel: string): string {
  const { peerUser, peerUserPreview, peerUserId } = conversation;
  return (
    resolveUserDisplayName(peerUser, { fallbackLabel }) ||
    peerUserPreview ||
    `${fallbackLabel} #${peerUserId}`
  );
}

/** Finds at once, among what this device knows, also by the names that only the list makes up. */
export function findConversations(
  items: Conversation[],
  search: string,
  fallbackLabel: string,
): Conversation[] {
  const wanted = search.trim().toLowerCase();
  const found = new Set(searchConversationItems(items, wanted));
  const hasName = (item: Conversation) =>
    getConversationName(item, fallbackLabel).toLowerCase().includes(wanted);
  return items.filter((item) => found.has(item) || hasName(item));
}
