/*
 * Explains the currency in a sheet: a description, a group of uses, a group of limitations and a
 * hint about the history. The content is fixed apart from the language, so the component needs
 * nothing but onClose, which the sheet and its footer button share. ExplainedLine draws the
 * entries of both groups, and isLimit is what sets the second group apart.
 */
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { Sheet } from "core/ui/Sheet";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import Clock from "lucide-react-native/icons/clock";
import Sparkles from "lucide-react-native/icons/sparkles";
import { StyleSheet, View } from "react-native";
import { ExplainedLine } from "./ExplainedLine";

/** Explains QMX, and the difference between regular and bonus ones. Mount it only while it is open. */
export function WalletInfoModal({ onClose }: { onClose: () => void }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  // The button goes in through footer instead of following the text, which leaves its placement to
  // Sheet. Entries under the limits heading need isLimit, or they would carry the same check mark
  // as the uses.
  return (
    <Sheet
      title={t("wallet.about.title")}
      icon={Sparkles}
      onClose={onClose}
      footer={<Button title={t("wallet.about.cta")} onPress={onClose} />}
    >
      <Card>
        <Text align="center" style={styles.description}>
          {t("wallet.about.description")}
        </Text>
      </Card>
      <Heading title={t("wallet.about.understanding")} />
      <ExplainedLine text={t("wallet.about.regularAccess")} />
      <ExplainedLine text={t("wallet.about.bonusRules")} />
      <ExplainedLine text={t("wallet.about.historySplit")} />
      <Heading title={t("wallet.about.limits")} />
      <ExplainedLine text={t("wallet.about.bonusOnly")} isLimit />
      <ExplainedLine text={t("wallet.about.perFeatureLimit")} isLimit />
      <View style={styles.hint}>
        <Clock size={20} color={colors.warning} />
        <View style={styles.words}>
          <Text kind="strong">{t("wallet.about.historyTitle")}</Text>
          <Text kind="label" tone="secondary">
            {t("wallet.about.historyHint")}
          </Text>
        </View>
      </View>
    </Sheet>
  );
}

/**
 * Group title inside the sheet. The capitals come from the style, so translations can keep their
 * normal spelling.
 */
function Heading({ title }: { title: string }) {
  return (
    <Text kind="label" tone="secondary" style={styles.heading}>
      {title}
    </Text>
  );
}

/**
 * words takes the width beside the clock, so the hint wraps within its tinted box.
 */
const styles = StyleSheet.create({
  description: { fontStyle: "italic" },
  heading: { textTransform: "uppercase", letterSpacing: 0.6, marginTop: 8 },
  hint: {
    flexDirection: "row",
    gap: 10,
    padding: 14,
    borderRadius: 16,
    backgroundColor: "rgba(245, 158, 11, 0.14)",
    marginTop: 4,
  },
  words: { flex: 1, gap: 2 },
});
