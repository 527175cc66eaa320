/*
 * Shows one course: its head, then a numbered card for each module. The course is loaded by id,
 * and the screen tells a course that doesn't exist from one that couldn't be loaded.
 */
import { isGone } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { Screen } from "core/ui/Screen";
import { Skeleton } from "core/ui/Skeleton";
import { Empty, ReadState } from "core/ui/states";
import { Text } from "core/ui/Text";
import { StyleSheet } from "react-native";
import { useCourse } from "../educationQueries";
import { CourseHead } from "./CourseHead";
import { ModuleCard } from "./ModuleCard";

/** A course with its modules, each of which ends with an exam. */
export default function CourseDetailsScreen({ courseId }: { courseId: number }) {
  const { t } = useTranslation();
  const query = useCourse(courseId);
  // Tested before the query's state, so a course that is there stays visible whatever that state
  // is. Without one, a successful answer or a "gone" error means "not found", and anything else
  // goes to `ReadState`, which covers loading and other failures.
  const course = query.data;
  return (
    <Screen title={t("education.courseTitle")} name={course?.title} scroll>
      {course ? (
        <>
          <CourseHead course={course} />
          <Text kind="heading">{t("education.courseProgram")}</Text>
          {(course.modules ?? []).map((module, index) => (
            <ModuleCard key={module.ID} module={module} place={index + 1} />
          ))}
        </>
      ) : query.isSuccess || isGone(query.error) ? (
        <Empty title={t("education.courseNotFound")}>
          <Button kind="secondary" title={t("common.retry")} onPress={() => void query.refetch()} />
        </Empty>
      ) : (
        <ReadState query={query} loading={<HeadSkeleton />} failedText={t("education.courseError")} />
      )}
    </Screen>
  );
}

/**
 * Imitates the course head, with a cover and lines of text, so that the page changes little when
 * the course arrives.
 */
const HeadSkeleton = () => (
  <Card style={styles.skeleton}>
    <Skeleton height={180} borderRadius={14} />
    <Skeleton height={14} width="40%" />
    <Skeleton height={24} width="85%" />
    <Skeleton height={16} />
  </Card>
);

const styles = StyleSheet.create({ skeleton: { gap: 14 } });
