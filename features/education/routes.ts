import type { RouteList } from "core/navigation/routes";

export type EducationRoutes = {
  EducationHome: undefined;
  CourseDetails: { courseId: number };
  ExamTrainer: { moduleId: number; title: string };
  AITutor: undefined;
};

export const educationRoutes: RouteList<EducationRoutes> = {
  EducationHome: { title: "education.title", screen: () => import("./catalogue/EducationHomeScreen") },
  CourseDetails: {
    title: "education.courseTitle",
    subject: "courseId",
    screen: () => import("./course/CourseDetailsScreen"),
  },
  ExamTrainer: {
    title: "education.examTrainerTitle",
    subject: "moduleId",
    screen: () => import("./exam/ExamTrainerScreen"),
  },
  AITutor: { title: "education.aiTutor.title", screen: () => import("./tutor/AITutorScreen") },
};
