/*
 * Reads a menu into a map of availability and lays such a map over a menu, copying categories and
 * dishes instead of changing them.
 */
import type { CafeMenuCategory } from "../cafeRecords";

/** Availability by dish id. */
type Available = Record<number, boolean>;

/**
 * A dish id listed in two categories gets the later value.
 */
export const findAvailable = (menu: CafeMenuCategory[]): Available =>
  Object.fromEntries(menu.flatMap(({ dishes }) => dishes.map(({ id, isAvailable }) => [id, isAvailable])));

/** Applies unsaved changes to the menu. */
export const setAvailable = (menu: CafeMenuCategory[], decided: Available): CafeMenuCategory[] =>
  menu.map((category) => ({
    ...category,
    dishes: category.dishes.map((dish) => ({ ...dish, isAvailable: decided[dish.id] ?? dish.isAvailable })),
  }));
