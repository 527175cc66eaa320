/*
 * Shows one step with its instructions, lets the user ask the assistant for help, and marks the
 * step as completed. Help and completion are two separate actions that lock each other: the footer
 * button is disabled while help is running, and the help chips while completion is. Completing
 * updates today's data if the service has answered directly, then goes on to the reflection for
 * the same `stepId`.
 */
import { useTranslation } from "core/language/useTranslation";
import { useReplace } from "core/navigation/useReplace";
import { useAction } from "core/query/useAction";
import { Button } from "core/ui/Button";
import { Screen } from "core/ui/Screen";
import { showFailure } from "core/ui/showFailure";
import { Text } from "core/ui/Text";
import { useRef } from "react";
import type { ScrollView } from "react-native";
import { useTodayChange } from "../pathQueries";
import type { PathStep } from "../pathRecords";
import { pathTrackerService } from "../pathTrackerService";
import { SectionButton } from "../SectionButton";
import { Help } from "./Help";
import { HelpReply } from "./HelpReply";
import { Instructions } from "./Instructions";
import { useHelp } from "./useHelp";

/** Instructions of a step, with the assistant's help. */
export function CurrentStep({ step }: { step: PathStep }) {
  const { t } = useTranslation();
  const { stepId, title, format, durationMin } = step;
  // Handed to `Screen` and used by `showReply`: a reply placed at 600 scrolls the view to 480.
  const scroller = useRef<ScrollView>(null);
  const help = useHelp(stepId);
  const replace = useReplace();
  const changeToday = useTodayChange();
  const complete = useAction(
    async () => {
      const answer = await pathTrackerService.completeStep(stepId);
      // Returning early still counts as success, so the reflection opens for a queued completion
      // too, but today's data keeps the old status.
      if ("queued" in answer) return;
      // The shown step may have come with the route and differ from today's, or the day may have
      // no step. In both cases the day is returned unchanged.
      void changeToday((day) =>
        day.step?.stepId === stepId ? { ...day, step: { ...day.step, status: "completed" } } : day,
      );
    },
    {
      onSuccess: () => replace("PathReflection", { stepId }),
      onFailure: (error) => showFailure(error, "pathTracker.completeError"),
    },
  );
  // Leaves the request visible above the reply.
  const showReply = (top: number) => scroller.current?.scrollTo({ y: top - 120, animated: true });
  // The reply's text is also its key, so a different reply mounts a new `HelpReply`, whose first
  // layout triggers the scroll again.
  return (
    <Screen
      title=""
      name={title}
      scroll
      scroller={scroller}
      footer={
        <Button
          title={t(complete.isRunning ? "common.loading" : "pathTracker.completeStep")}
          busy={complete.isRunning}
          disabled={help.running !== undefined}
          onPress={complete.run}
        />
      }
    >
      <Text kind="display">{title}</Text>
      <Text kind="label" tone="secondary">
        {t("pathTracker.formatAndDuration", { format, minutes: durationMin })}
      </Text>
      <Instructions texts={step.instructions} />
      <Help help={help} disabled={complete.isRunning} />
      {help.reply ? <HelpReply key={help.reply} text={help.reply} onPlace={showReply} /> : null}
      <SectionButton step={step} />
    </Screen>
  );
}
