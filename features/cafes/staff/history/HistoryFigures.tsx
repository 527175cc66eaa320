/*
 * Shows the number of matching orders and their revenue, both read from the one page passed in.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { StatCard, statGrid } from "core/ui/StatCard";
import Banknote from "lucide-react-native/icons/banknote";
import ReceiptText from "lucide-react-native/icons/receipt-text";
import { View } from "react-native";
import type { CafeOrdersPage } from "../../cafeRecords";
import { useRoubles } from "../../useRoubles";

/** Totals of all orders that match the filter, not only the loaded ones. */
export function HistoryFigures({ page }: { page?: CafeOrdersPage }) {
  // The page is missing until the first read succeeds, and both cards then format an absent
  // number. Revenue is compared with undefined because a plain truth test would treat a revenue of
  // 0 as missing.
  const { t } = useTranslation();
  const format = useFormat();
  const roubles = useRoubles();
  return (
    <View style={statGrid}>
      <StatCard
        icon={ReceiptText}
        value={format.number(page?.total)}
        name={t("cafe.staff.history.stats.count")}
      />
      <StatCard
        icon={Banknote}
        tone="success"
        value={page?.revenue === undefined ? format.number() : roubles(page.revenue)}
        name={t("cafe.staff.history.stats.revenue")}
      />
    </View>
  );
}
