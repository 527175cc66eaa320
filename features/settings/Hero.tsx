import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { inkOnBright, useTheme } from "core/ui/useTheme";
import { LinearGradient } from "expo-linear-gradient";
import Sparkles from "lucide-react-native/icons/sparkles";
import { StyleSheet, View } from "react-native";

export function Hero() {
  const { t } = useTranslation();
  const { gradientStart, gradientEnd } = useTheme().brand.colors;
  return (
    <LinearGradient
      colors={[gradientStart, gradientEnd]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={styles.hero}
    >
      <Sparkles size={28} color={inkOnBright} />
      <View style={styles.texts}>
        <Text kind="title" style={styles.ink}>
          {t("settings.appScreen.hero.title")}
        </Text>
        <Text kind="caption" style={styles.ink}>
          {t("settings.appScreen.hero.subtitle")}
        </Text>
      </View>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  hero: {
    borderRadius: 18,
    paddingHorizontal: 18,
    paddingVertical: 14,
    flexDirection: "row",
    alignItems: "center",
    gap: 14,
  },
  texts: { flex: 1, gap: 2 },
  ink: { color: inkOnBright },
});
