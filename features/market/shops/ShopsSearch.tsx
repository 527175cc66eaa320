/*
 * Renders what stands above the grid of shops: two entry cards, a search field, category chips and
 * the number of matches. It keeps no filter state; the current values come in as props and changes
 * go back through the callbacks, so the parent must store them for the controls to follow. It does
 * read the categories and the user's own shop itself, each through its own query.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { SearchField } from "core/ui/SearchField";
import { Text } from "core/ui/Text";
import { WayCard, WaySkeleton } from "core/ui/WayCard";
import MapIcon from "lucide-react-native/icons/map";
import Store from "lucide-react-native/icons/store";
import { StyleSheet, View } from "react-native";
import { CategoryChips } from "../CategoryChips";
import { myShopQuery } from "../selling/sellerQueries";
import { shopCategoriesQuery } from "./shopsQueries";

interface Props {
  /**
   * Id of the chosen category, or an empty string for no filter; compared with the loaded
   * categories by the chips.
   */
  category: string;
  onCategory: (category: string) => void;
  search: string;
  onSearch: (search: string) => void;
  /** Number of shops found. */
  total: number;
}

/** Header of the list: the user's own shop, the map link and the filters. */
export function ShopsSearch({ category, onCategory, search, onSearch, total }: Props) {
  const { t } = useTranslation();
  const format = useFormat();
  // The chips get an empty list until the categories arrive. `useCategoryName` uses the same
  // query, so both share one cache entry per user.
  const { data: categories = [] } = useRead(shopCategoriesQuery(useUserId()));
  return (
    <>
      <View style={styles.doors}>
        <OwnShop />
        <WayCard
          isTall
          icon={MapIcon}
          title={t("market.map.title")}
          detail={t("market.view_on_map")}
          onPress={() => open("ShopsMap")}
        />
      </View>
      <SearchField value={search} onSearch={onSearch} placeholder={t("market.searchShops")} />
      <CategoryChips categories={categories} value={category} onChange={onCategory} />
      {total > 0 ? (
        <Text kind="label" tone="secondary">
          {`${format.number(total)} ${t("market.shopsFound", { count: total })}`}
        </Text>
      ) : null}
    </>
  );
}

/**
 * Reads whether the user has a shop and offers the matching way in: the dashboard for owners, the
 * creation form for others. Both cards have the same shape, so the row keeps its layout whichever
 * is shown.
 */
function OwnShop() {
  const { t } = useTranslation();
  const { data } = useRead(myShopQuery(useUserId()));
  // Nothing is offered before the answer is known; otherwise an owner would briefly see the
  // invitation to create a shop.
  if (!data) return <WaySkeleton />;
  return data.hasShop ? (
    <WayCard
      isTall
      icon={Store}
      title={t("market.myShop")}
      detail={t("cafe.list.manage")}
      onPress={() => open("SellerDashboard")}
    />
  ) : (
    <WayCard
      isTall
      icon={Store}
      title={t("market.shop.create")}
      detail={t("market.become_seller")}
      onPress={() => open("CreateShop")}
    />
  );
}

const styles = StyleSheet.create({
  doors: { flexDirection: "row", gap: 12 },
});
