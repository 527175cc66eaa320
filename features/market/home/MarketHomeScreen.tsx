/*
 * Shows the product catalogue as a paged grid under a banner, with search and category filter on
 * top. The screen owns both filter values. CatalogueHead displays and changes them, and
 * useCatalogue reads them, so a change there leads to a new query here. Pressing a card opens the
 * product by its ID.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Button } from "core/ui/Button";
import { GridSkeleton } from "core/ui/GridSkeleton";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import { Empty } from "core/ui/states";
import { useColumns } from "core/ui/useColumns";
import ShoppingBag from "lucide-react-native/icons/shopping-bag";
import { useState } from "react";
import { ProductCard } from "../ProductCard";
import { CatalogueHead } from "./CatalogueHead";
import { MarketBanner } from "./MarketBanner";
import { useCatalogue } from "./useCatalogue";

/** Catalogue of all products. */
export default function MarketHomeScreen({ onBack }: { onBack?: () => void }) {
  const { t } = useTranslation();
  const [category, setCategory] = useState("");
  const [search, setSearch] = useState("");
  // Its data is a list of pages. The grid gets their products joined in page order, while the
  // total comes from the last page loaded, or is 0 before the first one.
  const goods = useCatalogue(category, search);
  const columns = useColumns();
  // Puts both filters back to their initial "", which useCatalogue sends as undefined, so the full
  // catalogue returns.
  const clear = () => {
    setCategory("");
    setSearch("");
  };
  return (
    <Screen variant="market" header={<MarketBanner onBack={onBack} />}>
      <PagedList
        query={goods}
        items={goods.data?.pages.flatMap(({ products }) => products)}
        renderItem={(product) => (
          <ProductCard item={product} onPress={({ ID }) => open("ProductDetails", { productId: ID })} />
        )}
        columns={columns}
        gap={12}
        header={
          <CatalogueHead
            category={category}
            onCategory={setCategory}
            search={search}
            onSearch={setSearch}
            total={goods.data?.pages.at(-1)?.total ?? 0}
          />
        }
        loading={<GridSkeleton />}
        empty={
          <Empty icon={ShoppingBag} title={t("market.noProductsTitle")} body={t("market.noProductsMsg")}>
            <Button kind="secondary" title={t("market.clearFilters")} onPress={clear} />
          </Empty>
        }
      />
    </Screen>
  );
}
