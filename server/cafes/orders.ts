/*
 * Stores cafe orders in SQLite and pairs them with deals, which carry the payment and the
 * deadline. A request passes `readOrder`, then `place`, which checks it, prices it and writes the
 * order and its deal together. `advance` moves the order through `steps`, but completing and
 * cancelling go through `core.deals`, whose callback leads back to `#end`, where the final status
 * is written. Totals are whole hundredths in the table and are divided by 100 on the way out.
 */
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
import type { Deal, End } from "../core/deals";
import type { Input } from "../core/input";
import { leadTo } from "../core/pushes";
import { Refusal } from "../core/refusal";
import { type Cafes, numberOf } from "./cafeStore";

/**
 * One priced item as it was ordered. It is stored as JSON, so later changes to the dish don't
 * alter old orders.
 */
interface Line {
  dishId: number;
  dishName: string;
  imageUrl: string;
  quantity: number;
  removedIngredients: string[];
  modifiers: { name: string; quantity: number }[];
  note: string;
  /**
   * In whole units, unlike the order's total, which is in hundredths.
   */
  total: number;
}

interface StoredOrder {
  id: number;
  /** null once the cafe is deleted. */
  cafe: number | null;
  /** The cafe's name when the order was placed. */
  cafeName: string;
  /**
   * null once the user is deleted. Such orders are left out wherever a deal needs a payer.
   */
  guest: number | null;
  table: number | null;
  type: NewCafeOrder["orderType"];
  status: CafeOrderStatus;
  /** In hundredths. */
  total: number;
  /** The items with their prices, and the original request. */
  lines: string;
  request: string;
  createdAt: number;
  /**
   * When the food really was ready; the estimate shown to guests is calculated in `#describe`.
   */
  readyAt: number | null;
  /** The session that took the last step. */
  device: number | null;
  /**
   * Not a column: it is read from the table's present record, and is null without a table.
   */
  tableNumber: string | null;
}

/**
 * Ends after the table's name so that callers can add their own WHERE. The subquery keeps orders
 * that have no table.
 */
const selectOrders = `
  SELECT *, (SELECT number FROM cafe_tables WHERE id = "table") AS tableNumber FROM cafe_orders`;

/**
 * "cancelled" is missing on purpose of the comparisons below: its index is -1, so it counts as
 * neither ready nor able to move on.
 */
const steps: CafeOrderStatus[] = ["new", "confirmed", "preparing", "ready", "served", "completed"];
const defaultPrepTime = 20 * 60_000;
/**
 * Time after the order, or after the next opening, at which it ends automatically: money must not be held forever,
 * and old orders must not hide new ones.
 */
const longest = 12 * 3_600_000;

export class Orders {
  constructor(
    readonly core: Core,
    readonly cafes: Cafes,
  ) {
    // An existing table is left as it is by IF NOT EXISTS, so later columns are added separately
    // below.
    core.db.exec(`
      CREATE TABLE IF NOT EXISTS cafe_orders (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        cafe INTEGER REFERENCES cafes ON DELETE SET NULL,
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
    core.db.changeColumn("cafe_orders", "cafe INTEGER REFERENCES cafes ON DELETE SET NULL");
    core.db.addColumn("cafe_orders", "cafeName TEXT NOT NULL DEFAULT ''");
    core.db.addColumn("cafe_orders", "device INTEGER");
    core.db.addColumn("cafe_orders", "endedAt INTEGER");
    // Has to run before the deletion: afterwards the foreign key has set `cafe` to null, and no
    // order would match.
    core.db.exec(`
      CREATE TRIGGER IF NOT EXISTS orders_keep_name_of_cafe BEFORE DELETE ON cafes BEGIN
        UPDATE cafe_orders SET cafeName = OLD.record ->> 'name' WHERE cafe = OLD.id;
      END;
    `);

    const words = ["customerName", "customerNote", "deliveryAddress", "deliveryPhone"];
    core.accounts.eraseWith("guest", "cafe_orders", "request", words);

    core.deals.register("cafe", {
      reminder: "in an hour",
      // True from "ready" on. A cancelled order gives -1 and counts as not delivered.
      isDelivered: (id) => steps.indexOf(this.find(id).status) >= steps.indexOf("ready"),
      end: (id, end, at) => this.#end(id, end, at),
      lead: {
        payer: (orderId) => ({ type: "cafe_order", ...leadTo("OrderTracking", { orderId }) }),
        earner: (id) => ({
          type: "cafe_order",
          ...leadTo("StaffOrderBoard", this.cafes.paramsOf(this.find(id).cafe ?? 0)),
        }),
      },
    });
    // Open orders without a deal get one at the start. The text built here must match `deedOf`.
    const older = core.db.all<StoredOrder>(
      `${selectOrders} WHERE status NOT IN ('completed', 'cancelled') AND guest NOT NULL
       AND 'cafe:' || id NOT IN (SELECT deed FROM deals)`,
    );
    for (const order of older) core.deals.open(this.#describeDeal(order));
    // Deals without a deadline get one, counted from now rather than from the time of the order.
    const endless = core.db.all<{ deed: string }>(
      "SELECT deed FROM deals WHERE deed GLOB 'cafe:*' AND latest IS NULL",
    );
    for (const { deed } of endless) core.deals.setLatest(deed, core.clock.now() + longest);
  }

  /**
   * Needs an order with a guest. Only "qmx" moves money through the deal: a total of 58000 gives
   * an amount of 580, while cash and card give 0 and the deal just follows the order.
   */
  #describeDeal({ id, cafe, guest, total, request }: StoredOrder): Deal {
    const place = this.cafes.get(cafe ?? 0);
    const isPaidHere = (JSON.parse(request) as NewCafeOrder).paymentMethod === "qmx" && total > 0;
    return {
      deed: deedOf(id),
      payer: guest as number,
      earner: place.owner,
      amount: isPaidHere ? total / 100 : 0,
      description: "Order {about}",
      about: numberOf(id),
      latest: this.cafes.findOpening(place) + longest,
    };
  }

  /** Calculates the price exactly as the guest's cart does, so that they pay what the button showed. */
  place(guest: number, request: NewCafeOrder, at = this.core.clock.now()): StoredOrder {
    const { db, deals } = this.core;
    const cafe = this.cafes.describe(this.cafes.getFor(request.cafeId, guest));
    const { orderType, tableId, deliveryAddress, deliveryPhone, items } = request;
    if (items.length === 0) throw new Refusal(400, "Please choose at least one dish");
    const isServed = { dine_in: cafe.hasDineIn, takeaway: cafe.hasTakeaway, delivery: cafe.hasDelivery };
    if (!isServed[orderType]) throw new Refusal(409, "This cafe doesn't serve that way");
    if (orderType === "dine_in" && !tableId) throw new Refusal(400, "Please choose your table");
    if (orderType === "delivery" && !(deliveryAddress && deliveryPhone))
      throw new Refusal(400, "Please name the address and a phone number");
    // The lookup includes the cafe's id, so the table is sought in this cafe.
    const table = tableId ? this.cafes.getTable(cafe.id, tableId).id : null;

    // Prices come from the cafe's own dishes, not from the request. A refused dish throws here,
    // before anything is written.
    const lines = items.map((item) => priceLine(this.cafes.getDish(cafe.id, item.dishId), item));
    // Rounding each line first keeps the sum in whole hundredths: 19.99 × 100 is
    // 1998.9999999999998 in floating point and becomes 1999.
    const total = lines.reduce((sum, line) => sum + Math.round(line.total * 100), 0);
    // If the deal can't be opened, the order is rolled back with it.
    return db.transact(() => {
      const { id } = db.insert("cafe_orders", {
        cafe: cafe.id,
        guest,
        table,
        type: orderType,
        total,
        lines: JSON.stringify(lines),
        request: JSON.stringify(request),
        createdAt: at,
      });
      // Read again to get what the database fills in, such as the status "new" and the table's
      // number.
      const order = this.find(id);
      deals.open(this.#describeDeal(order), at);
      this.#showChange(order);
      return order;
    });
  }

  /** Refreshes the cafe's boards and the guest's screen. */
  #showChange({ cafe, guest }: StoredOrder) {
    const { live } = this.core;
    if (guest) live.tellChange(guest, "cafes");
    if (cafe) this.cafes.showChange(cafe);
  }

  find(id: number): StoredOrder {
    const order = this.core.db.get<StoredOrder>(`${selectOrders} WHERE id = ?`, id);
    if (!order) throw new Refusal(404, "This order is not there");
    return order;
  }

  /**
   * Moves an order one step on. The same device may repeat its step, because the response may have been lost. Other
   * devices get an error, so that two cooks don't prepare the same order.
   */
  advance(order: StoredOrder, status: CafeOrderStatus, by: number, device: number) {
    const [now, next] = [steps.indexOf(order.status), steps.indexOf(status)];
    // Must come before the check below, which would refuse the repeated step as somebody else's.
    if (next === now && order.device === device) return;
    const isCooking = status === "confirmed" || status === "preparing";
    if (next <= now)
      throw new Refusal(
        409,
        isCooking ? "Somebody else cooks this order already" : "Somebody else has done this already",
      );
    // Steps can't be skipped: from "new" (0) to "preparing" (2) is refused. A cancelled order has
    // -1 and ends up here too.
    if (now < 0 || next !== now + 1) throw new Refusal(409, "The order can't go that way any more");
    const { clock, db, deals } = this.core;
    // Saved before the branch for "completed", so that repeating the last step is recognised as
    // well.
    db.run("UPDATE cafe_orders SET device = ? WHERE id = ?", device, order.id);
    // `#end` writes the status and refreshes the screens for this step.
    if (status === "completed") return deals.end(deedOf(order.id), "delivered", { by });
    db.run("UPDATE cafe_orders SET status = ? WHERE id = ?", status, order.id);
    if (status === "ready") db.run("UPDATE cafe_orders SET readyAt = ? WHERE id = ?", clock.now(), order.id);
    this.#showChange(order);
  }

  /** Guests can cancel until cooking begins, the cafe until the order is ready. */
  cancel({ id, status }: StoredOrder, side: "guest" | "cafe", by: number) {
    // Cancelling twice does nothing the second time.
    if (status === "cancelled") return;
    const last = side === "guest" ? "confirmed" : "preparing";
    if (steps.indexOf(status) > steps.indexOf(last))
      throw new Refusal(409, "The order can't go that way any more");
    this.core.deals.end(deedOf(id), "called off", { by });
  }

  /** Ends all open orders of a cafe that is being deleted. */
  concludeAllAt(cafe: number, by: number) {
    const sql =
      "SELECT id FROM cafe_orders WHERE cafe = ? AND guest NOT NULL AND status NOT IN ('completed', 'cancelled')";
    for (const { id } of this.core.db.all<StoredOrder>(sql, cafe)) this.core.deals.conclude(deedOf(id), by);
  }

  #end(id: number, end: End, at = this.core.clock.now()) {
    // Every end other than "delivered" counts as cancelled.
    const status: CafeOrderStatus = end === "delivered" ? "completed" : "cancelled";
    this.core.db.run("UPDATE cafe_orders SET status = ?, endedAt = ? WHERE id = ?", status, at, id);
    this.#showChange(this.find(id));
  }

  /**
   * `condition`, `order` and `limit` become part of the SQL text, so they must be fixed in the
   * code. Anything variable belongs in `values`, in the order of the question marks.
   */
  list(condition: string, order: string, limit: number, ...values: Value[]): CafeOrder[] {
    const sql = `${selectOrders} WHERE ${condition} ORDER BY ${order} LIMIT ${limit}`;
    return this.describe(this.core.db.all<StoredOrder>(sql, ...values));
  }

  /** A cafe's orders, optionally in some states: "completed,cancelled". */
  pageOf(cafe: number, statuses: string, part: Part): CafeOrdersPage {
    const { db } = this.core;
    // The commas on both sides make whole words match: ",completed,cancelled," contains
    // ",completed,". An empty string selects all states.
    const isMeant = "cafe = ? AND (? = '' OR instr(',' || ? || ',', ',' || status || ','))";
    const values = [cafe, statuses, statuses];
    const { items, counts } = db.page<StoredOrder>(
      part,
      `${selectOrders} WHERE ${isMeant} ORDER BY createdAt DESC, id DESC`,
      ...values,
    );
    // Covers all matching orders, not just this page. Only completed ones count, so a filter for
    // "new" gives 0.
    const sql = `SELECT coalesce(sum(total), 0) AS sum FROM cafe_orders WHERE ${isMeant} AND status = 'completed'`;
    const revenue = (db.get<{ sum: number }>(sql, ...values)?.sum ?? 0) / 100;
    return { orders: this.describe(items), revenue, ...counts };
  }

  /** A full board is read every few seconds, so each cafe is loaded only once. */
  describe(orders: StoredOrder[]): CafeOrder[] {
    // Orders of deleted cafes add nothing here; they are later shown with the saved `cafeName`.
    const ids = new Set(orders.flatMap(({ cafe }) => cafe ?? []));
    const cafes = new Map([...ids].map((id) => [id, this.cafes.describe(this.cafes.get(id))]));
    return orders.map((order) => this.#describe(order, cafes.get(order.cafe ?? 0)));
  }

  #describe(order: StoredOrder, cafe?: Cafe): CafeOrder {
    const { clock } = this.core;
    const { id, table, tableNumber, type, status, total, lines, request, createdAt } = order;
    const sent: NewCafeOrder = JSON.parse(request);
    const items = (JSON.parse(lines) as Line[]).map((line, index) => {
      // Stored lines have no modifier ids, so they are taken from the request by position. This
      // works because `priceLine` keeps the order of items and extras.
      const wanted = sent.items[index]?.modifiers ?? [];
      const modifiers = line.modifiers.map((extra, place) => ({
        ...extra,
        id: wanted[place]?.modifierId ?? 0,
      }));
      return { ...line, modifiers };
    });
    const isAhead = ["confirmed", "preparing"].includes(status);
    // `||` also replaces 0: a cafe without an average time gets 20 minutes, counted from the
    // order.
    const readyAt = createdAt + ((cafe?.avgPrepTime ?? 0) * 60_000 || defaultPrepTime);
    return {
      id,
      orderNumber: numberOf(id),
      status,
      orderType: type,
      cafeId: cafe?.id ?? 0,
      cafeInfo: { name: cafe?.name ?? order.cafeName },
      tableId: table ?? 0,
      tableInfo: { number: tableNumber ?? "" },
      createdAt: clock.stamp(createdAt),
      estimatedReadyAt: isAhead ? clock.stamp(readyAt) : "",
      items,
      paymentMethod: sent.paymentMethod,
      customerName: sent.customerName ?? "",
      customerNote: sent.customerNote ?? "",
      deliveryAddress: sent.deliveryAddress ?? "",
      deliveryPhone: sent.deliveryPhone ?? "",
      total: total / 100,
    };
  }
}

/**
 * The constructor's SQL spells out the same format, so change both together.
 */
export const deedOf = (order: number) => `cafe:${order}`;

/** Extras are charged once per line, not per portion. */
function priceLine(dish: CafeDish, item: NewCafeOrder["items"][number]): Line {
  const { id, name, imageUrl, price, isAvailable, ingredients, modifiers } = dish;
  const refuse = (what: string) => new Refusal(409, "“{name}” is not served now", { values: { name: what } });
  if (!isAvailable) throw refuse(name);
  // Leaving something out doesn't lower the price. The name must belong to a removable ingredient
  // of this dish.
  for (const removed of item.removedIngredients)
    if (!ingredients.some((ingredient) => ingredient.name === removed && ingredient.isRemovable))
      throw refuse(`${name}, ${removed}`);
  const extras = item.modifiers.map(({ modifierId, quantity }) => {
    const modifier = modifiers.find((one) => one.id === modifierId);
    // An unknown id is refused here too, and the message then shows the id instead of a name.
    if (!modifier?.isAvailable || quantity > modifier.maxQuantity)
      throw refuse(`${name}, ${modifier?.name ?? modifierId}`);
    return { name: modifier.name, quantity, price: modifier.price * quantity };
  });
  // Three portions at 290 with two extras at 60 cost 870 + 120 = 990.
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
  // Blank text becomes undefined, so `place` treats an address of spaces as missing.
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
