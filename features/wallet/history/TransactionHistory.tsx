/*
 * Lists the given transactions with a switch between all and bonus ones, and opens a receipt for
 * the one that is tapped. Two independent pieces of state drive it: the filter and the opened
 * transaction. The list is derived from the props on each render, so new transactions show up
 * without any syncing, in the order the caller chose.
 */
import { useTranslation } from "core/language/useTranslation";
import { Chip } from "core/ui/Chip";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import History from "lucide-react-native/icons/history";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { isBonusTransaction } from "../transactions";
import type { WalletTransaction } from "../walletService";
import { ReceiptModal } from "./ReceiptModal";
import { TransactionRow } from "./TransactionRow";

export function TransactionHistory({ transactions }: { transactions: WalletTransaction[] }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const [isBonusOnly, setBonusOnly] = useState(false);
  // Holds the transaction itself and not its position, so an open receipt survives a change of the
  // list. Undefined means closed; ReceiptModal is then unmounted, and its saved mark starts afresh
  // next time.
  const [opened, setOpened] = useState<WalletTransaction>();
  // Both the rows and the empty notice depend on this list, so a wallet without bonus entries gets
  // its own message under that filter.
  const shown = isBonusOnly ? transactions.filter(isBonusTransaction) : transactions;
  return (
    <View style={styles.section}>
      <View style={styles.top}>
        <History size={20} color={colors.warning} />
        <Text kind="heading">{t("wallet.history")}</Text>
      </View>
      <View style={styles.top}>
        <Chip title={t("wallet.all")} selected={!isBonusOnly} onPress={() => setBonusOnly(false)} />
        <Chip title={t("wallet.bonusOnly")} selected={isBonusOnly} onPress={() => setBonusOnly(true)} />
      </View>
      {shown.map((transaction) => (
        <TransactionRow
          key={transaction.id}
          transaction={transaction}
          onPress={() => setOpened(transaction)}
        />
      ))}
      {shown.length === 0 ? (
        <View style={[styles.empty, { borderColor: colors.border }]}>
          <History size={32} color={colors.textSecondary} opacity={0.5} />
          <Text tone="secondary" align="center">
            {t(isBonusOnly ? "wallet.emptyBonusHistory" : "wallet.emptyHistory")}
          </Text>
        </View>
      ) : null}
      {opened ? <ReceiptModal transaction={opened} onClose={() => setOpened(undefined)} /> : null}
    </View>
  );
}

/**
 * top serves the heading and the filter chips alike.
 */
const styles = StyleSheet.create({
  section: { gap: 12 },
  top: { flexDirection: "row", alignItems: "center", gap: 10 },
  empty: {
    borderWidth: 1,
    borderStyle: "dashed",
    borderRadius: 18,
    padding: 28,
    gap: 10,
    alignItems: "center",
  },
});
