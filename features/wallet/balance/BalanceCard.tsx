/*
 * Shows one account in large figures, with tabs to switch, and below it how both accounts add up
 * to the total. Balances come from the wallet's context, whereas the sums received and spent come
 * in as `stats` and can arrive later. `WaitingAmounts` reads the same context for frozen and
 * pending QMX and takes no space if there are none. The state here is limited to the chosen
 * account and the open dialogs, so nothing on the card changes a balance.
 */
import { useFormat } from "core/language/useFormat";
import { type TextKey, useTranslation } from "core/language/useTranslation";
import { IconButton } from "core/ui/IconButton";
import { Tabs } from "core/ui/Tabs";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { inkOnBright } from "core/ui/useTheme";
import { LinearGradient } from "expo-linear-gradient";
import type { LucideIcon } from "lucide-react-native";
import ArrowDown from "lucide-react-native/icons/arrow-down";
import ArrowUp from "lucide-react-native/icons/arrow-up";
import Info from "lucide-react-native/icons/info";
import Sparkles from "lucide-react-native/icons/sparkles";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { CURRENCY_CODE } from "../currency";
import { useWallet } from "../WalletProvider";
import type { WalletStats } from "../walletService";
import { FrozenBalanceModal } from "./FrozenBalanceModal";
import { WalletInfoModal } from "./WalletInfoModal";

type Account = "regular" | "bonus";

/**
 * Texts and dot colour of each account: `tab` for the switch, `account` for the heading of the
 * card, `part` for the box with the composition. The `Record` type makes the compiler demand an
 * entry for each `Account`.
 */
const names: Record<Account, { tab: TextKey; account: TextKey; part: TextKey; dot: string }> = {
  regular: {
    tab: "wallet.mainTab",
    account: "wallet.regularAccount",
    part: "wallet.personal",
    dot: inkOnBright,
  },
  bonus: { tab: "wallet.bonusTab", account: "wallet.bonusAccount", part: "wallet.bonuses", dot: "#1D4ED8" },
};
/**
 * Sets the order of both the tabs and the parts in the box. `as const` keeps the exact names,
 * which are needed to index `names` and `balances`.
 */
const accounts = ["regular", "bonus"] as const;

/** The user's balance in both accounts. */
export function BalanceCard({ stats }: { stats?: WalletStats }) {
  const { t } = useTranslation();
  const { number } = useFormat();
  // All three are undefined until a balance is known. They are passed to `number` as they are,
  // because a fallback of 0 would look like lost money.
  const { regularBalance, bonusBalance, totalBalance } = useWallet();
  // The choice affects the heading, the large figures, the highlighted part and the bonus warning.
  // The total and both parts stay the same.
  const [account, setAccount] = useState<Account>("regular");
  // The dialog is mounted only while this is true, so it starts afresh each time it opens.
  const [isInfoOpen, setInfoOpen] = useState(false);
  // Keyed by account name, so the large figures and the parts read the same source. With 1500
  // regular and 250.5 bonus, the bonus tab shows 250.5 in large figures, while the box still lists
  // both and a total of 1750.5.
  const balances = { regular: regularBalance, bonus: bonusBalance };
  return (
    <View style={styles.section}>
      <Tabs tabs={accounts} value={account} titleOf={(name) => t(names[name].tab)} onChange={setAccount} />
      <LinearGradient
        colors={["#F59E0B", "#D97706"]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={styles.card}
      >
        <View style={styles.row}>
          <Sparkles size={18} color={inkOnBright} />
          <Text kind="strong" style={[styles.ink, styles.fill]}>
            {t(names[account].account)}
          </Text>
          <View style={styles.badge}>
            <Text kind="caption" style={styles.ink}>
              {CURRENCY_CODE}
            </Text>
          </View>
          <IconButton
            icon={Info}
            label={t("wallet.about.title")}
            color={inkOnBright}
            onPress={() => setInfoOpen(true)}
          />
        </View>
        <View style={styles.balance}>
          <Text kind="strong" style={[styles.ink, styles.figures]}>
            {number(balances[account])}
          </Text>
          <Text kind="strong" style={styles.ink}>
            {CURRENCY_CODE}
          </Text>
        </View>

        <View style={styles.box}>
          <View style={styles.spread}>
            <Text kind="label" style={styles.ink}>
              {t("wallet.composition")}
            </Text>
            <Text kind="label" style={styles.ink}>{`${t("wallet.total")}: ${number(totalBalance)}`}</Text>
          </View>
          <View style={styles.row}>
            {accounts.map((name) => (
              <View key={name} style={[styles.part, name === account && styles.chosenPart]}>
                <View style={styles.row}>
                  <View style={[styles.dot, { backgroundColor: names[name].dot }]} />
                  <Text kind="caption" lines={1} style={[styles.ink, styles.fill]}>
                    {t(names[name].part)}
                  </Text>
                </View>
                <Text kind="strong" lines={1} style={styles.ink}>
                  {number(balances[name])}
                </Text>
              </View>
            ))}
          </View>
        </View>

        <WaitingAmounts />
        {account === "bonus" ? (
          <Text kind="caption" style={styles.ink}>
            {t("wallet.bonusWarning")}
          </Text>
        ) : null}
        <View style={[styles.row, styles.footer]}>
          <Sum icon={ArrowDown} title={t("wallet.received")} amount={stats?.totalEarned} />
          <Sum icon={ArrowUp} title={t("wallet.spent")} amount={stats?.totalSpent} />
        </View>
      </LinearGradient>
      {isInfoOpen ? <WalletInfoModal onClose={() => setInfoOpen(false)} /> : null}
    </View>
  );
}

/** The user's QMX that can't be spent now. */
function WaitingAmounts() {
  const { t } = useTranslation();
  const { number } = useFormat();
  // Without a wallet all three amounts fall back to 0, so nothing is shown until a balance is
  // known.
  const { frozenBalance = 0, frozenBonusBalance = 0, pendingBalance = 0 } = useWallet().wallet ?? {};
  const [isOpen, setOpen] = useState(false);
  // The chip shows one sum for both accounts, and the dialog gets them separately: 30 regular and
  // 20 bonus make a chip of 50.
  const frozen = frozenBalance + frozenBonusBalance;
  // This return must stay below the hooks, which React needs to run in the same order on every
  // render. With 0 frozen and 15 pending the row is shown, but with the pending chip alone.
  if (frozen + pendingBalance <= 0) return null;
  return (
    <View style={styles.chips}>
      {frozen > 0 ? (
        <Touchable onPress={() => setOpen(true)} style={styles.chip}>
          <Text kind="label" style={styles.ink}>{`🔒 ${t("wallet.frozen")}: ${number(frozen)}`}</Text>
        </Touchable>
      ) : null}
      {pendingBalance > 0 ? (
        <View style={styles.chip}>
          <Text
            kind="label"
            style={styles.ink}
          >{`⏳ ${t("wallet.pending")}: ${number(pendingBalance)}`}</Text>
        </View>
      ) : null}
      {isOpen ? (
        <FrozenBalanceModal
          regularAmount={frozenBalance}
          bonusAmount={frozenBonusBalance}
          onClose={() => setOpen(false)}
        />
      ) : null}
    </View>
  );
}

/**
 * One of the two sums in the footer. `icon` is renamed because JSX takes a lowercase tag for a
 * built-in element. `amount` is undefined until the statistics have loaded, and `number` receives
 * it like that.
 */
function Sum({ icon: Icon, title, amount }: { icon: LucideIcon; title: string; amount?: number }) {
  const { number } = useFormat();
  return (
    <View style={[styles.row, styles.fill]}>
      <View style={styles.disc}>
        <Icon size={16} color={inkOnBright} />
      </View>
      <View style={styles.fill}>
        <Text kind="caption" lines={1} style={styles.ink}>
          {title}
        </Text>
        <Text kind="strong" lines={1} style={styles.ink}>
          {number(amount)}
        </Text>
      </View>
    </View>
  );
}

/**
 * Being translucent, it adds up where views overlap: the chosen part lies on the box, so white
 * covers 1 - 0.78 × 0.78, about 39 %, there and 22 % around it. That difference marks the chosen
 * account.
 */
const veil = "rgba(255, 255, 255, 0.22)";
/**
 * The negative margin of `balance` takes back part of the card's gap, leaving 14 - 8 = 6 between
 * the heading and the figures. `flexShrink` lets a chip with a long translation narrow to the
 * card's width, and `minHeight` lets it grow when its text wraps.
 */
const styles = StyleSheet.create({
  section: { gap: 14 },
  fill: { flex: 1 },
  ink: { color: inkOnBright },
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  spread: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", columnGap: 12 },
  card: { borderRadius: 24, padding: 18, gap: 14 },
  balance: { flexDirection: "row", alignItems: "baseline", flexWrap: "wrap", gap: 8, marginTop: -8 },
  figures: { fontSize: 40, lineHeight: 48 },
  badge: { backgroundColor: veil, borderRadius: 8, paddingHorizontal: 8, paddingVertical: 2 },
  box: { backgroundColor: veil, borderRadius: 16, padding: 12, gap: 8 },
  part: { flex: 1, padding: 8, borderRadius: 12 },
  chosenPart: { backgroundColor: veil },
  dot: { width: 8, height: 8, borderRadius: 4 },
  chips: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  chip: {
    minHeight: 44,
    flexShrink: 1,
    justifyContent: "center",
    paddingHorizontal: 14,
    borderRadius: 22,
    backgroundColor: veil,
  },
  footer: { borderTopWidth: 1, borderTopColor: "rgba(42, 26, 8, 0.2)", paddingTop: 14 },
  disc: {
    width: 30,
    height: 30,
    borderRadius: 15,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: veil,
  },
});
