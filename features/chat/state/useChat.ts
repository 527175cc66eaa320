import type { Contact } from "core/directory/contact";
import { useUserId } from "core/session/UserProvider";
import type { DisplayMessage } from "core/talk/DisplayMessage";
import { changeDraft, getComposer, join, takeApart } from "core/talk/drafts";
import { useTalk } from "core/talk/useTalk";
import { useAssistant } from "../assistant/useAssistant";
import { useMediaSending } from "../media/useMediaSending";
import { historyWith } from "./directMessages";
import { deleteMessage, sendTextTo } from "./messageActions";
import { addQuestion, useQuestions } from "./questions";
import { useTyping } from "./useTyping";

export type Chat = ReturnType<typeof useChat>;

/**
 * A conversation with a person or, without one, with the assistant, and its actions. An action that is kept across an
 * `await` (`const { handleSendMedia } = useChat(person)`, then a picker) still applies to this conversation.
 */
export function useChat(person?: Contact) {
  const userId = useUserId();
  const peerId = person?.ID;
  const pair = userId && peerId ? { userId, peerId } : undefined;
  const history = historyWith({ userId, peerId });
  const { talk } = history;
  const assistant = useAssistant();
  const direct = useTalk(history, useQuestions({ userId, peerId }));
  const media = useMediaSending(userId, person);
  const lastOfTheirs = direct.messages.findLast(({ sender }) => sender === "other");
  const isTyping = useTyping({ userId, peerId }, lastOfTheirs?.id);
  const isAnswering = assistant.isAnswering(peerId);

  /** Sends a text, by default the composer's: to the person, or to the assistant ("/question" does so everywhere). */
  const handleSendMessage = async (words?: string): Promise<boolean> => {
    // Read from the store: the second of two quick taps comes before the next render.
    const { text: written, unsent } = getComposer(talk);
    const given = words ?? written;
    if (!given.trim() || isAnswering) return false;
    // A message that failed meanwhile stands in the composer before what the user has typed.
    const { returned, rest } = takeApart({ text: given, unsent });
    if (userId && person && !rest.startsWith("/")) return sendTextTo(userId, person, given.trim());
    const text = rest.trim();
    const question = text.replace(/^\//, "").trim();
    if (!question) return false;
    if (written.trim() === given.trim()) changeDraft(talk, join(returned, ""));
    const place = pair && {
      peerId: pair.peerId,
      add: (item: DisplayMessage) => addQuestion(pair, item),
    };
    await assistant.ask({ text: question, shown: text, talk: place });
    return true;
  };

  return {
    /** Undefined with the assistant. */
    person,
    /** Key of the conversation's composer. */
    talk,
    /** Oldest first. */
    messages: pair ? direct.messages : assistant.messages,
    /** Whether the assistant is working on an answer. */
    isAnswering,
    /** Whether a text is being sent. */
    isSending: direct.isSending,
    /** State of the first loading. Show it with `ReadState`. */
    firstReading: pair && direct.firstReading,
    hasOlderMessages: direct.hasOlder,
    isLoadingOlderMessages: direct.isLoadingOlder,
    loadOlderMessages: direct.loadOlder,
    isTyping,
    handleSendMessage,
    /** Stops the assistant. */
    handleStopRequest: () => assistant.stop(peerId),
    /** Handles an option of the assistant's menu. */
    handleMenuOption: assistant.handleMenuOption,
    deleteMessage: async (id: string) => (pair ? deleteMessage(pair, id) : assistant.removeItem(id)),
    ...media,
  };
}
