import type { CafeMenuCategory } from "../cafeRecords";

/** What the staff has decided, by the dishes' ids. */
export type Decisions = Partial<Record<number, boolean>>;

/** The menu with what was decided laid over it. */
export const setAvailable = (menu: CafeMenuCategory[], decisions: Decisions): CafeMenuCategory[] =>
  menu.map((category) => ({
    ...category,
    dishes: category.dishes.map((dish) => ({
      ...dish,
      isAvailable: decisions[dish.id] ?? dish.isAvailable,
    })),
  }));
