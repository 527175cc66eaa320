/*
 * Checks how lines merge in the cart and how it is split into one order per shop.
 */
import { addLine, type CartLine, dropLines, findNextOrder } from "./cart";

const honey = { shopId: 1, productId: 10, quantity: 1 };
const shirt = { shopId: 2, productId: 20, variantId: 5, quantity: 1 };
const fill = (...lines: CartLine[]) => lines.reduce(addLine, []);

// A merged line moves to the end: honey with 1 and then 2 becomes 3 and comes after the shirt.
test("more of the same is one line, and another variant is something else", () =>
  expect(fill(honey, shirt, { ...honey, quantity: 2 }, { ...shirt, variantId: 6 })).toEqual([
    shirt,
    { ...honey, quantity: 3 },
    { ...shirt, variantId: 6 },
  ]));

test("shops get their orders one after the other, and nothing is lost between them", () => {
  const cart = fill(honey, shirt);
  // The shirt was added last, so its shop comes first.
  expect(findNextOrder(cart)).toEqual([shirt]);
  const rest = dropLines(cart, findNextOrder(cart));
  expect(findNextOrder(rest)).toEqual([honey]);
  expect(findNextOrder(dropLines(rest, rest))).toEqual([]);
});
