/*
 * Wraps the education service in cached reads for the screens. Each key starts with the user's id,
 * so that people who share a device don't see each other's data. Keys of reads with translatable
 * content end with the language, so a change of language loads them anew.
 */
import { useTradition } from "core/godMode/useTradition";
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { educationService } from "./educationService";

type UserId = number | undefined;

/** Without a language the key matches all of them. */
export const weakTopicsKey = (userId: UserId, ...language: string[]) =>
  [userId, "education", "weakTopics", ...language] as const;

/**
 * The tradition is both in the key and in the request, so each tradition has its own cached list.
 */
export function useCourses() {
  const tradition = useTradition();
  const { language } = useTranslation();
  return useRead({
    queryKey: [useUserId(), "education", "courses", tradition, language],
    queryFn: () => educationService.getCourses({ math: tradition }),
  });
}

export function useCourse(courseId: number) {
  const { language } = useTranslation();
  return useRead({
    queryKey: [useUserId(), "education", "course", courseId, language],
    queryFn: () => educationService.getCourseDetails(courseId),
  });
}

export function useExam(moduleId: number) {
  const { language } = useTranslation();
  return useRead({
    queryKey: [useUserId(), "education", "exam", moduleId, language],
    queryFn: () => educationService.getModuleExams(moduleId),
  });
}

/**
 * The answer is a mere flag, so the key needs no language. The service's method can be passed
 * unbound because it doesn't use `this`.
 */
export function useTutorStatus() {
  return useRead({
    queryKey: [useUserId(), "education", "tutorStatus"],
    queryFn: educationService.getTutorStatus,
  });
}

/**
 * Nothing is requested while `enabled` is false.
 */
export function useWeakTopics(enabled: boolean) {
  const { language } = useTranslation();
  return useRead({
    queryKey: weakTopicsKey(useUserId(), language),
    queryFn: educationService.getTutorWeakTopics,
    enabled,
  });
}
