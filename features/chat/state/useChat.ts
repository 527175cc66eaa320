import type { Contact } from "core/directory/contact";
import { useUserId } from "core/session/UserProvider";
import type { DisplayMessage } from "core/talk/DisplayMessage";
import { changeDraft, getComposer } from "core/talk/drafts";
import { useTalk } from "core/talk/useTalk";
import { useAssistant } from "../assistant/useAssistant";
import { useMediaSending } from "../media/useMediaSending";
import { historyWith } from "./directMessages";
import { addQuestion, useQuestions } from "./questions";
import { deleteMessage, sendTextTo } from "./sending";
import { useTyping } from "./useTyping";

export type Chat = ReturnType<typeof useChat>;

/**
 * The conversation with a person or, without one, with the assistant, and what can be done in it. Whatever is kept across
 * an `await` (`const { handleSendMedia } = useChat(person)`, then a picker) still acts there.
 */
export function useChat(person?: Contact) {
  const userId = useUserId();
  const peerId = person?.ID;
  const pair = userId && peerId ? { userId, peerId } : undefined;
  const history = historyWith({ userId, peerId });
  const { talk } = history;
  const assistant = useAssistant();
  const { query, ...direct } = useTalk(history, useQuestions({ userId, peerId }));
  const media = useMediaSending(userId, person);
  const lastOfTheirs = direct.messages.findLast(({ sender }) => sender === "other");
  const isTyping = useTyping({ userId, peerId }, lastOfTheirs?.id);
  const isAnswering = assistant.isAnswering(peerId);

  /** Sends a text, or what the composer holds: to the person, or to the assistant ("/question" does so everywhere). */
  const handleSendMessage = async (words?: string): Promise<boolean> => {
    // The second of two quick taps comes before the first one is drawn.
    const written = getComposer(talk).text;
    const given = words ?? written;
    const text = given.trim();
    if (!text || isAnswering) return false;
    if (userId && person && !given.startsWith("/")) return sendTextTo(userId, person, text);
    const question = text.replace(/^\//, "").trim();
    if (!question) return false;
    if (written.trim() === text) changeDraft(talk, "");
    const place = pair && {
      peerId: pair.peerId,
      add: (item: DisplayMessage) => addQuestion(pair, item),
    };
    await assistant.ask({ text: question, shown: text, talk: place });
    return true;
  };

  return {
    /** None with the assistant. */
    person,
    /** As its composer knows it. */
    talk,
    /** Oldest first. */
    messages: pair ? direct.messages : assistant.messages,
    /** The assistant is thinking. */
    isAnswering,
    /** A text is on its way. */
    isSending: direct.isSending,
    /** How the first reading of the messages goes, until there are some: show it with `ReadState`. */
    firstReading: pair && !query.data ? query : undefined,
    hasOlderMessages: direct.hasOlder,
    isLoadingOlderMessages: direct.isLoadingOlder,
    loadOlderMessages: direct.loadOlder,
    isTyping,
    handleSendMessage,
    /** Stops the assistant. */
    handleStopRequest: () => assistant.stop(peerId),
    /** A choice of the assistant's menu. */
    handleMenuOption: assistant.handleMenuOption,
    deleteMessage: async (id: string) => (pair ? deleteMessage(pair, id) : assistant.removeItem(id)),
    ...media,
  };
}
