/*
 * Shows the outcome of an evaluated exam: a symbol, a headline, the score, a short message, a
 * badge and a button that leads back. `passed` alone selects between the two sets of texts, icons
 * and colours; the score is only displayed and never compared with a threshold here.
 */
import { useTranslation } from "core/language/useTranslation";
import { goBack } from "core/navigation/open";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import CircleCheck from "lucide-react-native/icons/circle-check";
import CircleX from "lucide-react-native/icons/circle-x";
import { StyleSheet, View } from "react-native";
import type { ExamResult } from "../educationRecords";

/** Result of an exam. */
export function Verdict({ result: { passed, score, total_points } }: { result: ExamResult }) {
  const { t } = useTranslation();
  const { inks } = useTheme();
  // Used both as the `tone` of the badge's text and as the key into `inks` for its border and
  // icon, so the three stay in one colour. A new tone has to exist in both places.
  const tone = passed ? "success" : "danger";
  // The capital letter matters: JSX treats a lowercase tag as a built-in element, not as a
  // variable that holds a component.
  const Icon = passed ? CircleCheck : CircleX;
  return (
    <Card style={styles.card}>
      <Text style={styles.symbol}>{passed ? "🎉" : "📖"}</Text>
      <Text kind="display" isHeading align="center">
        {t(passed ? "education.congrats" : "education.tryAgain")}
      </Text>
      <Text kind="heading" isHeading={false} align="center">
        {`${t("education.yourResult")}: ${score} / ${total_points}`}
      </Text>
      <Text tone="secondary" align="center">
        {t(passed ? "education.passedMsg" : "education.failedMsg")}
      </Text>
      <View style={[styles.badge, { borderColor: inks[tone] }]}>
        <Icon size={18} color={inks[tone]} />
        <Text kind="label" tone={tone} style={styles.badgeText}>
          {t(passed ? "education.testPassed" : "education.attemptNeeded")}
        </Text>
      </View>
      <Button title={t("education.backToCourse")} onPress={goBack} style={styles.button} />
    </Card>
  );
}

/**
 * `flexShrink` lets a long translation wrap inside the badge instead of pushing past its edge. The
 * card centres its children, so the button needs `stretch` to get the full width.
 */
const styles = StyleSheet.create({
  card: { alignItems: "center", gap: 12, paddingHorizontal: 20, paddingVertical: 28 },
  symbol: { fontSize: 64, lineHeight: 80 },
  badge: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 18,
    borderWidth: 1.5,
  },
  badgeText: { flexShrink: 1 },
  button: { alignSelf: "stretch", marginTop: 12 },
});
