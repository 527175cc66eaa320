import { flag, id, type Json, list, number, text } from "core/api/records";

export type Course = ReturnType<typeof readCourse>;
export const readCourse = (course: Json) => ({
  ID: id(course.ID),
  title: text(course.title),
  description: text(course.description),
  /** The tradition that teaches it. */
  organization: text(course.organization),
  image_url: text(course.image_url),
  /** Both only where one course was asked for. */
  scripture_book: course.scripture_book
    ? {
        code: text(course.scripture_book.code),
        name_ru: text(course.scripture_book.name_ru),
        name_en: text(course.scripture_book.name_en),
      }
    : undefined,
  modules: list(course.modules, readModule),
});

export type CourseModule = ReturnType<typeof readModule>;
const readModule = (module: Json) => ({
  ID: id(module.ID),
  title: text(module.title),
  description: text(module.description),
});

export type ExamQuestion = ReturnType<typeof readQuestion>;
export const readQuestion = (question: Json) => ({
  ID: id(question.ID),
  text: text(question.text),
  /** The verse that it rests on. */
  verse_reference: text(question.verse_reference),
  options: list(question.options, (option) => ({ ID: id(option.ID), text: text(option.text) })),
});

/** The chosen option of each question, by their ids. */
export type ExamAnswers = Record<number, number>;

export type ExamResult = ReturnType<typeof readResult>;
export const readResult = (result: Json) => ({
  passed: flag(result.passed),
  score: number(result.score),
  total_points: number(result.total_points),
});

export interface TutorTurn {
  message: string;
  /** What was said before, oldest first. */
  history: { role: "user" | "assistant"; content: string }[];
}

export type TutorReply = ReturnType<typeof readReply>;
export const readReply = (reply: Json) => ({
  reply: text(reply.reply),
  sources: list(reply.assistant_context?.sources, readSource),
  weakTopics: list(reply.weak_topics, readTopic),
});

export type TutorSource = ReturnType<typeof readSource>;
const readSource = (source: Json) => ({
  id: text(source.id),
  title: text(source.title),
  sourceType: text(source.sourceType),
});

export const readTopic = (topic: Json) => ({
  topicLabel: text(topic.topicLabel),
  /** From 0 to 1. */
  mastery: number(topic.mastery),
});
