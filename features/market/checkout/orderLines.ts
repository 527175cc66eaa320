import type { CheckoutItem, Product, ProductVariant } from "../marketRecords";
import { countAvailable, getPrice, getSum } from "../prices";

/** An item of the order. Product and price are undefined until loaded. */
export interface OrderLine extends Pick<CheckoutItem, "productId" | "variantId" | "quantity"> {
  product?: Product;
  variant?: ProductVariant;
  price?: number;
  currency: string;
  /** Highest quantity that can be ordered. */
  max: number;
}

export function describeLine(
  { productId, variantId, quantity }: CheckoutItem,
  products: Product[] = [],
): OrderLine {
  const product = products.find(({ ID }) => ID === productId);
  const variant = variantId ? product?.variants.find(({ ID }) => ID === variantId) : undefined;
  return {
    productId,
    variantId,
    quantity,
    product,
    variant,
    price: product && getPrice(product, variant),
    currency: product?.currency || "RUB",
    max: Math.min(product ? countAvailable(product, variant) : 999, 999),
  };
}

/** Digital products need no delivery. */
export const isFile = ({ product }: OrderLine): boolean => product?.productType === "digital";

/** Totals by currency. Undefined while any price is unknown. */
export function getTotals(lines: OrderLine[]): { currency: string; sum: number }[] | undefined {
  const priced = lines.flatMap(({ price, ...line }) => (price === undefined ? [] : { ...line, price }));
  if (priced.length < lines.length) return undefined;
  return [...new Set(lines.map(({ currency }) => currency))].map((currency) => ({
    currency,
    sum: getSum(priced.filter((line) => line.currency === currency)),
  }));
}
