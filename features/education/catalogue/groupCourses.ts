import type { Course } from "../educationRecords";

/** Splits the courses into those of the user's tradition and all others. */
export function groupCourses(courses: Course[], tradition: string | undefined) {
  const isOwn = ({ organization }: Course) => organization === tradition;
  return {
    recommended: courses.filter(isOwn),
    others: courses.filter((course) => !isOwn(course)),
  };
}
