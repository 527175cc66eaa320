/*
 * Checks getPrice and getListPrice on the same product and variant, with one table row for each
 * rule of precedence.
 */
import type { Product, ProductVariant } from "./marketRecords";
import { getListPrice, getPrice } from "./prices";

// The last two columns are the expected current and regular price. A 0 means that no price is set,
// so such a variant falls back to the product's 80 and 100.
test.each([
  ["the product's own price", { basePrice: 100, salePrice: 0 }, undefined, 100, 100],
  ["its sale", { basePrice: 100, salePrice: 80 }, undefined, 80, 100],
  [
    "the variant's price before the product's sale",
    { basePrice: 100, salePrice: 80 },
    { price: 120 },
    120,
    120,
  ],
  ["the variant's sale", { basePrice: 100, salePrice: 80 }, { price: 120, salePrice: 90 }, 90, 120],
  [
    "the product's sale for a variant without a price",
    { basePrice: 100, salePrice: 80 },
    { price: 0 },
    80,
    100,
  ],
])("%s counts", (_, product, variant, price, listPrice) => {
  // The rows hold only the price fields, which is all that both functions read; hence the casts.
  const chosen = variant as ProductVariant | undefined;
  expect(getPrice(product as Product, chosen)).toBe(price);
  expect(getListPrice(product as Product, chosen)).toBe(listPrice);
});
