/*
 * Shows three figures for a cafe's day: revenue, number of orders and average preparation time.
 * They come ready from the server in one request, and the screen only formats them and puts them
 * on cards. Until there is data, the same header stands above the loading or error state.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Header } from "core/ui/Header";
import { Screen } from "core/ui/Screen";
import { StatCard, statGrid } from "core/ui/StatCard";
import { ReadState } from "core/ui/states";
import { Text } from "core/ui/Text";
import Clock from "lucide-react-native/icons/clock";
import DollarSign from "lucide-react-native/icons/dollar-sign";
import ShoppingBag from "lucide-react-native/icons/shopping-bag";
import { View } from "react-native";
import { cafeService } from "../../cafeService";
import { cafesKeys } from "../../cafesQueries";
import type { StaffParams } from "../../routes";
import { useRoubles } from "../../useRoubles";

/** Statistics from the server. */
export default function StaffStatsScreen({ cafeId, cafeName }: StaffParams) {
  const { t } = useTranslation();
  const format = useFormat();
  const roubles = useRoubles();
  const userId = useUserId();
  // A stale time of 0 makes the figures outdated as soon as they arrive, so a cached result
  // doesn't hold back a new request. The key contains the cafe's id, which keeps the figures of
  // two cafes apart.
  const stats = useRead({
    queryKey: [...cafesKeys.all(userId), "stats", cafeId],
    queryFn: () => cafeService.getOrderStats(cafeId),
    staleTime: 0,
  });
  const header = <Header title={t("cafe.dashboard.stats")} detail={cafeName} />;
  // Tests for data and not for an error, so figures that are still held stay on screen even if a
  // later request fails.
  if (!stats.data)
    return (
      <Screen header={header}>
        <ReadState query={stats} failedText={t("cafe.dashboard.loadError")} />
      </Screen>
    );
  // The average time is shown with the unit for minutes after it and isn't converted.
  const { todayRevenue, todayOrders, avgPrepTime } = stats.data;
  return (
    <Screen header={header} scroll>
      <Text kind="heading">{t("common.ranges.today")}</Text>
      <View style={statGrid}>
        <StatCard
          icon={DollarSign}
          tone="success"
          value={roubles(todayRevenue)}
          name={t("cafe.dashboard.todayRevenue")}
        />
        <StatCard
          icon={ShoppingBag}
          value={format.number(todayOrders)}
          name={t("cafe.dashboard.todayOrders")}
        />
        <StatCard
          icon={Clock}
          tone="secondary"
          value={`${format.number(avgPrepTime)} ${t("common.min")}`}
          name={t("cafe.dashboard.avgTime")}
        />
      </View>
    </Screen>
  );
}
