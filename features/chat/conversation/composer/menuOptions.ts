/** Options of the composer's menu with the assistant, in their order, named by their text keys. */
export const MENU_OPTIONS = [
  "chat.searchTabs.contacts",
  "chat.searchTabs.chat",
  "chat.searchTabs.dating",
  "chat.searchTabs.shops",
  "chat.searchTabs.services",
  "chat.searchTabs.ads",
  "chat.searchTabs.news",
  "chat.searchTabs.knowledge_base",
] as const;

/** Options of the same menu in a conversation with a person. */
export const FRIEND_MENU_OPTIONS = [
  "contacts.viewProfile",
  "contacts.takePhoto",
  "contacts.attachFile",
  "contacts.media",
  "contacts.search",
  "contacts.mute",
  "contacts.pin",
  "contacts.share",
  "contacts.clearHistory",
  "contacts.block",
  "contacts.report",
] as const;
