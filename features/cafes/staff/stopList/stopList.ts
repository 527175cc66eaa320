/*
 * Picks the dishes that meet all conditions of a filter and returns them as one list in menu
 * order.
 */
import { createSearch } from "core/words";
import type { CafeDish, CafeMenuCategory } from "../../cafeRecords";

export interface DishFilter {
  search: string;
  /** Undefined for the whole menu. */
  categoryId?: number;
  /**
   * True leaves only dishes that are unavailable, while false leaves both kinds.
   */
  isStopOnly: boolean;
}

/** Filters dishes, including unsaved changes. */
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
