/*
 * Lays out the wallet: the balance on top, then the sums of the month and the list of
 * transactions. The balance comes from the provider and the rest from `useWalletActivity`, so the
 * card is shown even while the history is loading or has failed. In that case `ReadState` takes
 * the place of the two lower parts, and the card gets no `stats`.
 */
import { useTranslation } from "core/language/useTranslation";
import { column } from "core/ui/column";
import { Header } from "core/ui/Header";
import { NightGround } from "core/ui/NightGround";
import { PullToRefresh } from "core/ui/PullToRefresh";
import { Screen } from "core/ui/Screen";
import { ReadState } from "core/ui/states";
import { Look } from "core/ui/useTheme";
import { ScrollView, StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { BalanceCard } from "./balance/BalanceCard";
import { MonthSums } from "./balance/MonthSums";
import { CURRENCY_CODE } from "./currency";
import { TransactionHistory } from "./history/TransactionHistory";
import { useWalletActivity } from "./useWalletActivity";
import { useWallet } from "./WalletProvider";

export default function WalletScreen() {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  // Pulling down reloads the history too, as `refreshWallet` invalidates every key that starts
  // with `[userId, "wallet"]`.
  const { refreshWallet } = useWallet();
  const activity = useWalletActivity();
  return (
    <Look value="night">
      <Screen
        header={<Header title={CURRENCY_CODE} name={t("wallet.title")} detail={t("wallet.management")} />}
        backdrop={<NightGround />}
      >
        <PullToRefresh onRefresh={refreshWallet}>
          {(scrolling) => (
            <ScrollView
              {...scrolling}
              contentContainerStyle={[styles.content, { paddingBottom: 24 + bottom }]}
            >
              <BalanceCard stats={activity.data?.stats} />
              {activity.data ? (
                <>
                  <MonthSums stats={activity.data.stats} />
                  <TransactionHistory transactions={activity.data.transactions} />
                </>
              ) : (
                <ReadState query={activity} />
              )}
            </ScrollView>
          )}
        </PullToRefresh>
      </Screen>
    </Look>
  );
}

/**
 * `flexGrow` lets short content, such as the loading state, fill the visible height. `column` is
 * spread last, so its values win over those before it.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, padding: 16, gap: 24, ...column },
});
