/*
 * Reads the wallet and shows its total, with the bonus and the pending amount added when they are
 * above zero. The whole row is one touch target that leads to the wallet screen. Amounts are
 * formatted for the user's language before they are put into the translated texts.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { IconTile } from "core/ui/IconTile";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useLargeFont } from "core/ui/useLargeFont";
import { useTheme } from "core/ui/useTheme";
import { CURRENCY_CODE, useWallet } from "features/wallet";
import ChevronRight from "lucide-react-native/icons/chevron-right";
import Wallet from "lucide-react-native/icons/wallet";
import { StyleSheet, View } from "react-native";

/** Shows the balance and opens the wallet. */
export function WalletRow() {
  const { t } = useTranslation();
  const { number } = useFormat();
  const { colors } = useTheme();
  // `bonusBalance` may be undefined, and the default lets it be compared and formatted as a
  // number.
  const { wallet, loading, totalBalance, bonusBalance = 0 } = useWallet();
  const label = t("settings.appScreen.wallet.availableTotal");
  // The dots appear just during the first load. When a loaded wallet is refreshed, `wallet` is
  // still set, so the old total stays instead of flickering.
  const total = `${loading && !wallet ? "..." : number(totalBalance)} ${CURRENCY_CODE}`;
  // Counts as 0 until there is a wallet, which hides the pending line.
  const pending = wallet?.pendingBalance ?? 0;
  // With a large font the icon tile is left out, so the texts get its width. `useLargeFont` is
  // called inside the markup but on every render, as the order of hooks requires; don't move it
  // into a conditional part.
  return (
    <Touchable onPress={() => open("Wallet")} style={styles.row}>
      {useLargeFont() ? null : <IconTile icon={Wallet} />}
      <View style={styles.texts}>
        <Text kind="caption" tone="secondary">
          {label}
        </Text>
        <View style={styles.balance}>
          <Text kind="heading" isHeading={false}>
            {total}
          </Text>
          {bonusBalance > 0 ? (
            <View style={[styles.bonus, { backgroundColor: colors.accentSoft }]}>
              <Text kind="caption" tone="accent">
                {t("wallet.bonusShort", { amount: number(bonusBalance) })}
              </Text>
            </View>
          ) : null}
        </View>
        {pending > 0 ? (
          <Text kind="caption" tone="warning">
            {t("settings.appScreen.wallet.pendingAmount", { amount: `+${number(pending)}` })}
          </Text>
        ) : null}
        <Text kind="caption" tone="secondary">
          {t("settings.currencyLegalHint")}
        </Text>
      </View>
      <ChevronRight size={20} color={colors.textSecondary} />
    </Touchable>
  );
}

/**
 * `flexWrap` lets the bonus badge drop below the total when both don't fit on one line.
 */
const styles = StyleSheet.create({
  row: { paddingVertical: 8, flexDirection: "row", alignItems: "center", gap: 14 },
  texts: { flex: 1, gap: 1 },
  balance: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 8 },
  bonus: { borderRadius: 10, paddingHorizontal: 8, paddingVertical: 1 },
});
