import { useIsSeen } from "core/navigation/useIsSeen";
import { useEffect, useEffectEvent } from "react";
import type { Cafe } from "../cafeRecords";
import { useCart } from "../cart/CafeCartProvider";
import type { Cart } from "../cart/cart";

export interface Table {
  tableId?: number;
  tableNumber?: string;
}

/** Starts a cart for the cafe on screen, and returns it. */
export function useCartOf({ id, name }: Cafe, { tableId, tableNumber }: Table): Cart | undefined {
  const { cart, initCart } = useCart();
  const begin = useEffectEvent(() => initCart(id, name, tableId, tableNumber));
  const goOn = useEffectEvent(() => initCart(id, name));
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs again for another cafe or table
  useEffect(begin, [id, tableId, tableNumber]);

  // The cart is gone after an order or a visit to another cafe. Starts a new one with the remembered table.
  const isOver = useIsSeen() && cart?.cafeId !== id && !cart?.items.length;
  useEffect(() => {
    if (isOver) goOn();
  }, [isOver]);

  return cart?.cafeId === id ? cart : undefined;
}
