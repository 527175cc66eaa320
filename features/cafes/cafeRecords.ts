import { flag, id, type Json, list, number, oneOf, text } from "core/api/records";

export const orderStatuses = [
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

export const orderTypes = ["dine_in", "takeaway", "delivery"] as const;
export type CafeOrderType = (typeof orderTypes)[number];
const paymentMethods = ["cash", "card_terminal", "qmx"] as const;
export type CafePaymentMethod = (typeof paymentMethods)[number];

export interface Cafe {
  id: number;
  name: string;
  description: string;
  city: string;
  address: string;
  phone: string;
  email: string;
  website: string;
  telegram: string;
  instagram: string;
  logoUrl: string;
  coverUrl: string;
  /** "active" while it works. */
  status: string;
  workingHours: string;
  hasDineIn: boolean;
  hasTakeaway: boolean;
  hasDelivery: boolean;
  rating: number;
  reviewsCount: number;
  ordersCount: number;
  /** In minutes. */
  avgPrepTime: number;
}

export interface CafeListPage {
  cafes: Cafe[];
  total: number;
  page: number;
  totalPages: number;
}

export interface CafeMenuCategory {
  id: number;
  name: string;
  dishes: CafeDish[];
}

export interface CafeDish {
  id: number;
  categoryId: number;
  name: string;
  description: string;
  price: number;
  /** What it cost before. Shown only above the price. */
  oldPrice: number;
  imageUrl: string;
  /** Off while the dish is on the stop-list. */
  isAvailable: boolean;
  isVegetarian: boolean;
  isSpicy: boolean;
  isGlutenFree: boolean;
  /** In grams. */
  weight: number;
  calories: number;
  /** In minutes. */
  cookingTime: number;
  ingredients: CafeDishIngredient[];
  modifiers: CafeDishModifier[];
}

export interface CafeDishIngredient {
  id: number;
  name: string;
  isRemovable: boolean;
  isAllergen: boolean;
}

export interface CafeDishModifier {
  id: number;
  name: string;
  /** Of one unit. */
  price: number;
  groupName: string;
  isDefault: boolean;
  isAvailable: boolean;
  maxQuantity: number;
}

export interface CafeTable {
  id: number;
  number: string;
  name: string;
  seats: number;
  /** On the floor plan, in per cent. */
  posX: number;
  posY: number;
  isOccupied: boolean;
  isActive: boolean;
  /** When the next guests have reserved it. */
  reservedAt: string;
}

/** The table on which a code is stuck. */
export interface CafeScanResult {
  cafeId: number;
  tableId: number;
  tableNumber: string;
  reservedAt: string;
}

export interface CafeOrder {
  id: number;
  orderNumber: string;
  status: CafeOrderStatus;
  orderType: string;
  cafeId: number;
  cafeInfo: { name: string };
  /** 0 without a table. */
  tableId: number;
  tableInfo: { number: string };
  createdAt: string;
  estimatedReadyAt: string;
  items: CafeOrderItem[];
  total: number;
  paymentMethod?: CafePaymentMethod;
  customerName: string;
  customerNote: string;
  deliveryAddress: string;
  deliveryPhone: string;
}

/** How the guest wants a dish. */
export interface DishWishes {
  /** By their names. */
  removedIngredients: string[];
  modifiers: { name: string; quantity: number }[];
  note: string;
}

export interface CafeOrderItem extends DishWishes {
  dishName: string;
  quantity: number;
  total: number;
  imageUrl: string;
}

export interface ActiveCafeOrders {
  new: CafeOrder[];
  preparing: CafeOrder[];
  ready: CafeOrder[];
}

export interface CafeOrdersPage {
  orders: CafeOrder[];
  /** What the completed ones brought, those on other pages too. */
  revenue: number;
  total: number;
  page: number;
  totalPages: number;
}

export interface CafeOrderStats {
  todayOrders: number;
  todayRevenue: number;
  avgPrepTime: number;
  pendingOrders: number;
}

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
  /** By their names. */
  removedIngredients: string[];
  modifiers: { modifierId: number; quantity: number }[];
  note?: string;
}

export interface WaiterCall {
  id: number;
  tableId: number;
  table: { number: string };
  reason: string;
  note: string;
  status: "pending" | "acknowledged" | "completed";
  createdAt: string;
}

export interface CafeRequest {
  name: string;
  description: string;
  city: string;
  address: string;
  phone: string;
  email: string;
  website: string;
  telegram: string;
  instagram: string;
  hasDelivery: boolean;
  hasTakeaway: boolean;
  hasDineIn: boolean;
  logoUrl: string | null;
  coverUrl: string | null;
  workingHours?: string;
}

export const readCafe = (cafe: Json): Cafe => ({
  id: idOf(cafe),
  name: text(cafe.name),
  description: text(cafe.description),
  city: text(cafe.city),
  address: text(cafe.address),
  phone: text(cafe.phone),
  email: text(cafe.email),
  website: text(cafe.website),
  telegram: text(cafe.telegram),
  instagram: text(cafe.instagram),
  logoUrl: text(cafe.logoUrl),
  coverUrl: text(cafe.coverUrl),
  status: text(cafe.status),
  workingHours: text(cafe.workingHours),
  hasDineIn: flag(cafe.hasDineIn),
  hasTakeaway: flag(cafe.hasTakeaway),
  hasDelivery: flag(cafe.hasDelivery),
  rating: number(cafe.rating),
  reviewsCount: number(cafe.reviewsCount),
  ordersCount: number(cafe.ordersCount),
  avgPrepTime: number(cafe.avgPrepTime),
});

/** Some servers write it in capitals. */
const idOf = (record: Json) => id(record.id ?? record.ID);

export const readCategory = (category: Json): CafeMenuCategory => ({
  id: idOf(category),
  name: text(category.name),
  dishes: list(category.dishes, readDish),
});

export const readDish = (dish: Json): CafeDish => ({
  id: idOf(dish),
  categoryId: id(dish.categoryId),
  name: text(dish.name),
  description: text(dish.description),
  price: number(dish.price),
  oldPrice: number(dish.oldPrice),
  imageUrl: text(dish.imageUrl),
  isAvailable: flag(dish.isAvailable),
  isVegetarian: flag(dish.isVegetarian),
  isSpicy: flag(dish.isSpicy),
  isGlutenFree: flag(dish.isGlutenFree),
  weight: number(dish.weight),
  calories: number(dish.calories),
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
    price: number(modifier.price),
    groupName: text(modifier.groupName),
    isDefault: flag(modifier.isDefault),
    isAvailable: flag(modifier.isAvailable),
    maxQuantity: number(modifier.maxQuantity) || 10,
  })),
});

export const readTable = (table: Json): CafeTable => ({
  id: idOf(table),
  number: text(table.number),
  name: text(table.name),
  seats: number(table.seats),
  posX: number(table.posX),
  posY: number(table.posY),
  isOccupied: flag(table.isOccupied),
  isActive: flag(table.isActive),
  reservedAt: text(table.upcomingReservation?.startTime),
});

export const readScan = ({ cafeId, tableId, tableNumber, table }: Json): CafeScanResult => ({
  cafeId: id(cafeId),
  tableId: id(tableId),
  tableNumber: text(tableNumber),
  reservedAt: text(table?.upcomingReservation?.startTime),
});

export const readOrder = (order: Json): CafeOrder => ({
  id: idOf(order),
  orderNumber: text(order.orderNumber),
  status: oneOf(order.status, orderStatuses) ?? "new",
  orderType: text(order.orderType),
  cafeId: id(order.cafeId),
  cafeInfo: { name: text(order.cafeInfo?.name) },
  tableId: id(order.tableId),
  tableInfo: { number: text(order.tableInfo?.number) },
  createdAt: text(order.createdAt),
  estimatedReadyAt: text(order.estimatedReadyAt),
  items: list(order.items, (item) => ({
    dishName: text(item.dishName),
    quantity: number(item.quantity),
    total: number(item.total),
    imageUrl: text(item.imageUrl),
    removedIngredients: list(item.removedIngredients, text),
    modifiers: list(item.modifiers, ({ name, quantity }) => ({
      name: text(name),
      quantity: number(quantity),
    })),
    note: text(item.note),
  })),
  total: number(order.total),
  paymentMethod: oneOf(order.paymentMethod, paymentMethods),
  customerName: text(order.customerName),
  customerNote: text(order.customerNote),
  deliveryAddress: text(order.deliveryAddress),
  deliveryPhone: text(order.deliveryPhone),
});

export const readWaiterCall = (call: Json): WaiterCall => ({
  id: idOf(call),
  tableId: id(call.tableId),
  table: { number: text(call.table?.number) },
  reason: text(call.reason),
  note: text(call.note),
  status: oneOf(call.status, ["pending", "acknowledged", "completed"]) ?? "pending",
  createdAt: text(call.createdAt),
});
