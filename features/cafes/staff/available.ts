import type { CafeMenuCategory } from "../cafeRecords";

/** Which dishes can be ordered, by their ids. */
type Available = Record<number, boolean>;

export const findAvailable = (menu: CafeMenuCategory[]): Available =>
  Object.fromEntries(menu.flatMap(({ dishes }) => dishes.map(({ id, isAvailable }) => [id, isAvailable])));

/** The menu with what was decided laid over it. */
export const setAvailable = (menu: CafeMenuCategory[], decided: Available): CafeMenuCategory[] =>
  menu.map((category) => ({
    ...category,
    dishes: category.dishes.map((dish) => ({ ...dish, isAvailable: decided[dish.id] ?? dish.isAvailable })),
  }));
