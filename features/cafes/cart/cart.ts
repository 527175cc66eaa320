import type { CafeDish, CafeDishModifier, CafeOrderType } from "../cafeRecords";

export interface SelectedModifier {
  modifier: CafeDishModifier;
  quantity: number;
}

/** A dish with the guest's changes and the quantity. */
export interface Composition {
  dish: CafeDish;
  quantity: number;
  /** Ingredient names. */
  removedIngredients: string[];
  selectedModifiers: SelectedModifier[];
  note: string;
}

export interface CartLine extends Composition {
  itemTotal: number;
}

/** Dishes of a single cafe. */
export interface Cart {
  cafeId: number;
  cafeName: string;
  items: CartLine[];
  tableId?: number;
  tableNumber?: string;
  /** True if the table was remembered from the visit, not chosen for this cart. */
  isSeatRemembered?: boolean;
  orderType: CafeOrderType;
  subtotal: number;
  deliveryFee: number;
  total: number;
}

type MaybeCart = Cart | undefined;

/** The table where the guest sits. */
export interface Seat {
  cafeId: number;
  tableId: number;
  tableNumber: string;
  /** When the guest sat down, in milliseconds. */
  at: number;
}

/** How long a table is remembered, also across orders and app restarts. */
const longestVisit = 4 * 3_600_000;

export const findSeat = (seat: Seat | null | undefined, cafeId: number, now: number): Seat | undefined =>
  seat?.cafeId === cafeId && now - seat.at < longestVisit ? seat : undefined;

/** Extras are charged once per line, whatever its quantity, as on the server. */
export function getLineTotal({
  dish,
  quantity,
  selectedModifiers,
}: Pick<Composition, "dish" | "quantity" | "selectedModifiers">): number {
  const extras = selectedModifiers.map(
    (selected) => inHundredths(selected.modifier.price) * selected.quantity,
  );
  return (inHundredths(dish.price) * quantity + sum(extras)) / 100;
}

const inHundredths = (price: number) => Math.round(price * 100);
const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);

/** Returns undefined instead of an empty cart. */
function withItems(cart: Cart, items: CartLine[]): MaybeCart {
  if (items.length === 0) return undefined;
  const subtotal = sum(items.map(({ itemTotal }) => inHundredths(itemTotal))) / 100;
  return { ...cart, items, subtotal, total: subtotal + cart.deliveryFee };
}

/** Returns the cart for this cafe. Opening another cafe discards the old cart. */
export function openCart(
  cart: MaybeCart,
  cafeId: number,
  cafeName: string,
  tableId?: number,
  tableNumber?: string,
  orderType?: CafeOrderType,
): Cart {
  const type = orderType ?? (tableId ? "dine_in" : "takeaway");
  if (cart?.cafeId !== cafeId) {
    const table = { tableId: tableId || undefined, tableNumber: tableNumber || undefined };
    return { cafeId, cafeName, items: [], ...table, orderType: type, subtotal: 0, deliveryFee: 0, total: 0 };
  }
  return tableId && tableNumber ? { ...sitDown(cart, tableId, tableNumber), orderType: type } : cart;
}

export const sitDown = (cart: Cart, tableId: number, tableNumber: string): Cart => ({
  ...cart,
  tableId,
  tableNumber,
  isSeatRemembered: false,
});

/** Opens the cart; a new one starts with the table where the guest already sits. */
export function openCartAt(
  seat: Seat | undefined,
  cart: MaybeCart,
  cafeId: number,
  cafeName: string,
  orderType?: CafeOrderType,
): Cart {
  if (!seat || cart?.cafeId === cafeId)
    return openCart(cart, cafeId, cafeName, undefined, undefined, orderType);
  return { ...openCart(cart, cafeId, cafeName, seat.tableId, seat.tableNumber), isSeatRemembered: true };
}

/** Merges with an existing line only if all changes to the dish are identical. */
export function addDish(ours: MaybeCart, wanted: Composition): MaybeCart {
  if (!ours) return undefined;
  const same = ours.items.findIndex((line) => describeWish(line) === describeWish(wanted));
  const found = ours.items[same];
  const line = found ? { ...found, quantity: found.quantity + wanted.quantity } : wanted;
  const item = { ...line, itemTotal: getLineTotal(line) };
  return withItems(ours, found ? ours.items.with(same, item) : [...ours.items, item]);
}

/** Adds only missing dishes, so that repeating an order twice doesn't double them. */
export const addNew = (cart: Cart, wanted: Composition[]): MaybeCart =>
  wanted.reduce<MaybeCart>((now, wish) => {
    const isThere = now?.items.some((line) => describeWish(line) === describeWish(wish));
    return isThere ? now : addDish(now, wish);
  }, cart);

/** Key of a dish with its changes: equal for identical wishes. */
export const describeWish = ({ dish, removedIngredients, selectedModifiers, note }: Composition) =>
  JSON.stringify([
    dish.id,
    removedIngredients,
    selectedModifiers.map(({ modifier, quantity }) => [modifier.id, quantity]),
    note.trim(),
  ]);

/** Removes the line if the quantity is 0 or less. */
export function setQuantity(
  cart: MaybeCart,
  isMeant: (line: CartLine, index: number) => boolean,
  quantity: number,
): MaybeCart {
  if (!cart) return undefined;
  const items = cart.items.flatMap((line, index) => {
    if (!isMeant(line, index)) return [line];
    return quantity > 0 ? [{ ...line, quantity, itemTotal: getLineTotal({ ...line, quantity }) }] : [];
  });
  return withItems(cart, items);
}

/** Returns the cart with current dish data and prices. */
export function renewDishes(cart: Cart, dishes: CafeDish[]): Cart {
  const items = cart.items.map((line) => {
    const dish = findById(dishes, line.dish.id) ?? line.dish;
    const selectedModifiers = line.selectedModifiers.map(({ modifier, quantity }) => ({
      modifier: findById(dish.modifiers, modifier.id) ?? modifier,
      quantity,
    }));
    const renewed = { ...line, dish, selectedModifiers };
    return { ...renewed, itemTotal: getLineTotal(renewed) };
  });
  return withItems(cart, items) ?? cart;
}

/** Returns the name of the first dish or extra that is no longer available. */
export function findStopped(cart: Cart, dishes: CafeDish[]): string | undefined {
  for (const { dish, selectedModifiers } of cart.items) {
    const now = findById(dishes, dish.id);
    if (!now?.isAvailable) return dish.name;
    const missing = selectedModifiers.find(
      ({ modifier }) => !findById(now.modifiers, modifier.id)?.isAvailable,
    );
    if (missing) return `${dish.name}, ${missing.modifier.name}`;
  }
}

const findById = <Known extends { id: number }>(known: Known[], id: number) =>
  known.find((one) => one.id === id);

const describeItems = ({ items }: Cart) =>
  items.map((line) => `${line.quantity} ${describeWish(line)}`).join();

/** Clears the cart after an order, unless its contents have changed since. */
export const takeOrdered = (cart: MaybeCart, ordered: Cart): MaybeCart =>
  cart?.cafeId === ordered.cafeId && describeItems(cart) === describeItems(ordered) ? undefined : cart;
