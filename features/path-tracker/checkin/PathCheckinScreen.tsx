/*
 * Collects mood, energy, minutes and a note in local state and submits them as one check-in.
 * Saving comes first, then the step is requested, and the step that comes back is handed to the
 * step screen. A failure in either call leads to the same message, and the answers stay in state
 * for another try.
 */
import { useTranslation } from "core/language/useTranslation";
import { detectDeviceTimezone } from "core/language/wallTime";
import { useReplace } from "core/navigation/useReplace";
import { useUnsavedChanges } from "core/navigation/useUnsavedChanges";
import { useAction } from "core/query/useAction";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { Field } from "core/ui/Field";
import { RadioGroup } from "core/ui/RadioGroup";
import { Screen } from "core/ui/Screen";
import { showFailure } from "core/ui/showFailure";
import { Text } from "core/ui/Text";
import BatteryFull from "lucide-react-native/icons/battery-full";
import BatteryLow from "lucide-react-native/icons/battery-low";
import BatteryMedium from "lucide-react-native/icons/battery-medium";
import CloudRain from "lucide-react-native/icons/cloud-rain";
import Leaf from "lucide-react-native/icons/leaf";
import Moon from "lucide-react-native/icons/moon";
import Sparkles from "lucide-react-native/icons/sparkles";
import Wind from "lucide-react-native/icons/wind";
import { useState } from "react";
import { useGenerateStep } from "../pathQueries";
import { energyCodes, moodCodes, type PathCheckin } from "../pathRecords";
import { pathTrackerService } from "../pathTrackerService";

/**
 * The keys mirror moodCodes, so a new mood code needs an entry here as well as a text under
 * pathTracker.moodOptions.
 */
const moodIcons = { calm: Leaf, anxious: Wind, tired: Moon, inspired: Sparkles, heavy: CloudRain };
const energyIcons = { low: BatteryLow, medium: BatteryMedium, high: BatteryFull };
/**
 * Strings, because they serve as the radio values; submitting turns the chosen one into a number,
 * so "10" is sent as 10.
 */
const minutes = ["3", "5", "10"] as const;

/** Check-in with mood, energy and available time, from which the server chooses the day's step. */
export default function PathCheckinScreen() {
  const { t } = useTranslation();
  const [moodCode, setMood] = useState<PathCheckin["moodCode"]>("calm");
  const [energyCode, setEnergy] = useState<PathCheckin["energyCode"]>("medium");
  const [time, setTime] = useState<(typeof minutes)[number]>("5");
  const [freeText, setNote] = useState("");
  const replace = useReplace();
  const generateStep = useGenerateStep();
  const submit = useAction(
    async () => {
      // Determined anew at each submit, not when the screen opens.
      const timezone = detectDeviceTimezone();
      const checkin = { moodCode, energyCode, availableMinutes: Number(time), freeText, timezone };
      // Has to finish before the step is requested, because the server chooses the step from this
      // check-in. If saving fails, no step is requested. If only the step fails, the check-in is
      // already saved, and pressing the button again sends it once more.
      await pathTrackerService.saveCheckin(checkin);
      return generateStep();
    },
    {
      onSuccess: (step) => replace("PathStep", { stepId: step.stepId, step }),
      onFailure: (error) => showFailure(error, "pathTracker.checkinError"),
    },
  );
  // Only the note counts as unsaved work, and only if it holds more than whitespace; changed radio
  // choices don't.
  useUnsavedChanges(freeText.trim() !== "", submit.isRunning);
  return (
    <Screen
      title={t("pathTracker.checkinTitle")}
      scroll
      footer={
        <Button
          title={t(submit.isRunning ? "common.loading" : "pathTracker.submitCheckin")}
          busy={submit.isRunning}
          onPress={submit.run}
        />
      }
    >
      <Text tone="secondary">{t("pathTracker.checkinSubtitle")}</Text>
      <Card>
        <RadioGroup
          label={t("pathTracker.mood")}
          value={moodCode}
          options={moodCodes}
          icons={moodIcons}
          titleOf={(mood) => t(`pathTracker.moodOptions.${mood}`)}
          onChange={setMood}
        />
      </Card>
      <Card>
        <RadioGroup
          label={t("pathTracker.energy")}
          value={energyCode}
          options={energyCodes}
          icons={energyIcons}
          titleOf={(energy) => t(`pathTracker.energyOptions.${energy}`)}
          onChange={setEnergy}
        />
      </Card>
      <Card>
        <RadioGroup
          label={t("pathTracker.time")}
          value={time}
          options={minutes}
          titleOf={(count) => `${count} ${t("common.min")}`}
          onChange={setTime}
        />
      </Card>
      <Card>
        <Field
          label={t("pathTracker.noteOptional")}
          placeholder={t("pathTracker.notePlaceholder")}
          value={freeText}
          onChange={setNote}
          disabled={submit.isRunning}
          multiline
          isLow
        />
      </Card>
    </Screen>
  );
}
