import type { Product, ProductVariant } from "./marketRecords";

type Priced = Pick<Product, "basePrice" | "salePrice">;

/** Current price per unit. Variants without a price use the product's. */
export function getPrice(product: Priced, variant?: ProductVariant): number {
  return variant?.salePrice || variant?.price || product.salePrice || product.basePrice;
}

/** Regular price per unit, without a sale. */
export function getListPrice({ basePrice }: Priced, variant?: ProductVariant): number {
  return variant?.price || basePrice;
}

/** Available units. Infinity if stock isn't tracked. For products with variants, the variants' stock counts. */
export function countAvailable({ trackStock, stock, variants }: Product, variant?: ProductVariant): number {
  if (!trackStock) return Number.POSITIVE_INFINITY;
  const units = (variant ? [variant] : variants).map(({ stock, reserved }) => Math.max(0, stock - reserved));
  return units.length > 0 ? units.reduce((sum, count) => sum + count) : stock;
}

export const isSoldOut = (product: Product): boolean => countAvailable(product) <= 0;

/** Adds up in hundredths, like the server: 3 × 19.9 is 59.7. */
export const getSum = (lines: { price: number; quantity: number }[]): number =>
  lines.reduce((sum, { price, quantity }) => sum + Math.round(price * 100) * quantity, 0) / 100;
