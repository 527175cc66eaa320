/*
 * Turns the server's JSON into the records that the cafe screens work with, field by field. Most
 * record types are derived from what their reader returns, so changing a reader changes the type
 * along with it. Larger readers call smaller ones: a page of cafes reads each cafe, a category its
 * dishes and a list of orders each order. Types for data that is sent, such as NewCafeOrder, are
 * written out by hand, as no reader produces them.
 */
import { flag, id, type Json, list, many, number, oneOf, shape, text } from "core/api/records";

/**
 * One list serves twice: the type is made from it, and readOrder checks incoming statuses against
 * it. A status added here is known to both.
 */
const orderStatuses = [
  "new",
  "confirmed",
  "preparing",
  "ready",
  "served",
  "delivering",
  "completed",
  "cancelled",
] as const;
export type CafeOrderStatus = (typeof orderStatuses)[number];

/**
 * The Record type demands a color for each status, so a new one in orderStatuses does not compile
 * until it has a color here.
 */
export const ORDER_STATUS_COLORS: Record<CafeOrderStatus, string> = {
  new: "#FF9500",
  confirmed: "#007AFF",
  preparing: "#5856D6",
  ready: "#34C759",
  served: "#32ADE6",
  delivering: "#AF52DE",
  completed: "#8E8E93",
  cancelled: "#FF3B30",
};

/**
 * Used only to form the type. readOrder reads orderType as plain text, so code that handles a
 * received order can't count on one of these three.
 */
const orderTypes = ["dine_in", "takeaway", "delivery"] as const;
export type CafeOrderType = (typeof orderTypes)[number];
/**
 * Also the list readOrder checks against. A method that is not in it is read as undefined, with no
 * default.
 */
const paymentMethods = ["cash", "card_terminal", "qmx"] as const;
export type CafePaymentMethod = (typeof paymentMethods)[number];

/** The guest's changes to a dish. */
export interface DishWishes {
  /** Ingredient names. */
  removedIngredients: string[];
  modifiers: { name: string; quantity: number }[];
  note: string;
}

/**
 * The type does not tie the table or the delivery fields to orderType. Whoever builds the order
 * has to fill in those that fit.
 */
export interface NewCafeOrder {
  cafeId: number;
  orderType: CafeOrderType;
  tableId?: number;
  deliveryAddress?: string;
  deliveryPhone?: string;
  customerName?: string;
  customerNote?: string;
  paymentMethod: CafePaymentMethod;
  items: NewCafeOrderItem[];
}

export interface NewCafeOrderItem {
  dishId: number;
  quantity: number;
  /** Ingredient names. */
  removedIngredients: string[];
  /**
   * Modifiers are ordered by id, while removed ingredients go by name. DishWishes holds modifier
   * names instead, so the two types can't stand in for each other.
   */
  modifiers: { modifierId: number; quantity: number }[];
  note?: string;
}

/**
 * Both pictures must be stated, with null for none. readCafe reads them as text instead, so its
 * records use no null here.
 */
export interface CafeRequest extends CafeWords {
  logoUrl: string | null;
  coverUrl: string | null;
}

/** The cafe's texts and contacts, as its owner edits them. */
export type CafeWords = ReturnType<typeof readCafeWords>;
/**
 * Kept apart from readCafe because the same fields are both shown and edited. A field added here
 * reaches Cafe, CafeWords and CafeRequest at once.
 */
export const readCafeWords = shape({
  name: text,
  description: text,
  city: text,
  address: text,
  phone: text,
  email: text,
  website: text,
  telegram: text,
  instagram: text,
  hasDineIn: flag,
  hasTakeaway: flag,
  hasDelivery: flag,
});

export type Cafe = ReturnType<typeof readCafe>;
/**
 * idOf is declared further down. That works because it is looked up only when a cafe is read,
 * after the whole module has loaded.
 */
export const readCafe = (cafe: Json) => ({
  id: idOf(cafe),
  ...readCafeWords(cafe),
  logoUrl: text(cafe.logoUrl),
  coverUrl: text(cafe.coverUrl),
  /** "active" while the cafe operates. */
  status: text(cafe.status),
  workingHours: text(cafe.workingHours),
  /** According to the working hours, if they can be parsed. */
  isClosed: flag(cafe.isClosed),
  rating: number(cafe.rating),
  reviewsCount: number(cafe.reviewsCount),
  ordersCount: number(cafe.ordersCount),
  /** In minutes. */
  avgPrepTime: number(cafe.avgPrepTime),
});

/** Depending on the server, the field is `id` or `ID`. */
const idOf = (record: Json) => id(record.id ?? record.ID);

export type CafeMenuCategory = ReturnType<typeof readCategory>;
export const readCategory = (category: Json) => ({
  id: idOf(category),
  name: text(category.name),
  dishes: list(category.dishes, readDish),
});

export type CafeDish = ReturnType<typeof readDish>;
/**
 * Taken from the dish type by index, since the ingredient and modifier readers are written inside
 * readDish and have no type of their own.
 */
export type CafeDishIngredient = CafeDish["ingredients"][number];
export type CafeDishModifier = CafeDish["modifiers"][number];
/**
 * A modifier whose maxQuantity reads as 0 gets a limit of 10, so 0 can't be used to forbid it.
 * isAvailable is the field for that.
 */
export const readDish = (dish: Json) => ({
  id: idOf(dish),
  categoryId: id(dish.categoryId),
  name: text(dish.name),
  description: text(dish.description),
  price: number(dish.price),
  /** Price before a discount. Only shown if it is higher than `price`. */
  oldPrice: number(dish.oldPrice),
  imageUrl: text(dish.imageUrl),
  /** False while the dish is on the stop list. */
  isAvailable: flag(dish.isAvailable),
  isVegetarian: flag(dish.isVegetarian),
  isSpicy: flag(dish.isSpicy),
  isGlutenFree: flag(dish.isGlutenFree),
  /** In grams. */
  weight: number(dish.weight),
  calories: number(dish.calories),
  /** In minutes. */
  cookingTime: number(dish.cookingTime),
  ingredients: list(dish.ingredients, (ingredient) => ({
    id: idOf(ingredient),
    name: text(ingredient.name),
    isRemovable: flag(ingredient.isRemovable),
    isAllergen: flag(ingredient.isAllergen),
  })),
  modifiers: list(dish.modifiers, (modifier) => ({
    id: idOf(modifier),
    name: text(modifier.name),
    /** Per unit. */
    price: number(modifier.price),
    groupName: text(modifier.groupName),
    isDefault: flag(modifier.isDefault),
    isAvailable: flag(modifier.isAvailable),
    maxQuantity: number(modifier.maxQuantity) || 10,
  })),
});

export type CafeTable = ReturnType<typeof readTable>;
/**
 * A table without an upcoming reservation is normal, hence the optional chaining before startTime.
 * The table number is text, not a number to calculate with.
 */
export const readTable = (table: Json) => ({
  id: idOf(table),
  number: text(table.number),
  name: text(table.name),
  seats: number(table.seats),
  /** Position on the floor plan, in percent. */
  posX: number(table.posX),
  posY: number(table.posY),
  isOccupied: flag(table.isOccupied),
  isActive: flag(table.isActive),
  /** Start of the next reservation. */
  reservedAt: text(table.upcomingReservation?.startTime),
  /** Names of the guests sitting there. Only sent to staff. */
  guests: list(table.guests, text),
});

/** The table that a scanned code belongs to. */
export type CafeScanResult = ReturnType<typeof readScan>;
/**
 * The ids are read under exactly these keys, without the `id` or `ID` choice that idOf makes for
 * whole records.
 */
export const readScan = shape({
  cafeId: id,
  tableId: id,
  tableNumber: text,
  // The time has no field of its own in the answer. The reader therefore ignores its first
  // argument and takes the value from the table in the whole record, which may be absent.
  reservedAt: (_, { table }) => text(table?.upcomingReservation?.startTime),
});

export type CafeOrder = ReturnType<typeof readOrder>;
export type CafeOrderItem = CafeOrder["items"][number];
/**
 * An unknown status is read as "new", so the order still has a color and a place among the
 * statuses. In the modifiers, `id` is renamed to modifierId because it would otherwise hide the id
 * reader that is called on it. A total that reads as 0 is replaced by the sum of the item totals:
 * items of 250 and 120 give 370. Those totals are added as they are, not multiplied by quantity.
 */
export const readOrder = (order: Json) => ({
  id: idOf(order),
  orderNumber: text(order.orderNumber),
  status: oneOf(order.status, orderStatuses) ?? "new",
  orderType: text(order.orderType),
  /** 0 once the cafe is deleted. */
  cafeId: id(order.cafeId),
  cafeInfo: { name: text(order.cafeInfo?.name) },
  /** 0 if the order has no table. */
  tableId: id(order.tableId),
  tableInfo: { number: text(order.tableInfo?.number) },
  createdAt: text(order.createdAt),
  estimatedReadyAt: text(order.estimatedReadyAt),
  items: list(order.items, (item) => ({
    dishId: id(item.dishId),
    dishName: text(item.dishName),
    quantity: number(item.quantity),
    total: number(item.total),
    imageUrl: text(item.imageUrl),
    removedIngredients: list(item.removedIngredients, text),
    modifiers: list(item.modifiers, ({ id: modifierId, name, quantity }) => ({
      id: id(modifierId),
      name: text(name),
      quantity: number(quantity),
    })),
    note: text(item.note),
  })),
  total:
    number(order.total) || list(order.items, (item) => number(item.total)).reduce((sum, one) => sum + one, 0),
  paymentMethod: oneOf(order.paymentMethod, paymentMethods),
  customerName: text(order.customerName),
  customerNote: text(order.customerNote),
  deliveryAddress: text(order.deliveryAddress),
  deliveryPhone: text(order.deliveryPhone),
});

export type WaiterCall = ReturnType<typeof readWaiterCall>;
/**
 * A status outside the three listed is read as "pending", so such a call counts as still waiting
 * and is not taken for a finished one.
 */
export const readWaiterCall = (call: Json) => ({
  id: idOf(call),
  tableId: id(call.tableId),
  table: { number: text(call.table?.number) },
  reason: text(call.reason),
  note: text(call.note),
  status: oneOf(call.status, ["pending", "acknowledged", "completed"]) ?? "pending",
  createdAt: text(call.createdAt),
});

export type CafeListPage = ReturnType<typeof readCafes>;
/**
 * A page number or page count that reads as 0 becomes 1, so an empty result is page 1 of 1. The
 * total stays 0 and is what tells that nothing was found.
 */
export const readCafes = (page: Json) => ({
  cafes: list(page.cafes, readCafe),
  total: number(page.total),
  page: number(page.page) || 1,
  totalPages: number(page.totalPages) || 1,
});

export type ActiveCafeOrders = ReturnType<typeof readActiveOrders>;
/**
 * shape needs a reader for each key, which many(readOrder) supplies. list is the form for a value
 * already at hand, as in readOrders.
 */
export const readActiveOrders = shape({
  new: many(readOrder),
  preparing: many(readOrder),
  ready: many(readOrder),
});

export type CafeOrdersPage = ReturnType<typeof readOrders>;
/**
 * `== null` covers both null and a missing field. Revenue that was not sent stays undefined and
 * can be told apart from revenue of 0.
 */
export const readOrders = (page: Json) => ({
  orders: list(page.orders, readOrder),
  /** Revenue from all completed orders that match, not only those on this page. */
  revenue: page.revenue == null ? undefined : number(page.revenue),
  total: number(page.total),
  page: number(page.page) || 1,
  totalPages: number(page.totalPages) || 1,
});

export type CafeOrderStats = ReturnType<typeof readStats>;
export const readStats = shape({
  todayOrders: number,
  todayRevenue: number,
  avgPrepTime: number,
  pendingOrders: number,
});
