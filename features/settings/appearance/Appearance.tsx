import { useTranslation } from "core/language/useTranslation";
import { useSettings } from "core/settings/SettingsProvider";
import { RadioGroup } from "core/ui/RadioGroup";
import { AssistantFaces } from "./AssistantFaces";
import { OptionCard } from "./OptionCard";
import { Options } from "./Options";

const themeModes = ["system", "light", "dark"] as const;
const screenStyles = ["classic", "saffron"] as const;
const iconStyles = ["solid", "selvara", "premium3d", "minimal"] as const;
/** The greatest width of a picture in a chat, in points. */
const imageSizes = ["200", "240", "280", "320", "360"];

export function Appearance() {
  const { t } = useTranslation();
  const settings = useSettings();
  return (
    <>
      <RadioGroup
        solid
        label={t("settings.appScreen.appearance.themeSectionTitle")}
        value={settings.themeMode}
        options={themeModes}
        titleOf={(mode) => t(`settings.theme.${mode}`)}
        onChange={settings.setThemeMode}
      />
      <Options label={t("settings.appScreen.screenStyle.sectionTitle")}>
        {screenStyles.map((style) => (
          <OptionCard
            key={style}
            title={t(`settings.appScreen.screenStyle.${style}.label`)}
            detail={t(`settings.appScreen.screenStyle.${style}.hint`)}
            isChosen={style === settings.screenVisualStyle}
            onPress={() => void settings.setScreenVisualStyle(style)}
          />
        ))}
      </Options>
      <AssistantFaces />
      <RadioGroup
        solid
        label={t("settings.appScreen.iconStyle.sectionTitle")}
        value={settings.portalIconStyle}
        options={iconStyles}
        titleOf={(style) => t(`settings.appScreen.iconStyle.${style}`)}
        onChange={settings.setPortalIconStyle}
      />
      <RadioGroup
        solid
        label={`${t("settings.imageSize")} (${settings.imageSize}px)`}
        value={String(settings.imageSize)}
        options={imageSizes}
        onChange={(size) => settings.setImageSize(Number(size))}
      />
    </>
  );
}
