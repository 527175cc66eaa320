/*
 * Shows the button that leads out of the game.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { StyleSheet } from "react-native";
import { ZEVO_COLORS } from "../kit/colors";
import { useExitGuard } from "./useExitGuard";

export function ExitButton() {
  const { t } = useTranslation();
  // `useExitGuard` is a hook that runs in each render, and the function it returns handles the
  // press. Back gestures are blocked only while this button is mounted, so a screen without it has
  // no guard.
  return (
    <Touchable onPress={useExitGuard()} style={styles.button}>
      <Text kind="label" style={styles.label}>
        {t("portal.zevo.actions.exit")}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    justifyContent: "center",
    borderRadius: 22,
    borderWidth: 1,
    paddingHorizontal: 18,
    backgroundColor: "rgba(255,244,224,0.14)",
    borderColor: "rgba(255,244,224,0.18)",
  },
  label: { color: ZEVO_COLORS.parchment },
});
