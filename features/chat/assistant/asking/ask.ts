/*
 * Takes a question through to its answer: it reserves the conversation, shows the user's bubble,
 * obtains an answer and appends it. The search tab chosen last decides the way. Chats and contacts
 * are searched directly, while other questions go to a language model, after a lookup of related
 * passages that are attached to the answer. Failures become messages in the conversation, so `ask`
 * gets to release its reservation in those cases too.
 */
import { getTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { settings } from "core/settings/settings";
import type { AssistantContext, DisplayMessage } from "core/talk/DisplayMessage";
import type { Question } from "../Assistant";
import type { AssistantChats } from "../chats/AssistantChats";
import { type CompletionMessage, sendMessage } from "./completion";
import { explainFailure } from "./explainFailure";
import { ragService } from "./ragService";
import { searchInside } from "./searchInside";
import { getRequestedRagDomains, getSearchedTab } from "./searchTabs";

/**
 * In milliseconds, for the lookup of passages and all attempts of `sendMessage` together.
 */
const longestWait = 30_000;

/** Conversation in which a question is asked: with the assistant, or with a person. */
interface Place {
  name: string;
  /** Earlier messages, sent along as context. */
  messages: DisplayMessage[];
  /**
   * Has to stay bound to this conversation, as the user may have opened another one before the
   * answer arrives.
   */
  add: (item: DisplayMessage) => void;
}

/** Sends a question and appends the answer, or the error, to the same conversation. */
export async function ask(chats: AssistantChats, place: Place, { text, shown }: Question): Promise<void> {
  // Reserves the conversation until `stopWaiting`. Other conversations can wait for answers at the
  // same time.
  const request = chats.startWaiting(place.name);
  if (!request) return; // double tap
  place.add({ id: `user_${Date.now()}`, text: shown, sender: "user" });
  let isLate = false;
  const timer = setTimeout(() => {
    log.info("[ChatContext] AI request timeout, aborting");
    isLate = true;
    request.abort();
  }, longestWait);
  // The earlier messages must not include the new bubble, because `tellModel` appends the question
  // itself.
  const answer = await findAnswer(text, place.messages, request.signal);
  clearTimeout(timer);
  const { t } = getTranslation();
  // Both the timeout and the user's stop abort the same request, so `isLate` is tested first to
  // tell them apart. A stopped question gets no reply bubble.
  if (isLate) place.add({ id: `late_${Date.now()}`, text: t("chat.late"), sender: "bot", unanswered: shown });
  else if (request.signal.aborted) log.info(t("chat.aborted"));
  else place.add(answer);
  // Passing the own request matters: after a stop, the user may already have asked again here, and
  // that newer request must stay pending.
  chats.stopWaiting(place.name, request);
}

async function findAnswer(
  question: string,
  messages: DisplayMessage[],
  signal: AbortSignal,
): Promise<DisplayMessage> {
  try {
    const isInside = getSearchedTab(messages);
    if (isInside === "chat" || isInside === "contacts") return await searchInside(isInside, question);
    const assistantContext = await findContext(question, messages);
    const { isAutoMagicEnabled, currentModel, currentProvider } = settings.get();
    // In automatic mode no provider is named, only the model "auto".
    const choice = isAutoMagicEnabled
      ? { model: "auto" }
      : { model: currentModel, provider: currentProvider };
    const { content } = await sendMessage(tellModel(messages, question), { ...choice, signal });
    const id = `ai_${Date.now()}_${Math.random().toString(36).slice(2, 11)}`;
    return { id, text: content, sender: "bot", assistantContext };
  } catch (error) {
    // A cancelled request ends up here as well. It isn't logged as a failure, and `ask` drops the
    // message returned below.
    if (!signal.aborted) log.failure("Ошибка при отправке сообщения:", error);
    const { t } = getTranslation();
    const text = `${t("common.error")}: ${explainFailure(error, t)}`;
    return { id: `error_${Date.now()}`, text, sender: "bot" };
  }
}

/** Finds passages for the answer to rest on. The assistant also answers without them. */
async function findContext(query: string, messages: DisplayMessage[]): Promise<AssistantContext | undefined> {
  const domains = getRequestedRagDomains(messages);
  try {
    const context = await ragService.queryHybrid({ query, topK: 5, includePrivate: false, domains });
    const { sources, confidence, retrieverPath } = context;
    // A context without sources, with a confidence of 0 and no retriever path says nothing, so the
    // answer carries none.
    return sources.length > 0 || confidence > 0 || retrieverPath ? context : undefined;
  } catch (error) {
    log.failure("[RAG] Hybrid retrieval failed, fallback to chat-only:", error);
    return undefined;
  }
}

const languageNames = { ru: "Russian", en: "English", hi: "Hindi" };

/**
 * Puts the instruction first, then the earlier messages in their order, and the new question last.
 */
function tellModel(messages: DisplayMessage[], question: string): CompletionMessage[] {
  const language = languageNames[getTranslation().language];
  return [
    {
      role: "system",
      content: `You are a helpful assistant responding in ${language}. Answer concisely and to the point.`,
    },
    ...messages
      .filter(({ id, sender }) => id !== "1" || sender !== "bot") // the welcome message of earlier app versions
      .map(({ sender, text }): CompletionMessage => {
        return { role: sender === "user" ? "user" : "assistant", content: text };
      }),
    { role: "user", content: question },
  ];
}
