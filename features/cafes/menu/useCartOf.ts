import { useIsSeen } from "core/navigation/useIsSeen";
import { useEffect, useEffectEvent } from "react";
import type { Cafe } from "../cafeRecords";
import { useCart } from "../cart/CafeCartProvider";
import type { Cart } from "../cart/cart";

export interface Table {
  tableId?: number;
  tableNumber?: string;
}

/** Whoever looks at a cafe's menu chooses there from then on. Gives what they have chosen so far, and their table. */
export function useCartOf({ id, name }: Cafe, { tableId, tableNumber }: Table): Cart | undefined {
  const { cart, initCart } = useCart();
  const begin = useEffectEvent(() => initCart(id, name, tableId, tableNumber));
  const goOn = useEffectEvent(() => initCart(id, name));
  // biome-ignore lint/correctness/useExhaustiveDependencies: another cafe or table begins anew
  useEffect(begin, [id, tableId, tableNumber]);

  // After an order the guests still sit where they sat last, and after a look into another cafe too.
  const isOver = useIsSeen() && cart?.cafeId !== id && !cart?.items.length;
  useEffect(() => {
    if (isOver) goOn();
  }, [isOver]);

  return cart?.cafeId === id ? cart : undefined;
}
