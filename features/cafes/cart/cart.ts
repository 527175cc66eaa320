import type { CafeDish, CafeDishModifier, CafeOrderType } from "../cafeRecords";

export interface SelectedModifier {
  modifier: CafeDishModifier;
  quantity: number;
}

/** A dish as the guest wants it, and how many of it. */
export interface Composition {
  dish: CafeDish;
  quantity: number;
  /** By their names. */
  removedIngredients: string[];
  selectedModifiers: SelectedModifier[];
  note: string;
}

export interface CartLine extends Composition {
  itemTotal: number;
}

/** Dishes of one cafe. */
export interface Cart {
  cafeId: number;
  cafeName: string;
  items: CartLine[];
  tableId?: number;
  tableNumber?: string;
  /** The table is that of the visit, and wasn't chosen for this cart. */
  isSeatRemembered?: boolean;
  orderType: CafeOrderType;
  subtotal: number;
  deliveryFee: number;
  total: number;
}

type MaybeCart = Cart | undefined;

/** Where the guest sits. */
export interface Seat {
  cafeId: number;
  tableId: number;
  tableNumber: string;
  /** Since when, in milliseconds. */
  at: number;
}

/** A visit goes on after an order, and after a new start of the app. Next week they may sit elsewhere. */
const longestVisit = 4 * 3_600_000;

export const findSeat = (seat: Seat | null | undefined, cafeId: number, now: number): Seat | undefined =>
  seat?.cafeId === cafeId && now - seat.at < longestVisit ? seat : undefined;

/** Extras are paid once for the whole line, however many portions it has. The server counts the same. */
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

/** Without dishes there is no cart. */
function withItems(cart: Cart, items: CartLine[]): MaybeCart {
  if (items.length === 0) return undefined;
  const subtotal = sum(items.map(({ itemTotal }) => inHundredths(itemTotal))) / 100;
  return { ...cart, items, subtotal, total: subtotal + cart.deliveryFee };
}

/** A guest looks at a cafe. What they had chosen in another one is gone. */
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

/** A cart that begins now belongs to the table at which the guest sits already. */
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

/** Joins a line that is the same to the last wish; only then would the kitchen make the same. */
export function addDish(ours: MaybeCart, wanted: Composition): MaybeCart {
  if (!ours) return undefined;
  const same = ours.items.findIndex((line) => describeWish(line) === describeWish(wanted));
  const found = ours.items[same];
  const line = found ? { ...found, quantity: found.quantity + wanted.quantity } : wanted;
  const item = { ...line, itemTotal: getLineTotal(line) };
  return withItems(ours, found ? ours.items.with(same, item) : [...ours.items, item]);
}

/** Only what isn't there yet: whoever orders the same again, and presses twice, wants it once. */
export const addNew = (cart: Cart, wanted: Composition[]): MaybeCart =>
  wanted.reduce<MaybeCart>((now, wish) => {
    const isThere = now?.items.some((line) => describeWish(line) === describeWish(wish));
    return isThere ? now : addDish(now, wish);
  }, cart);

/** The same for the same wish. */
export const describeWish = ({ dish, removedIngredients, selectedModifiers, note }: Composition) =>
  JSON.stringify([
    dish.id,
    removedIngredients,
    selectedModifiers.map(({ modifier, quantity }) => [modifier.id, quantity]),
    note.trim(),
  ]);

/** Of none or less, nothing stays. */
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

/** The cart as the cafe sells these dishes now. */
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

/** The first dish or extra that can't be had any more. */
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

/** What was ordered is no longer wanted, unless the guest has gone on choosing since. */
export const takeOrdered = (cart: MaybeCart, ordered: Cart): MaybeCart =>
  cart?.cafeId === ordered.cafeId && describeItems(cart) === describeItems(ordered) ? undefined : cart;
