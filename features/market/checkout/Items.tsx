/*
 * Lists the lines of the order with picture, price, quantity and a way to remove them. `Items`
 * derives the loading and missing states of each line from the query and hands them to `Item`,
 * which picks placeholders or texts accordingly. Changes go back to the parent by the line's
 * index, as nothing is stored here. If products are missing after a failed read, a card offers to
 * try again.
 */
import { getMediaUrl } from "core/api/media";
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { QuantityStepper } from "core/ui/QuantityStepper";
import { Skeleton } from "core/ui/Skeleton";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import { StyleSheet, View } from "react-native";
import type { OrderLine } from "./orderLines";

interface Props {
  /**
   * The part of the query's state that is needed to tell loading, missing and failed products
   * apart.
   */
  query: { isFetching: boolean; isSuccess: boolean; isError: boolean; refetch: () => Promise<unknown> };
  lines: OrderLine[];
  /**
   * The index refers to `lines`, which must have the same order as the parent's items.
   */
  onChange: (index: number, quantity: number) => void;
  onRemove: (index: number) => void;
}

export function Items({ query, lines, onChange, onRemove }: Props) {
  const { t } = useTranslation();
  // A failed reload alone doesn't bring up the retry card: if earlier data still covers each line,
  // the list stays usable. The card also hides while a retry is running.
  const isUnknown = lines.some(({ product }) => !product);
  return (
    <View style={styles.section}>
      <Text kind="heading">{`${t("market.checkout.yourItems")} (${lines.length})`}</Text>
      {lines.map((line, index) => (
        <Item
          key={`${line.productId} ${line.variantId}`}
          line={line}
          isLoading={query.isFetching}
          isGone={!line.product && query.isSuccess}
          onChange={(quantity) => onChange(index, quantity)}
          onRemove={() => onRemove(index)}
        />
      ))}
      {isUnknown && query.isError && !query.isFetching ? (
        <Card>
          <Text tone="danger">{t("market.checkout.loadFailed")}</Text>
          <Button kind="secondary" title={t("common.retry")} onPress={() => void query.refetch()} />
        </Card>
      ) : null}
    </View>
  );
}

interface ItemProps {
  line: OrderLine;
  /**
   * True during reloads too, so a skeleton is shown just where the name or price isn't known yet.
   */
  isLoading: boolean;
  /**
   * Has no visible effect while loading, because the skeleton takes precedence. After a failed
   * read it is false, so the name stays blank rather than claiming that the product is gone.
   */
  isGone: boolean;
  onChange: (quantity: number) => void;
  onRemove: () => void;
}

function Item({ line, isLoading, isGone, onChange, onRemove }: ItemProps) {
  const { t } = useTranslation();
  const format = useFormat();
  const { colors } = useTheme();
  // `quantity` may exceed `max`, for instance when stock fell after the item was chosen. With
  // quantity 3 and max 2 the warning names the 2 available; with max 0 it says out of stock.
  const { product, variant, price, currency, quantity, max } = line;
  // Without a usable picture address the box shows a parcel emoji on the soft accent colour.
  const picture = getMediaUrl(product?.mainImageUrl);
  return (
    <Card style={styles.item}>
      <View style={[styles.picture, { backgroundColor: colors.accentSoft }]}>
        {picture ? (
          <Image source={picture} style={StyleSheet.absoluteFill} alt="" />
        ) : (
          <Text kind="title">📦</Text>
        )}
      </View>
      <View style={styles.texts}>
        {product || !isLoading ? (
          <Text kind="label" lines={2}>
            {product?.name ?? (isGone && t("market.checkout.gone"))}
          </Text>
        ) : (
          <Skeleton width="80%" height={16} />
        )}
        {variant ? (
          <Text kind="caption" tone="secondary">
            {variant.name || variant.sku}
          </Text>
        ) : null}
        {price === undefined && isLoading ? (
          <Skeleton width="40%" height={18} />
        ) : (
          <Text kind="strong" tone={price === undefined ? "secondary" : "accent"}>
            {price === undefined ? t("market.checkout.noPrice") : format.price(price, currency)}
          </Text>
        )}
        {quantity > max ? (
          <Text kind="caption" tone="danger">
            {max > 0 ? `${format.number(max)} ${t("market.available")}` : t("market.outOfStock")}
          </Text>
        ) : null}
        <View style={styles.controls}>
          <QuantityStepper name={product?.name ?? ""} value={quantity} max={max} onChange={onChange} />
          <Touchable onPress={onRemove} style={styles.remove}>
            <Text kind="label" tone="danger">
              {t("market.checkout.remove")}
            </Text>
          </Touchable>
        </View>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  section: { gap: 10 },
  item: { flexDirection: "row", padding: 12, gap: 12 },
  picture: {
    width: 84,
    height: 84,
    borderRadius: 14,
    overflow: "hidden",
    alignItems: "center",
    justifyContent: "center",
  },
  texts: { flex: 1, gap: 4 },
  controls: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 8, marginTop: 4 },
  remove: { justifyContent: "center", paddingHorizontal: 8 },
});
