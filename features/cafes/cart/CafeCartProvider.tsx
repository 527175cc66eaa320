/*
 * Keeps the cart in React state and the guest's table in a stored value, and offers both to the
 * screens through a context. The arithmetic and merging rules live in the pure functions of
 * `./cart`; the actions here wrap them in `change`, which applies them to the latest state. Cart
 * and seat are both tied to the current user id, so switching accounts starts with an empty cart
 * and that account's own seat. Screens get at the result with `useCart`, which needs the provider
 * above them.
 */
import { useStoredValue } from "core/query/useStoredValue";
import { useUserId } from "core/session/UserProvider";
import { personalValue } from "core/storage/storedValue";
import { createContext, type PropsWithChildren, useContext, useState } from "react";
import type { CafeDish, CafeOrderType } from "../cafeRecords";
import {
  addDish,
  addNew,
  type Cart,
  type Composition,
  findSeat,
  openCart,
  openCartAt,
  renewDishes,
  type Seat,
  type SelectedModifier,
  setQuantity,
  sitDown,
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
  /**
   * Without `cafeId` the dish goes into the cart that is already open; if there is none, nothing
   * is added.
   */
  addToCart: (
    dish: CafeDish,
    quantity: number,
    removedIngredients: string[],
    selectedModifiers: SelectedModifier[],
    note: string,
    cafeId?: number,
    cafeName?: string,
  ) => void;
  /**
   * Adds dishes of an earlier order to the cart. Keeps that order's type, unless the guest is seated at a table now.
   */
  chooseAgain: (order: Pick<Cart, "cafeId" | "cafeName" | "orderType">, dishes: Composition[]) => void;
  /**
   * Goes by dish id, so it sets the quantity on every line with this dish, whatever its extras.
   * Use the variant with an index to change a single line.
   */
  updateQuantity: (dishId: number, quantity: number) => void;
  updateQuantityAtIndex: (index: number, quantity: number) => void;
  removeFromCart: (dishId: number) => void;
  removeFromCartAtIndex: (index: number) => void;
  clearCart: () => void;
  /** Updates the dishes in the cart with their current data and prices. */
  updateDishes: (dishes: CafeDish[]) => void;
  /** Clears the cart if it still holds exactly what was ordered. */
  clearOrdered: (ordered: Cart) => void;
  setOrderType: (orderType: CafeOrderType) => void;
  setTableInfo: (tableId: number, tableNumber: string) => void;
  setDeliveryFee: (deliveryFee: number) => void;
  getItemCount: () => number;
}

const seats = personalValue<Seat | null>("cafe_seat", { initial: null });

export const CafeCartContext = createContext<CafeCart | null>(null);

/** Holds the user's cart until the app ends, and remembers their table for the visit. */
export function CafeCartProvider({ children }: PropsWithChildren) {
  const userId = useUserId();
  // The owner's id is stored with the cart, which makes a cart left over from another account
  // recognisable.
  const [state, setState] = useState<{ userId?: number; cart?: Cart }>({ userId });
  // Setting state during rendering makes React render again at once. The condition prevents a
  // loop: after the update both ids are equal.
  if (state.userId !== userId) setState({ userId });
  // Hides the old account's cart in the very render that notices the switch, before the reset
  // takes effect.
  const cart = state.userId === userId ? state.cart : undefined;

  // Works on the latest state, so several actions in a row build on one another. An action created
  // for a previous user leaves the state unchanged.
  const change = (next: (cart?: Cart) => Cart | undefined) =>
    setState((now) => (now.userId === userId ? { userId, cart: next(now.cart) } : now));
  // Merges fields without recalculating anything, so it doesn't suit changes that affect `total`.
  // Without a cart it does nothing.
  const set = (changes: Partial<Cart>) => change((now) => now && { ...now, ...changes });

  const [seat, changeSeat] = useStoredValue(seats(userId ?? 0));
  const keepSeat = (cafeId: number, tableId: number, tableNumber: string) =>
    void changeSeat(() => ({ cafeId, tableId, tableNumber, at: Date.now() }));
  // The seat's age is checked at the time of the action, not when rendering, so a table that has
  // expired in the meantime is no longer used.
  const openHere = (now: Cart | undefined, cafeId: number, cafeName: string, orderType?: CafeOrderType) =>
    openCartAt(findSeat(seat, cafeId, Date.now()), now, cafeId, cafeName, orderType);

  const value: CafeCart = {
    cart,
    initCart(cafeId, cafeName, tableId, tableNumber, orderType) {
      // A table id of 0 or an empty table number counts as no table; the remembered seat may then
      // fill in.
      if (!tableId || !tableNumber) return change((now) => openHere(now, cafeId, cafeName, orderType));
      keepSeat(cafeId, tableId, tableNumber);
      change((now) => openCart(now, cafeId, cafeName, tableId, tableNumber, orderType));
    },
    addToCart: (dish, quantity, removedIngredients, selectedModifiers, note, cafeId, cafeName = "Cafe") =>
      change((now) => {
        // With a `cafeId`, a cart of another cafe is replaced by a new one before the dish is
        // added.
        const ours = cafeId ? openHere(now, cafeId, cafeName) : now;
        return addDish(ours, { dish, quantity, removedIngredients, selectedModifiers, note });
      }),
    chooseAgain: ({ cafeId, cafeName, orderType }, dishes) =>
      change((now) => addNew(openHere(now, cafeId, cafeName, orderType), dishes)),
    updateQuantity: (dishId, quantity) =>
      change((now) => setQuantity(now, ({ dish }) => dish.id === dishId, quantity)),
    updateQuantityAtIndex: (index, quantity) =>
      change((now) => setQuantity(now, (_, place) => place === index, quantity)),
    // Removal is a quantity of 0. When the last line goes, `setQuantity` returns undefined and the
    // cart itself disappears.
    removeFromCart: (dishId) => change((now) => setQuantity(now, ({ dish }) => dish.id === dishId, 0)),
    removeFromCartAtIndex: (index) => change((now) => setQuantity(now, (_, place) => place === index, 0)),
    clearCart: () => change(() => undefined),
    updateDishes: (dishes) => change((now) => now && renewDishes(now, dishes)),
    clearOrdered: (ordered) => change((now) => takeOrdered(now, ordered)),
    setOrderType: (orderType) => set({ orderType }),
    setTableInfo(tableId, tableNumber) {
      // The seat needs a cafe id, which only the cart can supply here, so without a cart no table
      // is remembered.
      if (cart) keepSeat(cart.cafeId, tableId, tableNumber);
      change((now) => now && sitDown(now, tableId, tableNumber));
    },
    // Doesn't use `set`, because `total` has to move with the fee: a subtotal of 700 and a fee of
    // 100 give 800.
    setDeliveryFee: (deliveryFee) =>
      change((now) => now && { ...now, deliveryFee, total: now.subtotal + deliveryFee }),
    // Counts portions, not lines: two of one dish and one of another give 3. Extras aren't
    // counted.
    getItemCount: () => cart?.items.reduce((count, { quantity }) => count + quantity, 0) ?? 0,
  };
  return <CafeCartContext value={value}>{children}</CafeCartContext>;
}

export function useCart(): CafeCart {
  const cart = useContext(CafeCartContext);
  if (!cart) throw new Error("useCart must be used within a CafeCartProvider");
  return cart;
}
