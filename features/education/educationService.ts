import { apiClient } from "core/api/apiClient";
import { ask } from "core/api/ask";
import { whole } from "core/api/records";
import { getGodModeQueryParams } from "core/godMode/getGodModeQueryParams";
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
  async getCourses(organization?: string): Promise<Course[]> {
    const query = { organization: organization || undefined, ...(await getGodModeQueryParams()) };
    return whole(await ask(apiClient.get("/education/courses", { query }), "Error fetching courses:"));
  },

  async getCourseDetails(courseId: number): Promise<Course | null> {
    const request = apiClient.get(`/education/courses/${courseId}`);
    return whole(await ask(request, `Error fetching course ${courseId}:`));
  },

  async getModuleExams(moduleId: number): Promise<ExamQuestion[]> {
    const request = apiClient.get(`/education/modules/${moduleId}/exams`);
    return whole(await ask(request, `Error fetching exams for module ${moduleId}:`));
  },

  async submitExam(moduleId: number, answers: ExamAnswers): Promise<ExamResult> {
    const request = apiClient.post(`/education/modules/${moduleId}/submit`, { answers });
    return whole(await ask(request, `Error submitting exam for module ${moduleId}:`));
  },

  async tutorTurn(turn: TutorTurn): Promise<TutorReply> {
    return whole(await ask(apiClient.post("/education/tutor/turn", turn), "Error executing AI tutor turn:"));
  },

  async getTutorStatus(): Promise<TutorStatus> {
    return whole(await ask(apiClient.get("/education/tutor/status"), "Error fetching AI tutor status:"));
  },

  async getTutorWeakTopics(): Promise<{ items?: TutorWeakTopic[] }> {
    const request = apiClient.get("/education/tutor/weak-topics");
    return whole(await ask(request, "Error fetching AI tutor weak topics:"));
  },

  async clearTutorMemory(scope = "all"): Promise<void> {
    const request = apiClient.delete("/education/tutor/memory", { query: { scope } });
    await ask(request, "Error clearing AI tutor memory:");
  },
};
