import { notHereYet } from "core/navigation/notHereYet";
import type { RouteList } from "core/navigation/routes";

export type EducationRoutes = {
  EducationHome: undefined;
  CourseDetails: { courseId: number };
  ExamTrainer: { moduleId: number; title: string };
  AITutor: undefined;
};

export const educationRoutes: RouteList<EducationRoutes> = {
  EducationHome: { title: "education.title", screen: notHereYet },
  CourseDetails: { title: "education.courseTitle", subject: "courseId", screen: notHereYet },
  ExamTrainer: { title: "education.examTrainerTitle", subject: "moduleId", screen: notHereYet },
  AITutor: { title: "education.aiTutor.title", screen: notHereYet },
};
