/*
 * Shows the amount, the optional tip, the total and the balance that can be spent. All figures
 * come ready from useGift, and ticking the tip goes back through change, which recalculates the
 * total.
 */
import { useTranslation } from "core/language/useTranslation";
import { CheckRow } from "core/ui/CheckRow";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import { gold, green } from "../SevaScreen";
import type { GiftForm } from "./useGift";

/** Total cost and balance, in the same format as on the button. */
export function Summary({ gift }: { gift: GiftForm }) {
  const { t, language } = useTranslation();
  const { colors } = useTheme();
  // The colour of the balance follows isCovered and not a comparison made here, so it agrees with
  // the state of the donate button.
  const { choices, change, amount, tip, total, balance, isCovered } = gift;
  // A dash stands for a balance that isn't known yet, which differs from a balance of 0. Otherwise
  // only the decimal sign is adapted, without grouping digits: 1250.5 becomes "1250,5" in Russian
  // and stays "1250.5" in other languages.
  const funds = balance === undefined ? "—" : String(balance).replace(".", language === "ru" ? "," : ".");
  return (
    <View>
      <View style={[styles.box, { backgroundColor: colors.surface, borderColor: colors.border }]}>
        <View style={styles.line}>
          <Text tone="secondary">{t("charity.donate.donation")}</Text>
          <Text>{`${amount} QMX`}</Text>
        </View>
        <CheckRow
          title={t("charity.donate.supportPlatform", { tip })}
          value={choices.includeTips}
          onChange={(includeTips) => change({ includeTips })}
        />
        <View style={[styles.line, styles.total, { borderColor: colors.border }]}>
          <Text kind="strong">{t("charity.donate.total")}</Text>
          <Text kind="strong" style={styles.sum}>{`${total} QMX`}</Text>
        </View>
      </View>
      <Text kind="label" style={[styles.balance, { color: isCovered ? green : "#FF6B6B" }]}>
        {`${t("charity.donate.balance")} ${funds} QMX`}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { borderRadius: 16, borderWidth: 1, paddingHorizontal: 14, paddingVertical: 10, gap: 4 },
  line: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", columnGap: 12 },
  total: { borderTopWidth: 1, paddingTop: 8 },
  sum: { color: gold },
  balance: { marginTop: 8 },
});
