/*
 * Declares the parameters of each education screen and maps each route to the module that holds
 * it.
 */
import type { RouteList } from "core/navigation/routes";

export type EducationRoutes = {
  EducationHome: undefined;
  CourseDetails: { courseId: number };
  ExamTrainer: { moduleId: number; title: string };
  AITutor: undefined;
};

/**
 * The imports are wrapped in functions, so a screen's module is loaded when its function is
 * called, not with this list.
 */
export const educationRoutes: RouteList<EducationRoutes> = {
  EducationHome: { screen: () => import("./catalogue/EducationHomeScreen") },
  CourseDetails: {
    subject: "courseId",
    screen: () => import("./course/CourseDetailsScreen"),
  },
  ExamTrainer: {
    subject: "moduleId",
    screen: () => import("./exam/ExamTrainerScreen"),
  },
  AITutor: { screen: () => import("./tutor/AITutorScreen") },
};
