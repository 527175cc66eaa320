import type { CafeDish, CafeOrderItem } from "../cafeRecords";
import type { Composition } from "../cart/cart";

/**
 * A dish of an earlier order as the cafe serves it now. Nothing where it can't be had as it was wished: whoever asked for no
 * nuts gets no dish of which nobody knows where the nuts are.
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
