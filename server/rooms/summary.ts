/*
 * Condenses chat messages to a short text, through the language model if `assistantUrl` is set and
 * otherwise by quoting the longest ones.
 */
import type { ChatMessage } from "core/talk/ChatMessage";
import { askModel } from "../assistant/answerInRoom";
import type { Core } from "../core/core";
import { type Language, say } from "../core/texts";

const task =
  "Sum up this conversation in a few sentences of plain text without Markdown, in its own language.";
const quoted = 4;

/** Summarises the latest messages. Without a language model, quotes the most informative ones. */
export async function summarise({ settings }: Core, messages: ChatMessage[], language: Language) {
  const texts = messages.filter(({ type, senderId }) => type === "text" && senderId !== 0);
  if (texts.length === 0) return say(language, "Nothing has been written here yet");
  // If the model gives no answer, the summary is empty; the quotes don't step in.
  if (settings.assistantUrl) return (await askModel(settings, texts, [], task)) ?? "";
  const names = [...new Set(texts.map(({ senderName }) => senderName))].join(", ");
  // Sorts a copy, because `sort` works in place and the lines below need the chronological order.
  // Of lengths 5, 80, 20, 60 and 90, the 5 drops out.
  const longest = [...texts].sort((one, other) => other.content.length - one.content.length).slice(0, quoted);
  const lines = texts
    .filter((message) => longest.includes(message))
    .map(({ senderName, content }) => `• ${senderName}: ${content}`);
  return [say(language, "In the last messages {names} wrote, among other things:", { names }), ...lines].join(
    "\n",
  );
}
