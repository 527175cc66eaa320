import type { CafeDish, CafeOrderItem } from "../cafeRecords";
import type { Composition } from "../cart/cart";

/**
 * Rebuilds a dish of an earlier order from the current menu. Returns undefined if any wish can't be met, such as an
 * ingredient to leave out that is no longer listed: it could be an allergen.
 */
export function composeAgain(item: CafeOrderItem, dish?: CafeDish): Composition | undefined {
  if (!dish?.isAvailable) return undefined;
  const { quantity, removedIngredients, modifiers, note } = item;
  const canLeaveOut = (name: string) =>
    dish.ingredients.some((ingredient) => ingredient.name === name && ingredient.isRemovable);
  const selectedModifiers = modifiers.flatMap((wanted) => {
    const modifier = dish.modifiers.find(({ id }) => id === wanted.id);
    const isThere = modifier?.isAvailable && wanted.quantity <= modifier.maxQuantity;
    return isThere ? [{ modifier, quantity: wanted.quantity }] : [];
  });
  const isWhole = removedIngredients.every(canLeaveOut) && selectedModifiers.length === modifiers.length;
  return isWhole ? { dish, quantity, removedIngredients, selectedModifiers, note } : undefined;
}
