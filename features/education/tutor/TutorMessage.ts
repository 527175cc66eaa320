import type { TutorSource, TutorTurn } from "../educationRecords";

export interface TutorMessage {
  id: string;
  role: "user" | "assistant";
  content: string;
  sources?: TutorSource[];
}

/** The chat history that is sent to the tutor. */
export const buildHistory = (messages: TutorMessage[]): TutorTurn["history"] =>
  messages.slice(-12).map(({ role, content }) => ({ role, content }));

/** Truncates a long text. */
export function shortText(text = "", limit = 260): string {
  const whole = text.trim();
  return whole.length > limit ? `${whole.slice(0, limit)}...` : whole;
}

/** Formats the topics as a numbered list with the user's mastery: "1. Japa (50%)". */
export const listTopics = (topics: { topicLabel: string; mastery: number }[]): string =>
  topics
    .slice(0, 5)
    .map(({ topicLabel, mastery }, index) => `${index + 1}. ${topicLabel} (${Math.round(mastery * 100)}%)`)
    .join("\n");
