import { useTranslation } from "core/language/useTranslation";
import { useSettings } from "core/settings/SettingsProvider";
import { IsFelt } from "core/ui/Pressable";
import { SwitchRow } from "core/ui/SwitchRow";

export function AutoMagic() {
  const { t } = useTranslation();
  const { isAutoMagicEnabled, toggleAutoMagic } = useSettings();
  return (
    <IsFelt value={false}>
      <SwitchRow
        title={t("settings.appScreen.aiSettings.autoMagicTitle")}
        detail={t("settings.appScreen.aiSettings.autoMagicDescription")}
        value={isAutoMagicEnabled}
        onChange={() => void toggleAutoMagic()}
      />
    </IsFelt>
  );
}
