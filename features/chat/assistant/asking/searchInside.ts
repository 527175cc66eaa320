import { contactService } from "core/directory/contactService";
import { getTranslation } from "core/language/useTranslation";
import { resolveUserDisplayName } from "core/people/displayNames";
import type { DisplayMessage, RagSource } from "core/talk/DisplayMessage";
import { chatInboxService } from "../../inbox/chatInboxService";

/** Looks for somebody's own chats and people where these are searched anyway. No model hears of it. */
export async function searchInside(place: "chat" | "contacts", q: string): Promise<DisplayMessage> {
  const sources = place === "chat" ? await findChats(q) : await findPeople(q);
  const { t } = getTranslation();
  return {
    id: `found_${Date.now()}`,
    text: t(sources.length > 0 ? "chat.foundInside" : "chat.foundNothing"),
    sender: "bot",
    assistantContext: { domains: [place], sources, confidence: 1 },
  };
}

async function findChats(q: string): Promise<RagSource[]> {
  const { items } = await chatInboxService.listConversations({ q, limit: 3 });
  return items.map(({ peerUserId, peerUser, peerUserPreview, lastMessage }) => ({
    id: `chat-${peerUserId}`,
    domain: "chat",
    sourceId: peerUserId,
    title: resolveUserDisplayName(peerUser) || peerUserPreview,
    snippet: lastMessage,
  }));
}

async function findPeople(q: string): Promise<RagSource[]> {
  const { items } = await contactService.getContactsPage({ q, limit: 3 });
  return items.map((person) => ({
    id: `contacts-${person.ID}`,
    domain: "contacts",
    sourceId: person.ID,
    title: resolveUserDisplayName(person),
    snippet: person.city ?? "",
  }));
}
