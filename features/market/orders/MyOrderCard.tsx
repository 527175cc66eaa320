/*
 * Draws one order for its buyer in two forms, and `onPress` decides which. With it, the card is a
 * list entry that can be pressed and ends in a "view" label. Without it, the card stands on the
 * order's own screen and shows the contents instead. The shop's logo and name appear in both, if
 * the order carries them.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import type { MarketOrder } from "../marketRecords";
import { ShopLogo } from "../ShopLogo";
import { OrderCard } from "./OrderCard";
import { OrderContents } from "./OrderContents";

interface Props {
  order: MarketOrder;
  /** Opens the order's details. */
  onPress?: () => void;
}

/** An order as its buyer sees it, in the list and on its own screen. */
export function MyOrderCard({ order, onPress }: Props) {
  const { t } = useTranslation();
  const format = useFormat();
  const { shopInfo, CreatedAt } = order;
  // Only a label without a handler of its own. The press is handled by OrderCard, which gets
  // `onPress`.
  const more = (
    <Text kind="label" tone="accent" align="right">
      {t("market.orders.view")}
    </Text>
  );
  return (
    <OrderCard
      order={order}
      date={format.shortDate(CreatedAt)}
      onPress={onPress}
      actions={onPress ? more : undefined}
    >
      {shopInfo ? (
        <View style={styles.shop}>
          <ShopLogo url={shopInfo.logoUrl} size={36} />
          <Text lines={2} style={styles.name}>
            {shopInfo.name}
          </Text>
        </View>
      ) : null}
      {onPress ? null : <OrderContents order={order} />}
    </OrderCard>
  );
}

const styles = StyleSheet.create({
  shop: { flexDirection: "row", alignItems: "center", gap: 10 },
  name: { flex: 1 },
});
