import { resolveUserDisplayName } from "core/people/displayNames";
import { createSearch } from "core/words";
import type { Conversation } from "./Conversation";
import { searchConversationItems } from "./conversationList";

/** Returns the name of a conversation in the list. */
export function getConversationName(conversation: Conversation, fallbackLabel: string): string {
  const { peerUser, peerUserPreview, peerUserId } = conversation;
  return (
    resolveUserDisplayName(peerUser, { fallbackLabel }) ||
    peerUserPreview ||
    `${fallbackLabel} #${peerUserId}`
  );
}

/** Searches the device's copy at once, including the fallback names that only the list shows. */
export function findConversations(
  items: Conversation[],
  search: string,
  fallbackLabel: string,
): Conversation[] {
  const isWanted = createSearch(search);
  const found = new Set(searchConversationItems(items, search));
  return items.filter((item) => found.has(item) || isWanted(getConversationName(item, fallbackLabel)));
}
