import { createSearch } from "core/words";
import type { CafeDish, CafeMenuCategory } from "../../cafeRecords";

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
