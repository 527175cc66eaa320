/*
 * Shows a strip of the seller's products under a heading that links to the full list. The section
 * frame is drawn at once, while an inner component reads the products and decides between a
 * loading or failure state, an empty notice and the tiles. Tapping a tile opens the editor for
 * that product.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Card } from "core/ui/Card";
import { Section } from "core/ui/Section";
import { SideBySide } from "core/ui/SideBySide";
import { ReadState } from "core/ui/states";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { StyleSheet, View } from "react-native";
import type { Product } from "../../marketRecords";
import { Prices } from "../../Prices";
import { NoProducts } from "../NoProducts";
import { ProductPicture } from "../ProductPicture";
import { firstProductsQuery } from "../sellerQueries";

/** The newest products, with a link to all. */
export function FirstProducts() {
  const { t } = useTranslation();
  // The arrow is added to the visible text only; the label prop gets the plain translation.
  const viewAll = (
    <Touchable label={t("market.seller.viewAll")} onPress={() => open("MyProducts")} style={styles.all}>
      <Text kind="label" tone="accent">{`${t("market.seller.viewAll")} →`}</Text>
    </Touchable>
  );
  return (
    <Section title={t("market.seller.myProducts")} end={viewAll}>
      <Products />
    </Section>
  );
}

/**
 * Missing data has to be handled before the length check, which would throw on undefined. An empty
 * list counts as a successful read and gets its own notice, not the read state.
 */
function Products() {
  const products = useRead(firstProductsQuery(useUserId()));
  if (!products.data) return <ReadState query={products} />;
  if (products.data.length === 0) return <NoProducts />;
  return (
    <SideBySide>
      {products.data.map((product) => (
        <ProductTile key={product.ID} product={product} />
      ))}
    </SideBySide>
  );
}

/**
 * Passes the ID on as productId, which makes the product form edit this record instead of starting
 * a new one.
 */
function ProductTile({ product }: { product: Product }) {
  const { t } = useTranslation();
  const format = useFormat();
  const { ID, name, stock } = product;
  return (
    <Card onPress={() => open("EditProduct", { productId: ID })} style={styles.card}>
      <ProductPicture product={product} style={styles.picture} />
      <View style={styles.texts}>
        <Text kind="label" lines={2} style={styles.name}>
          {name}
        </Text>
        <Prices product={product} />
        <Text kind="caption" tone="secondary">
          {`${t("market.seller.stock")}: ${format.number(stock)}`}
        </Text>
      </View>
    </Card>
  );
}

/**
 * The card drops its padding and gap so that the picture reaches the edges, and overflow clips it
 * to the card's shape. The texts bring back their own padding.
 */
const styles = StyleSheet.create({
  all: { justifyContent: "center", alignItems: "flex-end" },
  card: { width: 152, padding: 0, gap: 0, overflow: "hidden" },
  picture: { height: 112 },
  texts: { padding: 10, gap: 3 },
  // Keeps the prices of neighbouring cards aligned.
  name: { minHeight: 38 },
});
