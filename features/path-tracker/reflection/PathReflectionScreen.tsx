/*
 * Collects a mood and an optional note about one step, sends both through `pathTrackerService` and
 * shows the short reply. The form's state is local, and `reply` doubles as the sign that
 * everything is finished. Once it is set, the button and the note are disabled, the note stops
 * counting as unsaved, and the timed return to the day's screen begins. A failed submission leaves
 * `reply` unset, so the entries stay in place and can be sent again.
 */
import { useTranslation } from "core/language/useTranslation";
import { useUnsavedChanges } from "core/navigation/useUnsavedChanges";
import { useAction } from "core/query/useAction";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { Field } from "core/ui/Field";
import { RadioGroup } from "core/ui/RadioGroup";
import { Screen } from "core/ui/Screen";
import { showFailure } from "core/ui/showFailure";
import { Text } from "core/ui/Text";
import Cloud from "lucide-react-native/icons/cloud";
import CloudSun from "lucide-react-native/icons/cloud-sun";
import Sun from "lucide-react-native/icons/sun";
import { useState } from "react";
import { View } from "react-native";
import { useTodayChange } from "../pathQueries";
import { type PathReflection, resultMoods } from "../pathRecords";
import { pathTrackerService } from "../pathTrackerService";
import { useReturnToDay } from "./useReturnToDay";

/**
 * Looked up by mood value in the radio group, so a mood added to `resultMoods` needs an entry here
 * too.
 */
const icons = { better: Sun, same: CloudSun, heavy: Cloud };

/** Form for a reflection on the completed step. */
export default function PathReflectionScreen({ stepId }: { stepId: number }) {
  const { t } = useTranslation();
  // Preselected, so the form can be sent without touching the moods.
  const [resultMood, setResult] = useState<PathReflection["resultMood"]>("same");
  const [reflectionText, setComment] = useState("");
  const [reply, setReply] = useState<string>();
  // Compared with `undefined` instead of tested for truth: an empty reply also finishes the form,
  // although no card is drawn for it below.
  const isDone = reply !== undefined;
  const changeToday = useTodayChange();
  const submit = useAction(
    async () => {
      const answer = await pathTrackerService.reflectStep({ stepId, resultMood, reflectionText });
      // A queued answer leaves today's data as it is. Otherwise the day is marked without waiting,
      // so the reply isn't held back by that update.
      if (!answer.queued) void changeToday((day) => ({ ...day, hasReflection: true }));
      return answer.reply;
    },
    { onSuccess: setReply, onFailure: (error) => showFailure(error, "pathTracker.reflectError") },
  );
  // A note of spaces alone trims to "" and doesn't count as unsaved, nor does a changed mood.
  useUnsavedChanges(!isDone && reflectionText.trim() !== "", submit.isRunning);
  useReturnToDay(isDone);
  return (
    <Screen
      title={t("pathTracker.reflectTitle")}
      scroll
      footer={
        <Button
          title={t(submit.isRunning ? "common.loading" : "pathTracker.submitReflection")}
          busy={submit.isRunning}
          disabled={isDone}
          onPress={submit.run}
        />
      }
    >
      <Text tone="secondary">{t("pathTracker.reflectSubtitle")}</Text>
      <Card>
        <RadioGroup
          label={t("pathTracker.reflectMood")}
          value={resultMood}
          options={resultMoods}
          icons={icons}
          titleOf={(result) => t(`pathTracker.reflectOptions.${result}`)}
          onChange={setResult}
        />
      </Card>
      <Card>
        <Field
          label={t("pathTracker.reflectNote")}
          placeholder={t("pathTracker.reflectPlaceholder")}
          value={reflectionText}
          onChange={setComment}
          multiline
          isLow
          disabled={submit.isRunning || isDone}
        />
      </Card>
      {reply ? (
        <Card>
          <View aria-live="polite">
            <Text kind="heading" isHeading={false} align="center">
              {reply}
            </Text>
          </View>
        </Card>
      ) : null}
    </Screen>
  );
}
