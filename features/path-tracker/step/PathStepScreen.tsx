/*
 * Picks the step to show, either the one given with the route or today's, and leaves the rest to
 * `CurrentStep`.
 */
import { useTranslation } from "core/language/useTranslation";
import { Screen } from "core/ui/Screen";
import { Empty, ReadState } from "core/ui/states";
import Footprints from "lucide-react-native/icons/footprints";
import { useToday } from "../pathQueries";
import type { PathStep } from "../pathRecords";
import { CurrentStep } from "./CurrentStep";

interface Props {
  stepId: number;
  step?: PathStep;
}

export default function PathStepScreen({ step: given }: Props) {
  const { t } = useTranslation();
  // A given step makes today's data unnecessary, so the query is switched on only without one.
  const today = useToday(!given);
  const step = given ?? today.data?.step;
  // Keyed by step, so a different step starts without the previous one's help reply.
  if (step) return <CurrentStep key={step.stepId} step={step} />;
  // Loaded data without a step means there is none today; no data yet means loading or failure.
  return (
    <Screen title="" name={t("pathTracker.title")}>
      {today.data ? (
        <Empty icon={Footprints} title={t("pathTracker.stepMissing")} />
      ) : (
        <ReadState query={today} failedText={t("pathTracker.stepLoadError")} />
      )}
    </Screen>
  );
}
