import type { Fault } from "core/ui/FormField";
import type { Cafe, CafePaymentMethod, NewCafeOrder } from "../cafeRecords";
import type { Cart } from "../cart/cart";

/** The checkout form's values. */
export interface OrderDetails {
  name: string;
  comment: string;
  address: string;
  phone: string;
  paymentMethod: CafePaymentMethod;
}

export const emptyDetails: OrderDetails = {
  name: "",
  comment: "",
  address: "",
  phone: "",
  paymentMethod: "cash",
};

export const isOffered = ({ orderType }: Pick<Cart, "orderType">, cafe?: Cafe): boolean =>
  !cafe || { dine_in: cafe.hasDineIn, takeaway: cafe.hasTakeaway, delivery: cafe.hasDelivery }[orderType];

/** Returns the text of the first missing choice or field. */
export function findMissing(
  cart: Cart,
  { address, phone }: OrderDetails,
  cafe?: Cafe,
): Fault<OrderDetails> | undefined {
  const { orderType, tableId } = cart;
  if (!isOffered(cart, cafe)) return { text: "cafe.cart.notOffered" };
  if (orderType === "dine_in" && !tableId) return { text: "cafe.cart.errorTable" };
  if (orderType !== "delivery") return undefined;
  if (!address.trim()) return { field: "address", text: "cafe.cart.errorAddress" };
  if (!phone.trim()) return { field: "phone", text: "cafe.cart.errorPhone" };
}

/**
 * Builds the request. A table chosen for this order is sent with any order type, since the guest may be waiting
 * there; a remembered one is only sent for eating in.
 */
export function describeOrder(
  { cafeId, orderType, tableId, isSeatRemembered, items }: Cart,
  { name, comment, address, phone, paymentMethod }: OrderDetails,
): NewCafeOrder {
  return {
    cafeId,
    orderType,
    tableId: isSeatRemembered && orderType !== "dine_in" ? undefined : tableId,
    ...(orderType === "delivery" && { deliveryAddress: address.trim(), deliveryPhone: phone.trim() }),
    customerName: name.trim() || undefined,
    customerNote: comment.trim() || undefined,
    paymentMethod,
    items: items.map(({ dish, quantity, removedIngredients, selectedModifiers, note }) => ({
      dishId: dish.id,
      quantity,
      removedIngredients,
      modifiers: selectedModifiers.map((selected) => ({
        modifierId: selected.modifier.id,
        quantity: selected.quantity,
      })),
      note: note.trim() || undefined,
    })),
  };
}
