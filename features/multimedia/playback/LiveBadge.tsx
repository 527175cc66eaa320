/*
 * Draws a white dot and a translated word on a red pill that lies over other content.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";

/** Badge for live streams. */
export function LiveBadge({ style }: { style: StyleProp<ViewStyle> }) {
  const { t } = useTranslation();
  return (
    <View style={[styles.badge, style]}>
      <View style={styles.dot} />
      <Text kind="label" style={styles.words}>
        {t("multimedia.live")}
      </Text>
    </View>
  );
}

/**
 * The badge is taken out of the layout, so the caller's `style` has to supply its position. It
 * ignores touches, which therefore reach whatever lies below it.
 */
const styles = StyleSheet.create({
  badge: {
    position: "absolute",
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: 2,
    borderRadius: 16,
    backgroundColor: "#DC2626",
    pointerEvents: "none",
  },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: "#FFFFFF" },
  words: { color: "#FFFFFF", letterSpacing: 1 },
});
