/*
 * Lets the author set a time by date field or preset and then save the post as a draft or
 * scheduled. The time is held by the parent, which also does the saving; the two buttons differ
 * just in the outcome they pass.
 */
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { Chip } from "core/ui/Chip";
import { DateField } from "core/ui/DateField";
import { StyleSheet, View } from "react-native";
import { buildPresetDate, presets } from "./schedule";
import type { Outcome } from "./usePostSaving";

interface Props {
  time: string;
  onChange: (time: string) => void;
  onSave: (outcome: Outcome) => void;
  /**
   * Applies to the two buttons; the date field and presets stay usable.
   */
  disabled: boolean;
}

/** Picks the publishing time of a scheduled post. */
export function Schedule({ time, onChange, onSave, disabled }: Props) {
  const { t } = useTranslation();
  // Clearing the date field keeps the previous time, so it never passes on an empty one. A preset
  // is built when its chip is pressed, not when the chip is drawn.
  return (
    <View style={styles.section}>
      <DateField
        withTime
        label={t("portal.channelPostComposer.form.schedulePreviewTitle")}
        value={time}
        onChange={(chosen) => onChange(chosen || time)}
      />
      <View style={styles.presets}>
        {presets.map((preset) => (
          <Chip
            key={preset}
            title={t(`portal.channelPostComposer.form.presets.${preset}`)}
            onPress={() => onChange(buildPresetDate(preset))}
          />
        ))}
      </View>
      <ButtonRow>
        <Button
          kind="secondary"
          title={t("portal.channelPostComposer.form.draftButton")}
          onPress={() => onSave("draft")}
          disabled={disabled}
        />
        <Button
          kind="secondary"
          title={t("portal.channelPostComposer.form.scheduleButton")}
          onPress={() => onSave("schedule")}
          disabled={disabled}
        />
      </ButtonRow>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12 },
  presets: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
});
