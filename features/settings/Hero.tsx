/*
 * Shows a static icon beside a translated title and subtitle, coloured by the theme.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import Sparkles from "lucide-react-native/icons/sparkles";
import { StyleSheet, View } from "react-native";

/** Headline of the settings. Not styled as a button, as it isn't one. */
export function Hero() {
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <View style={styles.hero}>
      <Sparkles size={28} color={colors.accent} />
      <View style={styles.texts}>
        <Text kind="title">{t("settings.appScreen.hero.title")}</Text>
        <Text kind="caption" tone="secondary">
          {t("settings.appScreen.hero.subtitle")}
        </Text>
      </View>
    </View>
  );
}

/**
 * `flex: 1` gives the texts the width left beside the icon, so a long translation wraps instead of
 * running off the row.
 */
const styles = StyleSheet.create({
  hero: { flexDirection: "row", alignItems: "center", gap: 14, paddingHorizontal: 4 },
  texts: { flex: 1, gap: 2 },
});
