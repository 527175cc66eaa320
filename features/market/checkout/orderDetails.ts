/*
 * Holds what the buyer enters at checkout, the values it starts with, and the checks on it. The
 * screen uses `hasWords` to guard against losing input and `findMissing` before placing the order.
 */
import type { MarketOrderRequest } from "../marketRecords";

/** The buyer's contact data, delivery and payment. */
export type OrderDetails = Pick<
  MarketOrderRequest,
  | "deliveryType"
  | "paymentMethod"
  | "deliveryAddress"
  | "deliveryNote"
  | "buyerName"
  | "buyerPhone"
  | "buyerEmail"
  | "buyerNote"
>;

export const emptyDetails: OrderDetails = {
  deliveryType: "delivery",
  paymentMethod: "external",
  deliveryAddress: "",
  deliveryNote: "",
  buyerName: "",
  buyerPhone: "",
  buyerEmail: "",
  buyerNote: "",
};

/** Whether the buyer has typed anything. A prefilled note doesn't count. */
export const hasWords = (
  { deliveryAddress, deliveryNote, buyerName, buyerPhone, buyerEmail, buyerNote }: OrderDetails,
  firstNote: string,
): boolean =>
  [deliveryAddress, deliveryNote, buyerName, buyerPhone, buyerEmail].some((text) => text.trim()) ||
  buyerNote !== firstNote;

/** Returns the first missing field. */
export function findMissing({ buyerName, deliveryAddress }: OrderDetails, isSent: boolean) {
  const title = "market.checkout.required";
  // Spaces alone count as empty. The name comes first, so it is reported even if the address is
  // missing too.
  if (!buyerName.trim()) return { field: "buyerName", text: "market.checkout.enterName", title } as const;
  // `isSent` is false for pickup and for orders of files, which need no address. If nothing is
  // missing, the result is undefined.
  if (isSent && !deliveryAddress.trim())
    return { field: "deliveryAddress", text: "market.checkout.enterAddress", title } as const;
}
