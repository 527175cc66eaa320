/*
 * Checks when a dish from an earlier order can be composed again, changing one thing on the
 * current menu per case.
 */
import type { CafeDish, CafeOrderItem } from "../cafeRecords";
import { composeAgain } from "./composeAgain";

/**
 * The limit equals the quantity ordered below, so "as before" also proves that reaching the
 * maximum is allowed. Lowering it to 1 must fail.
 */
const rice = { id: 7, name: "Rice", isAvailable: true, maxQuantity: 2 };
const dish = {
  isAvailable: true,
  ingredients: [{ id: 1, name: "Nuts", isRemovable: true }],
  modifiers: [rice],
} as CafeDish;
const item = {
  quantity: 2,
  removedIngredients: ["Nuts"],
  modifiers: [{ id: 7, name: "Rice", quantity: 2 }],
} as CafeOrderItem;

test.each<[string, object, boolean]>([
  ["as before", { price: 310 }, true],
  ["no longer", { isAvailable: false }, false],
  ["without the option to leave out nuts", { ingredients: [] }, false],
  ["without the extra", { modifiers: [] }, false],
  ["with less of the extra", { modifiers: [{ ...rice, maxQuantity: 1 }] }, false],
])("a dish that is served %s can be ordered again: %s", (_, now, canBeHad) => {
  expect(composeAgain(item, { ...dish, ...now })?.quantity).toBe(canBeHad ? 2 : undefined);
});
