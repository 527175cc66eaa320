import { apiClient } from "core/api/apiClient";
import { getJson } from "core/api/getJson";
import { whole } from "core/api/records";
import type { OfMath } from "core/godMode/useMath";
import type {
  Course,
  ExamAnswers,
  ExamQuestion,
  ExamResult,
  TutorReply,
  TutorStatus,
  TutorTurn,
  TutorWeakTopic,
} from "./educationRecords";

/** Courses with their exams, and the tutor. Answers are handed on as the server gives them. */
export const educationService = {
  async getCourses({ math, organization }: OfMath & { organization?: string }): Promise<Course[]> {
    return whole(await getJson("/education/courses", { math, organization: organization || undefined }));
  },

  async getCourseDetails(courseId: number): Promise<Course | null> {
    return whole(await getJson(`/education/courses/${courseId}`));
  },

  async getModuleExams(moduleId: number): Promise<ExamQuestion[]> {
    return whole(await getJson(`/education/modules/${moduleId}/exams`));
  },

  async submitExam(moduleId: number, answers: ExamAnswers): Promise<ExamResult> {
    return whole((await apiClient.post(`/education/modules/${moduleId}/submit`, { answers })).data);
  },

  async tutorTurn(turn: TutorTurn): Promise<TutorReply> {
    return whole((await apiClient.post("/education/tutor/turn", turn)).data);
  },

  async getTutorStatus(): Promise<TutorStatus> {
    return whole(await getJson("/education/tutor/status"));
  },

  async getTutorWeakTopics(): Promise<{ items?: TutorWeakTopic[] }> {
    return whole(await getJson("/education/tutor/weak-topics"));
  },

  async clearTutorMemory(scope = "all"): Promise<void> {
    await apiClient.delete("/education/tutor/memory", { query: { scope } });
  },
};
