/*
 * Shows a step's title, format, length in minutes and status, with the status in the success tone
 * once the step is completed.
 */
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import type { PathStep } from "../pathRecords";

export function StepCard({ step }: { step: PathStep }) {
  const { t, find } = useTranslation();
  // A status that has no translation appears just as the server sent it.
  const status = find(`pathTracker.stepStatuses.${step.status}`) ?? step.status;
  return (
    <Card>
      <Text kind="title" isHeading>
        {step.title}
      </Text>
      <Text kind="label" tone="secondary">
        {t("pathTracker.formatAndDuration", { format: step.format, minutes: step.durationMin })}
      </Text>
      <Text kind="label" tone={step.status === "completed" ? "success" : "secondary"}>
        {`${t("pathTracker.stepStatus")}: ${status}`}
      </Text>
    </Card>
  );
}
