/*
 * Checks how ordered items become priced lines and how these add up. The sample products each
 * cover different cases of price, currency and stock, and both tables run against the same list.
 */
import type { CheckoutItem, Product } from "../marketRecords";
import { describeLine, getTotals } from "./orderLines";

/**
 * The empty currency falls back to roubles, and stock 0 sets no limit without `trackStock`. Plain
 * 19.9 * 3 misses 59.7 slightly in floating point, so the sum must be rounded.
 */
const incense = { ID: 1, basePrice: 19.9, salePrice: 0, currency: "", stock: 0, variants: [] };
/**
 * Variant 7 costs 120, so two make 240, and 3 in stock less 1 reserved leaves 2. The unknown
 * variant 8 falls back to the product's sale price of 80.
 */
const shawl = {
  ID: 2,
  basePrice: 100,
  salePrice: 80,
  currency: "RUB",
  trackStock: true,
  stock: 0,
  variants: [{ ID: 7, price: 120, salePrice: 0, stock: 3, reserved: 1 }],
};
const book = {
  ID: 3,
  basePrice: 10,
  salePrice: 0,
  currency: "USD",
  trackStock: true,
  stock: 4,
  variants: [],
};
const products = [incense, shawl, book] as unknown as Product[];

/**
 * Product 9 isn't in the list, so its line has no price.
 */
const order = (...items: CheckoutItem[]) => items.map((item) => describeLine(item, products));

// Currencies are expected in the order in which they first appear.
test.each([
  ["sums without stray decimals", order({ productId: 1, quantity: 3 }), [{ currency: "RUB", sum: 59.7 }]],
  [
    "a variant's own price",
    order({ productId: 2, variantId: 7, quantity: 2 }),
    [{ currency: "RUB", sum: 240 }],
  ],
  [
    "the product's price for a deleted variant",
    order({ productId: 2, variantId: 8, quantity: 1 }),
    [{ currency: "RUB", sum: 80 }],
  ],
  [
    "separate totals per currency",
    order({ productId: 3, quantity: 1 }, { productId: 1, quantity: 1 }),
    [
      { currency: "USD", sum: 10 },
      { currency: "RUB", sum: 19.9 },
    ],
  ],
  [
    "no total while a price is unknown",
    order({ productId: 1, quantity: 1 }, { productId: 9, quantity: 1 }),
    undefined,
  ],
])("%s", (_, lines, totals) => {
  expect(getTotals(lines)).toEqual(totals);
});

test.each([
  ["a variant's stock without reserved units", { productId: 2, variantId: 7, quantity: 1 }, 2],
  ["a product's stock", { productId: 3, quantity: 1 }, 4],
  ["no tracked stock", { productId: 1, quantity: 1 }, 999],
  ["an unknown product", { productId: 9, quantity: 1 }, 999],
])("%s limits the quantity", (_, item, max) => {
  expect(describeLine(item, products).max).toBe(max);
});
