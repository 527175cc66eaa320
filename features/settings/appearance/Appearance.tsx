/*
 * Shows the looks a user can choose: theme, screen style, assistant, icon style and the width of
 * pictures. No choice is held in local state: useSetting reads the stored value, and a press goes
 * to settingChanges, so the mark moves once the setting itself has changed. Screen styles are
 * drawn as cards because they carry an explanation, while the plain lists go to RadioGroup.
 */
import { useTranslation } from "core/language/useTranslation";
import { settingChanges } from "core/settings/changes";
import { useSetting } from "core/settings/useSetting";
import { OptionGroup } from "core/ui/OptionGroup";
import { RadioGroup } from "core/ui/RadioGroup";
import { AssistantFaces } from "./AssistantFaces";
import { OptionCard } from "./OptionCard";

/**
 * The names in this list and the next two are both the stored values and parts of text keys:
 * "dark" is looked up as settings.theme.dark. A new entry therefore needs its texts too.
 */
const themeModes = ["system", "light", "dark"] as const;
const screenStyles = ["classic", "saffron"] as const;
const iconStyles = ["solid", "selvara", "premium3d", "minimal"] as const;
/** Maximum width of a picture in a chat, in points. */
const imageSizes = ["200", "240", "280", "320", "360"];

export function Appearance() {
  const { t } = useTranslation();
  const screenVisualStyle = useSetting("screenVisualStyle");
  // Stored as a number but offered as strings, so it is converted both ways: 240 is compared as
  // "240", and a press on "240" stores 240.
  const imageSize = useSetting("imageSize");
  return (
    <>
      <RadioGroup
        solid
        label={t("settings.appScreen.appearance.themeSectionTitle")}
        value={useSetting("themeMode")}
        options={themeModes}
        titleOf={(mode) => t(`settings.theme.${mode}`)}
        onChange={settingChanges.setThemeMode}
      />
      <OptionGroup label={t("settings.appScreen.screenStyle.sectionTitle")}>
        {screenStyles.map((style) => (
          <OptionCard
            key={style}
            title={t(`settings.appScreen.screenStyle.${style}.label`)}
            detail={t(`settings.appScreen.screenStyle.${style}.hint`)}
            isChosen={style === screenVisualStyle}
            onPress={() => void settingChanges.setScreenVisualStyle(style)}
          />
        ))}
      </OptionGroup>
      <AssistantFaces />
      <RadioGroup
        solid
        label={t("settings.appScreen.iconStyle.sectionTitle")}
        value={useSetting("portalIconStyle")}
        options={iconStyles}
        titleOf={(style) => t(`settings.appScreen.iconStyle.${style}`)}
        onChange={settingChanges.setPortalIconStyle}
      />
      <RadioGroup
        solid
        label={`${t("settings.imageSize")} (${imageSize}px)`}
        value={String(imageSize)}
        options={imageSizes}
        onChange={(size) => settingChanges.setImageSize(Number(size))}
      />
    </>
  );
}
