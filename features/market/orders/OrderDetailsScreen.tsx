/*
 * Shows a single order of the current user and refreshes it by polling. The query result is
 * wrapped into a list of one entry, so PagedList can handle loading and display as it does for
 * real lists. Once loaded, the order appears as its card with the downloads underneath.
 */
import { useTranslation } from "core/language/useTranslation";
import { usePolling } from "core/query/usePolling";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import { StaleNote } from "core/ui/StaleNote";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import type { MarketOrder } from "../marketRecords";
import { DownloadCard } from "./DownloadCard";
import { MyOrderCard } from "./MyOrderCard";
import { OrderSkeleton } from "./OrderSkeletons";
import { orderQuery } from "./ordersQueries";

interface Props {
  orderId: number;
}

/** An order with its downloads. */
export default function OrderDetailsScreen({ orderId }: Props) {
  const { t } = useTranslation();
  // The user's id is part of the cache key, so after a change of account the order is looked up
  // under a different entry.
  const order = useRead(orderQuery(useUserId(), orderId));
  usePolling(order.refetch);
  return (
    <Screen title={t("cafe.cart.order")}>
      <PagedList
        query={order}
        items={order.data && [order.data]}
        header={<StaleNote query={order} />}
        renderItem={(order) => (
          <View style={styles.page}>
            <MyOrderCard order={order} />
            <Downloads items={order.downloads} />
          </View>
        )}
        loading={<OrderSkeleton />}
      />
    </Screen>
  );
}

/**
 * Name and url together form the React key, so two files with the same name stay distinct as long
 * as their urls differ.
 */
function Downloads({ items }: { items: MarketOrder["downloads"] }) {
  const { t } = useTranslation();
  // Without downloads the heading must go too, or it would stand above nothing.
  if (items.length === 0) return null;
  return (
    <>
      <Text kind="heading" style={styles.heading}>
        {t("market.orders.downloads")}
      </Text>
      {items.map((item) => (
        <DownloadCard key={`${item.name} ${item.url}`} download={item} />
      ))}
    </>
  );
}

const styles = StyleSheet.create({ page: { gap: 12 }, heading: { marginTop: 8 } });
