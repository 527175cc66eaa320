import type { MarketOrderRequest } from "../marketRecords";

/** What the buyer tells of themselves, and of how the goods and the money change hands. */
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

/** Whether the buyer has typed something. The note can come with the goods. */
export const hasWords = (
  { deliveryAddress, deliveryNote, buyerName, buyerPhone, buyerEmail, buyerNote }: OrderDetails,
  firstNote: string,
): boolean =>
  [deliveryAddress, deliveryNote, buyerName, buyerPhone, buyerEmail].some((text) => text.trim()) ||
  buyerNote !== firstNote;

/** What the sections of the checkout have in common. */
export interface SectionProps {
  details: OrderDetails;
  onChange: (changes: Partial<OrderDetails>) => void;
}
