/*
 * Shows a searchable, paged grid of shops. The category and search text live here as state:
 * ShopsSearch, rendered as the list's header, displays and changes them, and `useShops` reads them
 * to choose the query. A change in either therefore leads to a new query, whose pages flow back
 * into the list and whose total goes to the header. Pressing a card opens that shop's details.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { GridSkeleton } from "core/ui/GridSkeleton";
import { Header } from "core/ui/Header";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import { Empty } from "core/ui/states";
import { useColumns } from "core/ui/useColumns";
import { AssistantChatButton } from "features/chat";
import { BalancePill } from "features/wallet";
import Store from "lucide-react-native/icons/store";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { ShopCard } from "./ShopCard";
import { ShopsSearch } from "./ShopsSearch";
import { useShops } from "./useShops";

/** List of shops. */
export default function ShopsScreen() {
  const { t } = useTranslation();
  // An empty string means "no filter" for both the category and the search; `useShops` turns it
  // into undefined before the request.
  const [category, setCategory] = useState("");
  const [search, setSearch] = useState("");
  const columns = useColumns();
  // The result holds pages, not shops. They are flattened for the list below, so two full pages of
  // 20 become 40 items, and the total is taken from the first page. Until that page is there, the
  // total is 0, which makes ShopsSearch hide its count.
  const shops = useShops(category, search);
  return (
    <Screen
      variant="market"
      header={<Header title={t("market.shops")} detail={t("market.shops_list")} actions={<Pills />} />}
    >
      <PagedList
        query={shops}
        items={shops.data?.pages.flatMap((page) => page.shops)}
        renderItem={(shop) => (
          <ShopCard shop={shop} onPress={({ ID }) => open("ShopDetails", { shopId: ID })} />
        )}
        columns={columns}
        gap={12}
        header={
          <ShopsSearch
            category={category}
            onCategory={setCategory}
            search={search}
            onSearch={setSearch}
            total={shops.data?.pages[0]?.total ?? 0}
          />
        }
        loading={<GridSkeleton />}
        empty={<Empty icon={Store} title={t("market.noShops")} body={t("cafe.list.emptySubtext")} />}
      />
    </Screen>
  );
}

const Pills = () => (
  <View style={styles.pills}>
    <AssistantChatButton size={36} />
    <BalancePill size="small" />
  </View>
);

const styles = StyleSheet.create({
  pills: { flexDirection: "row", alignItems: "center", gap: 4, paddingRight: 6 },
});
