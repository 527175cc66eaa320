/*
 * Holds the fixed parts of the invitation screen: a golden banner and a card with numbered steps.
 * Both take no props and read no data besides translations, so they look the same for each user.
 * They share the gold gradient and the ink that goes with it.
 */
import { type TextKey, useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { inkOnBright } from "core/ui/useTheme";
import { LinearGradient } from "expo-linear-gradient";
import Gift from "lucide-react-native/icons/gift";
import { StyleSheet, View } from "react-native";

/**
 * Typed as a fixed pair by "as const", not as a list of unknown length.
 */
const gold = ["#F59E0B", "#D97706"] as const;

/**
 * The gradient runs from the top left to the bottom right corner. Its colours do not follow the
 * theme, so the texts and the icon set their own ink instead of taking the theme's.
 */
export function Hero() {
  const { t } = useTranslation();
  return (
    <LinearGradient colors={gold} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.hero}>
      <View style={styles.disc}>
        <Gift size={30} color={inkOnBright} />
      </View>
      <View style={styles.words}>
        <Text kind="title" style={styles.ink}>
          {t("referralScreen.heroTitle")}
        </Text>
        <Text kind="label" style={styles.ink}>
          {t("referralScreen.heroSubtitle")}
        </Text>
      </View>
    </LinearGradient>
  );
}

/**
 * The order here gives the printed numbers, as index 0 becomes 1. Each key also serves as the
 * React key of its row, so it must not occur twice.
 */
const steps: TextKey[] = [
  "referralScreen.steps.one",
  "referralScreen.steps.two",
  "referralScreen.steps.three",
];

export function HowItWorks() {
  const { t } = useTranslation();
  return (
    <Card style={styles.steps}>
      <Text kind="heading">{t("referralScreen.howItWorksTitle")}</Text>
      {steps.map((step, index) => (
        <View key={step} style={styles.step}>
          <LinearGradient colors={gold} style={styles.number}>
            <Text kind="label" style={styles.ink}>
              {index + 1}
            </Text>
          </LinearGradient>
          <Text style={styles.words}>{t(step)}</Text>
        </View>
      ))}
    </Card>
  );
}

/**
 * The radius of the disc and of the numbers is half their side, which makes them round. "words"
 * takes the remaining width in both components, so long translations wrap.
 */
const styles = StyleSheet.create({
  hero: { flexDirection: "row", alignItems: "center", gap: 14, borderRadius: 24, padding: 18 },
  disc: {
    width: 56,
    height: 56,
    borderRadius: 28,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "rgba(255, 255, 255, 0.25)",
  },
  words: { flex: 1, gap: 2 },
  ink: { color: inkOnBright },
  steps: { gap: 14 },
  step: { flexDirection: "row", alignItems: "center", gap: 12 },
  number: { width: 30, height: 30, borderRadius: 15, alignItems: "center", justifyContent: "center" },
});
