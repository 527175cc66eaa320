import { useTranslation } from "core/language/useTranslation";
import { ProgressBar } from "core/ui/ProgressBar";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import Sparkles from "lucide-react-native/icons/sparkles";
import { StyleSheet, View } from "react-native";

interface Props {
  /** The module's. */
  title: string;
  current: number;
  total: number;
}

/** Which exam this is, and how far one has come. */
export function ExamHead({ title, current, total }: Props) {
  const { t } = useTranslation();
  const { colors, inks } = useTheme();
  return (
    <View style={styles.head}>
      <View style={styles.strip}>
        <View style={[styles.badge, { backgroundColor: colors.accentSoft }]}>
          <Sparkles size={14} color={inks.accent} />
          <Text kind="caption" tone="accent" style={styles.badgeText}>
            {t("education.examTrainer")}
          </Text>
        </View>
        <Text kind="label" lines={1} style={styles.title}>
          {title || t("education.module")}
        </Text>
      </View>
      <ProgressBar progress={total > 0 ? current / total : 0} />
      <Text kind="caption" tone="secondary">
        {t("education.questionInfo", { current, total })}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { gap: 8 },
  strip: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 10 },
  badge: {
    flexDirection: "row",
    alignItems: "center",
    gap: 5,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 12,
  },
  badgeText: {
    fontWeight: "700",
    fontSize: 12,
    lineHeight: 16,
    letterSpacing: 0.6,
    textTransform: "uppercase",
  },
  title: { flexGrow: 1, flexShrink: 1, minWidth: 120 },
});
