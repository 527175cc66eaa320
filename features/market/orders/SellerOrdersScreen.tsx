/*
 * Lists the orders of the user's shop, page by page, with chips to filter by status and an
 * optional restriction to one channel. The chosen filter is local state, while the channel comes
 * from the route; both go into the query, which is polled. PagedList receives a copy of the query
 * whose error has been put into words for the seller, whereas StaleNote gets the query unchanged.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { usePolling } from "core/query/usePolling";
import { useReadPages } from "core/query/useRead";
import { ProtectedScreen } from "core/session/ProtectedScreen";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { ChipRow } from "core/ui/ChipRow";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import { StaleNote } from "core/ui/StaleNote";
import { Empty } from "core/ui/states";
import { Text } from "core/ui/Text";
import Package from "lucide-react-native/icons/package";
import { useState } from "react";
import { StyleSheet } from "react-native";
import type { SellerOrdersParams } from "../routes";
import { OrderSkeletons } from "./OrderSkeletons";
import { ORDER_STATUS_CONFIG, SELLER_ORDER_FILTERS } from "./orderStatuses";
import { sellerOrdersQuery } from "./ordersQueries";
import { SellerOrderCard } from "./SellerOrderCard";
import { explainSellerFailure } from "./sellerFailure";

/**
 * A component of its own, so that the hooks in SellerOrders, with their request and polling, run
 * only when ProtectedScreen renders its children.
 */
export default function SellerOrdersScreen(params: SellerOrdersParams) {
  return (
    <ProtectedScreen>
      <SellerOrders {...params} />
    </ProtectedScreen>
  );
}

/**
 * The empty string is the chip for all orders. The query turns it into undefined, so no status is
 * sent.
 */
type Filter = "" | (typeof SELLER_ORDER_FILTERS)[number];

/** Orders of the user's shop: all, or those from one channel. */
function SellerOrders({ source, sourceChannelId }: SellerOrdersParams) {
  const { t } = useTranslation();
  const [filter, setFilter] = useState<Filter>("");
  // An explicit source wins, and a channel id alone implies "channel_post": `{ sourceChannelId: 7
  // }` becomes `{ source: "channel_post", sourceChannelId: 7 }`. With neither, both stay undefined
  // and the orders aren't restricted.
  const from = { source: source ?? (sourceChannelId ? "channel_post" : undefined), sourceChannelId };
  // Filter and origin are part of the key, so each combination has its own cached list and its own
  // pages. Going back to an earlier chip can show its cached orders while they are refetched.
  const orders = useReadPages(sellerOrdersQuery(useUserId(), filter, from));
  usePolling(orders.refetch);
  const title = t("market.seller.orders");
  return (
    <Screen title={title} name={`${title} · ${t("market.myShop")}`}>
      <PagedList
        query={{ ...orders, error: orders.error && explainSellerFailure(orders.error, t, sourceChannelId) }}
        items={orders.data?.pages.flatMap((page) => page.orders)}
        renderItem={(order) => <SellerOrderCard order={order} />}
        header={
          <>
            <StaleNote query={orders} />
            {sourceChannelId ? <ChannelBanner channelId={sourceChannelId} /> : null}
            <Filters value={filter} onChange={setFilter} />
          </>
        }
        loading={<OrderSkeletons />}
        failedText={t("market.soldOrders.failed")}
        empty={
          <Empty
            icon={Package}
            title={t("market.soldOrders.empty")}
            body={t("market.soldOrders.emptyMessage")}
          />
        }
      />
    </Screen>
  );
}

/**
 * Tells the seller that the list is restricted to a channel. Its button opens SellerOrders with
 * empty parameters, which drops the source as well as the channel id.
 */
function ChannelBanner({ channelId }: { channelId: number }) {
  const { t } = useTranslation();
  return (
    <Card style={styles.banner}>
      <Text kind="label" style={styles.words}>
        {t("market.soldOrders.channel", { id: channelId })}
      </Text>
      <Button
        kind="quiet"
        title={t("market.soldOrders.reset")}
        onPress={() => open("SellerOrders", {})}
        style={styles.reset}
      />
    </Card>
  );
}

function Filters({ value, onChange }: { value: Filter; onChange: (filter: Filter) => void }) {
  const { t } = useTranslation();
  // The chips keep the order of SELLER_ORDER_FILTERS, and their emoji and label are the ones shown
  // on the orders, as in "📦" before the text for `shipped`.
  const statuses = SELLER_ORDER_FILTERS.map((status) => ({
    value: status,
    title: `${ORDER_STATUS_CONFIG[status].emoji} ${t(`market.orderStatus.${status}`)}`,
  }));
  return (
    <ChipRow
      options={[{ value: "", title: `📋 ${t("market.all")}` }, ...statuses]}
      value={value}
      onChange={onChange}
      solid
    />
  );
}

const styles = StyleSheet.create({
  banner: { flexDirection: "row", alignItems: "center", paddingVertical: 6, paddingRight: 6 },
  words: { flex: 1 },
  reset: { minHeight: 44, paddingHorizontal: 12 },
});
