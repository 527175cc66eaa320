/*
 * Checks the pure cart functions: prices, merging of lines, the one-cafe rule, remembered tables,
 * renewed dish data and clearing after an order. Carts are mostly built with `fill`, which runs
 * the real `openCart` and `addDish`, so a fault in those two shows up in many tests at once. Some
 * checks use `toBe` on purpose: they require the same object back when nothing has changed. One
 * test also goes through `describeOrder` from the checkout, to see which table ends up in the
 * order.
 */
import type { CafeDish, CafeDishModifier } from "../cafeRecords";
import { describeOrder, emptyDetails } from "../checkout/orderDetails";
import {
  addDish,
  addNew,
  type Cart,
  type Composition,
  findSeat,
  findStopped,
  openCart,
  openCartAt,
  renewDishes,
  setQuantity,
  sitDown,
  takeOrdered,
} from "./cart";

/**
 * The casts allow fixtures with just the fields these tests need; code that starts reading another
 * field gets undefined here.
 */
const dish = { id: 1, name: "Dal", price: 300 } as CafeDish;
const cheese = { id: 7, name: "Cheese", price: 50 } as CafeDishModifier;
const plain: Composition = { dish, quantity: 1, removedIngredients: [], selectedModifiers: [], note: "" };
const withCheese = (quantity: number) => ({ ...plain, selectedModifiers: [{ modifier: cheese, quantity }] });
/**
 * Starts with an empty takeaway cart of cafe 1 and adds the wishes in order, so line indexes
 * follow the arguments unless equal wishes merge.
 */
const fill = (...wishes: Composition[]) =>
  wishes.reduce<Cart | undefined>(addDish, openCart(undefined, 1, "Tulsi")) as Cart;

// Two dishes at 300 plus two extras at 50 make 700; charging the extras per dish would give 800.
// The next plain dish adds 300, and the fee of 100 goes into `total` but not `subtotal`. The price
// of 19.9 checks the calculation in hundredths: 1990 * 3 / 100 is 59.7.
test("charges extras once per line and keeps the delivery fee in the total", () => {
  const cart = fill({ ...withCheese(2), quantity: 2 });
  expect(cart).toMatchObject({ subtotal: 700, total: 700, orderType: "takeaway", cafeName: "Tulsi" });
  expect(addDish({ ...cart, deliveryFee: 100 }, plain)).toMatchObject({ subtotal: 1000, total: 1100 });
  expect(fill({ ...plain, dish: { ...dish, price: 19.9 }, quantity: 3 }).total).toBe(59.7);
});

// The number is how many lines result when the second dish is added after a plain one.
test.each<[string, Composition, number]>([
  ["nothing else", plain, 1],
  ["something left out", { ...plain, removedIngredients: ["Nuts"] }, 2],
  ["another comment", { ...plain, note: "No nuts" }, 2],
  ["an extra", withCheese(1), 2],
])("the same dish with %s", (_, second, lines) => {
  expect(fill(plain, second).items).toHaveLength(lines);
  // Whatever the changes, adding the same wish twice must give one line with quantity 2.
  expect(fill(second, second).items).toMatchObject([{ quantity: 2 }]);
});

// The key of a line contains the extra's id with its quantity, here [7,1] and [7,2], so the lines
// don't merge.
test("the same dish with a different number of extras gets its own line", () =>
  expect(fill(withCheese(1), withCheese(2)).items).toHaveLength(2));

test("a cart belongs to one cafe and disappears with its last dish", () => {
  const cart = fill(plain, withCheese(1));
  expect(openCart(cart, 1, "Tulsi")).toBe(cart);
  // 300 for the plain dish and 350 for the one with cheese survive the move to table 5.
  expect(openCart(cart, 1, "Tulsi", 5, "5")).toMatchObject({ orderType: "dine_in", tableId: 5, total: 650 });
  // Table id 0 counts as no table, hence takeaway instead of dine-in.
  expect(openCart(cart, 2, "Lotus", 0)).toMatchObject({ items: [], cafeId: 2, orderType: "takeaway" });
  expect(addDish(undefined, plain)).toBeUndefined();

  const first = setQuantity(cart, (_, index) => index === 1, 0);
  expect(first).toMatchObject({ total: 300 });
  expect(setQuantity(first, ({ dish: { id } }) => id === 1, 0)).toBeUndefined();
});

// The dish with cheese is already there and keeps quantity 1; just the plain one is added, with
// quantity 2. The second round finds both and returns the very same cart.
test("repeating an order twice adds its dishes once, beside those in the cart", () => {
  const again = [withCheese(1), { ...plain, quantity: 2 }];
  const cart = addNew(fill(withCheese(1)), again) as Cart;
  expect(addNew(cart, again)).toBe(cart);
  expect(cart.items).toMatchObject([{ quantity: 1 }, { quantity: 2 }]);
});

test("remembers the guest's table for the length of a visit, for that cafe only", () => {
  const hour = 3_600_000;
  const seat = { cafeId: 1, tableId: 5, tableNumber: "5", at: 0 };
  // One hour is within the four-hour limit, 24 hours are past it, and the middle case fails on the
  // cafe id.
  const found = [findSeat(seat, 1, hour), findSeat(seat, 2, hour), findSeat(seat, 1, 24 * hour)];
  expect(found).toEqual([seat, undefined, undefined]);
});

test("a remembered table applies to eating in, a chosen one to every order type", () => {
  const seat = { cafeId: 1, tableId: 5, tableNumber: "5", at: 0 };
  const tableOf = (cart: Cart) => describeOrder(cart, emptyDetails).tableId;
  const remembered = openCartAt(seat, undefined, 1, "Tulsi");
  expect(remembered.orderType).toBe("dine_in");
  const chosen = sitDown(remembered, 6, "6");
  const carts = [remembered, chosen, openCart(remembered, 1, "Tulsi", 5, "5")];
  expect(carts.map(tableOf)).toEqual([5, 6, 5]);
  const brought = carts.map((cart): Cart => ({ ...cart, orderType: "delivery" }));
  // Switching to delivery drops the table that was merely remembered. The two others were set
  // explicitly, by `sitDown` or by `openCart` with a table, which clears `isSeatRemembered`.
  expect(brought.map(tableOf)).toEqual([undefined, 6, 5]);
});

test("updates prices in the cart and finds what is no longer available", () => {
  const cart = fill(plain, withCheese(2));
  const now = {
    ...dish,
    price: 310,
    isAvailable: true,
    modifiers: [{ ...cheese, price: 60, isAvailable: true }],
  };
  // The plain line becomes 310 and the other 310 + 2 * 60 = 430, together 740.
  expect(renewDishes(cart, [now])).toMatchObject({
    total: 740,
    items: [{ itemTotal: 310 }, { itemTotal: 430 }],
  });
  expect(findStopped(cart, [now])).toBeUndefined();
  // A dish that is absent from the current menu counts as stopped, just like one marked
  // unavailable.
  expect(findStopped(cart, [])).toBe("Dal");
  expect(findStopped(cart, [{ ...now, isAvailable: false }])).toBe("Dal");
  expect(findStopped(cart, [{ ...now, modifiers: [] }])).toBe("Dal, Cheese");
});

test("an accepted order clears the cart unless its contents have changed since", () => {
  const cart = fill(plain);
  // A changed order type doesn't protect the cart from being cleared; only the cafe and the lines
  // are compared.
  expect(takeOrdered({ ...cart, orderType: "dine_in" }, cart)).toBeUndefined();
  const more = fill(plain, withCheese(1));
  expect(takeOrdered(more, cart)).toBe(more);
});
