/*
 * Renders a button that hands the step's suggested service id to the opening hook and shows as
 * busy while that runs.
 */
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import type { PathStep } from "./pathRecords";
import { useOpenSuggestedService } from "./useOpenSuggestedService";

/** Opens the section of the app that a step suggests. */
export function SectionButton({ step }: { step: PathStep }) {
  const { t } = useTranslation();
  const openService = useOpenSuggestedService();
  const { suggestedServiceId: id } = step;
  // An empty id counts as no suggestion too. The hooks above have to run before this return.
  if (!id) return null;
  return (
    <Button
      kind="secondary"
      title={t("pathTracker.openSuggestedService", { title: step.suggestedServiceTitle || id })}
      busy={openService.isRunning}
      onPress={() => openService.run(id)}
    />
  );
}
