/*
 * Renders a heading with the given courses below it, or nothing if there are none.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { useOptionTitle } from "features/account";
import type { Course } from "../educationRecords";
import { CourseCard } from "./CourseCard";

/**
 * The courses are shown as passed in, without filtering. `madh` affects just the heading, which
 * has the tradition in brackets if it is set.
 */
interface Props {
  courses: Course[];
  madh: string | undefined;
}

/** What the person's own tradition teaches. */
export function Recommended({ courses, madh }: Props) {
  const { t } = useTranslation();
  const titleOf = useOptionTitle();
  if (courses.length === 0) return null;
  const title = t("education.recommended");
  return (
    <>
      <Text kind="heading">{madh ? `${title} (${titleOf(madh)})` : title}</Text>
      {courses.map((course) => (
        <CourseCard key={course.ID} course={course} />
      ))}
    </>
  );
}
