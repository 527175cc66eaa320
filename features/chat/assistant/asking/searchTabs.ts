import { open } from "core/navigation/open";
import type { DisplayMessage } from "core/talk/DisplayMessage";

/**
 * Search tabs of the chat menu, with the server's domains that each one searches. People and chats use `searchInside`.
 */
const tabs = {
  contacts: undefined,
  chat: undefined,
  dating: ["dating"],
  shops: ["market"],
  services: ["services"],
  ads: ["ads"],
  news: ["news"],
  knowledge_base: ["library"],
};

type SearchTab = keyof typeof tabs;

/** Returns the tab of a menu option: "chat.searchTabs.shops" is "shops". */
export function readSearchTab(option: string): SearchTab | undefined {
  const name = option.replace("chat.searchTabs.", "");
  return name in tabs ? (name as SearchTab) : undefined;
}

/** Returns the domains of the search tab chosen last. Without one the server chooses. */
export const getRequestedRagDomains = (messages: DisplayMessage[]): string[] | undefined =>
  tabs[getSearchedTab(messages) as SearchTab];

export const getSearchedTab = (messages: DisplayMessage[]): string =>
  messages.findLast(({ navTab }) => navTab)?.navTab ?? "";

/**
 * Opens the section of a search tab. On the portal, "chat" and "services" mean the assistant, which is open already.
 */
export function openSearchedSection(tab: string): void {
  if (tab === "chat") open("ChatInbox");
  else open("Portal", { initialTab: tab === "services" ? "services_catalog" : tab });
}
