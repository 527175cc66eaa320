import type { Assistant } from "./Assistant";

/** `showAssistant` closes the open person's conversation, so that the assistant's is shown. */
export function useAssistant(showAssistant: () => void): Assistant {
  return {
    messages: [],
    currentChatId: null,
    history: [],
    handleNewChat: showAssistant,
    loadChat: () => {},
    deleteChat: () => {},
    deleteChats: () => {},
    handleMenuOption: () => {},
    ask: async () => {},
    isAnswering: () => false,
    stop: () => {},
    receive: () => {},
    removeItem: () => {},
  };
}
