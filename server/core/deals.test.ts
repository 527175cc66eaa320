/*
 * Puts escrow deals to the test from purchase to settlement: a payer with 1000 QMX buys something
 * for 100, the server's clock is moved on, and wallets, notifications and records show how the
 * deal ended. `order`, `file`, `meal` and `session` create what is sold, buy it and take it
 * through the given steps. They return `begins`, from which deadlines count, and `read`, which
 * fetches the record as the payer. Helpers use the current `server`, `payer` and `earner`, so a
 * test that needs another server closes the running one and assigns its successor; `afterEach`
 * closes only the last.
 */
import { mkdtempSync, readFileSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import path from "node:path";
import { type RunningServer, startServer } from "../index";
import { visit } from "../testing/visitor";
import { leadTo } from "./pushes";

const hour = 3_600_000;
const day = 24 * hour;
/**
 * Goes into the contact details or the note of each purchase, so that `findRecordsWith` can tell
 * whether the payer's personal data is still stored.
 */
const phone = "+7 900 123-45-67";
const picture = readFileSync(path.join(__dirname, "../seeds/pictures/portrait-anna.png"));

let server: RunningServer;
let payer: number;
let earner: number;

/**
 * Replaces the server and both accounts. The credit of 1000 covers a purchase of 100, hence the
 * 900 in the tests while money is held or after it was paid, and 1000 after a refund.
 */
async function start(dataDir = ":memory:") {
  server = await startServer({ scene: "empty", dataDir });
  const { accounts, wallet } = server.core;
  payer = accounts.create({ karmicName: "Payer" }).ID;
  earner = accounts.create({ karmicName: "Earner" }).ID;
  wallet.credit(payer, { deed: "test", description: "A gift", amount: 1000 });
}
beforeEach(() => start());
afterEach(() => server.close());

/** A new session each time, because sessions would expire within the weeks of a test. */
const as = (person: number) => visit(server, server.core.sessions.open(person, "phone").accessToken);
const balanceOf = (person: number) => server.core.wallet.balance(person);
/**
 * Friend requests are left out, so that counts and the last entry concern the deals.
 */
const readPushes = (person: number) =>
  server.core.pushes.sent
    .filter(({ user, data }) => user === person && data.type !== "friend_request")
    .map(({ notification }) => notification.body);

/**
 * Searches whole rows as JSON, because each area keeps the words in a column of its own.
 */
const findRecordsWith = (words: string) =>
  ["market_orders", "cafe_orders", "bookings"].flatMap((table) =>
    server.core.db.all(`SELECT * FROM ${table}`).filter((row) => JSON.stringify(row).includes(words)),
  );

/**
 * `steps` are the statuses that the seller sets one after the other. `more` is spread over the
 * vase and can turn it into another kind of product.
 */
async function order(steps: string[], more: object = {}) {
  await as(earner).post("/shops", { name: "Workshop", city: "Moscow", category: "workshop" });
  const shopId = (await as(earner).get("/shops/my")).body.shop.ID;
  server.core.clock.advance(10_000); // the moderators need a moment
  const vase = { name: "Vase", basePrice: 100, stock: 1, trackStock: true, productType: "physical" };
  const productId = (await as(earner).post("/products", { ...vase, ...more })).body.ID;
  const terms = { shopId, buyerName: "Me", buyerPhone: phone, deliveryType: "pickup", paymentMethod: "qmx" };
  const { orderId } = (await as(payer).post("/orders", { ...terms, items: [{ productId, quantity: 1 }] }))
    .body;
  for (const status of steps) await as(earner).call("PUT", `/orders/${orderId}/status`, { status });
  return {
    begins: server.core.clock.now(),
    read: async () => (await as(payer).get(`/orders/${orderId}`)).body,
  };
}

/**
 * Differs from `order` only in the product: with a digital one, "paid" already counts as handed
 * out, so no "shipped" is needed.
 */
const file = (steps: string[]) =>
  order(steps, { productType: "digital", digitalUrl: "https://files.test/a" });

async function meal(steps: string[]) {
  const { id: cafeId } = (
    await as(earner).post("/cafes", { name: "Samovar", city: "Omsk", hasTakeaway: true })
  ).body;
  const { id: categoryId } = (await as(earner).post(`/cafes/${cafeId}/categories`, { name: "Soup" })).body;
  const dish = { name: "Borscht", price: 100, categoryId };
  const dishId = (await as(earner).post(`/cafes/${cafeId}/dishes`, dish)).body.id;
  const terms = { cafeId, customerNote: `Call ${phone}`, orderType: "takeaway", paymentMethod: "qmx" };
  const { id } = (await as(payer).post("/cafe-orders", { ...terms, items: [{ dishId, quantity: 1 }] })).body;
  for (const status of steps) await as(earner).call("PUT", `/cafe-orders/${id}/status`, { status });
  return {
    begins: server.core.clock.now(),
    read: async () => (await as(payer).get(`/cafe-orders/${id}`)).body,
  };
}

/**
 * Here `steps` are the last part of the path, such as "confirm", not statuses in the body.
 */
async function session(steps: string[]) {
  const { id: service } = (await as(earner).post("/services", { title: "Lesson" })).body;
  const tariff = { name: "One", price: 100, durationMinutes: 60 };
  const tariffId = (await as(earner).post(`/services/${service}/tariffs`, tariff)).body.id;
  // The slot is offered on all seven days, so the booking finds one on whatever weekday the tests
  // run.
  const weekDays = ["monday", "tuesday", "wednesday", "thursday", "friday", "saturday", "sunday"];
  const slots = [{ startTime: "10:00", endTime: "11:00" }];
  const weeklySlots = Object.fromEntries(weekDays.map((name) => [name, { enabled: true, slots }]));
  await as(earner).call("PUT", `/services/${service}/schedule/weekly`, { weeklySlots, slotDuration: 60 });
  await as(earner).post(`/services/${service}/publish`, {});
  // Three days ahead leaves room for the reminder, which comes a day before the deadline; an
  // unconfirmed session's deadline is its start.
  const date = new Date(server.core.clock.now() + 3 * day).toISOString().slice(0, 10);
  const { days } = (await as(payer).get(`/services/${service}/slots?date=${date}`)).body;
  const scheduledAt = days[0].slots[0].startTime;
  const { id } = (
    await as(payer).post(`/services/${service}/book`, { tariffId, scheduledAt, clientNote: phone })
  ).body;
  for (const step of steps) await as(earner).call("PUT", `/bookings/${id}/${step}`);
  // Needs no condition, as the database holds a single booking at this point.
  const { endsAt } = server.core.db.get<{ endsAt: number }>("SELECT endsAt FROM bookings") ?? { endsAt: 0 };
  // Deadlines of sessions count from their end, not from the last step. With a slot from 10:00 to
  // 11:00, a wait of `-hour` means 10:00, the start.
  return { begins: endsAt, read: async () => (await as(payer).get("/bookings/my")).body.bookings[0] };
}

const areas = { order, file, meal, session };
type Area = keyof typeof areas;

// The numbers in a row are the wait from `begins` to the deadline and what the earner gets. 0
// stands for a full refund; 90 is the price of 100 less the fee of 10 for a session.
test.each<[string, Area, string[], number, number]>([
  ["an unconfirmed order", "order", [], 3 * day, 0],
  ["an order that isn't sent", "order", ["confirmed", "paid"], 14 * day, 0],
  ["an order on its way", "order", ["confirmed", "paid", "shipped"], 14 * day, 100],
  ["a file that was handed out", "file", ["confirmed", "paid"], 14 * day, 100],
  ["a meal that was never ready", "meal", ["confirmed", "preparing"], 12 * hour, 0],
  ["a meal that was ready", "meal", ["confirmed", "preparing", "ready"], 12 * hour, 100],
  ["an unconfirmed session", "session", [], -hour, 0],
  ["a session without a result", "session", ["confirm"], 3 * day, 90],
])("the money for %s is held until the deadline, and no longer", async (_, area, steps, wait, earned) => {
  const { clock } = server.core;
  const { begins, read } = await areas[area](steps);
  const goTo = (at: number) => clock.advance(at - clock.now());
  const latest = begins + wait;
  // With only 12 hours until a meal's deadline, a reminder a day ahead would lie in the past, and
  // `setLatest` would drop it.
  const reminder = area === "meal" ? hour : day;
  goTo(latest - reminder - 60_000);
  // The steps may have sent notifications already, so only those from the two minutes around the
  // reminder are compared, and there must be exactly one.
  const before = readPushes(earner).length;
  goTo(latest - reminder + 60_000);
  // For a deal that would be called off, the reminder names the 100 that go back, so 0 is
  // replaced.
  expect(readPushes(earner).slice(before)).toEqual([expect.stringContaining(`${earned || 100} QMX`)]);
  // A minute before the deadline the money must still be frozen; a minute after it, one side must
  // have it.
  goTo(latest - 60_000);
  expect(balanceOf(payer)).toMatchObject({ balance: 900, frozenBalance: 100 });

  goTo(latest + 60_000);
  expect(balanceOf(payer)).toMatchObject({ balance: earned ? 900 : 1000, frozenBalance: 0 });
  expect(balanceOf(earner).balance).toBe(earned);
  expect((await read()).status).toBe(earned ? "completed" : "cancelled");
  const [toPayer, toEarner] = [readPushes(payer).at(-1), readPushes(earner).at(-1)];
  expect(toPayer).toMatch(earned ? "You have paid 100 QMX" : "100 QMX are back in your wallet");
  expect(toEarner).toMatch(earned ? `${earned} QMX are yours` : "100 QMX went back");
});

// The first number is how far the clock moves before the deletion. Four days pass the end of a
// session booked three days ahead, but not its deadline three days after that end, so the deletion
// settles it and not the clock.
test.each<[string, Area, string[], number, number]>([
  ["an order that wasn't sent", "order", ["confirmed"], 0, 0],
  ["an order on its way", "order", ["confirmed", "paid", "shipped"], 0, 100],
  ["a file that was handed out", "file", ["confirmed", "paid"], 0, 100],
  ["a meal that was ready", "meal", ["confirmed", "preparing", "ready"], 0, 100],
  ["an upcoming session", "session", ["confirm"], 0, 0],
  ["a session that has taken place", "session", ["confirm"], 4 * day, 90],
])("deleting an account settles %s: what was delivered is paid, the rest refunded", async (...row) => {
  const [, area, steps, later, earned] = row;
  await areas[area](steps);
  server.core.clock.advance(later);
  // Proves that the phone was stored at all; otherwise its absence after the deletion would mean
  // nothing.
  expect(findRecordsWith(phone)).toHaveLength(1);
  await as(payer).call("DELETE", "/account");
  expect(findRecordsWith(phone)).toEqual([]);
  expect(balanceOf(earner).balance).toBe(earned);
  expect(readPushes(earner).at(-1)).toMatch(earned ? `${earned} QMX are yours` : "100 QMX went back");

  // The payer no longer exists, so the earner's departure is tried on a fresh server with the same
  // purchase.
  await server.close();
  await start();
  const { read } = await areas[area](steps);
  server.core.clock.advance(later);
  await as(earner).call("DELETE", "/account");
  expect(balanceOf(payer)).toMatchObject({ balance: earned ? 900 : 1000, frozenBalance: 0 });
  const { status, shopInfo, cafeInfo } = await read();
  expect(status).toBe(earned ? "completed" : "cancelled");
  // The buyer still sees the seller's name after the seller is gone. Sessions have neither field
  // and no entry here, so undefined is compared with undefined.
  expect((shopInfo ?? cafeInfo)?.name).toBe(
    { order: "Workshop", file: "Workshop", meal: "Samovar" }[area as string],
  );
});

test("earned bookings and those awaiting a step get separate reminders", async () => {
  const { clock, deals } = server.core;
  const lead = () => ({ type: "booking", ...leadTo("MyBookings") });
  deals.register("lesson", {
    reminder: "tomorrow",
    // Makes the first of three otherwise equal deals count as earned.
    isDelivered: (id) => id === 1,
    end() {},
    lead: { payer: lead, earner: lead },
  });
  // Deals 2 and 3 share earner, subject, deadline and state, so whichever is reminded first clears
  // `remindAt` for both and announces 100 + 100 = 200. Deal 1 is announced alone.
  const latest = clock.now() + 2 * day;
  const lesson = { payer, earner, amount: 100, description: "Booking: {about}", about: "Lesson" } as const;
  for (const id of [1, 2, 3]) deals.open({ ...lesson, deed: `lesson:${id}`, latest });
  clock.advance(day + 60_000);
  expect(readPushes(earner)).toEqual([
    expect.stringContaining("100 QMX are yours"),
    expect.stringContaining("200 QMX go back"),
  ]);
});

test("a deleted cafe refunds orders it hasn't cooked, and stays in its guests' history", async () => {
  const { read } = await meal(["confirmed"]);
  // Taken from the order, since `meal` doesn't return the cafe's id.
  const { cafeId } = await read();
  await as(earner).call("DELETE", `/cafes/${cafeId}`);
  expect(balanceOf(payer).balance).toBe(1000);
  expect(await read()).toMatchObject({ status: "cancelled", cafeInfo: { name: "Samovar" } });
  expect((await as(payer).get("/cafe-orders/my")).body.orders).toHaveLength(1);
});

test("a purchased file stays when its seller deletes their account, their other files are removed", async () => {
  const upload = async () => {
    const form = new FormData();
    form.append("photo", new File([new Uint8Array(picture)], "a.png"));
    return (await as(earner).post("/products/upload-photo", form)).body.url;
  };
  // Both files have the same content; only the product's link to the first sets them apart.
  const [sold, other] = [await upload(), await upload()];
  const digitalUrl = `${server.url}${sold}`;
  const { read } = await order(["confirmed", "paid"], { productType: "digital", digitalUrl });
  await as(earner).call("DELETE", "/account");
  expect((await read()).downloads).toEqual([{ name: "Vase", url: digitalUrl }]);
  const answers = await Promise.all([sold, other].map((url) => server.app.inject(url)));
  expect(answers.map(({ statusCode }) => statusCode)).toEqual([200, 404]);
});

test("orders from before deadlines existed get one at the next start", async () => {
  // The data must outlast several restarts, which a database in memory would not.
  const folder = mkdtempSync(path.join(tmpdir(), "selvara-deals-"));
  await server.close();
  await start(folder);
  const { read } = await order([]);
  // Takes the tables back to their earlier form, while the wallet keeps its entry for the held
  // 100. The trigger goes first, because SQLite refuses to drop a column that a trigger still
  // uses.
  server.core.db.exec(`
    DROP TABLE deals;
    DROP TRIGGER orders_keep_name_of_shop;
    ALTER TABLE market_orders DROP COLUMN shopName;
    ALTER TABLE market_orders ALTER COLUMN shop TO shop INTEGER NOT NULL REFERENCES shops ON DELETE CASCADE;
  `);
  // The first start adds the missing deal without holding the price twice, the second must change
  // nothing, and after the third the deadline passes and the 100 return.
  for (const balance of [900, 900, 1000]) {
    await server.close();
    // `start` would create two more accounts and point `payer` and `earner` at them.
    server = await startServer({ scene: "empty", dataDir: folder });
    if (balance === 1000) server.core.clock.advance(3 * day);
    expect(balanceOf(payer)).toMatchObject({ balance, frozenBalance: 1000 - balance });
  }
  // In the earlier form, deleting the shop would have deleted the order too, so this also shows
  // that the column was converted.
  await as(earner).call("DELETE", "/account");
  expect(await read()).toMatchObject({ status: "cancelled", shopInfo: { name: "Workshop" } });
  rmSync(folder, { recursive: true });
});

test("after a year no money is held any more, wherever users have spent it", async () => {
  await server.close();
  // Without the "empty" scene there are deals under way from the beginning.
  server = await startServer();
  const { clock, db } = server.core;
  const count = () => db.get<{ sum: number }>("SELECT sum(frozen + frozenBonus) AS sum FROM wallets")?.sum;
  // Guards against a sum that is 0 from the start, which would let the last check pass without any
  // deal ending.
  expect(count()).toBeGreaterThan(0);
  clock.advance(365 * day);
  expect(count()).toBe(0);
});
