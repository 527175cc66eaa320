/*
 * Shows the reminder switches and a button that stores them. A flipped switch only changes the
 * unsaved layer in useChoices. The button then saves the whole merged preference, including the
 * place, and a dialog confirms it.
 */
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import { SwitchRow } from "core/ui/SwitchRow";
import { showFailure } from "core/ui/showFailure";
import Bell from "lucide-react-native/icons/bell";
import { View } from "react-native";
import { Section } from "./Section";
import type { Choices } from "./useChoices";

/**
 * Pairs of a preference field and the end of its text key, because the two differ:
 * "fastStartReminder" is labelled by "portal.ekadashiCalendar.fastStarts".
 */
const switches = [
  ["enabled", "subscribe"],
  ["fastStartReminder", "fastStarts"],
  ["paranaReminder", "parana"],
] as const;

export function ReminderSection({ choices }: { choices: Choices }) {
  const { preference, changeSwitches, save } = choices;
  const { t } = useTranslation();
  // Calls save without an argument, because whatever it receives is spread over the preference
  // that is sent.
  const saving = useAction(() => save(), {
    whileOpen: true,
    onSuccess: () => {
      const message = t("portal.ekadashiCalendar.alerts.preferencesSaved");
      void dialog.alert({ title: t("common.success"), message });
    },
    onFailure: (error) => showFailure(error, "portal.ekadashiCalendar.alerts.saveFailed"),
  });
  return (
    <Section title={t("portal.ekadashiCalendar.notificationTitle")} icon={Bell}>
      <View>
        {switches.map(([field, text]) => (
          <SwitchRow
            key={field}
            title={t(`portal.ekadashiCalendar.${text}`)}
            value={preference[field]}
            onChange={(value) => changeSwitches({ [field]: value })}
          />
        ))}
      </View>
      <Button title={t("common.done")} busy={saving.isRunning} onPress={saving.run} />
    </Section>
  );
}
