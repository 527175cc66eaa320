/*
 * Builds the part above the product grid: a status banner, shortcut links, the search field, the
 * category chips and a count of products found. It holds no filter state of its own. The current
 * search and category come in as props and changes go back through the callbacks, so the owner can
 * run the query and reset both. Only the list of categories is read here.
 */
import { GodModeStatusBanner } from "core/godMode/GodModeStatusBanner";
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { SearchField } from "core/ui/SearchField";
import { Text } from "core/ui/Text";
import { StyleSheet } from "react-native";
import { CategoryChips } from "../CategoryChips";
import { productCategoriesQuery } from "../marketQueries";
import { Shortcuts } from "./Shortcuts";

interface Props {
  category: string;
  onCategory: (category: string) => void;
  search: string;
  onSearch: (search: string) => void;
  /**
   * Products found in all, not just those loaded. At 0 the count line is left out.
   */
  total: number;
}

/** Links, search and category filter above the catalogue. */
export function CatalogueHead({ category, onCategory, search, onSearch, total }: Props) {
  const { t } = useTranslation();
  const format = useFormat();
  // Falls back to an empty list until data arrives, so the chips get an array from the first
  // render on.
  const { data: categories = [] } = useRead(productCategoriesQuery(useUserId()));
  return (
    <>
      <GodModeStatusBanner />
      <Shortcuts />
      <SearchField value={search} onSearch={onSearch} placeholder={t("market.search")} />
      <CategoryChips categories={categories} value={category} onChange={onCategory} />
      {total > 0 ? (
        <Text kind="caption" tone="secondary" style={styles.total}>
          {`${format.number(total)} ${t("market.productsFound", { count: total })}`}
        </Text>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  total: { textTransform: "uppercase", letterSpacing: 0.5 },
});
