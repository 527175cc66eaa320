/*
 * Turns nested categories into the rows of the menu editor, applying the search before the
 * collapsed state.
 */
import { createSearch } from "core/words";
import type { CafeDish, CafeMenuCategory } from "../../cafeRecords";

/** Flat rows for a virtualized list, so that long menus open quickly. */
type MenuRow = { key: string; category: CafeMenuCategory } & (
  | { kind: "category"; isOpen: boolean; count: number }
  | { kind: "dish"; dish: CafeDish }
  | { kind: "add" }
);

export function listMenuRows(categories: CafeMenuCategory[], search: string, closed: number[]): MenuRow[] {
  const isFound = createSearch(search);
  return categories.flatMap((category): MenuRow[] => {
    const { id, name } = category;
    const dishes = category.dishes.filter((dish) => isFound(dish.name, dish.description));
    // A category without matching dishes stays if its own name matches. It then has a count of 0
    // and no dish rows.
    if (dishes.length === 0 && !isFound(name)) return [];
    const isOpen = !closed.includes(id);
    // The key starts with the kind, since a category and a dish may share an id. The count covers
    // matching dishes only.
    const head: MenuRow = { key: `category ${id}`, kind: "category", category, isOpen, count: dishes.length };
    if (!isOpen) return [head];
    return [
      head,
      ...dishes.map((dish): MenuRow => ({ key: `dish ${dish.id}`, kind: "dish", category, dish })),
      { key: `add ${id}`, kind: "add", category },
    ];
  });
}
