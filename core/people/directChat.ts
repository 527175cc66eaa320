/*
 * Turns a person or a bare user id into navigation to a chat. Every way in passes through the same
 * route builder, so an unusable id ends in the inbox instead of a broken chat screen.
 */
import type { Contact } from "core/directory/contact";
import { introducePerson } from "core/directory/personQuery";
import { readLeadingNumber } from "core/leadingNumber";
import { open } from "core/navigation/open";
import { resolveUserDisplayName } from "./displayNames";

type UserId = number | string | null | undefined;
type DirectChatRoute = { name: "Chat"; params: { userId: number; name?: string } } | { name: "ChatInbox" };

/** Route of the chat with a user, or of the inbox for an invalid id. */
export function buildDirectChatRoute(peer: { userId?: UserId; name?: string | null }): DirectChatRoute {
  const userId = readLeadingNumber(peer.userId);
  // Zero is refused too, as no chat partner has it.
  if (!userId) return { name: "ChatInbox" };
  // A blank name becomes undefined, so the chat gets no empty title.
  return { name: "Chat", params: { userId, name: peer.name?.trim() || undefined } };
}

export function openDirectChatRoute(userId: UserId, name?: string | null): void {
  const route = buildDirectChatRoute({ userId, name });
  if (route.name === "Chat") open("Chat", route.params);
  else openChatInbox();
}

/** Opens the chat with a user, titled with their display name. */
export function navigateToDirectChat(person?: Contact | null, options?: { fallbackLabel?: string }): void {
  if (person) introducePerson(person);
  // Without a person the id is undefined and the name "", which opens the inbox.
  openDirectChatRoute(person?.ID, resolveUserDisplayName(person, options));
}

export function navigateToDirectChatByUserId(userId: UserId, options?: { name?: string | null }): void {
  openDirectChatRoute(userId, options?.name);
}

export function openChatInbox(): void {
  open("ChatInbox");
}
