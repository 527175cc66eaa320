/*
 * Shows both balances side by side and, below them, three figures taken from the bootstrap data.
 * While that data isn't fresh, the balances are withheld but the figures are shown as they are.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { StyleSheet, View } from "react-native";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoFigures } from "../kit/ZevoFigures";
import { ZevoText } from "../kit/ZevoText";
import type { ZevoBootstrap } from "../records/bootstrap";

interface Props {
  bootstrap: ZevoBootstrap;
  /** Balances are hidden until then, because they may have changed elsewhere. */
  isFresh: boolean;
}

/** The player's balances, with streak, items and rewards. */
export function Purse({ bootstrap, isFresh }: Props) {
  const { t } = useTranslation();
  const { number } = useFormat();
  const { bonusBalance, realBalance, activeStreak, ownedItems, recentRewards } = bootstrap;
  // Keyed by currency, so that the loop below can use one name for the label, the React key and
  // the sum. The loop sets the order, with "real" first.
  const balances = { real: realBalance, bonus: bonusBalance };
  // The last two are the lengths of the lists, so they count the entries that the bootstrap data
  // contains.
  const figures = [
    { label: t("portal.zevo.home.streakLabel"), value: activeStreak },
    { label: t("portal.zevo.store.inventoryLabel"), value: ownedItems.length },
    { label: t("portal.zevo.store.recentRewardsLabel"), value: recentRewards.length },
  ];
  return (
    <ZevoCard tone="gold">
      <View style={styles.row}>
        {(["real", "bonus"] as const).map((currency) => (
          <View key={currency} style={styles.balance}>
            <ZevoText kind="caption" quiet>
              {t(`portal.zevo.economy.${currency}`)}
            </ZevoText>
            <ZevoText kind="strong" style={styles.sum}>
              {number(isFresh ? balances[currency] : undefined)}
            </ZevoText>
          </View>
        ))}
      </View>
      <ZevoFigures tone="light" figures={figures} />
    </ZevoCard>
  );
}

/**
 * With a basis of 40%, two balances share a row and grow to fill it. They wrap if their content
 * needs more space.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "flex-end", gap: 12 },
  balance: { flexGrow: 1, flexBasis: "40%", gap: 2 },
  sum: { fontSize: 26, lineHeight: 32 },
});
