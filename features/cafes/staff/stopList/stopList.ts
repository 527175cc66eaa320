import { createSearch } from "core/words";
import type { CafeDish, CafeMenuCategory } from "../../cafeRecords";
import type { Decisions } from "../setAvailable";

export interface DishFilter {
  search: string;
  /** None for the whole menu. */
  categoryId?: number;
  isStopOnly: boolean;
}

/** The dishes of a menu as it would be with what was decided. */
export function findDishes(
  menu: CafeMenuCategory[],
  { search, categoryId, isStopOnly }: DishFilter,
): CafeDish[] {
  const isWanted = createSearch(search);
  return menu
    .filter(({ id }) => !categoryId || id === categoryId)
    .flatMap(({ dishes }) => dishes)
    .filter((dish) => !(isStopOnly && dish.isAvailable) && isWanted(dish.name));
}

/** The dishes that are to be taken off the menu, and those that come back. */
export function findSwitched(menu: CafeMenuCategory[], decisions: Decisions) {
  const switched = menu
    .flatMap(({ dishes }) => dishes)
    .filter(({ id, isAvailable }) => (decisions[id] ?? isAvailable) !== isAvailable);
  const idsOf = (isAvailable: boolean) =>
    switched.filter((dish) => dish.isAvailable === isAvailable).map(({ id }) => id);
  return { stopped: idsOf(true), offered: idsOf(false) };
}

/** What was decided otherwise while the rest was on its way. */
export const dropSent = (decisions: Decisions, sent: Decisions): Decisions =>
  Object.fromEntries(Object.entries(decisions).filter(([id, value]) => sent[Number(id)] !== value));
