import type { Contact } from "core/directory/contact";
import { useUserId } from "core/session/UserProvider";
import type { DisplayMessage } from "core/talk/DisplayMessage";
import { changeDraft, getComposer, useDraft } from "core/talk/drafts";
import { createContext, type PropsWithChildren, useContext, useState } from "react";
import { useAssistant } from "../assistant/useAssistant";
import { useMediaSending } from "../media/useMediaSending";
import type { Chat } from "./Chat";
import { forgetOlderMessages, talkWith } from "./directMessages";
import { addOwnItem, dropQuestions } from "./ownItems";
import { deleteMessage, sendTextTo } from "./sending";
import { useDirectChat } from "./useDirectChat";
import { useLiveMessages } from "./useLiveMessages";
import { useTyping } from "./useTyping";

export const ChatContext = createContext<Chat | null>(null);

/** Knows which conversation is open, and joins what belongs to it. */
export function ChatProvider({ children }: PropsWithChildren) {
  const userId = useUserId();
  const [showMenu, setShowMenu] = useState(false);
  const [recipient, setRecipient] = useState<{ userId: number; person: Contact }>();
  // Whom one account wrote to is no business of the next.
  const peer = recipient && recipient.userId === userId ? recipient.person : undefined;
  const talk = talkWith({ userId, peerId: peer?.ID });
  const pair = userId && peer ? { userId, peerId: peer.ID } : undefined;

  const showAssistant = () => {
    setRecipient(undefined);
    setShowMenu(false);
  };
  const assistant = useAssistant(showAssistant, !peer);
  const direct = useDirectChat(pair);
  const media = useMediaSending(userId, peer);
  const inputText = useDraft(talk);
  const isTyping = useTyping({ userId, peerId: peer?.ID });
  useLiveMessages(userId, peer, assistant.receive);

  const isBusy = direct.isLoading || assistant.isAnswering(peer?.ID);

  const handleSendMessage = async (words?: string): Promise<boolean> => {
    // The second of two quick taps comes before the first one is drawn.
    const given = words ?? getComposer(talk).text;
    const text = given.trim();
    if (!text || isBusy) return false;
    if (userId && peer && !given.startsWith("/")) return sendTextTo(userId, peer, text);
    const question = text.replace(/^\//, "").trim();
    if (!question) return false;
    if (inputText.trim() === text) changeDraft(talk, "");
    const place = pair && {
      peerId: pair.peerId,
      messages: direct.messages,
      add: (item: DisplayMessage) => addOwnItem(pair, item),
    };
    await assistant.ask({ text: question, shown: text, talk: place });
    return true;
  };

  const setChatRecipient = (person: Contact | null) => {
    if (!person) return assistant.handleNewChat();
    if (!userId) return;
    if (person.ID !== peer?.ID) {
      const opened = { userId, peerId: person.ID };
      dropQuestions(opened);
      forgetOlderMessages(opened);
    }
    setRecipient({ userId, person });
  };

  const chat: Chat = {
    messages: pair ? direct.messages : assistant.messages,
    inputText,
    setInputText: (text) => changeDraft(talk, text),
    isLoading: isBusy || direct.isSending,
    firstReading: pair && direct.firstReading,
    showMenu,
    setShowMenu,
    handleSendMessage,
    handleStopRequest: () => assistant.stop(peer?.ID),
    handleNewChat: assistant.handleNewChat,
    handleMenuOption: (option) => {
      setShowMenu(false);
      assistant.handleMenuOption(option);
    },
    history: assistant.history,
    currentChatId: pair ? null : assistant.currentChatId,
    loadChat: assistant.loadChat,
    deleteChat: assistant.deleteChat,
    deleteChats: assistant.deleteChats,
    recipientId: peer?.ID ?? null,
    recipientUser: peer ?? null,
    setChatRecipient,
    isTyping,
    hasOlderMessages: direct.hasOlderMessages,
    isLoadingOlderMessages: direct.isLoadingOlderMessages,
    loadOlderMessages: direct.loadOlderMessages,
    deleteMessage: async (id) => (pair ? deleteMessage(pair, id) : assistant.removeItem(id)),
    ...media,
  };
  return <ChatContext value={chat}>{children}</ChatContext>;
}

/** The open conversation, and what can be done in it. */
export function useChat(): Chat {
  const chat = useContext(ChatContext);
  if (!chat) throw new Error("useChat must be used within a ChatProvider");
  return chat;
}
