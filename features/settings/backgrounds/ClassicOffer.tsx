/*
 * Shows a hint and a button while a screen style other than the classic one is set, and nothing
 * otherwise. The button changes the same setting that is read here, so the offer disappears by
 * itself.
 */
import { useTranslation } from "core/language/useTranslation";
import { settingChanges } from "core/settings/changes";
import { useSetting } from "core/settings/useSetting";
import { Button } from "core/ui/Button";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";

/** The app's own style covers the portal's background, so this offers to switch to the classic one. */
export function ClassicOffer() {
  const { t } = useTranslation();
  const screenVisualStyle = useSetting("screenVisualStyle");
  // Has to stay below the hooks, which React needs in the same order on each render.
  if (screenVisualStyle === "classic") return null;
  return (
    <View style={styles.offer}>
      <Text kind="caption" tone="secondary">
        {t("settings.appScreen.portalBackground.needsClassic")}
      </Text>
      <Button
        kind="secondary"
        title={t("settings.appScreen.portalBackground.switchToClassic")}
        onPress={() => void settingChanges.setScreenVisualStyle("classic")}
      />
    </View>
  );
}

const styles = StyleSheet.create({ offer: { gap: 8 } });
