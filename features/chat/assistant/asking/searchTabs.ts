import { open } from "core/navigation/open";
import type { DisplayMessage } from "core/talk/DisplayMessage";

/** What the chat menu offers to search, and in which of the server's domains. People and chats have a search of their own. */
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

/** "chat.searchTabs.shops" names the tab "shops". */
export function readSearchTab(option: string): SearchTab | undefined {
  const name = option.replace("chat.searchTabs.", "");
  return name in tabs ? (name as SearchTab) : undefined;
}

/** The tab chosen last says where to search; without one the server decides. */
export const getRequestedRagDomains = (messages: DisplayMessage[]): string[] | undefined =>
  tabs[getSearchedTab(messages) as SearchTab];

export const getSearchedTab = (messages: DisplayMessage[]): string =>
  messages.findLast(({ navTab }) => navTab)?.navTab ?? "";

/** Opens the section that a tab is about. In the portal "chat" and "services" are the assistant, who is here already. */
export function openSearchedSection(tab: string): void {
  if (tab === "chat") open("ChatInbox");
  else open("Portal", { initialTab: tab === "services" ? "services_catalog" : tab });
}
