/*
 * Shows a cafe's menu to staff as one flat list of categories, dishes and add buttons, with a
 * search field above it. The loaded menu, the search text and the collapsed ids go through
 * listMenuRows, and renderItem picks a component by each row's kind. The state in adding decides
 * which sheet is open, if any. The sheets invalidate the queries under the user's cafes key, which
 * the menu query's key also starts with, so a new category or dish reaches the list by a reload
 * and isn't inserted here.
 */
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { column } from "core/ui/column";
import { Field } from "core/ui/Field";
import { Header } from "core/ui/Header";
import { IconButton } from "core/ui/IconButton";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import { CardName } from "core/ui/Touchable";
import Plus from "lucide-react-native/icons/plus";
import Search from "lucide-react-native/icons/search";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { StaffParams } from "../../routes";
import { staffMenuQuery } from "../staffQueries";
import { CategoryRow } from "./CategoryRow";
import { DishRow } from "./DishRow";
import { listMenuRows } from "./menuRows";
import { NewCategorySheet } from "./NewCategorySheet";
import { NewDishSheet } from "./NewDishSheet";

/** Menu editor, by category. */
export default function StaffMenuEditorScreen({ cafeId, cafeName }: StaffParams) {
  const { t } = useTranslation();
  const menu = useRead(staffMenuQuery(useUserId(), cafeId));
  const [search, setSearch] = useState("");
  // Ids of the collapsed categories. Keeping these and not the open ones means that categories
  // start open, including one that has just been added.
  const [closed, setClosed] = useState<number[]>([]);
  /** What is being added: a category, or a dish in the category with this id. */
  const [adding, setAdding] = useState<"category" | number>();
  const categories = menu.data;
  // Removes the id if it's there and appends it otherwise: [1, 3] becomes [1] after toggling 3,
  // and [1, 3] again after toggling it once more.
  const toggle = (id: number) =>
    setClosed((now) => (now.includes(id) ? now.filter((other) => other !== id) : [...now, id]));

  // Undefined both before the menu has loaded and when it has no categories. The check of
  // categories below tells these cases apart.
  const first = categories?.[0];
  // The header has no add button until the menu is loaded. After that it adds a dish to the first
  // category, or a category when there is none yet, because a dish can't be created without a
  // category id.
  const add = categories && (
    <IconButton
      filled
      icon={Plus}
      label={t(first ? "cafe.menu.addDish" : "cafe.menu.addCategory")}
      onPress={() => setAdding(first?.id ?? "category")}
    />
  );
  const addCategory = (
    <Button
      kind="secondary"
      icon={Plus}
      title={t("cafe.menu.addCategory")}
      onPress={() => setAdding("category")}
      style={styles.dashed}
    />
  );
  return (
    <Screen header={<Header title={t("cafe.dashboard.menu")} detail={cafeName} actions={add} />}>
      <View style={styles.search}>
        <Field
          icon={Search}
          value={search}
          onChange={setSearch}
          placeholder={t("common.search")}
          isClearable
        />
      </View>
      <PagedList
        query={menu}
        items={
          categories && [...listMenuRows(categories, search, closed), { key: "end", kind: "end" as const }]
        }
        keyOf={({ key }) => key}
        failedText={t("cafe.menu.loadError")}
        renderItem={(row) => {
          // The end row has to be handled first, as it's the only one without a category to read
          // below.
          if (row.kind === "end") return addCategory;
          const { category } = row;
          if (row.kind === "dish") return <DishRow cafeId={cafeId} cafeName={cafeName} dish={row.dish} />;
          if (row.kind === "category")
            return (
              <CategoryRow
                name={category.name}
                count={row.count}
                isOpen={row.isOpen}
                onPress={() => toggle(category.id)}
              />
            );
          // Only "add" rows get here. Each opens the dish sheet for its own category, unlike the
          // header button.
          return (
            <CardName value={category.name}>
              <Button
                kind="quiet"
                icon={Plus}
                title={t("cafe.menu.addDish")}
                onPress={() => setAdding(category.id)}
                style={styles.low}
              />
            </CardName>
          );
        }}
      />
      {adding === "category" ? (
        <NewCategorySheet cafeId={cafeId} onClose={() => setAdding(undefined)} />
      ) : null}
      {typeof adding === "number" ? (
        <NewDishSheet cafeId={cafeId} categoryId={adding} onClose={() => setAdding(undefined)} />
      ) : null}
    </Screen>
  );
}

const styles = StyleSheet.create({
  search: { ...column, paddingHorizontal: 16, paddingVertical: 8 },
  dashed: { borderStyle: "dashed", marginTop: 8 },
  low: { minHeight: 44, paddingVertical: 6, alignSelf: "flex-start" },
});
