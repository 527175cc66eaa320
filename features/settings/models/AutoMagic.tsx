/*
 * Shows a switch bound to the setting isAutoMagicEnabled. It keeps no copy of the value: a change
 * calls toggleAutoMagic without passing the new value, and the switch shows whatever the setting
 * then holds.
 */
import { useTranslation } from "core/language/useTranslation";
import { settingChanges } from "core/settings/changes";
import { useSetting } from "core/settings/useSetting";
import { HapticFeedback } from "core/ui/Pressable";
import { SwitchRow } from "core/ui/SwitchRow";

export function AutoMagic() {
  const { t } = useTranslation();
  const isAutoMagicEnabled = useSetting("isAutoMagicEnabled");
  return (
    <HapticFeedback value={false}>
      <SwitchRow
        title={t("settings.appScreen.aiSettings.autoMagicTitle")}
        detail={t("settings.appScreen.aiSettings.autoMagicDescription")}
        value={isAutoMagicEnabled}
        onChange={() => void settingChanges.toggleAutoMagic()}
      />
    </HapticFeedback>
  );
}
