/*
 * Registers the HTTP routes for cafes, their menus, tables, orders and waiter calls, and adds
 * cafes to the server's demo data, knowledge and map. A handler reads its input, finds the cafe,
 * and leaves most of the work to the cafe store or to the orders, which share that store. Routes
 * open to guests look the cafe up for the viewer, while changes to a cafe and the staff's lists go
 * through a stricter check of the user. Placing an order or calling the waiter happens in one
 * transaction together with the push to the owner. Waiter calls are the one kind of record whose
 * table is created and queried right here.
 */
import { isStaff } from "core/session/user";
import type { FastifyInstance } from "fastify";
import type { CafeOrderStats, CafeOrdersPage, WaiterCall } from "features/cafes";
import type { Core } from "../core/core";
import { Input } from "../core/input";
import { inEachLanguage } from "../core/knowledge";
import { leadTo } from "../core/pushes";
import { Refusal } from "../core/refusal";
import { labelsOf } from "../core/words";
import { sayCity } from "../outside/placeNames";
import { Cafes, numberOf, plainDish, readCafe, readPlace, readTable } from "./cafeStore";
import { openCafes } from "./demoCafes";
import { Orders, readOrder } from "./orders";

/**
 * A row of waiter_calls plus the table's number, which the query adds. "table" is the table's id,
 * "number" is what guests see on it, and createdAt is still the clock's number, turned into a
 * stamp only in the answer.
 */
interface StoredCall {
  id: number;
  table: number;
  number: string;
  reason: string;
  note: string;
  status: WaiterCall["status"];
  createdAt: number;
}

/** Cafes: guests order at their table, and the staff sees the orders live. */
export function cafes(api: FastifyInstance, core: Core) {
  const { accounts, clock, db, demo, knowledge, mapPoints, people, pushes, secrets } = core;
  // One store serves the routes, the orders and the demo cafes, so they work on the same cafes.
  const store = new Cafes(core);
  const orders = new Orders(core, store);
  // "table" is quoted because it is an SQL keyword. Ids grow with each call and are used to sort
  // by age, and the default status lets the insert leave it out.
  db.exec(`
    CREATE TABLE IF NOT EXISTS waiter_calls (
      id INTEGER PRIMARY KEY AUTOINCREMENT,
      cafe INTEGER NOT NULL REFERENCES cafes ON DELETE CASCADE,
      "table" INTEGER NOT NULL REFERENCES cafe_tables ON DELETE CASCADE,
      reason TEXT NOT NULL,
      note TEXT NOT NULL,
      status TEXT NOT NULL DEFAULT 'pending',
      createdAt INTEGER NOT NULL
    );
    CREATE INDEX IF NOT EXISTS calls_of_cafe ON waiter_calls (cafe, status);
  `);
  // The request of an order is what a repeat is placed from, and the code of a table is what a
  // scan looks it up by.
  secrets.push("SELECT id, request FROM cafe_orders", "SELECT id, code FROM cafe_tables");
  demo.set("cafes", (people) => openCafes(core, { cafes: store, orders }, people));
  // Built per reader from the cafes the store returns for that reader, so the entries can differ
  // between people.
  knowledge.add("cafes", (reader) =>
    store.all(reader).map((cafe) => {
      const { id, name: title, description, address, city, workingHours } = store.describe(cafe);
      // Only the city is put into the reader's language; the address, hours and description stay
      // as the owner wrote them. Empty parts are dropped, so a cafe in Delhi without an address
      // gives "Delhi, 9:00–9:30" with no stray comma.
      const text = inEachLanguage((language) => {
        const place = [sayCity(city, language), address, workingHours].filter(Boolean).join(", ");
        return [place, description].filter(Boolean).join("\n\n");
      });
      // Besides the labels of the service, a cafe also answers to the word for eating in Russian,
      // English and Hindi.
      const names = [...labelsOf(({ portal }) => portal.serviceLabels, "cafe"), "поесть", "eat", "खाना"];
      return { id, kind: "cafe", title, text, names, city, url: `/cafes/${id}` };
    }),
  );
  mapPoints.push((viewer) =>
    store.all(viewer).flatMap((cafe) => {
      const { id, latitude, longitude } = cafe;
      const { name: title, address, city, logoUrl: avatarUrl } = store.describe(cafe);
      // Compared with null, because 0 is a valid coordinate. A cafe without a position gives an
      // empty list, which flatMap removes.
      if (latitude === null || longitude === null) return [];
      const spot = { latitude, longitude, isApproximate: true };
      return [{ id, type: "cafe" as const, ...spot, title, subtitle: address, avatarUrl, city }];
    }),
  );

  api.get("/cafes", async ({ user, input, tradition }) => store.list(user, input, tradition));

  api.get("/cafes/my", async ({ user }) => {
    const cafe = store.findOf(user.ID);
    return cafe ? { hasCafe: true, cafe: store.describe(cafe) } : { hasCafe: false };
  });

  api.get("/cafes/scan/:code", async ({ user, input }) => {
    const sql = "SELECT id, cafe FROM cafe_tables WHERE code = ?";
    const found = db.get<{ id: number; cafe: number }>(sql, input.text("code", 100));
    if (!found) throw new Refusal(404, "No table has this code");
    // The code alone isn't enough: the cafe is then looked up for this user, just as when it is
    // opened by its id.
    const cafe = store.getFor(found.cafe, user.ID).id;
    const table = store.describeTable(store.getTable(cafe, found.id));
    return { cafeId: cafe, tableId: table.id, tableNumber: table.number, table };
  });

  api.get("/cafes/:id", async ({ user, input }) => store.describe(store.getFor(input.id("id"), user.ID)));

  api.post("/cafes", async ({ user, input }) => {
    // The zone comes from the owner's account and not from the form. It may be empty while the
    // account's zone is unknown.
    const cafe = { ...readCafe(input), timezone: accounts.zoneNameOf(user.ID) };
    return db.transact(() => ({ id: store.open(user.ID, cafe) }));
  });

  api.put("/cafes/:id", async ({ user, input, body }) => {
    const { id, record } = store.check(input.id("id"), user);
    const stored = JSON.parse(record);
    // Fields missing from the body are taken from the stored record, so a request with nothing but
    // the hours leaves the name and city as they were.
    const cafe = readCafe(new Input(stored, body)); // the cafe's form doesn't send its hours
    // The hours are in the time zone of the user who enters them.
    const isSame = cafe.workingHours === stored.workingHours;
    // If the hours are unchanged, their old zone is kept. Otherwise an owner who corrects the
    // description while abroad would shift the opening times.
    const timezone = isSame ? stored.timezone : accounts.zoneNameOf(user.ID);
    store.update(id, { ...cafe, timezone });
    return { ok: true };
  });

  api.delete("/cafes/:id", async ({ user, input }) => {
    const { id } = store.check(input.id("id"), user);
    // Orders are concluded while their cafe still exists, and both steps share a transaction, so a
    // failure can't leave a cafe deleted with its orders still open.
    db.transact(() => {
      orders.concludeAllAt(id, user.ID);
      db.run("DELETE FROM cafes WHERE id = ?", id);
    });
    return { ok: true };
  });

  api.get("/cafes/:id/menu", async ({ user, input }) => ({
    categories: store.menuOf(store.getFor(input.id("id"), user.ID).id),
  }));

  api.post("/cafes/:id/categories", async ({ user, input }) => {
    const { id } = store.check(input.id("id"), user);
    const name = input.requiredText("name", 100).trim();
    return { id: store.addCategory(id, name) };
  });

  api.get("/cafes/:id/dishes/:dishId", async ({ user, input }) =>
    store.getDish(store.getFor(input.id("id"), user.ID).id, input.id("dishId")),
  );

  api.post("/cafes/:id/dishes", async ({ user, input }) => {
    const { id } = store.check(input.id("id"), user);
    // The plain dish supplies the fields this form doesn't send, and the four read here override
    // it.
    const dish = {
      ...plainDish,
      name: input.requiredText("name", 200).trim(),
      price: input.amount("price"),
      description: input.text("description", 2000).trim(),
    };
    const category = input.id("categoryId");
    return { id: store.addDish(id, category, dish) };
  });

  api.put("/cafes/:id/dishes/:dishId", async ({ user, input }) => {
    const { id } = store.check(input.id("id"), user);
    // Only the fields that were sent reach the update. Presence is tested and not the value, so an
    // isAvailable of false is a change and not an omission.
    store.updateDish(id, input.id("dishId"), {
      ...(input.has("isAvailable") && { isAvailable: input.flag("isAvailable") }),
      ...(input.has("name") && { name: input.requiredText("name", 200).trim() }),
      ...(input.has("price") && { price: input.amount("price") }),
      ...(input.has("description") && { description: input.text("description", 2000).trim() }),
    });
    return { ok: true };
  });

  api.delete("/cafes/:id/dishes/:dishId", async ({ user, input }) => {
    const { id } = store.check(input.id("id"), user);
    // The cafe is part of the condition, so the id of another cafe's dish matches no row. The
    // answer is the same either way.
    db.run("DELETE FROM cafe_dishes WHERE id = ? AND cafe = ?", input.id("dishId"), id);
    return { ok: true };
  });

  api.post("/cafes/:id/stop-list", async ({ user, input }) => {
    const { id } = store.check(input.id("id"), user);
    const isAvailable = input.flag("isAvailable");
    // The flag works in both directions: the same route takes dishes off the menu and puts them
    // back. Dishes of other cafes are left alone by the condition on the cafe.
    const sql = "UPDATE cafe_dishes SET isAvailable = ? WHERE id = ? AND cafe = ?";
    for (const dish of input.ids("dishIds")) db.run(sql, isAvailable, dish, id);
    return { ok: true };
  });

  // Only the staff may see who sits where.
  api.get("/cafes/:id/tables", async ({ user, input }) => {
    const { id, owner } = store.getFor(input.id("id"), user.ID);
    const isForStaff = owner === user.ID || isStaff(user);
    // For other viewers the guests key is absent rather than empty, so a client can tell "not
    // allowed to see" from "nobody there".
    return store.tablesOf(id).map((table) => ({
      ...store.describeTable(table),
      ...(isForStaff && { guests: store.guestsAt(table.id) }),
    }));
  });

  api.post("/cafes/:id/tables", async ({ user, input }) => {
    const { id } = store.check(input.id("id"), user);
    // A new table needs both its details and its place. The update below reads only the details,
    // and moving tables is left to the floor layout.
    const table = { ...readTable(input), ...readPlace(input) };
    return store.describeTable(store.addTable(id, table));
  });

  api.put("/cafes/:id/tables/:tableId", async ({ user, input }) => {
    const { id } = store.check(input.id("id"), user);
    // Finding the table within the cafe first ensures that the id belongs to the cafe the user was
    // checked for.
    const table = store.getTable(id, input.id("tableId")).id;
    store.updateTable(id, table, readTable(input));
    return store.describeTable(store.getTable(id, table));
  });

  api.delete("/cafes/:id/tables/:tableId", async ({ user, input }) => {
    const { id } = store.check(input.id("id"), user);
    // The store does this and not a plain DELETE, since a table with guests seated must be
    // refused.
    store.removeTable(id, input.id("tableId"));
    return { ok: true };
  });

  api.put("/cafes/:id/floor-layout", async ({ user, input }) => {
    const { id } = store.check(input.id("id"), user);
    // Takes up to 500 tables, each entry being an input of its own with an id and a place.
    for (const table of input.list("tables", 500)) {
      const { posX, posY } = readPlace(table);
      const sql = "UPDATE cafe_tables SET posX = ?, posY = ? WHERE id = ? AND cafe = ?";
      db.run(sql, posX, posY, table.id("id"), id);
    }
    return { ok: true };
  });

  api.post("/cafe-orders", async ({ user, input }) => {
    // The input is read before the transaction begins, so a malformed request is refused without
    // opening one.
    const request = readOrder(input);
    return db.transact(() => {
      const order = orders.place(user.ID, request);
      tellStaff(order);
      return { id: order.id, orderNumber: numberOf(order.id) };
    });
  });

  api.post("/cafe-orders/:id/repeat", async ({ user, input }) => {
    // Only the guest who placed the order may repeat it; the cafe's owner gets a 404 here.
    const { request } = findOwn(user.ID, input.id("id"));
    return db.transact(() => {
      // The stored request is placed as a new order and passes the same checks, so a dish that has
      // since become unavailable is refused.
      const order = orders.place(user.ID, JSON.parse(request));
      tellStaff(order);
      return { id: order.id, orderNumber: numberOf(order.id) };
    });
  });

  /** A push, because the board may not be open. */
  function tellStaff({ id, cafe, tableNumber }: ReturnType<typeof orders.find>) {
    // An order's cafe can be null, so 0 is looked up in that case.
    const { id: cafeId, owner } = store.get(cafe ?? 0);
    // The texts are built in a callback from the "say" it is given. An order without a table sends
    // an empty body.
    pushes.send(owner, (say) => ({
      notification: {
        title: say("New order {number}", { number: numberOf(id) }),
        body: tableNumber ? say("Table {number}", { number: tableNumber }) : "",
      },
      data: { type: "cafe_order", ...leadTo("StaffOrderBoard", store.paramsOf(cafeId)) },
    }));
  }

  api.get("/cafe-orders/my", async ({ user, input }) => ({
    orders: orders.list("guest = ?", "id DESC", input.page(10).limit, user.ID),
  }));

  /** Throws unless the user is the order's guest or the cafe's owner. */
  const findOrder = (user: Parameters<typeof store.check>[1], id: number) => {
    const order = orders.find(id);
    // The guest is compared first, so guests can read their own order without the cafe being
    // looked up, even if the order no longer has one. Strangers get a 404, which doesn't confirm
    // that the order exists.
    if (order.guest !== user.ID && store.get(order.cafe ?? 0).owner !== user.ID)
      throw new Refusal(404, "This order is not there");
    return order;
  };
  // Stricter than the lookup above: being the cafe's owner isn't enough, as cancelling and
  // repeating are the guest's own acts.
  const findOwn = (user: number, id: number) => {
    const order = orders.find(id);
    if (order.guest !== user) throw new Refusal(404, "This order is not there");
    return order;
  };

  // The orders are described as a list, so the single one is wrapped and then taken out again.
  api.get(
    "/cafe-orders/:id",
    async ({ user, input }) => orders.describe([findOrder(user, input.id("id"))])[0],
  );

  api.post("/cafe-orders/:id/cancel", async ({ user, input }) => {
    // "guest" tells the orders which side cancels. The rules differ: a cafe may still cancel while
    // the order is being prepared.
    orders.cancel(findOwn(user.ID, input.id("id")), "guest", user.ID);
    return { ok: true };
  });

  api.put("/cafe-orders/:id/status", async ({ user, input, device }) => {
    const order = orders.find(input.id("id"));
    // The path holds only the order's id, so the right to change it is checked against the cafe
    // the order belongs to.
    const cafe = store.check(order.cafe ?? 0, user);
    const status = input.choice("status", [
      "new",
      "confirmed",
      "preparing",
      "ready",
      "served",
      "completed",
      "cancelled",
    ]);
    // Cancelling isn't a step in the kitchen's sequence and is handled apart. Other steps also
    // pass the device, because a second tablet may not confirm an order that another has already
    // confirmed.
    if (status === "cancelled") orders.cancel(order, "cafe", user.ID);
    else orders.advance(order, status, user.ID, device);
    const isNews = status === "confirmed" || status === "ready";
    // The push names the cafe only if the guest may see its owner; otherwise it gives just the
    // order number.
    const isHeard = people.maySee(order.guest ?? 0, cafe.owner);
    // The status is compared with that of the order as it was found. A tablet that repeats
    // "confirmed" after a lost response therefore causes no second push.
    if (order.guest && isNews && status !== order.status)
      pushes.send(order.guest, (say) => ({
        notification: {
          title: say(status === "ready" ? "Your order is ready" : "Your order is confirmed"),
          body: isHeard
            ? say("{shop}, order {number}", { shop: store.describe(cafe).name, number: numberOf(order.id) })
            : say("Order {number}", { number: numberOf(order.id) }),
        },
        data: {
          type: "cafe_order",
          ...leadTo("OrderTracking", { orderId: order.id }),
        },
      }));
    return { ok: true };
  });

  api.get("/cafes/:id/orders/active", async ({ user, input }) => {
    const { id } = store.check(input.id("id"), user);
    // The statuses are put into the SQL text itself, so they must remain literals from the line
    // below and never come from a request. The oldest orders come first, 500 at most per column.
    const find = (...statuses: string[]) =>
      orders.list(`cafe = ? AND status IN ('${statuses.join("', '")}')`, "id", 500, id);
    return { new: find("new", "confirmed"), preparing: find("preparing"), ready: find("ready", "served") };
  });

  api.get("/cafes/:id/orders/stats", async ({ user, input, zone }): Promise<CafeOrderStats> => {
    const cafe = store.check(input.id("id"), user);
    // A single pass computes three figures. Orders count by when they were placed, revenue by when
    // they ended, or were placed if no end is stored; pending orders have no time limit. Totals
    // are kept in hundredths, so 70000 becomes 700, and dividing by 100.0 keeps the fraction.
    // Without completed orders the sum is null, which coalesce turns into 0. ?2, the start of the
    // day in the requester's zone, is used twice.
    const today = db.get<Omit<CafeOrderStats, "avgPrepTime">>(
      `SELECT count(*) FILTER (WHERE createdAt >= ?2 AND status <> 'cancelled') AS todayOrders,
              coalesce(sum(total) FILTER (WHERE coalesce(endedAt, createdAt) >= ?2 AND status = 'completed'), 0) / 100.0
                AS todayRevenue,
              count(*) FILTER (WHERE status NOT IN ('completed', 'cancelled')) AS pendingOrders
       FROM cafe_orders WHERE cafe = ?1`,
      cafe.id,
      zone.startOfDay(clock.now()),
    );
    // An aggregate without GROUP BY returns one row even when the cafe has no orders, so the cast
    // holds.
    return { ...(today as NonNullable<typeof today>), avgPrepTime: cafe.avgPrepTime };
  });

  api.get("/cafes/:id/orders", async ({ user, input }): Promise<CafeOrdersPage> => {
    const { id } = store.check(input.id("id"), user);
    // The status is passed on as text because it may list several, such as "completed,cancelled".
    return orders.pageOf(id, input.text("status", 200), input.page());
  });

  api.post("/cafes/:id/waiter-call", async ({ user, input }) => {
    const cafe = store.get(input.id("id"));
    const table = store.getTable(cafe.id, input.id("tableId"));
    // Being a guest means having an unfinished order at this very table. Once it is completed or
    // cancelled, the right to call ends with it.
    const isGuest = db.get(
      `SELECT 1 FROM cafe_orders WHERE guest = ? AND "table" = ? AND status NOT IN ('completed', 'cancelled')`,
      user.ID,
      table.id,
    );
    if (!isGuest) throw new Refusal(403, "Order at this table first");
    const reason = input.choice("reason", ["help", "bill", "reorder", "cleanup", "problem"]);
    const note = input.text("note", 500).trim();
    // The call is stored, pushed to the owner and shown as a change together, so an error on the
    // way doesn't leave a call behind without its notice.
    return db.transact(() => {
      const { id } = db.insert("waiter_calls", {
        cafe: cafe.id,
        table: table.id,
        reason,
        note,
        createdAt: clock.now(),
      });
      pushes.send(cafe.owner, (say) => ({
        notification: { title: say("A table calls"), body: say("Table {number}", { number: table.number }) },
        data: { type: "waiter_call", ...leadTo("StaffWaiterCalls", store.paramsOf(cafe.id)) },
      }));
      store.showChange(cafe.id);
      return { id };
    });
  });

  api.get("/cafes/:id/waiter-calls", async ({ user, input }): Promise<WaiterCall[]> => {
    const { id } = store.check(input.id("id"), user);
    // Open calls come first, oldest on top, then completed ones, newest on top. With 1 and 3
    // completed and 2 and 4 open the order is 2, 4, 3, 1, so the limit of 200 cuts off the oldest
    // completed calls first. In the subquery, id is the cafe table's and "table" is the call's.
    const calls = db.all<StoredCall>(
      `SELECT *, (SELECT number FROM cafe_tables WHERE id = "table") AS number FROM waiter_calls WHERE cafe = ?
       ORDER BY status = 'completed', CASE status WHEN 'completed' THEN -id ELSE id END LIMIT 200`,
      id,
    );
    return calls.map(({ id, table, number, reason, note, status, createdAt }) => ({
      id,
      tableId: table,
      table: { number },
      reason,
      note,
      status,
      createdAt: clock.stamp(createdAt),
    }));
  });

  // Both steps differ only in the path and the status they set, so one handler is registered
  // twice.
  for (const [act, status] of [
    ["acknowledge", "acknowledged"],
    ["complete", "completed"],
  ] as const)
    api.post(`/cafes/:id/waiter-calls/:callId/${act}`, async ({ user, input }) => {
      const { id } = store.check(input.id("id"), user);
      // A completed call is final: acknowledging it late changes no row and still answers ok. An
      // open call may be completed without having been acknowledged.
      const sql = "UPDATE waiter_calls SET status = ? WHERE id = ? AND cafe = ? AND status <> 'completed'";
      db.run(sql, status, input.id("callId"), id);
      store.showChange(id);
      return { ok: true };
    });
}
