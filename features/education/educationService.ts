/*
 * Talks to the education endpoints and turns their raw answers into typed records. Reads go
 * through `getJson` and posts through `submit`, and the readers from `educationRecords` shape the
 * results. The methods hold no state and don't use `this`.
 */
import { apiClient } from "core/api/apiClient";
import { getJson } from "core/api/getJson";
import { flag, list } from "core/api/records";
import type { TraditionFilter } from "core/godMode/useTradition";
import { submit } from "core/submit/submit";
import {
  type Course,
  type ExamAnswers,
  type ExamQuestion,
  type ExamResult,
  readCourse,
  readQuestion,
  readReply,
  readResult,
  readTopic,
  type TutorReply,
  type TutorTurn,
} from "./educationRecords";

/** Courses with their exams, and the AI tutor. */
export const educationService = {
  async getCourses({ math, organization }: TraditionFilter & { organization?: string }): Promise<Course[]> {
    // An empty organization becomes undefined, so that it doesn't count as a filter.
    const query = { math, organization: organization || undefined };
    return list(await getJson("/education/courses", query), readCourse);
  },

  async getCourseDetails(courseId: number): Promise<Course> {
    return readCourse(await getJson(`/education/courses/${courseId}`));
  },

  async getModuleExams(moduleId: number): Promise<ExamQuestion[]> {
    return list(await getJson(`/education/modules/${moduleId}/exams`), readQuestion);
  },

  // `answers` maps question ids to option ids: `{ 12: 45 }` selects option 45 for question 12.
  async submitExam(moduleId: number, answers: ExamAnswers): Promise<ExamResult> {
    return readResult(await submit(`/education/modules/${moduleId}/submit`, { answers }, "no retry"));
  },

  // The history travels with each turn, so the caller has to keep it.
  async tutorTurn(turn: TutorTurn): Promise<TutorReply> {
    return readReply(await submit("/education/tutor/turn", turn, "no retry"));
  },

  async getTutorStatus(): Promise<{ enabled: boolean }> {
    return { enabled: flag((await getJson("/education/tutor/status")).enabled) };
  },

  // The topics are under `items`, unlike courses and exams, whose answers are lists themselves.
  async getTutorWeakTopics(): Promise<ReturnType<typeof readTopic>[]> {
    return list((await getJson("/education/tutor/weak-topics")).items, readTopic);
  },

  // Touches no cached query, so topics read earlier are not refreshed from here.
  async clearTutorMemory(scope = "all"): Promise<void> {
    await apiClient.delete("/education/tutor/memory", { query: { scope } });
  },
};
