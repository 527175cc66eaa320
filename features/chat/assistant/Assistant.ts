import type { DisplayMessage } from "core/talk/DisplayMessage";

/**
 * State and actions of `useAssistant`: the conversations with the assistant that this device stores for each account.
 */
export interface Assistant {
  /** Messages of the open conversation, oldest first. */
  messages: DisplayMessage[];
  currentChatId: string | null;
  /** Stored conversations, most recently saved first. */
  history: AssistantChat[];
  handleNewChat: () => void;
  loadChat: (id: string) => void;
  deleteChat: (id: string) => void;
  deleteChats: (ids: string[]) => void;
  /**
   * Handles an option of the chat menu, named by its text key: "chat.searchTabs.shops" starts a search in the shops.
   */
  handleMenuOption: (option: string) => void;

  /** Asks a question. Resolves once the answer, or an error message, has been added to its conversation. */
  ask: (question: Question) => Promise<void>;
  /** Whether an answer is pending: in the conversation with that person, or in the open one with the assistant. */
  isAnswering: (peerId?: number) => boolean;
  /** Cancels the pending request. */
  stop: (peerId?: number) => void;
  /** Removes a message from the open conversation. */
  removeItem: (id: string) => void;
}

export interface Question {
  text: string;
  /** Text of the user's bubble: "/question" in a conversation with a person. */
  shown: string;
  /** Set if the question was asked in a conversation with a person. */
  talk?: Talk;
}

/**
 * A conversation with a person in which the assistant is asked something. Its messages aren't sent to the assistant.
 */
interface Talk {
  peerId: number;
  /** Appends a message to that conversation, even if another one is open by then. */
  add: (item: DisplayMessage) => void;
}

export interface AssistantChat {
  /** Creation time in milliseconds. */
  id: string;
  title: string;
  messages: DisplayMessage[];
  /** When it was last saved, in milliseconds. */
  timestamp: number;
}
