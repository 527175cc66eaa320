import { open } from "core/navigation/open";
import { getSession } from "core/session/session";
import { chatsOf } from "./chats/AssistantChats";

/** Opens a new conversation with the assistant. */
export function openAssistant(): void {
  const { user } = getSession();
  const chats = user && chatsOf(user.ID);
  chats?.greet();
  chats?.saveNow();
  open("Chat");
}
