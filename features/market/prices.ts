import type { Product, ProductVariant } from "./marketRecords";

type Priced = Pick<Product, "basePrice" | "salePrice">;

/** What one unit costs now. A variant without a price of its own costs what the product does. */
export function getPrice(product: Priced, variant?: ProductVariant): number {
  return variant?.salePrice || variant?.price || product.salePrice || product.basePrice;
}

/** What it costs when it isn't on sale. */
export function getListPrice({ basePrice }: Priced, variant?: ProductVariant): number {
  return variant?.price || basePrice;
}

/** How many can be bought, without a limit where the seller doesn't count. Of a product with variants those count. */
export function countAvailable({ trackStock, stock, variants }: Product, variant?: ProductVariant): number {
  if (!trackStock) return Number.POSITIVE_INFINITY;
  const units = (variant ? [variant] : variants).map(({ stock, reserved }) => Math.max(0, stock - reserved));
  return units.length > 0 ? units.reduce((sum, count) => sum + count) : stock;
}

export const isSoldOut = (product: Product): boolean => countAvailable(product) <= 0;

/** In hundredths, as the server counts: 3 × 19.9 is 59.7. */
export const getSum = (lines: { price: number; quantity: number }[]): number =>
  lines.reduce((sum, { price, quantity }) => sum + Math.round(price * 100) * quantity, 0) / 100;
