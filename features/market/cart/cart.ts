import type { CheckoutItem } from "../marketRecords";

export interface CartLine extends Pick<CheckoutItem, "productId" | "variantId" | "quantity"> {
  shopId: number;
}

const isSame = (one: CheckoutItem, other: CheckoutItem) =>
  one.productId === other.productId && one.variantId === other.variantId;

/** More of the same joins its line. */
export function addLine(cart: CartLine[], line: CartLine): CartLine[] {
  const before = cart.find((other) => isSame(other, line))?.quantity ?? 0;
  return [...dropLines(cart, [line]), { ...line, quantity: before + line.quantity }];
}

export const dropLines = (cart: CartLine[], lines: CheckoutItem[]): CartLine[] =>
  cart.filter((line) => !lines.some((other) => isSame(line, other)));

/** An order goes to one shop: first to the one from which something was chosen last. */
export const findNextOrder = (cart: CartLine[]): CartLine[] =>
  cart.filter(({ shopId }) => shopId === cart.at(-1)?.shopId);
