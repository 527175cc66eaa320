import { useUserId } from "core/session/UserProvider";
import { createContext, type PropsWithChildren, useContext, useState } from "react";
import type { CafeDish, CafeOrderType } from "../cafeRecords";
import {
  addDish,
  type Cart,
  openCart,
  renewDishes,
  type SelectedModifier,
  setQuantity,
  takeOrdered,
} from "./cart";

interface CafeCart {
  cart?: Cart;
  initCart: (
    cafeId: number,
    cafeName: string,
    tableId?: number,
    tableNumber?: string,
    orderType?: CafeOrderType,
  ) => void;
  addToCart: (
    dish: CafeDish,
    quantity: number,
    removedIngredients: string[],
    selectedModifiers: SelectedModifier[],
    note: string,
    cafeId?: number,
    cafeName?: string,
  ) => void;
  updateQuantity: (dishId: number, quantity: number) => void;
  updateQuantityAtIndex: (index: number, quantity: number) => void;
  removeFromCart: (dishId: number) => void;
  removeFromCartAtIndex: (index: number) => void;
  clearCart: () => void;
  /** Takes over what these dishes are and cost now. */
  updateDishes: (dishes: CafeDish[]) => void;
  /** Empties a cart that still holds exactly what was ordered. */
  clearOrdered: (ordered: Cart) => void;
  setOrderType: (orderType: CafeOrderType) => void;
  setTableInfo: (tableId: number, tableNumber: string) => void;
  setDeliveryFee: (deliveryFee: number) => void;
  getItemCount: () => number;
}

export const CafeCartContext = createContext<CafeCart | null>(null);

/** Keeps what the signed-in person has chosen in a cafe, until the app ends. */
export function CafeCartProvider({ children }: PropsWithChildren) {
  const userId = useUserId();
  const [state, setState] = useState<{ userId?: number; cart?: Cart }>({ userId });
  if (state.userId !== userId) setState({ userId });
  const cart = state.userId === userId ? state.cart : undefined;

  const change = (next: (cart?: Cart) => Cart | undefined) =>
    setState((now) => (now.userId === userId ? { userId, cart: next(now.cart) } : now));
  const set = (changes: Partial<Cart>) => change((now) => now && { ...now, ...changes });

  const value: CafeCart = {
    cart,
    initCart: (...cafe) => change((now) => openCart(now, ...cafe)),
    addToCart: (dish, quantity, removedIngredients, selectedModifiers, note, ...cafe) =>
      change((now) => addDish(now, { dish, quantity, removedIngredients, selectedModifiers, note }, ...cafe)),
    updateQuantity: (dishId, quantity) =>
      change((now) => setQuantity(now, ({ dish }) => dish.id === dishId, quantity)),
    updateQuantityAtIndex: (index, quantity) =>
      change((now) => setQuantity(now, (_, place) => place === index, quantity)),
    removeFromCart: (dishId) => change((now) => setQuantity(now, ({ dish }) => dish.id === dishId, 0)),
    removeFromCartAtIndex: (index) => change((now) => setQuantity(now, (_, place) => place === index, 0)),
    clearCart: () => change(() => undefined),
    updateDishes: (dishes) => change((now) => now && renewDishes(now, dishes)),
    clearOrdered: (ordered) => change((now) => takeOrdered(now, ordered)),
    setOrderType: (orderType) => set({ orderType }),
    setTableInfo: (tableId, tableNumber) => set({ tableId, tableNumber }),
    setDeliveryFee: (deliveryFee) =>
      change((now) => now && { ...now, deliveryFee, total: now.subtotal + deliveryFee }),
    getItemCount: () => cart?.items.reduce((count, { quantity }) => count + quantity, 0) ?? 0,
  };
  return <CafeCartContext value={value}>{children}</CafeCartContext>;
}

export function useCart(): CafeCart {
  const cart = useContext(CafeCartContext);
  if (!cart) throw new Error("useCart must be used within a CafeCartProvider");
  return cart;
}
