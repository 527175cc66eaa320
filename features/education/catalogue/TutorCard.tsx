/*
 * Draws the card that leads to the AI tutor. It doesn't check whether the tutor is available:
 * `EducationHomeScreen` renders it once the status has loaded and says that the tutor is enabled.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Card } from "core/ui/Card";
import { IconTile } from "core/ui/IconTile";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import Brain from "lucide-react-native/icons/brain";
import ChevronRight from "lucide-react-native/icons/chevron-right";
import { StyleSheet, View } from "react-native";

/** Opens the AI tutor. */
export function TutorCard() {
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <Card onPress={() => open("AITutor")} style={styles.card}>
      <IconTile icon={Brain} size={46} />
      <View style={styles.texts}>
        <Text kind="strong">{t("education.aiTutor.ctaTitle")}</Text>
        <Text kind="caption" tone="secondary">
          {t("education.aiTutor.ctaSubtitle")}
        </Text>
      </View>
      <ChevronRight size={20} color={colors.textSecondary} />
    </Card>
  );
}

/**
 * `texts` takes the remaining width, which keeps the arrow at the right edge and makes long
 * translations wrap.
 */
const styles = StyleSheet.create({
  card: { flexDirection: "row", alignItems: "center", gap: 12, padding: 14 },
  texts: { flex: 1 },
});
