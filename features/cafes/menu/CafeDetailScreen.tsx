/*
 * Loads a cafe with its menu and shows the dishes of one category at a time under a scrolling
 * head. The outer component deals with loading, failure and a cafe that is gone; Menu is mounted
 * once there is data and holds the chosen category and the scroll state. Table details from the
 * route go to useCartOf, and what the head and the cart bar show about table and items comes from
 * the cart it returns.
 */
import { isGone } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { goBackOr, open } from "core/navigation/open";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { CoverBar } from "core/ui/CoverBar";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import { Empty, ReadState } from "core/ui/states";
import Info from "lucide-react-native/icons/info";
import UtensilsCrossed from "lucide-react-native/icons/utensils-crossed";
import { useState } from "react";
import type { Cafe, CafeMenuCategory } from "../cafeRecords";
import { cafePageQuery } from "../cafesQueries";
import { CafeHead, coverHeight } from "./CafeHead";
import { CartBar } from "./CartBar";
import { DishCard } from "./DishCard";
import { type Table, useCartOf } from "./useCartOf";

interface Props {
  cafeId: number;
  tableId?: number;
  tableNumber?: string;
}

/** A cafe's menu. If opened by a table's code, the guest is seated at that table. */
export default function CafeDetailScreen({ cafeId, tableId, tableNumber }: Props) {
  const { t } = useTranslation();
  const page = useRead(cafePageQuery(useUserId(), cafeId));
  // Data is checked before errors, so a menu that is already loaded stays visible if a refresh
  // fails. The key remounts Menu for another cafe; otherwise the category chosen in the previous
  // one would carry over.
  if (page.data)
    return <Menu {...page.data} table={{ tableId, tableNumber }} refresh={page} key={page.data.cafe.id} />;
  // A missing id or a cafe that no longer exists gets a message with a way back. Everything else,
  // loading included, is left to ReadState.
  return (
    <Screen title={t("cafe.detail.title")}>
      {!cafeId || isGone(page.error) ? (
        <Empty icon={Info} title={t("cafe.dashboard.notFound")}>
          <Button kind="secondary" title={t("common.back")} onPress={() => goBackOr("CafeHome")} />
        </Empty>
      ) : (
        <ReadState query={page} failedText={t("cafe.menu.loadError")} />
      )}
    </Screen>
  );
}

interface MenuProps {
  cafe: Cafe;
  menu: CafeMenuCategory[];
  table: Table;
  /**
   * Takes the type from PagedList's own query prop, so the two can't drift apart.
   */
  refresh: Parameters<typeof PagedList>[0]["query"];
}

function Menu({ cafe, menu, table, refresh }: MenuProps) {
  const { t } = useTranslation();
  const cart = useCartOf(cafe, table);
  // Starts with the first category, or undefined if the menu is empty. It stores the id and not
  // the category itself, so a refreshed menu supplies the current dishes.
  const [chosen, setChosen] = useState(menu[0]?.id);
  // Turns true once the list has scrolled more than 240 - 100 = 140, and false again on the way
  // back. CoverBar uses it to tell whether it lies over the cover or over text.
  const [isCoverGone, setCoverGone] = useState(false);
  // The chosen category may have been deleted meanwhile.
  const category = menu.find(({ id }) => id === chosen) ?? menu[0];
  // A cart that is missing or has 0 items shows no bar, since both make the condition falsy. An
  // empty or missing category gives an empty dish list, and so the "no dishes" message.
  return (
    <Screen>
      <CoverBar title={cafe.name} isOverText={isCoverGone} onBack={() => goBackOr("CafeHome")} />
      <PagedList
        query={refresh}
        items={category?.dishes ?? []}
        renderItem={(dish) => (
          <DishCard
            dish={dish}
            onPress={() => open("DishDetail", { cafeId: cafe.id, dishId: dish.id, cafeName: cafe.name })}
          />
        )}
        gap={12}
        endSpace={150}
        header={
          <CafeHead
            cafe={cafe}
            menu={menu}
            category={category?.id}
            onCategory={setChosen}
            tableNumber={cart?.tableNumber}
          />
        }
        empty={<Empty icon={UtensilsCrossed} title={t("cafe.detail.noDishes")} />}
        onScroll={(offset) => setCoverGone(offset > coverHeight - 100)}
      />
      {cart?.items.length ? <CartBar cart={cart} /> : null}
    </Screen>
  );
}
