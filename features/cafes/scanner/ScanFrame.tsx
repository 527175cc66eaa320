/*
 * Draws a square with four accented corners and, inside it, either a thin line or a veil with a
 * spinner. `isHeld` picks between the two; the corners stay in both cases.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from "react-native";

/** Frame that shows where to hold the code, and whether one is being looked up. */
export function ScanFrame({ isHeld }: { isHeld: boolean }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  // The smaller limit wins, so the frame stays square: a window of 400 by 800 gives min(300, 360)
  // = 300, one of 800 by 400 gives min(600, 180) = 180.
  const { width, height } = useWindowDimensions();
  // Leaves room for the texts below in low windows.
  const size = Math.min(width * 0.75, height * 0.45);
  return (
    <View style={[styles.frame, { width: size, height: size }]}>
      {corners.map((corner, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: fixed list
        <View key={index} style={[styles.corner, corner, { borderColor: colors.accent }]} />
      ))}
      {isHeld ? (
        <View style={styles.veil} accessibilityLiveRegion="polite">
          <ActivityIndicator size="large" color={colors.accent} />
          <Text kind="strong">{t("cafe.qr.processing")}</Text>
        </View>
      ) : (
        <View style={[styles.line, { backgroundColor: colors.accent }]} />
      )}
    </View>
  );
}

/**
 * Shared by the corners and the veil. They must be declared above `corners` and `styles`, which
 * read them as soon as the module loads.
 */
const [length, thickness, radius] = [40, 4, 18];
/**
 * A corner is a small box with borders on its two outer sides and a radius where they meet. The
 * remaining sides have no border, which leaves an open bracket.
 */
const corners = [
  { top: 0, left: 0, borderTopWidth: thickness, borderLeftWidth: thickness, borderTopLeftRadius: radius },
  { top: 0, right: 0, borderTopWidth: thickness, borderRightWidth: thickness, borderTopRightRadius: radius },
  {
    bottom: 0,
    left: 0,
    borderBottomWidth: thickness,
    borderLeftWidth: thickness,
    borderBottomLeftRadius: radius,
  },
  {
    bottom: 0,
    right: 0,
    borderBottomWidth: thickness,
    borderRightWidth: thickness,
    borderBottomRightRadius: radius,
  },
];

/**
 * The corners and the veil are positioned absolutely, so the line is the one child in the flow and
 * `justifyContent` puts it at half the height.
 */
const styles = StyleSheet.create({
  frame: { justifyContent: "center" },
  corner: { position: "absolute", width: length, height: length },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    gap: 14,
    borderRadius: radius,
    backgroundColor: "rgba(0, 0, 0, 0.6)",
  },
  line: { height: 2, marginHorizontal: "10%" },
});
