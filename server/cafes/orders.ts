import type {
  Cafe,
  CafeDish,
  CafeOrder,
  CafeOrderStatus,
  CafeOrdersPage,
  NewCafeOrder,
} from "features/cafes";
import type { Core } from "../core/core";
import type { Part, Value } from "../core/database";
import type { Input } from "../core/input";
import { Refusal } from "../core/refusal";
import type { Cafes } from "./cafeStore";

interface Line {
  dishId: number;
  dishName: string;
  imageUrl: string;
  quantity: number;
  removedIngredients: string[];
  modifiers: { name: string; quantity: number }[];
  note: string;
  total: number;
}

export interface StoredOrder {
  id: number;
  cafe: number;
  guest: number | null;
  table: number | null;
  type: NewCafeOrder["orderType"];
  status: CafeOrderStatus;
  /** In hundredths. */
  total: number;
  /** The lines as they were priced, and the whole order as it was sent. */
  lines: string;
  request: string;
  createdAt: number;
  readyAt: number | null;
  tableNumber: string | null;
}

const selectOrders = `
  SELECT *, (SELECT number FROM cafe_tables WHERE id = "table") AS tableNumber FROM cafe_orders`;

const steps: CafeOrderStatus[] = ["new", "confirmed", "preparing", "ready", "served", "completed"];
const usualPrepTime = 20 * 60_000;

export class Orders {
  constructor(
    readonly core: Core,
    readonly cafes: Cafes,
  ) {
    core.db.exec(`
      CREATE TABLE IF NOT EXISTS cafe_orders (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        cafe INTEGER NOT NULL REFERENCES cafes ON DELETE CASCADE,
        guest INTEGER REFERENCES users ON DELETE SET NULL,
        "table" INTEGER REFERENCES cafe_tables ON DELETE SET NULL,
        type TEXT NOT NULL,
        status TEXT NOT NULL DEFAULT 'new',
        total INTEGER NOT NULL,
        lines TEXT NOT NULL,
        request TEXT NOT NULL,
        createdAt INTEGER NOT NULL,
        readyAt INTEGER
      );
      CREATE INDEX IF NOT EXISTS orders_of_cafe ON cafe_orders (cafe, status);
      CREATE INDEX IF NOT EXISTS orders_of_guest ON cafe_orders (guest);
      CREATE INDEX IF NOT EXISTS open_orders_of_table ON cafe_orders ("table")
        WHERE status NOT IN ('completed', 'cancelled');
    `);
  }

  /** Counts as the guest's cart does, so that they pay what the button said. */
  place(guest: number, request: NewCafeOrder, at = this.core.clock.now()): StoredOrder {
    const { db, wallet } = this.core;
    const cafe = this.cafes.describe(this.cafes.getFor(request.cafeId, guest));
    const { orderType, tableId, deliveryAddress, deliveryPhone, items, paymentMethod } = request;
    if (items.length === 0) throw new Refusal(400, "Please choose at least one dish");
    const isServed = { dine_in: cafe.hasDineIn, takeaway: cafe.hasTakeaway, delivery: cafe.hasDelivery };
    if (!isServed[orderType]) throw new Refusal(409, "This cafe doesn't serve that way");
    if (orderType === "dine_in" && !tableId) throw new Refusal(400, "Please choose your table");
    if (orderType === "delivery" && !(deliveryAddress && deliveryPhone))
      throw new Refusal(400, "Please name the address and a phone number");
    const table = tableId ? this.cafes.getTable(cafe.id, tableId).id : null;

    const lines = items.map((item) => priceLine(this.cafes.getDish(cafe.id, item.dishId), item));
    const total = lines.reduce((sum, line) => sum + Math.round(line.total * 100), 0);
    return db.transact(() => {
      const { id } = db.run(
        `INSERT INTO cafe_orders (cafe, guest, "table", type, total, lines, request, createdAt)
         VALUES (?, ?, ?, ?, ?, ?, ?, ?)`,
        cafe.id,
        guest,
        table,
        orderType,
        total,
        JSON.stringify(lines),
        JSON.stringify(request),
        at,
      );
      if (paymentMethod === "qmx" && total > 0)
        wallet.hold(guest, { deed: deedOf(id), amount: total / 100, ...words(id), at });
      return this.find(id);
    });
  }

  find(id: number): StoredOrder {
    const order = this.core.db.get<StoredOrder>(`${selectOrders} WHERE id = ?`, id);
    if (!order) throw new Refusal(404, "This order is not there");
    return order;
  }

  /** One step after the other. The present state once more changes nothing: it was a second tap. */
  advance(order: StoredOrder, status: CafeOrderStatus) {
    if (status === order.status) return;
    const isNext = steps.indexOf(status) === steps.indexOf(order.status) + 1 && steps.includes(order.status);
    if (!isNext) throw new Refusal(409, "The order can't go that way any more");
    this.#settle(order, status);
  }

  cancel(order: StoredOrder) {
    if (order.status === "cancelled") return;
    if (order.status !== "new" && order.status !== "confirmed")
      throw new Refusal(409, "The order can't go that way any more");
    this.#settle(order, "cancelled");
  }

  /** The same once more. Nobody is asked for another sum than they have seen. */
  repeat(guest: number, { request, total }: StoredOrder): StoredOrder {
    return this.core.db.transact(() => {
      const order = this.place(guest, JSON.parse(request));
      if (order.total !== total)
        throw new Refusal(409, "Prices have changed. Please choose from the menu anew.");
      return order;
    });
  }

  /** Nobody waits for somebody who has deleted their account. */
  closeAllOf(user: number) {
    this.#closeAll("guest = ? OR owner = ?", user, user);
  }

  /** Nor for a cafe that is gone. */
  closeAllAt(cafe: number) {
    this.#closeAll("cafe = ?", cafe);
  }

  #closeAll(condition: string, ...values: Value[]) {
    const open = this.core.db.all<StoredOrder>(
      `SELECT cafe_orders.* FROM cafe_orders JOIN cafes ON cafes.id = cafe
       WHERE (${condition}) AND status NOT IN ('completed', 'cancelled')`,
      ...values,
    );
    for (const order of open)
      this.#settle(order, steps.indexOf(order.status) < steps.indexOf("ready") ? "cancelled" : "completed");
  }

  #settle({ id, cafe, guest }: StoredOrder, status: CafeOrderStatus) {
    const { clock, db, wallet } = this.core;
    db.transact(() => {
      db.run("UPDATE cafe_orders SET status = ? WHERE id = ?", status, id);
      if (status === "ready") db.run("UPDATE cafe_orders SET readyAt = ? WHERE id = ?", clock.now(), id);
      if (!guest) return;
      if (status === "completed") wallet.payHeld(guest, this.cafes.get(cafe).owner, deedOf(id), words(id));
      if (status === "cancelled") wallet.giveBack(guest, deedOf(id), words(id));
    });
  }

  list(condition: string, order: string, limit: number, ...values: Value[]): CafeOrder[] {
    const sql = `${selectOrders} WHERE ${condition} ORDER BY ${order} LIMIT ${limit}`;
    return this.describe(this.core.db.all<StoredOrder>(sql, ...values));
  }

  /** All of a cafe's orders, or those in some states: "completed,cancelled". */
  pageOf(cafe: number, statuses: string, part: Part): CafeOrdersPage {
    const { db } = this.core;
    const isMeant = "cafe = ? AND (? = '' OR instr(',' || ? || ',', ',' || status || ','))";
    const values = [cafe, statuses, statuses];
    const { items, counts } = db.page<StoredOrder>(
      part,
      `${selectOrders} WHERE ${isMeant} ORDER BY createdAt DESC, id DESC`,
      ...values,
    );
    const sql = `SELECT coalesce(sum(total), 0) AS sum FROM cafe_orders WHERE ${isMeant} AND status = 'completed'`;
    const revenue = (db.get<{ sum: number }>(sql, ...values)?.sum ?? 0) / 100;
    return { orders: this.describe(items), revenue, ...counts };
  }

  /** A full board is read every few seconds: each cafe is looked up once. */
  describe(orders: StoredOrder[]): CafeOrder[] {
    const ids = new Set(orders.map(({ cafe }) => cafe));
    const cafes = new Map([...ids].map((id) => [id, this.cafes.describe(this.cafes.get(id))]));
    return orders.map((order) => this.#describe(order, cafes.get(order.cafe) as Cafe));
  }

  #describe(order: StoredOrder, { name, avgPrepTime }: Cafe): CafeOrder {
    const { clock } = this.core;
    const { id, cafe, table, tableNumber, type, status, total, lines, request, createdAt } = order;
    const sent: NewCafeOrder = JSON.parse(request);
    const isAhead = ["confirmed", "preparing"].includes(status);
    const readyAt = createdAt + (avgPrepTime * 60_000 || usualPrepTime);
    return {
      id,
      orderNumber: numberOf(id),
      status,
      orderType: type,
      cafeId: cafe,
      cafeInfo: { name },
      tableId: table ?? 0,
      tableInfo: { number: tableNumber ?? "" },
      createdAt: clock.stamp(createdAt),
      estimatedReadyAt: isAhead ? clock.stamp(readyAt) : "",
      items: (JSON.parse(lines) as Line[]).map(({ dishId, ...item }) => item),
      paymentMethod: sent.paymentMethod,
      customerName: sent.customerName ?? "",
      customerNote: sent.customerNote ?? "",
      deliveryAddress: sent.deliveryAddress ?? "",
      deliveryPhone: sent.deliveryPhone ?? "",
      total: total / 100,
    };
  }
}

const words = (order: number) => ({ description: "Order {about}", about: numberOf(order) }) as const;
export const numberOf = (order: number): string => `K-${1000 + order}`;
const deedOf = (order: number) => `cafe:${order}`;

/** Extras are paid once for the whole line, however many portions it has. */
function priceLine(dish: CafeDish, item: NewCafeOrder["items"][number]): Line {
  const { id, name, imageUrl, price, isAvailable, ingredients, modifiers } = dish;
  const refuse = (what: string) => new Refusal(409, "“{name}” is not served now", { values: { name: what } });
  if (!isAvailable) throw refuse(name);
  for (const removed of item.removedIngredients)
    if (!ingredients.some((ingredient) => ingredient.name === removed && ingredient.isRemovable))
      throw refuse(`${name}, ${removed}`);
  const extras = item.modifiers.map(({ modifierId, quantity }) => {
    const modifier = modifiers.find((one) => one.id === modifierId);
    if (!modifier?.isAvailable || quantity > modifier.maxQuantity)
      throw refuse(`${name}, ${modifier?.name ?? modifierId}`);
    return { name: modifier.name, quantity, price: modifier.price * quantity };
  });
  return {
    dishId: id,
    dishName: name,
    imageUrl,
    quantity: item.quantity,
    removedIngredients: item.removedIngredients,
    modifiers: extras.map(({ name, quantity }) => ({ name, quantity })),
    note: item.note ?? "",
    total: extras.reduce((sum, extra) => sum + extra.price, price * item.quantity),
  };
}

export function readOrder(input: Input): NewCafeOrder {
  const line = (name: string) => input.text(name, 300).trim() || undefined;
  return {
    cafeId: input.id("cafeId"),
    orderType: input.choice("orderType", ["dine_in", "takeaway", "delivery"]),
    tableId: input.optionalId("tableId"),
    deliveryAddress: line("deliveryAddress"),
    deliveryPhone: line("deliveryPhone"),
    customerName: line("customerName"),
    customerNote: input.text("customerNote", 2000).trim() || undefined,
    paymentMethod: input.choice("paymentMethod", ["cash", "card_terminal", "qmx"]),
    items: input.list("items").map((item) => ({
      dishId: item.id("dishId"),
      quantity: Math.min(item.id("quantity"), 1000),
      removedIngredients: item.texts("removedIngredients"),
      modifiers: item.list("modifiers").map((modifier) => ({
        modifierId: modifier.id("modifierId"),
        quantity: modifier.id("quantity"),
      })),
      note: item.text("note", 1000).trim() || undefined,
    })),
  };
}
