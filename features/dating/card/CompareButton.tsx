/*
 * Draws a pill-shaped button over a gradient of the theme's two accent colours, with a caption
 * that depends on the mode. It keeps no state: a press goes straight to `onPress`, and the caller
 * decides what opens.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { inkOn, useTheme } from "core/ui/useTheme";
import { LinearGradient } from "expo-linear-gradient";
import Sparkles from "lucide-react-native/icons/sparkles";
import { StyleSheet } from "react-native";
import type { DatingMode } from "../datingRecords";

/** Opens the compatibility reading, the first step towards a meeting. */
export function CompareButton({ mode, onPress }: { mode: DatingMode; onPress: () => void }) {
  const { t } = useTranslation();
  const { role } = useTheme();
  // Chosen against the stronger accent, which the gradient reaches at its right end. The icon and
  // the title share this colour.
  const ink = inkOn(role.accentStrong);
  const title = t(mode === "business" ? "dating.connectBtn" : "dating.astroAnalysis");
  return (
    <Touchable label={title} onPress={onPress} style={styles.button}>
      <LinearGradient
        colors={[role.accent, role.accentStrong]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={[StyleSheet.absoluteFill, styles.fill]}
      />
      <Sparkles size={20} color={ink} />
      <Text kind="strong" lines={2} align="center" style={[styles.title, { color: ink }]}>
        {title}
      </Text>
    </Touchable>
  );
}

/**
 * The gradient fills the whole button, so `overflow` has to clip it to the rounded corners. The
 * radius of 28 is half of the minimum height, which makes the ends semicircles as long as the
 * title doesn't stretch the button.
 */
const styles = StyleSheet.create({
  button: {
    minHeight: 56,
    borderRadius: 28,
    overflow: "hidden",
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 10,
    paddingHorizontal: 16,
  },
  // Browsers would draw it above the text.
  fill: { zIndex: -1 },
  title: { fontSize: 14, textTransform: "uppercase", letterSpacing: 0.5, flexShrink: 1 },
});
