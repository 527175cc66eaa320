import type { DisplayMessage } from "core/talk/DisplayMessage";

/** Default titles of a conversation: "chat.history" in each language. */
export const unnamed = ["", "История чатов", "Chat History", "चैट इतिहास"];

/** Returns the first word of the first question, followed by "..." if there is more. */
function findTitle(messages: DisplayMessage[]): string {
  const question = messages.find(({ sender }) => sender === "user")?.text.trim() ?? "";
  const [word = ""] = question.split(/\s/, 1);
  return word === question ? word : `${word}...`;
}

/** Replaces a default title with one taken from the first question. */
export const improveTitle = (title: string, messages: DisplayMessage[]): string =>
  unnamed.includes(title) ? findTitle(messages) || title : title;
