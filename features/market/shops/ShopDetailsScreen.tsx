/*
 * Shows one shop as the header of a paged grid of its products. The two are read by separate
 * queries that start together. The shop decides whether the screen appears at all, while the list
 * deals with the state of the products, so a slow or failed product request still leaves the shop
 * visible.
 */
import { useTradition } from "core/godMode/useTradition";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useReadPages } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { GridSkeleton } from "core/ui/GridSkeleton";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import { Empty, ReadState } from "core/ui/states";
import { useColumns } from "core/ui/useColumns";
import Package from "lucide-react-native/icons/package";
import { ProductCard } from "../ProductCard";
import { ShopHead } from "./ShopHead";
import { shopProductsQuery, useShop } from "./shopsQueries";

interface Props {
  shopId: number;
}

/** A shop with its products. */
export default function ShopDetailsScreen({ shopId }: Props) {
  const { t } = useTranslation();
  const shop = useShop(shopId);
  // The user and the result of `useTradition` are arguments of the query along with the shop.
  const products = useReadPages(shopProductsQuery(useUserId(), shopId, useTradition()));
  const columns = useColumns();
  // Comes after all the hooks, which have to run in every render.
  if (!shop.data)
    return (
      <Screen title={t("market.shop.title")}>
        <ReadState query={shop} />
      </Screen>
    );
  // `refetch` is replaced so that refreshing the list also reloads the shop in its header, and it
  // finishes when both have. The pages are flattened into one list, which is undefined until the
  // first page is there, unlike the empty list of a shop without products.
  return (
    <Screen title={t("market.shop.title")} name={shop.data.name}>
      <PagedList
        query={{ ...products, refetch: () => Promise.all([shop.refetch(), products.refetch()]) }}
        items={products.data?.pages.flatMap((page) => page.products)}
        renderItem={(product) => (
          <ProductCard item={product} onPress={({ ID }) => open("ProductDetails", { productId: ID })} />
        )}
        columns={columns}
        gap={12}
        header={<ShopHead shop={shop.data} />}
        loading={<GridSkeleton />}
        empty={<Empty icon={Package} title={t("market.seller.noProducts")} />}
      />
    </Screen>
  );
}
