import type { Fault } from "core/ui/FormField";
import type { Cafe, CafePaymentMethod, NewCafeOrder } from "../cafeRecords";
import type { Cart } from "../cart/cart";

/** What the guest says of the order as a whole. */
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

/** What is still to be chosen or filled in. */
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
 * The order as the cafe gets it. A table that was chosen for it goes along whatever the type: perhaps it is where the guest
 * waits. One that is remembered from before is for eating there.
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
