/*
 * Shows the weak topics as a numbered list, or a loading text or a fallback in its place.
 */
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { useTutorStatus, useWeakTopics } from "../educationQueries";
import { listTopics } from "./TutorMessage";

/** Topics that the user hasn't mastered yet, based on the exams. */
export function WeakTopics({ isOn }: { isOn: boolean }) {
  const { t } = useTranslation();
  const status = useTutorStatus();
  // `isOn` is also true before the status has loaded, so success is required as well.
  const topics = useWeakTopics(isOn && status.isSuccess);
  // Replaces both the title and the list. An empty list formats to "", which `||` turns into the
  // fallback text.
  const loading = status.isLoading || topics.isLoading ? t("common.loading") : undefined;
  return (
    <Card>
      <Text kind="strong">{loading ?? t("education.aiTutor.weakTopicsTitle")}</Text>
      <Text kind="label" tone="secondary">
        {loading ?? (listTopics(topics.data ?? []) || t("education.aiTutor.noWeakTopics"))}
      </Text>
    </Card>
  );
}
