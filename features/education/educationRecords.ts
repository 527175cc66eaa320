import { flag, id, type Json, list, many, number, optional, shape, text } from "core/api/records";

export type CourseModule = ReturnType<typeof readModule>;
const readModule = shape({
  ID: id,
  title: text,
  description: text,
});

export type Course = ReturnType<typeof readCourse>;
export const readCourse = shape({
  ID: id,
  title: text,
  description: text,
  /** Tradition that offers the course. */
  organization: text,
  image_url: text,
  /** `scripture_book` and `modules` are missing in lists. */
  scripture_book: optional(
    shape({
      code: text,
      name_ru: text,
      name_en: text,
    }),
  ),
  modules: many(readModule),
});

export type ExamQuestion = ReturnType<typeof readQuestion>;
export const readQuestion = shape({
  ID: id,
  text,
  /** Reference of the verse on which the question is based. */
  verse_reference: text,
  options: many(shape({ ID: id, text })),
});

/** Selected option by question id. */
export type ExamAnswers = Record<number, number>;

export type ExamResult = ReturnType<typeof readResult>;
export const readResult = shape({
  passed: flag,
  score: number,
  total_points: number,
});

export interface TutorTurn {
  message: string;
  /** Previous messages, oldest first. */
  history: { role: "user" | "assistant"; content: string }[];
}

export type TutorReply = ReturnType<typeof readReply>;
export const readReply = (reply: Json) => ({
  reply: text(reply.reply),
  sources: list(reply.assistant_context?.sources, readSource),
  weakTopics: list(reply.weak_topics, readTopic),
});

export type TutorSource = ReturnType<typeof readSource>;
const readSource = shape({
  id: text,
  title: text,
  sourceType: text,
});

export const readTopic = shape({
  topicLabel: text,
  /** From 0 to 1. */
  mastery: number,
});
