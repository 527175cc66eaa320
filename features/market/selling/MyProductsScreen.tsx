/*
 * Lists the products of the signed-in user's shop, with the total and an add button on top. Pages
 * are read one after another and flattened into a single list, and a tap on a row opens that
 * product for editing. When there are no products, the list shows an empty state with its own way
 * to add one.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useReadPages } from "core/query/useRead";
import { ProtectedScreen } from "core/session/ProtectedScreen";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import { Text } from "core/ui/Text";
import Plus from "lucide-react-native/icons/plus";
import { StyleSheet, View } from "react-native";
import type { Product } from "../marketRecords";
import { Prices } from "../Prices";
import { NoProducts } from "./NoProducts";
import { ProductPicture } from "./ProductPicture";
import { myProductsQuery } from "./sellerQueries";

/**
 * The reading sits in an inner component, so its hooks run only once ProtectedScreen renders its
 * child.
 */
export default function MyProductsScreen() {
  return (
    <ProtectedScreen>
      <MyProducts />
    </ProtectedScreen>
  );
}

/** All products of the user's shop. */
function MyProducts() {
  const { t } = useTranslation();
  // The query is made for the user's id, which ties the list to the current account.
  const products = useReadPages(myProductsQuery(useUserId()));
  // Undefined until the first page arrives, and so are the items and the header built from it.
  // After that the total is taken from the last loaded page, the one furthest down the list.
  const pages = products.data?.pages;
  return (
    <Screen title={t("market.seller.myProducts")}>
      <PagedList
        query={products}
        items={pages?.flatMap((page) => page.products)}
        renderItem={(product) => <ProductRow product={product} />}
        header={pages && <Head total={pages.at(-1)?.total ?? 0} />}
        empty={<NoProducts />}
      />
    </Screen>
  );
}

/**
 * The total is the number reported with the page, so it may be higher than the count of rows
 * loaded so far.
 */
function Head({ total }: { total: number }) {
  const { t } = useTranslation();
  const format = useFormat();
  return (
    <View style={styles.head}>
      <Text kind="label" tone="secondary" style={styles.total}>
        {`${format.number(total)} ${t("market.productsCount", { count: total })}`}
      </Text>
      <Button
        kind="secondary"
        icon={Plus}
        title={t("market.product.add")}
        onPress={() => open("CreateProduct")}
        style={styles.add}
      />
    </View>
  );
}

function ProductRow({ product }: { product: Product }) {
  const { t } = useTranslation();
  const format = useFormat();
  const { ID, name, stock, viewsCount, salesCount } = product;
  // Each text also serves as its React key below, so no two figures may read the same. The labels
  // keep them apart even when the numbers are equal, as with 0 views and 0 sold.
  const figures = [
    `${t("market.seller.stock")}: ${format.number(stock)}`,
    `${format.number(viewsCount)} ${t("market.views", { count: viewsCount })}`,
    `${format.number(salesCount)} ${t("market.sold")}`,
  ];
  return (
    <Card onPress={() => open("EditProduct", { productId: ID })} style={styles.row}>
      <ProductPicture product={product} style={styles.picture} />
      <View style={styles.texts}>
        <Text kind="strong" lines={2}>
          {name}
        </Text>
        <Prices product={product} />
        <View style={styles.figures}>
          {figures.map((figure) => (
            <Text key={figure} kind="caption" tone="secondary">
              {figure}
            </Text>
          ))}
        </View>
      </View>
    </Card>
  );
}

/**
 * The automatic top margin on the figures takes up the free height of the text column, which
 * pushes them to its bottom when the name and prices are short.
 */
const styles = StyleSheet.create({
  head: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 12 },
  total: { flexGrow: 1 },
  add: { minHeight: 44, paddingHorizontal: 16 },
  row: { flexDirection: "row", padding: 10, gap: 12 },
  picture: { width: 104, minHeight: 104, borderRadius: 12 },
  texts: { flex: 1, gap: 4, paddingVertical: 2 },
  figures: { flexDirection: "row", flexWrap: "wrap", columnGap: 12, marginTop: "auto" },
});
