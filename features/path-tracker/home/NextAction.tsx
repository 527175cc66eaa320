/*
 * Chooses buttons from the day's flags: check in, generate the step, open it, or reflect on it
 * once it's completed. Generating requires a check-in and no step, so it never appears beside the
 * check-in button. A day with all of this done gets no button.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useIfSeen } from "core/navigation/useIfSeen";
import { useAction } from "core/query/useAction";
import { Button } from "core/ui/Button";
import { showFailure } from "core/ui/showFailure";
import { useGenerateStep } from "../pathQueries";
import type { PathToday } from "../pathRecords";

/** Buttons for the next action. There can be two, because a step may exist before the check-in. */
export function NextAction({ day }: { day: PathToday }) {
  const { t } = useTranslation();
  const ifSeen = useIfSeen();
  // The step may take a while to arrive, so opening it goes through ifSeen instead of happening
  // directly.
  const generate = useAction(useGenerateStep(), {
    onSuccess: (step) => ifSeen(() => open("PathStep", { stepId: step.stepId, step })),
    onFailure: (error) => showFailure(error, "pathTracker.stepError"),
  });
  const { hasCheckin, hasReflection, step } = day;
  // False without a step. Any other status, "skipped" included, keeps the button that opens the
  // step.
  const isCompleted = step?.status === "completed";
  return (
    <>
      {hasCheckin ? null : (
        <Button title={t("pathTracker.startCheckin")} onPress={() => open("PathCheckin")} />
      )}
      {hasCheckin && !step ? (
        <Button title={t("pathTracker.generateStep")} busy={generate.isRunning} onPress={generate.run} />
      ) : null}
      {step && !isCompleted ? (
        <Button
          title={t("pathTracker.openStep")}
          onPress={() => open("PathStep", { stepId: step.stepId, step })}
        />
      ) : null}
      {step && isCompleted && !hasReflection ? (
        <Button
          title={t("pathTracker.openReflection")}
          onPress={() => open("PathReflection", { stepId: step.stepId })}
        />
      ) : null}
    </>
  );
}
