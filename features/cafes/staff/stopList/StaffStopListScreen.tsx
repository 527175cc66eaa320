/*
 * Lets staff mark dishes as sold out or available and save all the switches at once. The menu from
 * useStopList already includes unsaved changes, so the list, the filter and the count in the
 * header follow a switch immediately. The filter is local to the screen and never touches the
 * changes: hiding a switched dish doesn't undo it. The footer with cancel and save is there only
 * while something is changed.
 */
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { column } from "core/ui/column";
import { Field } from "core/ui/Field";
import { Header } from "core/ui/Header";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import { Empty } from "core/ui/states";
import { Text } from "core/ui/Text";
import Search from "lucide-react-native/icons/search";
import Utensils from "lucide-react-native/icons/utensils";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { StaffParams } from "../../routes";
import { Filters } from "./Filters";
import { StopRow } from "./StopRow";
import { type DishFilter, findDishes } from "./stopList";
import { useStopList } from "./useStopList";

/** Dishes that are sold out today. */
export default function StaffStopListScreen({ cafeId }: StaffParams) {
  const { t } = useTranslation();
  // The hook's change is renamed to decide, because change below updates the filter. One is keyed
  // by dish id, the other by filter field.
  const { query, menu, changes, change: decide, forget, save } = useStopList(cafeId);
  // Counts the dishes with an entry in changes, including those that the filter hides at the
  // moment. The save button shows this number.
  const count = Object.keys(changes).length;
  const [filter, setFilter] = useState<DishFilter>({ search: "", isStopOnly: false });
  // Merges into the latest filter, so that choosing a category keeps the search text. The
  // parameter hides the outer changes, which hold dishes.
  const change = (changes: Partial<DishFilter>) => setFilter((now) => ({ ...now, ...changes }));
  // Counted without the user's filter, so searching doesn't alter the number in the header. It
  // includes unsaved switches: with 2 dishes sold out, switching off a third shows 3 before
  // saving. It's undefined until the menu is there, which hides the caption.
  const missing = menu && findDishes(menu, { search: "", isStopOnly: true }).length;
  // A dish has only its category's id, and findDishes drops the grouping, so the name is looked up
  // again for each row.
  const nameOf = (categoryId: number) => menu?.find(({ id }) => id === categoryId)?.name ?? "";
  return (
    <Screen
      header={
        <Header>
          <Text kind="title" isTitle lines={1} style={styles.title}>
            {t("cafe.staff.stopList.title")}
          </Text>
          {missing === undefined ? null : (
            <Text kind="caption" tone="danger">
              {t("cafe.staff.stopList.positionsUnavailable", { count: missing })}
            </Text>
          )}
        </Header>
      }
      footer={
        count > 0 ? (
          <ButtonRow>
            <Button kind="secondary" title={t("common.cancel")} onPress={forget} />
            <Button
              title={t("cafe.staff.stopList.save", { count })}
              onPress={save.run}
              busy={save.isRunning}
              style={styles.save}
            />
          </ButtonRow>
        ) : null
      }
    >
      <View style={styles.top}>
        <Field
          icon={Search}
          value={filter.search}
          onChange={(search) => change({ search })}
          placeholder={t("cafe.staff.stopList.searchPlaceholder")}
          isClearable
        />
        <Filters categories={menu ?? []} filter={filter} onChange={change} />
      </View>
      <PagedList
        query={query}
        items={menu && findDishes(menu, filter)}
        failedText={t("cafe.staff.stopList.loadError")}
        empty={<Empty icon={Utensils} title={t("cafe.staff.stopList.noDishes")} />}
        renderItem={(dish) => (
          <StopRow
            dish={dish}
            category={nameOf(dish.categoryId)}
            isChanged={dish.id in changes}
            onChange={(isAvailable) => decide({ [dish.id]: isAvailable })}
          />
        )}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  title: { fontSize: 20, lineHeight: 26 },
  top: { ...column, paddingHorizontal: 16, paddingVertical: 8, gap: 10 },
  save: { flex: 2 },
});
