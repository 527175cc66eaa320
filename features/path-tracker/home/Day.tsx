/*
 * Stacks the content of a loaded day: its status, the step if there is one, the section that the
 * step suggests, and buttons for refreshing and for the weekly summary. The day is a prop, so a
 * refresh becomes visible only when the parent renders with new data.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useAction } from "core/query/useAction";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import type { PathToday } from "../pathRecords";
import { SectionButton } from "../SectionButton";
import { StatusCard } from "./StatusCard";
import { StepCard } from "./StepCard";

export function Day({ day, onRefresh }: { day: PathToday; onRefresh: () => Promise<unknown> }) {
  const { t } = useTranslation();
  // Gives the button a busy state of its own, so refetches that start elsewhere, such as polling,
  // don't show on it.
  const refresh = useAction(onRefresh);
  const { step } = day;
  return (
    <>
      <StatusCard day={day} />
      {step ? <StepCard step={step} /> : null}
      {step?.suggestedServiceId ? (
        <Card>
          <Text kind="heading">{t("pathTracker.unlockTitle")}</Text>
          <Text tone="secondary">
            {t("pathTracker.unlockSubtitle", {
              title: step.suggestedServiceTitle || step.suggestedServiceId,
            })}
          </Text>
          <SectionButton step={step} />
        </Card>
      ) : null}
      <ButtonRow>
        <Button
          kind="secondary"
          title={t("pathTracker.refresh")}
          busy={refresh.isRunning}
          onPress={refresh.run}
        />
        <Button
          kind="secondary"
          title={t("pathTracker.weeklyOpen")}
          onPress={() => open("PathWeeklySummary")}
        />
      </ButtonRow>
    </>
  );
}
