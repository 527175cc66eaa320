/*
 * Keeps the picked variant and quantity and derives stock, limit and prices from them on each
 * render, so these follow the product when it reloads.
 */
import { useState } from "react";
import type { Product, ProductVariant } from "../marketRecords";
import { countAvailable, getListPrice, getPrice, getSum } from "../prices";

export type Choice = ReturnType<typeof useChoice>;

/** The chosen variant and quantity, with the resulting price. */
export function useChoice(product: Product) {
  const [variantId, setVariantId] = useState<number>();
  const [wanted, setWanted] = useState(1);
  // Before a pick, or if the picked variant is gone, the first one counts. It is undefined for a
  // product without variants.
  const variant = product.variants.find(({ ID }) => ID === variantId) ?? product.variants[0];
  const available = countAvailable(product, variant);
  // At least 1 even when sold out, so the quantity never drops to 0.
  const max = product.trackStock ? Math.max(available, 1) : 99;
  const quantity = Math.min(wanted, max);
  const price = getPrice(product, variant);
  const listPrice = getListPrice(product, variant);
  return {
    variant,
    quantity,
    max,
    /** Infinity if stock isn't tracked. */
    available,
    isInStock: available > 0,
    price,
    listPrice,
    /** In percent. 0 if the product isn't on sale. */
    discount: price < listPrice ? Math.round((1 - price / listPrice) * 100) : 0,
    isOnSale: price < listPrice,
    total: getSum([{ price, quantity }]),
    // The quantity starts over, since the new variant has its own stock.
    choose(chosen: ProductVariant) {
      setVariantId(chosen.ID);
      setWanted(1);
    },
    setQuantity: setWanted,
  };
}
