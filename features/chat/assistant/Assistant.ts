import type { DisplayMessage } from "core/talk/DisplayMessage";

/** What `useAssistant` gives: the conversations with the assistant, which this device keeps for each account. */
export interface Assistant {
  /** The open conversation with the assistant, oldest first. */
  messages: DisplayMessage[];
  currentChatId: string | null;
  /** The stored conversations, the one used last first. */
  history: AssistantChat[];
  handleNewChat: () => void;
  loadChat: (id: string) => void;
  deleteChat: (id: string) => void;
  deleteChats: (ids: string[]) => void;
  /** A choice of the chat menu, by its key: "chat.searchTabs.shops" starts a search there. */
  handleMenuOption: (option: string) => void;

  /** Asks a question and is done when the answer, or what went wrong, stands in its conversation. */
  ask: (question: Question) => Promise<void>;
  /** Whether it is thinking in the conversation with that person; without one, in its own open one. */
  isAnswering: (peerId?: number) => boolean;
  /** Ends that thinking without an answer. */
  stop: (peerId?: number) => void;
  /** Removes one item from its open conversation. */
  removeItem: (id: string) => void;
}

export interface Question {
  /** What the assistant is asked. */
  text: string;
  /** What the person's bubble shows: "/question" in a conversation with a person. */
  shown: string;
  /** Where it was asked, if that was a conversation with a person. */
  talk?: Talk;
}

/** A conversation with a person, in which the assistant is asked something. What the two have written stays between them. */
interface Talk {
  peerId: number;
  /** Puts an item at the end of that conversation, whatever is shown by then. */
  add: (item: DisplayMessage) => void;
}

export interface AssistantChat {
  /** When it was begun, in milliseconds. */
  id: string;
  title: string;
  messages: DisplayMessage[];
  /** When it was last saved, in milliseconds. */
  timestamp: number;
}
