/*
 * Shows a reserved sum as one total, then split into its regular and bonus share, followed by a
 * short explanation. The caller passes both amounts and the total is added up here, so headline
 * and breakdown cannot disagree. Nothing is fetched or kept in state. The dialog frame and the
 * bottom button share the same onClose, and the caller has to unmount the dialog in response.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { fontStyle } from "core/theme/fonts";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { DialogCard } from "core/ui/DialogCard";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import Lock from "lucide-react-native/icons/lock";
import { ScrollView, StyleSheet, View } from "react-native";
import { ExplainedLine } from "./ExplainedLine";

interface Props {
  regularAmount: number;
  bonusAmount: number;
  onClose: () => void;
}

/** Explains the reserved amounts. Mount it only while it is open. */
export function FrozenBalanceModal({ regularAmount, bonusAmount, onClose }: Props) {
  const { t } = useTranslation();
  const { amount } = useFormat();
  const { colors } = useTheme();
  // The titles double as React keys below, so the two translations must differ in every language.
  // With 300 regular and 50 bonus the rows show those values and the headline shows 350; a zero
  // share still gets its row.
  const parts = [
    { title: t("wallet.reserved.regular"), value: regularAmount },
    { title: t("wallet.reserved.bonus"), value: bonusAmount },
  ];
  const icon = (
    <View style={styles.icon}>
      <Lock size={26} color={colors.danger} />
    </View>
  );
  return (
    <DialogCard title={t("wallet.reserved.title")} icon={icon} onClose={onClose}>
      <Text align="center" style={[styles.total, { color: colors.danger }]}>
        {amount(regularAmount + bonusAmount)}
      </Text>
      <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
        <Card>
          {parts.map(({ title, value }) => (
            <View key={title} style={styles.part}>
              <Text tone="secondary">{title}</Text>
              <Text kind="strong">{amount(value)}</Text>
            </View>
          ))}
        </Card>
        <Text kind="label" tone="secondary" align="center">
          {t("wallet.reserved.description")}
        </Text>
        <ExplainedLine text={t("wallet.reserved.confirmed")} />
        <ExplainedLine text={t("wallet.reserved.cancelled")} />
      </ScrollView>
      <Button kind="secondary" title={t("wallet.reserved.close")} onPress={onClose} />
    </DialogCard>
  );
}

/**
 * The scroll area may shrink but not grow: a short text leaves the dialog compact, while a long
 * one scrolls between the total and the close button, which stay in view.
 */
const styles = StyleSheet.create({
  icon: {
    alignSelf: "center",
    width: 56,
    height: 56,
    borderRadius: 28,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "rgba(239, 68, 68, 0.15)",
  },
  total: { ...fontStyle("Cinzel", 700), fontSize: 30, lineHeight: 38 },
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { gap: 12 },
  part: { flexDirection: "row", justifyContent: "space-between", gap: 12 },
});
