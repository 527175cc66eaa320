/*
 * Turns the statistics it receives into a grid of four cards. It neither loads nor computes
 * anything: counts pass through the number format, the revenue through useRoubles, and each card
 * adds a translated name.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { StatCard, statGrid } from "core/ui/StatCard";
import Banknote from "lucide-react-native/icons/banknote";
import Clock from "lucide-react-native/icons/clock";
import Hourglass from "lucide-react-native/icons/hourglass";
import ReceiptText from "lucide-react-native/icons/receipt-text";
import { View } from "react-native";
import type { CafeOrderStats } from "../../cafeRecords";
import { useRoubles } from "../../useRoubles";

/** Key figures of the day. */
export function Figures({ stats }: { stats: CafeOrderStats }) {
  const { t } = useTranslation();
  const format = useFormat();
  const roubles = useRoubles();
  // An avgPrepTime of 12 is shown as "~12" followed by the translated unit, which marks it as an
  // estimate. The field pendingOrders appears under the activeOrders text, so both words mean the
  // same number here.
  const { todayOrders, todayRevenue, avgPrepTime, pendingOrders } = stats;
  return (
    <View style={statGrid}>
      <StatCard
        icon={ReceiptText}
        value={format.number(todayOrders)}
        name={t("cafe.dashboard.todayOrders")}
      />
      <StatCard
        icon={Banknote}
        tone="success"
        value={roubles(todayRevenue)}
        name={t("cafe.dashboard.todayRevenue")}
      />
      <StatCard
        icon={Clock}
        tone="warning"
        value={`~${format.number(avgPrepTime)} ${t("common.min")}`}
        name={t("cafe.dashboard.avgTime")}
      />
      <StatCard
        icon={Hourglass}
        value={format.number(pendingOrders)}
        name={t("cafe.dashboard.activeOrders")}
      />
    </View>
  );
}
