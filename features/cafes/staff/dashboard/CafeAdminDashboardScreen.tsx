/*
 * Resolves which cafe to show, loads its record and order statistics as a single query result, and
 * hands them to four blocks that do no loading themselves. The render tells three outcomes apart:
 * an object shows the blocks, null shows the "not found" message, and undefined is left to
 * ReadState. The same pendingOrders number goes to Figures, OpenBoard and Tools, so the three
 * agree on screen.
 */
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { column } from "core/ui/column";
import { PullToRefresh } from "core/ui/PullToRefresh";
import { Screen } from "core/ui/Screen";
import { Empty, ReadState } from "core/ui/states";
import Store from "lucide-react-native/icons/store";
import { ScrollView, StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { cafeService } from "../../cafeService";
import { cafesKeys } from "../../cafesQueries";
import { CafeCard } from "./CafeCard";
import { Figures } from "./Figures";
import { OpenBoard } from "./OpenBoard";
import { Tools } from "./Tools";

/** A cafe owner's dashboard: figures of the day and links to all tools. */
export default function CafeAdminDashboardScreen({ cafeId }: { cafeId?: number }) {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const userId = useUserId();
  // The key holds the id as passed in, so a dashboard opened without an id has its own cache entry
  // under undefined.
  const dashboard = useRead({
    queryKey: [...cafesKeys.all(userId), "dashboard", cafeId],
    queryFn: () => readDashboard(cafeId),
    staleTime: 0,
  });
  const { data } = dashboard;
  return (
    <Screen title={t("cafe.dashboard.title")}>
      {data ? (
        <PullToRefresh onRefresh={dashboard.refetch}>
          {(scrolling) => (
            <ScrollView
              {...scrolling}
              contentContainerStyle={[styles.content, { paddingBottom: 24 + bottom }]}
            >
              <CafeCard cafe={data.cafe} />
              <Figures stats={data.stats} />
              <OpenBoard cafe={data.cafe} orders={data.stats.pendingOrders} />
              <Tools cafe={data.cafe} orders={data.stats.pendingOrders} />
            </ScrollView>
          )}
        </PullToRefresh>
      ) : data === null ? (
        <Empty icon={Store} title={t("cafe.dashboard.notFound")} />
      ) : (
        <ReadState query={dashboard} failedText={t("cafe.dashboard.loadError")} />
      )}
    </Screen>
  );
}

/** Null if the user has no cafe. */
async function readDashboard(wanted?: number) {
  // With wanted 7 the lookup of the user's own cafe is skipped. An id of 0 gets past ?? but ends
  // at the falsy check as null.
  const cafeId = wanted ?? (await cafeService.getMyCafe())?.id;
  if (!cafeId) return null;
  // The two requests run side by side, and a failure of either one fails the whole read.
  const [cafe, stats] = await Promise.all([cafeService.getCafe(cafeId), cafeService.getOrderStats(cafeId)]);
  return { cafe, stats };
}

const styles = StyleSheet.create({
  content: {
    paddingHorizontal: 16,
    paddingTop: 8,
    gap: 14,
    ...column,
  },
});
