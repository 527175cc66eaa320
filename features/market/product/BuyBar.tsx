/*
 * Shows the total for the current choice and leads to the checkout. Variant, quantity, stock and
 * total all come from `choice`, so the bar computes no price itself and follows whatever is
 * selected elsewhere on the page. Owners of the shop see a note in place of the buttons.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { IconButton } from "core/ui/IconButton";
import { Text } from "core/ui/Text";
import ShoppingCart from "lucide-react-native/icons/shopping-cart";
import { StyleSheet, View } from "react-native";
import type { Product } from "../marketRecords";
import type { Choice } from "./useChoice";

/** Total for the chosen quantity, with the buttons to buy. */
export function BuyBar({ product, choice }: { product: Product; choice: Choice }) {
  const { t } = useTranslation();
  const format = useFormat();
  // `total` is a bare number, which is formatted below in the product's currency. When `isInStock`
  // is false, both buttons are disabled and the larger one says so.
  const { variant, quantity, isInStock, total } = choice;
  const isOwn = product.shopInfo?.ownerId === useUserId();

  // Both buttons run this. It opens the checkout with exactly one line and saves nothing
  // beforehand. Product and variant travel along as whole objects besides their ids; without a
  // variant, `variantId` is undefined.
  const buy = () =>
    open("Checkout", {
      items: [{ productId: product.ID, variantId: variant?.ID, quantity, product, variant }],
    });
  return (
    <View style={styles.bar}>
      <View style={styles.total}>
        <Text kind="caption" tone="secondary">
          {t("market.total")}
        </Text>
        <Text kind="heading" isHeading={false}>
          {format.price(total, product.currency)}
        </Text>
      </View>
      {isOwn ? (
        <Text tone="secondary">{t("market.ownProduct")}</Text>
      ) : (
        <>
          <IconButton
            icon={ShoppingCart}
            label={t("market.toCheckout")}
            onPress={buy}
            disabled={!isInStock}
            filled
          />
          <Button
            title={isInStock ? t("market.buyNow") : t("market.outOfStock")}
            onPress={buy}
            disabled={!isInStock}
            style={styles.buy}
          />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // The buttons wrap to a line of their own with a large font size or a long total.
  bar: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 10 },
  total: { flexGrow: 1, flexShrink: 1 },
  buy: { flexGrow: 1, minWidth: 140, maxWidth: 220 },
});
