import type { Contact } from "core/directory/contact";
import type { DisplayMessage } from "core/talk/DisplayMessage";
import type { ReadState } from "core/ui/states";
import type { ComponentProps } from "react";
import type { Assistant } from "../assistant/Assistant";
import type { MediaSending } from "../media/MediaSending";

/**
 * What `useChat` gives: the open conversation, with a person or with the assistant, and what can be done in it.
 *
 * Every operation belongs to the conversation that was shown when it was read from `useChat`. So one that is kept across
 * an `await` (`const { handleSendMedia } = useChat()`, then a picker) still acts for the person who was open then.
 */
export interface Chat extends AssistantConversations, MediaSending {
  /** Oldest first. */
  messages: DisplayMessage[];
  /** The composer's text, kept for each conversation. */
  inputText: string;
  setInputText: (text: string) => void;
  /** In this conversation the newest messages load, a text is being sent or the assistant is thinking. */
  isLoading: boolean;
  /** How the first reading of the messages goes, until there are some: show it with `ReadState`. */
  firstReading?: ComponentProps<typeof ReadState>["query"];
  showMenu: boolean;
  setShowMenu: (isShown: boolean) => void;
  /** Sends a text, or what the composer holds: to the person, or to the assistant ("/question" does so everywhere). */
  handleSendMessage: (text?: string) => Promise<boolean>;
  /** Stops the assistant in this conversation. */
  handleStopRequest: () => void;

  /** The person written to; null with the assistant. */
  recipientId: number | null;
  recipientUser: Contact | null;
  /**
   * Opens the conversation with a person, or a fresh one with the assistant. For the person who is open already it only
   * replaces their record, so call it at once with what is known, and again when the record has arrived.
   */
  setChatRecipient: (person: Contact | null) => void;
  /** They are typing just now. */
  isTyping: boolean;
  hasOlderMessages: boolean;
  isLoadingOlderMessages: boolean;
  loadOlderMessages: () => Promise<void>;
  deleteMessage: (id: string) => Promise<void>;
}

/** `currentChatId` is null while a person is open. */
type AssistantConversations = Pick<
  Assistant,
  | "currentChatId"
  | "history"
  | "handleNewChat"
  | "loadChat"
  | "deleteChat"
  | "deleteChats"
  | "handleMenuOption"
>;
