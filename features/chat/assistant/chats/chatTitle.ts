import type { DisplayMessage } from "core/talk/DisplayMessage";

/** What a conversation is called before its first question: "chat.history", in whichever language it was begun. */
export const unnamed = ["", "История чатов", "Chat History", "चैट इतिहास"];

/** The first word of the first question, with "..." when more follows. */
function findTitle(messages: DisplayMessage[]): string {
  const question = messages.find(({ sender }) => sender === "user")?.text.trim() ?? "";
  const [word = ""] = question.split(/\s/, 1);
  return word === question ? word : `${word}...`;
}

/** Keeps a title that says something. */
export const improveTitle = (title: string, messages: DisplayMessage[]): string =>
  unnamed.includes(title) ? findTitle(messages) || title : title;
