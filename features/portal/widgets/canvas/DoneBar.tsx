import { getBlurAmountForPolicy } from "core/frame/performance";
import { useVisualPolicy } from "core/frame/useVisualPolicy";
import { useTranslation } from "core/language/useTranslation";
import { Blur } from "core/ui/Blur";
import { Button } from "core/ui/Button";
import { StyleSheet, View } from "react-native";
import { WORKSPACE_DOCK_BOTTOM, WORKSPACE_DOCK_GAP, WORKSPACE_DOCK_HEIGHT } from "../../grid/dockPlace";
import { useGround } from "../../home/background/ground";

/** Ends the editing. It floats above the place of the dock. */
export function DoneBar({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  const { isDark } = useGround();
  const policy = useVisualPolicy();
  return (
    <View style={[styles.bar, isDark ? styles.dark : styles.light]}>
      {isDark && policy.enableBlur ? <Blur amount={getBlurAmountForPolicy(policy, 10)} mode="dark" /> : null}
      <Button title={t("common.done")} onPress={onPress} style={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: "absolute",
    bottom: WORKSPACE_DOCK_BOTTOM + WORKSPACE_DOCK_HEIGHT + WORKSPACE_DOCK_GAP,
    left: 16,
    right: 16,
    padding: 6,
    borderRadius: 22,
    borderWidth: 1,
    overflow: "hidden",
  },
  dark: { backgroundColor: "rgba(15,23,42,0.78)", borderColor: "rgba(255,255,255,0.24)" },
  light: { backgroundColor: "rgba(255,255,255,0.96)", borderColor: "rgba(15,23,42,0.14)" },
  button: { minHeight: 44 },
});
