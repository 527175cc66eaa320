/*
 * Draws the banner at the top of the education page: a badge and a sentence on the brand's
 * gradient, with a large faint cap in the corner.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { inkOnBright, useTheme } from "core/ui/useTheme";
import { LinearGradient } from "expo-linear-gradient";
import GraduationCap from "lucide-react-native/icons/graduation-cap";
import { StyleSheet, View } from "react-native";

export function Hero() {
  const { t } = useTranslation();
  const { brand } = useTheme();
  // The gradient comes from the brand, so the ink is fixed to match it rather than taken from the
  // theme's text colours.
  const ink = { color: inkOnBright };
  return (
    <LinearGradient
      colors={[brand.colors.gradientStart, brand.colors.gradientEnd]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={styles.hero}
    >
      <View style={styles.cap}>
        <GraduationCap size={132} color={inkOnBright} strokeWidth={1.1} />
      </View>
      <View style={styles.badge}>
        <Text kind="caption" style={[styles.badgeText, ink]}>
          {t("education.hub")}
        </Text>
      </View>
      <Text kind="title" style={[styles.promise, ink]}>
        {t("education.subtitle")}
      </Text>
    </LinearGradient>
  );
}

/**
 * `cap` is out of the layout flow and sticks out by 22 at the right and 30 at the bottom;
 * `overflow: "hidden"` on `hero` cuts that off. It is rendered first, so the texts lie above it.
 */
const styles = StyleSheet.create({
  hero: { borderRadius: 24, padding: 20, gap: 10, overflow: "hidden" },
  cap: { position: "absolute", right: -22, bottom: -30, opacity: 0.16, transform: [{ rotate: "-12deg" }] },
  badge: {
    alignSelf: "flex-start",
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: 12,
    backgroundColor: "rgba(255, 255, 255, 0.45)",
  },
  badgeText: {
    fontWeight: "700",
    fontSize: 12,
    lineHeight: 16,
    letterSpacing: 0.8,
    textTransform: "uppercase",
  },
  promise: { maxWidth: 260 },
});
