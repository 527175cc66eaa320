/** What the menu of the chat composer offers, top to bottom, as the keys of its texts. The composer acts on the key. */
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

/** The same menu in a direct chat. */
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
