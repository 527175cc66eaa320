import type { Contact } from "core/directory/contact";
import { contactService } from "core/directory/contactService";
import { getTranslation } from "core/language/useTranslation";
import { loadPlaceNames } from "core/location/placeNames";
import { resolveUserDisplayName } from "core/people/displayNames";
import { getSession } from "core/session/session";
import type { DisplayMessage, RagSource } from "core/talk/DisplayMessage";
import { chatInboxService } from "../../inbox/chatInboxService";
import { findConversations, getConversationName } from "../../inbox/findConversations";

const max = 3;

/**
 * Searches the user's chats or the directory of people, like the screens for them. Nothing is sent to a language model.
 */
export async function searchInside(place: "chat" | "contacts", q: string): Promise<DisplayMessage> {
  const sources = place === "chat" ? await findChats(q) : await describe(await findPeople(q));
  const { t } = getTranslation();
  return {
    id: `found_${Date.now()}`,
    text: t(sources.length > 0 ? "chat.foundInside" : `chat.foundNothing.${place}`),
    sender: "bot",
    assistantContext: { domains: [place], sources, confidence: 1 },
  };
}

async function findChats(q: string): Promise<RagSource[]> {
  const { items } = await chatInboxService.listConversations({ q });
  const fallbackLabel = getTranslation().t("contacts.userFallback");
  const found = findConversations(items, q, fallbackLabel).slice(0, max);
  return found.map((conversation) => ({
    id: `chat-${conversation.peerUserId}`,
    domain: "chat",
    sourceId: conversation.peerUserId,
    title: getConversationName(conversation, fallbackLabel),
    snippet: conversation.lastMessage,
  }));
}

async function describe(people: Contact[]): Promise<RagSource[]> {
  const { city } = await loadPlaceNames(getTranslation().language);
  return people.map((person) => ({
    id: `contacts-${person.ID}`,
    domain: "contacts",
    sourceId: person.ID,
    title: resolveUserDisplayName(person),
    snippet: city(person.city),
  }));
}

/**
 * Finds people by a question in plain words ("Арджун из Вриндавана"): searches for each word, and rare words weigh
 * more.
 */
async function findPeople(question: string): Promise<Contact[]> {
  const { items } = await readOthers(question);
  if (items.length > 0) return items.slice(0, max);
  const words = question.match(/[\p{L}\p{M}\p{N}_]{3,}/gu) ?? [];
  const pages = await Promise.all(words.slice(0, 6).map((word) => readOthers(leaveOutEnding(word))));
  const people = new Map(pages.flatMap((page) => page.items).map((person) => [person.ID, person]));
  const weigh = ({ ID }: Contact) =>
    pages.reduce(
      (sum, { items, total }) => (items.some((one) => one.ID === ID) ? sum + 1 / Math.max(total, 1) : sum),
      0,
    );
  return [...people.values()].sort((one, other) => weigh(other) - weigh(one)).slice(0, max);
}

/** Searches the directory, without the signed-in user. */
async function readOthers(q: string) {
  const page = await contactService.getContactsPage({ q, limit: 30 });
  return { ...page, items: page.items.filter(({ ID }) => ID !== getSession().user?.ID) };
}

/**
 * Removes the case ending of a Russian word, as a question says "из Казани" for "Казань". Never more than the ending:
 * "Мар", of "Марию", would also match "Самара".
 */
const leaveOutEnding = (word: string): string =>
  word.replace(/^(.{3,}?)(?:[аеёиоуыюя]й|ью|[аеёийоуыьэюя])$/iu, "$1");
