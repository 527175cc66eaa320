/*
 * Runs the cafe API end to end against a real server started once for the whole suite. The setup
 * opens a cafe with a table and a dish, and small helpers place orders as the guest and move them
 * along as the owner. The tests share this cafe, both wallets and the server's clock, so they run
 * in the written order and clean up what a later one would trip over. Money is checked by
 * comparing wallet balances before and after an order. The later tests push the clock forward and
 * sign in again before they go on.
 */
import readPicture from "jsqr";
import sharp from "sharp";
import { type RunningServer, startServer } from "../index";
import { signIn, visit } from "../testing/visitor";
import { plainDish } from "./cafeStore";

let server: RunningServer;
/**
 * These two are reassigned by the tests that move the clock, so helpers must read them at call
 * time and not keep a copy.
 */
let owner: ReturnType<typeof signIn>;
let guest: ReturnType<typeof signIn>;
let cafe: number;
let table: number;
let dish: number;

/**
 * The price is per unit of the extra: the default line takes two, which adds 100 to the order.
 */
const modifier = { id: 1, name: "Cheese", price: 50, groupName: "", isDefault: false, isAvailable: true };

beforeAll(async () => {
  server = await startServer();
  [owner, guest] = [signIn(server, "ilya"), signIn(server, "grace")];
  // Orders here are paid from the wallet unless a test asks for cash, so the guest needs money
  // before the first one.
  server.core.wallet.credit(guest.user.ID, { deed: "test", description: "A gift", amount: 5000 });
  const types = { hasDineIn: true, hasTakeaway: true, hasDelivery: false };
  cafe = (await owner.post("/cafes", { name: "Samovar", city: "Moscow", ...types })).body.id;
  // The guest list, the board and the printed page are later checked against the number 5.
  const spot = { number: "5", name: "", seats: 2, posX: 10, posY: 10 };
  table = (await owner.post(`/cafes/${cafe}/tables`, spot)).body.id;
  const category = (await owner.post(`/cafes/${cafe}/categories`, { name: "Soup" })).body.id;
  dish = (await owner.post(`/cafes/${cafe}/dishes`, { name: "Borscht", price: 300, categoryId: category }))
    .body.id;
  const extras = { modifiers: [{ ...modifier, maxQuantity: 3 }] };
  // The route that adds a dish reads no modifiers, so the record is written straight to the
  // database. It replaces the whole JSON, which is why the name and price are repeated.
  server.core.db.run(
    "UPDATE cafe_dishes SET dish = ? WHERE id = ?",
    JSON.stringify({ ...plainDish, name: "Borscht", price: 300, ...extras }),
    dish,
  );
});
afterAll(() => server.close());

/**
 * Returns the wallet's whole balance object. Tests that compare it with toEqual therefore also
 * check its other fields, not just the spendable amount.
 */
const balanceOf = ({ user }: typeof guest) => server.core.wallet.balance(user.ID);
/**
 * The overrides are spread last, so a test names only the field it is about and still sends a
 * complete line.
 */
const line = (more: object = {}) => ({
  dishId: dish,
  quantity: 2,
  modifiers: [{ modifierId: 1, quantity: 2 }],
  ...more,
});
/**
 * An override replaces the default even when it is undefined, which is how a test leaves out the
 * table.
 */
const order = (more: object = {}) =>
  guest.post("/cafe-orders", {
    cafeId: cafe,
    orderType: "dine_in",
    tableId: table,
    paymentMethod: "qmx",
    items: [line()],
    ...more,
  });
const advance = (id: number, status: string) => owner.call("PUT", `/cafe-orders/${id}/status`, { status });

test("an order appears on the board at once, moves step by step and is paid at the end", async () => {
  // Balances are compared with these starting values and not with fixed sums, since the wallets
  // are shared by the tests.
  const [money, earned] = [balanceOf(guest), balanceOf(owner).balance];
  const wanted = { items: [line({ note: "No salt" })], customerNote: "We are in a hurry" };
  const { id } = (await order(wanted)).body;
  // 2 × 300 for the dish plus 2 × 50 for the cheese makes 700. If the extras were multiplied by
  // the dish quantity as well, it would be 800.
  expect(balanceOf(guest).balance).toBe(money.balance - 700); // two at 300, the extras charged once
  const board = async () => (await owner.get(`/cafes/${cafe}/orders/active`)).body;
  const wishes = { modifiers: [{ name: "Cheese", quantity: 2 }], note: "No salt" };
  expect(await board()).toMatchObject({
    new: [{ id, total: 700, tableInfo: { number: "5" }, items: [wishes], customerNote: "We are in a hurry" }],
  });
  expect((await owner.get(`/cafes/${cafe}/tables`)).body[0].isOccupied).toBe(true);

  // The guest may cancel through a route of their own, but the status route belongs to the cafe.
  expect((await guest.call("PUT", `/cafe-orders/${id}/status`, { status: "confirmed" })).status).toBe(403);
  // A new order has to be confirmed and prepared first; skipping steps is a conflict.
  expect((await advance(id, "ready")).status).toBe(409);
  // "confirmed" is sent twice on purpose: the same device repeating its last step gets a success,
  // not a conflict.
  for (const status of ["confirmed", "confirmed", "preparing", "ready", "served", "completed"])
    expect((await advance(id, status)).status).toBe(200);
  expect((await guest.post(`/cafe-orders/${id}/cancel`, {})).status).toBe(409);
  expect(balanceOf(owner).balance).toBe(earned + 700);
  expect((await owner.get(`/cafes/${cafe}/orders/stats`)).body).toMatchObject({
    todayRevenue: 700,
    pendingOrders: 0,
  });
  const history = async (status: string) =>
    (await owner.get(`/cafes/${cafe}/orders?status=${status}&limit=1`)).body;
  // The filter takes several statuses separated by commas. The totals of 1 and 700 hold because no
  // earlier test has finished an order at this cafe.
  expect(await history("completed,cancelled")).toMatchObject({ orders: [{ id }], total: 1, revenue: 700 });
  expect(await history("cancelled")).toMatchObject({ orders: [], total: 0, revenue: 0 });
});

test("a cancelled order is refunded, and lists its items so that they can be ordered again", async () => {
  const money = balanceOf(guest);
  const { id } = (await order()).body;
  await guest.post(`/cafe-orders/${id}/cancel`, {});
  expect(balanceOf(guest)).toEqual(money);
  // The answer names the extra's key "id", while a request calls it "modifierId".
  expect((await guest.get(`/cafe-orders/${id}`)).body.items).toMatchObject([
    { dishId: dish, quantity: 2, modifiers: [{ id: 1, quantity: 2 }] },
  ]);
});

test("a cafe can reject an order until it is ready: the guest is notified and refunded", async () => {
  const [money, earned] = [balanceOf(guest), balanceOf(owner)];
  const { id } = (await order()).body;
  for (const status of ["confirmed", "preparing", "cancelled"])
    expect((await advance(id, status)).status).toBe(200);
  expect([balanceOf(guest), balanceOf(owner)]).toEqual([money, earned]);
  expect(server.core.pushes.sent.at(-1)).toMatchObject({
    user: guest.user.ID,
    data: { screen: "OrderTracking" },
  });
  // Once the food is ready the cafe can no longer back out, so the second order goes one step
  // further before the attempt.
  const cooked = (await order()).body.id;
  for (const status of ["confirmed", "preparing", "ready"]) await advance(cooked, status);
  expect((await advance(cooked, "cancelled")).status).toBe(409);
  // Finishes the order, because an open one at this table would let the guest call the waiter in a
  // later test that expects a refusal.
  for (const status of ["served", "completed"]) await advance(cooked, status);
});

test("of two tablets only one can start an order, and may repeat a step whose response was lost", async () => {
  const { id } = (await order()).body;
  // A second session of the same account plays the other tablet: the user is the same and only the
  // device differs.
  const other = signIn(server, "ilya");
  const step = (device: typeof other, status: string) =>
    device.call("PUT", `/cafe-orders/${id}/status`, { status });
  expect((await step(owner, "confirmed")).status).toBe(200);
  expect(await step(other, "confirmed")).toMatchObject({
    status: 409,
    body: { error: expect.stringContaining("cooks this order") },
  });
  // The device that confirmed may confirm again, while the other one was refused for the same
  // request just above.
  expect((await step(owner, "confirmed")).status).toBe(200);
  // The claim covers only the confirmation: the other tablet may carry out the next step. After
  // that, going back to "confirmed" is refused even to the first tablet.
  expect((await step(other, "preparing")).status).toBe(200);
  expect((await step(owner, "confirmed")).status).toBe(409);
  // These answers aren't checked. The calls are here so that the order doesn't stay open at the
  // shared table.
  await guest.post(`/cafe-orders/${id}/cancel`, {});
  for (const status of ["ready", "served", "completed"]) await step(owner, status);
});

test("a table's number is unique, and the table can't be removed while guests are seated", async () => {
  const spot = { number: "5", name: "", seats: 2, posX: 50, posY: 10 };
  expect((await owner.post(`/cafes/${cafe}/tables`, spot)).status).toBe(409);
  const other = (await owner.post(`/cafes/${cafe}/tables`, { ...spot, number: "6" })).body.id;
  const rename = (number: string) => owner.call("PUT", `/cafes/${cafe}/tables/${other}`, { ...spot, number });
  // Both renames start from table 6: "5" is taken by the table of the setup, and "6a" is free.
  expect([(await rename("5")).status, (await rename("6a")).status]).toEqual([409, 200]);

  const { id, orderNumber } = (await order({ tableId: other, customerName: "Anna" })).body;
  const readGuests = async (person: typeof owner) =>
    (await person.get(`/cafes/${cafe}/tables`)).body.find((table: { id: number }) => table.id === other)
      .guests;
  // The owner gets a list of names with order numbers. For the guest the key is missing
  // altogether, hence undefined and not an empty list.
  expect([await readGuests(owner), await readGuests(guest)]).toEqual([[`Anna, ${orderNumber}`], undefined]);
  const remove = () => owner.call("DELETE", `/cafes/${cafe}/tables/${other}`);
  expect(await remove()).toMatchObject({ status: 409, body: { error: expect.stringContaining("Anna") } });
  await guest.post(`/cafe-orders/${id}/cancel`, {});
  expect((await remove()).status).toBe(200);
});

test("after deleting their cafe, the owner is still a guest elsewhere", async () => {
  const money = balanceOf(guest);
  const other = (await guest.post("/cafes", { name: "Lotus", city: "Pune" })).body.id;
  // The guest now has two roles: owner of Lotus and customer at Samovar. Deleting Lotus must end
  // only the orders placed there.
  const { id } = (await order()).body;
  await guest.call("DELETE", `/cafes/${other}`);
  expect((await guest.get(`/cafe-orders/${id}`)).body.status).toBe("new");
  await guest.post(`/cafe-orders/${id}/cancel`, {});
  expect(balanceOf(guest)).toEqual(money);
});

test.each<[string, { items?: object[]; orderType?: string; tableId?: number }, number]>([
  ["no items", { items: [] }, 400],
  ["delivery, which the cafe doesn't offer", { orderType: "delivery" }, 409],
  ["without a table", { tableId: undefined }, 400],
  ["at another cafe's table", { tableId: 1 }, 404],
  ["too much of an extra", { items: [{ modifiers: [{ modifierId: 1, quantity: 4 }] }] }, 409],
  ["without an ingredient that can't be removed", { items: [{ removedIngredients: ["Beet"] }] }, 409],
])("rejects an order: %s", async (_, { items, ...more }, status) => {
  const money = balanceOf(guest);
  // Without items the default line stays, while an empty list is truthy and replaces it. Partial
  // lines are completed by the helper, so { quantity: 4 } of the extra, above its maximum of 3, is
  // the only thing wrong with that order.
  expect((await order({ ...more, ...(items && { items: items.map(line) }) })).status).toBe(status);
  expect(balanceOf(guest)).toEqual(money);
});

test("only guests at the table can call the waiter, and an unavailable dish can't be ordered", async () => {
  const call = () => guest.post(`/cafes/${cafe}/waiter-call`, { tableId: table, reason: "bill" });
  // Refused because the guest has no open order at the table; the same call succeeds right after
  // one is placed.
  expect((await call()).status).toBe(403);
  await order();
  expect((await call()).status).toBe(200);
  const [first] = (await owner.get(`/cafes/${cafe}/waiter-calls`)).body;
  expect(first).toMatchObject({ reason: "bill", status: "pending", table: { number: "5" } });
  expect((await guest.get(`/cafes/${cafe}/waiter-calls`)).status).toBe(403);

  // The dish stays unavailable after this test. The time zone test puts it back before it orders.
  await owner.post(`/cafes/${cafe}/stop-list`, { dishIds: [dish], isAvailable: false });
  expect((await order()).status).toBe(409);
});

test("only the owner gets the printable codes, and each leads to its table", async () => {
  // The page asks for a name and password by HTTP Basic authentication instead of a session, so
  // the request bypasses the signed-in helpers.
  const read = (person: string) => {
    const authorization = `Basic ${Buffer.from(person).toString("base64")}`;
    return server.app.inject({ url: "/table-codes", headers: { authorization } });
  };
  expect((await read(`${owner.user.email}:wrong`)).statusCode).toBe(401);
  expect((await read(`${guest.user.email}:selvara`)).statusCode).toBe(401);
  const page = await read(`${owner.user.email}:selvara`);
  expect(page.body).toContain("Table 5");

  // The lazy match with the s flag takes the first picture on the page, even if its markup spans
  // several lines.
  const svg = page.body.match(/<svg.*?<\/svg>/s)?.[0] ?? "";
  // The decoder needs raw pixels with four bytes each, so the vector image is drawn 400 pixels
  // wide and given an alpha channel.
  const { data, info } = await sharp(Buffer.from(svg))
    .resize(400)
    .ensureAlpha()
    .raw()
    .toBuffer({ resolveWithObject: true });
  const link = readPicture(new Uint8ClampedArray(data), info.width, info.height)?.data ?? "";
  const code = link.split("/cafe/table/")[1];
  // The picture must lead back to table 5, the only one left since the other was removed.
  expect((await guest.get(`/cafes/scan/${code}`)).body).toMatchObject({ cafeId: cafe, tableId: table });
  expect((await guest.get("/cafes/scan/made-up")).status).toBe(404);
});

test("a cafe's hours apply as soon as the time zone of its owner is known", async () => {
  const { accounts, clock, sessions } = server.core;
  const { ID } = accounts.create({ timezone: "", isProfileComplete: true });
  const ravi = visit(server, sessions.open(ID, "").accessToken);
  const { id } = (await ravi.post("/cafes", { name: "Chai", city: "Delhi" })).body;
  // Opening starts one to two hours from now and lasts half an hour, so the cafe is closed at
  // present. The remainder wraps past midnight: at 23:40 the hours become 1:00–1:30.
  const hour = (new Date(clock.now()).getUTCHours() + 2) % 24;
  await ravi.call("PUT", `/cafes/${id}`, { workingHours: `${hour}:00–${hour}:30` });
  const isClosed = async () => (await ravi.get(`/cafes/${id}`)).body.isClosed;
  // Without a zone the hours can't be compared with the clock, so the cafe doesn't count as
  // closed.
  expect(await isClosed()).toBe(false);
  // Only the account changes here; the cafe isn't saved again.
  accounts.update(ID, { timezone: "UTC" });
  expect(await isClosed()).toBe(true);
});

test('"today" begins at midnight in the owner\'s time zone', async () => {
  const { accounts, clock } = server.core;
  const hour = 3_600_000;
  const untilMidnight = 24 * hour - (clock.now() % (24 * hour));
  // Moves to 23:00 UTC on the next day. The order is placed then, and two hours later it is 01:00
  // UTC.
  clock.advance(untilMidnight + 23 * hour);
  [owner, guest] = [signIn(server, "ilya"), signIn(server, "grace")];
  await owner.post(`/cafes/${cafe}/stop-list`, { dishIds: [dish], isAvailable: true });
  await order();
  clock.advance(2 * hour);
  owner = signIn(server, "ilya");
  const count = async (zone: string) => {
    accounts.noteZone(owner.user.ID, zone);
    return (await owner.get(`/cafes/${cafe}/orders/stats`)).body.todayOrders;
  };
  // In UTC the order belongs to yesterday. In Moscow, three hours ahead, it was placed at 02:00
  // and it is now 04:00 of the same day. The calls run in this order, so the owner stays in the
  // Moscow zone for the tests below.
  expect([await count("UTC"), await count("Europe/Moscow")]).toEqual([0, 1]);
});

test("an order forgotten overnight doesn't affect the average cooking time, and its revenue counts for the day it was placed", async () => {
  const { clock } = server.core;
  // Takes a cash order through the kitchen with the given minutes between "preparing" and "ready".
  // Both people sign in again after the wait.
  const cook = async (minutes: number) => {
    const { id } = (await order({ paymentMethod: "cash" })).body;
    await advance(id, "confirmed");
    await advance(id, "preparing");
    clock.advance(minutes * 60_000);
    [owner, guest] = [signIn(server, "ilya"), signIn(server, "grace")];
    for (const status of ["ready", "served", "completed"]) await advance(id, status);
  };
  clock.advance((60 * 24 + 12) * 3_600_000); // so that earlier cooking times no longer count
  [owner, guest] = [signIn(server, "ilya"), signIn(server, "grace")];
  await cook(30);
  const revenue = async () => (await owner.get(`/cafes/${cafe}/orders/stats`)).body.todayRevenue;
  const earned = await revenue();
  // Eleven hours stays below the twelve after which the last test finds a forgotten order
  // cancelled.
  await cook(11 * 60);
  // The first order ends at about 13:30 UTC and the second at about 00:30 the next day. Revenue
  // goes by the time an order ended, so each reading covers a single order of 700; on one day they
  // would add up to 1400.
  expect([earned, await revenue()]).toEqual([700, 700]);
  // The eleven hours are left out. A plain mean of 30 and 660 minutes would give 345.
  expect((await guest.get(`/cafes/${cafe}`)).body.avgPrepTime).toBe(30);
});

test("a cash order that the staff forgets leaves the board by itself", async () => {
  const { id } = (await order({ paymentMethod: "cash" })).body;
  server.core.clock.advance(12 * 3_600_000);
  // Nobody touches the order in between: reading it after twelve hours is enough to see it
  // cancelled.
  expect((await signIn(server, "grace").get(`/cafe-orders/${id}`)).body.status).toBe("cancelled");
});
