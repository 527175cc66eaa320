import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Field } from "core/ui/Field";
import { Text } from "core/ui/Text";
import { WayCard } from "core/ui/WayCard";
import MapIcon from "lucide-react-native/icons/map";
import Search from "lucide-react-native/icons/search";
import Store from "lucide-react-native/icons/store";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { CategoryChips } from "../CategoryChips";
import { shopCategoriesQuery } from "./shopsQueries";

interface Props {
  category: string;
  onCategory: (category: string) => void;
  onSearch: (search: string) => void;
  /** How many shops were found. */
  total: number;
}

/** What stands above the shops: a shop of one's own, the map, and the ways to narrow them down. */
export function ShopsSearch({ category, onCategory, onSearch, total }: Props) {
  const { t } = useTranslation();
  const format = useFormat();
  const { data: categories = [] } = useRead(shopCategoriesQuery(useUserId()));
  return (
    <View style={styles.head}>
      <View style={styles.doors}>
        <WayCard
          isTall
          icon={Store}
          title={t("market.shop.create")}
          detail={t("market.become_seller")}
          onPress={() => open("CreateShop")}
        />
        <WayCard
          isTall
          icon={MapIcon}
          title={t("market.map.title")}
          detail={t("market.view_on_map")}
          onPress={() => open("ShopsMap")}
        />
      </View>
      <SearchField onSearch={onSearch} />
      <CategoryChips categories={categories} value={category} onChange={onCategory} />
      {total > 0 ? (
        <Text kind="label" tone="secondary">
          {`${format.number(total)} ${t("market.shopsFound", { count: total })}`}
        </Text>
      ) : null}
    </View>
  );
}

/** Searches when asked to, not while somebody is typing. */
function SearchField({ onSearch }: { onSearch: (search: string) => void }) {
  const { t } = useTranslation();
  const [text, setText] = useState("");
  const change = (next: string) => {
    setText(next);
    if (next === "") onSearch("");
  };
  return (
    <Field
      icon={Search}
      value={text}
      onChange={change}
      placeholder={t("market.searchShops")}
      returnKeyType="search"
      onSubmitEditing={() => onSearch(text.trim())}
      isClearable
    />
  );
}

const styles = StyleSheet.create({
  head: { gap: 12, paddingBottom: 12, paddingHorizontal: 6 },
  doors: { flexDirection: "row", gap: 12 },
});
