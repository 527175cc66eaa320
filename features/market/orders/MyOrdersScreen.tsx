/*
 * Lists the user's orders page by page, with a row of status chips above them. The chosen chip is
 * kept in the screen's state and goes into the query, so the filtering is done by the request and
 * not on the loaded orders. Pressing an order opens its details, and an empty list offers the way
 * to the market.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { usePolling } from "core/query/usePolling";
import { useReadPages } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { ChipRow } from "core/ui/ChipRow";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import { StaleNote } from "core/ui/StaleNote";
import { Empty } from "core/ui/states";
import Package from "lucide-react-native/icons/package";
import { useState } from "react";
import { MyOrderCard } from "./MyOrderCard";
import { OrderSkeletons } from "./OrderSkeletons";
import { BUYER_ORDER_FILTERS } from "./orderStatuses";
import { myOrdersQuery } from "./ordersQueries";

/**
 * Either "" for all orders or one of the statuses offered to buyers. Deriving it from the list
 * means a status added there is accepted here too.
 */
type Filter = "" | (typeof BUYER_ORDER_FILTERS)[number];

/** The user's orders. */
export default function MyOrdersScreen() {
  const { t } = useTranslation();
  const [filter, setFilter] = useState<Filter>("");
  const orders = useReadPages(myOrdersQuery(useUserId(), filter));
  // Polls with the current query's refetch, so updates follow the chosen filter.
  usePolling(orders.refetch);
  return (
    <Screen title={t("market.seller.orders")}>
      <PagedList
        query={orders}
        items={orders.data?.pages.flatMap((page) => page.orders)}
        renderItem={(order) => (
          <MyOrderCard order={order} onPress={() => open("OrderDetails", { orderId: order.ID })} />
        )}
        header={
          <>
            <StaleNote query={orders} />
            <Filters value={filter} onChange={setFilter} />
          </>
        }
        loading={<OrderSkeletons />}
        empty={<NoOrders />}
      />
    </Screen>
  );
}

/**
 * Controlled by the screen: it shows `value` and reports a press without storing anything.
 */
function Filters({ value, onChange }: { value: Filter; onChange: (filter: Filter) => void }) {
  const { t } = useTranslation();
  // The translation key is built from the status: "new" would give "market.orderStatus.new". Each
  // status in the list therefore needs a text under that name.
  const statuses = BUYER_ORDER_FILTERS.map((status) => ({
    value: status,
    title: t(`market.orderStatus.${status}`),
  }));
  return (
    <ChipRow
      options={[{ value: "", title: t("market.all") }, ...statuses]}
      value={value}
      onChange={onChange}
      solid
    />
  );
}

/**
 * Takes no filter, so its words are the same whichever chip is chosen.
 */
function NoOrders() {
  const { t } = useTranslation();
  return (
    <Empty icon={Package} title={t("market.orders.empty")} body={t("market.orders.emptyMessage")}>
      <Button title={t("market.orders.start")} onPress={() => open("MarketHome")} />
    </Empty>
  );
}
