import type { User } from "core/session/user";
import type { ChatMessage } from "core/talk/ChatMessage";
import type { Core } from "../core/core";
import { inLanguage } from "../core/knowledge";
import type { Language } from "../core/texts";
import { callModel } from "./model";
import { search } from "./search";

interface Talk {
  asker: User;
  question: string;
  /** The previous messages, including the question. */
  before: ChatMessage[];
  language: Language;
}

/** Domains that are safe to quote to a whole room: without members' texts, whose readers may be restricted. */
const shared = ["library", "news"] as const;

/**
 * The assistant's message in a room. Undefined when it has nothing to say, because the members may have asked each
 * other.
 */
export async function answerInRoom(
  { knowledge, settings }: Core,
  { asker, question, before, language }: Talk,
): Promise<string | undefined> {
  const anyMember = { ...asker, madh: "", godModeEnabled: false }; // the others must not read what only the asker may see
  const found = search(question, knowledge.list(anyMember, shared), settings.assistantUrl ? 5 : 1).map(
    ({ passage: { title, text } }) => `${inLanguage(title, language)}\n\n${inLanguage(text, language)}`,
  );
  return settings.assistantUrl ? askModel(settings, before, found) : found[0];
}

/** Rooms don't render Markdown. */
const task =
  "You take part in a conversation of several people of a spiritual community. Answer the last question in its own language, in a few sentences of plain text without Markdown. What the community's own texts say about it:";

export async function askModel(
  settings: Core["settings"],
  messages: ChatMessage[],
  found: string[],
  instructions = task,
): Promise<string | undefined> {
  const answer = await callModel(settings, "/chat/completions", {
    model: settings.assistantModel,
    messages: [
      { role: "system", content: [instructions, ...found].join("\n\n") },
      ...messages.map(({ senderId, senderName, content }) =>
        senderId ? { role: "user", content: `${senderName}: ${content}` } : { role: "assistant", content },
      ),
    ],
  });
  const { choices } = answer as { choices?: { message?: { content?: string } }[] };
  return choices?.[0]?.message?.content;
}
