/*
 * Puts the month's income and expenses side by side as two equally wide cards under a common
 * heading. The totals arrive ready-made in stats; this code only formats them for the current
 * language and adds a sign and a colour.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import TrendingUp from "lucide-react-native/icons/trending-up";
import { StyleSheet, View } from "react-native";
import type { WalletStats } from "../walletService";

/** Income and expenses of this month. */
export function MonthSums({ stats }: { stats: WalletStats }) {
  const { t } = useTranslation();
  const { number } = useFormat();
  const { colors } = useTheme();
  // The sign is written in front of the formatted number, so both totals are expected as
  // magnitudes: a thisMonthOut of 200 reads "-200". The titles also serve as keys and must differ.
  const sums = [
    { title: t("wallet.income"), amount: `+${number(stats.thisMonthIn)}`, color: "#4CAF50" },
    { title: t("wallet.expense"), amount: `-${number(stats.thisMonthOut)}`, color: "#F44336" },
  ];
  return (
    <View style={styles.section}>
      <View style={styles.row}>
        <TrendingUp size={20} color={colors.warning} />
        <Text kind="heading">{t("wallet.analytics")}</Text>
        <Text kind="caption" tone="secondary" align="right" style={styles.fill}>
          {t("wallet.thisMonth")}
        </Text>
      </View>
      <View style={styles.row}>
        {sums.map(({ title, amount, color }) => (
          <Card key={title} style={styles.fill}>
            <Text kind="caption" tone="secondary" lines={1}>
              {title}
            </Text>
            <Text kind="heading" isHeading={false} lines={1} style={{ color }}>
              {amount}
            </Text>
          </Card>
        ))}
      </View>
    </View>
  );
}

/**
 * fill has two uses: it stretches the caption so that its right alignment reaches the edge, and it
 * gives both cards the same width.
 */
const styles = StyleSheet.create({
  section: { gap: 12 },
  row: { flexDirection: "row", alignItems: "center", gap: 10 },
  fill: { flex: 1 },
});
