/*
 * Lists the ordered dishes with their wishes and the order total, converting each item into the
 * shape that the shared `OrderedItems` list takes.
 */
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { OrderedItems } from "core/ui/OrderedItems";
import { Text } from "core/ui/Text";
import Utensils from "lucide-react-native/icons/utensils";
import { StyleSheet } from "react-native";
import type { CafeOrder } from "../cafeRecords";
import { cafeService } from "../cafeService";
import { Total } from "../Total";
import { useRoubles } from "../useRoubles";
import { Wishes } from "../Wishes";

export function OrderItems({ order: { items, total } }: { order: CafeOrder }) {
  const { t } = useTranslation();
  const roubles = useRoubles();
  // An item without an image passes its empty value on instead of asking for a URL. The price is
  // the item's own total, so it must not be multiplied by the quantity again.
  const dishes = items.map((item) => ({
    name: item.dishName,
    picture: item.imageUrl && cafeService.getImageUrl(item.imageUrl),
    quantity: item.quantity,
    price: roubles(item.total),
    wishes: <Wishes wishes={item} />,
  }));
  return (
    <Card style={styles.card}>
      <Text kind="heading">{t("cafe.tracking.items")}</Text>
      <OrderedItems items={dishes} icon={Utensils} />
      <Total price={total} />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
});
