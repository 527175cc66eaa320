/*
 * Lists a cafe's closed orders page by page, with a filter by outcome and totals above the list.
 * The chosen filter drives both the query key and the requested status, so a change of chip leads
 * to a different paged result. The totals come from the first page and the list from all loaded
 * pages, joined in order.
 */
import { useTranslation } from "core/language/useTranslation";
import { countedPages, useReadPages } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { ChipRow } from "core/ui/ChipRow";
import { column } from "core/ui/column";
import { Header } from "core/ui/Header";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import { Empty } from "core/ui/states";
import CalendarDays from "lucide-react-native/icons/calendar-days";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { cafeService } from "../../cafeService";
import { cafesKeys } from "../../cafesQueries";
import type { StaffParams } from "../../routes";
import { HistoryFigures } from "./HistoryFigures";
import { PastOrderCard } from "./PastOrderCard";

/**
 * The literal types make Filter a union of these three words. Each word also ends a translation
 * key, so a new filter needs a text of its own.
 */
const filters = ["all", "completed", "cancelled"] as const;
type Filter = (typeof filters)[number];

/** Finished and cancelled orders. */
export default function StaffOrderHistoryScreen({ cafeId, cafeName }: StaffParams) {
  const { t } = useTranslation();
  const userId = useUserId();
  const [filter, setFilter] = useState<Filter>("all");
  // "all" is a word of this screen and is sent as both statuses joined by a comma.
  const status = filter === "all" ? "completed,cancelled" : filter;
  // With the filter in the key, each filter keeps its own pages, and orders of different filters
  // never mix in one list.
  const history = useReadPages({
    queryKey: [...cafesKeys.all(userId), "history", cafeId, filter],
    queryFn: ({ pageParam }) => cafeService.getCafeOrders(cafeId, { status, page: pageParam }),
    ...countedPages,
  });
  // With pages of 20 and 5 orders the list gets 25, while the totals still come from page 0.
  const pages = history.data?.pages;
  return (
    <Screen
      header={
        <Header
          title={cafeName}
          name={t("cafe.staff.history.title")}
          detail={t("cafe.staff.history.title")}
        />
      }
    >
      <View style={styles.top}>
        <HistoryFigures page={pages?.[0]} />
        <ChipRow
          solid
          options={filters.map((value) => ({ value, title: t(`cafe.staff.history.filters.${value}`) }))}
          value={filter}
          onChange={setFilter}
        />
      </View>
      <PagedList
        query={history}
        items={pages?.flatMap(({ orders }) => orders)}
        renderItem={(order) => <PastOrderCard order={order} />}
        failedText={t("cafe.staff.history.loadError")}
        empty={
          <Empty
            icon={CalendarDays}
            title={t("cafe.staff.history.empty")}
            body={t("cafe.staff.history.emptyDesc")}
          />
        }
      />
    </Screen>
  );
}

const styles = StyleSheet.create({ top: { ...column, paddingHorizontal: 16, paddingVertical: 8, gap: 12 } });
