/*
 * Buys a sample of everything that costs QMX and checks the price agreement between buyer and
 * server. Each entry of the purchases table first creates or looks up something to buy, then
 * returns the request that pays for it, and one parameterised test sends that request with a
 * wrong, a right and a repeated price. Meanwhile spies on the wallet note which source files take
 * money. All tests share one server and its clock, and the last two build on what the purchases
 * left behind: a published trip and the filled set of files. They therefore can't run alone.
 */
import { readdirSync, readFileSync } from "node:fs";
import path from "node:path";
import { currentCall } from "./core/seenPrice";
import { Wallet } from "./core/wallet";
import { type RunningServer, startServer } from "./index";
import type { PersonKey } from "./seeds/people";
import { signIn } from "./testing/visitor";

/**
 * A POST request and the total it must take from the payer. The price is the whole sum rather than
 * a unit price: two vases at 100 give 200, and a donation of 100 with tips gives 105. Without a
 * payer, Rohan pays.
 */
interface Purchase {
  path: string;
  body?: object;
  /** In QMX. */
  price: number;
  /** Whose wallet pays. */
  payer?: PersonKey;
}

const day = 24 * 3_600_000;

let server: RunningServer;
/**
 * Signs in anew on each use, so no session is kept while tests move the clock.
 */
const as = (person: PersonKey) => signIn(server, person);
/**
 * Counts from the server's clock, because tests advance it and real time would fall behind. The
 * slice keeps the date part of the ISO string, which is in UTC.
 */
const inDays = (days: number) => new Date(server.core.clock.now() + days * day).toISOString().slice(0, 10);

/** Makes what others will buy, and gives its id. */
async function make(owner: PersonKey, path: string, record: object): Promise<number> {
  const { body } = await as(owner).post(path, record);
  // Some routes answer with id and others with ID.
  return body.id ?? body.ID;
}

/** Whatever costs QMX. Each sees to it that there is something to buy. */
const purchases: Record<string, () => Promise<Purchase>> = {
  async "a session"() {
    const service = await make("ilya", "/services", { title: "Lesson" });
    const tariff = { name: "One", price: 65, durationMinutes: 60 };
    const tariffId = await make("ilya", `/services/${service}/tariffs`, tariff);
    const open = { enabled: true, slots: [{ startTime: "10:00", endTime: "11:00" }] };
    // Every weekday gets the same slot, so that the date three days ahead is open whichever
    // weekday it falls on.
    const names = ["monday", "tuesday", "wednesday", "thursday", "friday", "saturday", "sunday"];
    const week = { weeklySlots: Object.fromEntries(names.map((name) => [name, open])), slotDuration: 60 };
    await as("ilya").call("PUT", `/services/${service}/schedule/weekly`, week);
    await as("ilya").post(`/services/${service}/publish`, {});
    // The time has to match the start of the slot opened above, and the 60 minutes of the tariff
    // fill that slot.
    const body = { tariffId, scheduledAt: `${inDays(3)}T10:00:00` };
    return { path: `/services/${service}/book`, body, price: 65 };
  },
  async "an order"() {
    const shopId = await make("anna", "/shops", { name: "Workshop", city: "Moscow", category: "workshop" });
    server.core.clock.advance(10_000); // the moderators have a look
    const vase = { name: "Vase", basePrice: 100, productType: "physical" };
    const items = [{ productId: await make("anna", "/products", vase), quantity: 2 }];
    const order = { shopId, items, buyerName: "Me", deliveryType: "pickup", paymentMethod: "qmx" };
    return { path: "/orders", body: order, price: 200 };
  },
  async "an order at a table"() {
    const kinds = { hasDineIn: false, hasTakeaway: true, hasDelivery: false };
    const cafeId = await make("ilya", "/cafes", { name: "Samovar", city: "Moscow", ...kinds });
    const categoryId = await make("ilya", `/cafes/${cafeId}/categories`, { name: "Soup" });
    // A price with a fraction, so the seen price is also tried as 29.5, 30.5 and 31.5.
    const dish = { name: "Borscht", price: 30.5, categoryId };
    const dishId = await make("ilya", `/cafes/${cafeId}/dishes`, dish);
    const items = [{ dishId, quantity: 1, modifiers: [] }];
    const order = { cafeId, orderType: "takeaway", paymentMethod: "qmx", items };
    return { path: "/cafe-orders", body: order, price: 30.5 };
  },
  "a plan": async () => ({
    path: "/shops/my/subscribe",
    body: { planCode: "pro_shop" },
    price: 299,
    payer: "anna",
  }),
  "a shop's promotion": async () => {
    // Needs Anna to have a shop by now, since the id is read from her own account.
    const { ID } = (await as("anna").get("/shops/my")).body.shop;
    const body = { tariffCode: "shop_city_boost_24h" };
    return { path: `/shops/${ID}/geo-boost`, body, price: 20, payer: "anna" };
  },
  "a product's promotion": async () => {
    // Takes the first of Anna's products. With an empty list the destructuring would throw before
    // anything is bought.
    const [{ ID }] = (await as("anna").get("/products/my")).body.products;
    return {
      path: `/products/${ID}/promote`,
      body: { tariffCode: "product_24h" },
      price: 20,
      payer: "anna",
    };
  },
  "a video circle's promotion": async () => {
    // Vera's list only supplies the id. The boost itself is paid by Rohan, the default payer.
    const [{ id }] = (await as("vera").get("/video-circles")).body.circles;
    return { path: `/video-circles/${id}/boost`, body: { boostType: "premium" }, price: 25 };
  },
  async "a trip's first day"() {
    // The title is also the key by which a later test finds this trip's payments in Rohan's
    // history.
    const plan = { title: "To the lake", description: "Quiet", startDate: inDays(5), endDate: inDays(9) };
    const trip = await make("rohan", "/yatra", plan);
    return { path: `/yatra/${trip}/publish`, body: { billingConsent: true }, price: 25 };
  },
  async "a transcript"() {
    const { db, clock } = server.core;
    const { user, tokens } = as("rohan");
    const body = new FormData();
    const voice = readFileSync(path.join(__dirname, "seeds/pictures/chat-bowl.wav"));
    body.append("file", new File([new Uint8Array(voice)], "voice.wav"));
    body.append("type", "audio");
    body.append("recipientId", String(as("grace").user.ID));
    // Only the token is set by hand: fetch adds the multipart content type with its boundary
    // itself.
    const headers = { Authorization: `Bearer ${tokens.accessToken}` };
    const sent = await fetch(`${server.url}/api/messages/media`, { method: "POST", body, headers });
    // This week's free minutes are used up.
    db.insert("transcriptions", { user: user.ID, freeMinutes: 10, at: clock.now() });
    return { path: `/messages/${(await sent.json()).ID}/transcribe`, price: 2 };
  },
  "the game's ticket": async () => {
    const body = { itemCode: "survival_ticket", currency: "real", quantity: 1, dedupKey: "ticket" };
    return { path: "/games/zevo/store/purchase", body, price: 10 };
  },
  "a donation": async () => ({
    path: "/charity/donate",
    body: { projectId: 1, amount: 100, includeTips: true },
    price: 105,
  }),
  "thanks after a call": async () => ({
    path: "/calls/support-transfer",
    body: { callSessionId: "call", amount: 20 },
    price: 20,
  }),
};

/** The files whose code takes QMX from somebody. */
const takers = new Set<string>();
for (const name of ["hold", "spend"] as const) {
  // Keeps the real method before the spy replaces it. Looking it up inside the mock would find the
  // mock again and recurse without end.
  const take: Wallet["spend"] = Wallet.prototype[name];
  jest.spyOn(Wallet.prototype, name).mockImplementation(function (
    this: Wallet,
    ...entry: Parameters<typeof take>
  ) {
    // Takes the nearest caller from the stack. The lookahead passes over frames of the wallet
    // itself and of this test, and what remains is a path relative to the server folder, in the
    // form "folder/file.ts".
    const [, file] = new Error().stack?.match(/\/server\/(?!core\/wallet|prices)([\w/]+\.ts)/) ?? [];
    if (file) takers.add(file);
    // The real method still runs on the same wallet, so balances change as usual.
    take.apply(this, entry);
  });
}

beforeAll(async () => {
  server = await startServer();
  // Gives both payers enough for all their purchases, so that no request fails for lack of money.
  for (const person of ["rohan", "anna"] as const)
    server.core.wallet.credit(as(person).user.ID, { deed: "test", description: "A gift", amount: 5000 });
  // Forgets what the start of the server may have recorded, so that only purchases made by the
  // tests count.
  takers.clear();
});
afterAll(() => server.close());

test.each(Object.keys(purchases))("%s costs what the buyer has read, or nothing is taken", async (name) => {
  // The setup has to finish before the balance is read below, and before the payer signs in,
  // because it may advance the clock.
  const { path, body, price, payer = "rohan" } = await (purchases[name] as () => Promise<Purchase>)();
  const { user, call } = as(payer);
  const countMoney = () => server.core.wallet.balance(user.ID).balance;
  // The request id stays the same for all calls of one purchase, and only the seen price differs.
  // That makes the later calls repetitions of the first.
  const pay = (seen: number) =>
    call("POST", path, body ?? {}, { "x-request-id": name, "x-seen-price": String(seen) });

  const before = countMoney();
  const refusal = { code: "price_changed", price, error: expect.stringContaining(String(price)) };
  // For the session this sends 64 and expects a 409 that names 65. The refusal must not be
  // remembered under the request id, or the next call could not succeed.
  expect(await pay(price - 1)).toMatchObject({ status: 409, body: refusal });
  expect(countMoney()).toBe(before);
  const done = await pay(price);
  expect(done.status).toBeLessThan(300);
  // Compares with a tolerance, as prices such as 30.5 are subtracted in floating point.
  expect(countMoney()).toBeCloseTo(before - price);
  // A repeated request gets the stored answer before its price is looked at. Otherwise this would
  // be a 409, or a second payment.
  expect(await pay(price + 1)).toEqual(done); // the answer was lost, and the price has changed since
  expect(countMoney()).toBeCloseTo(before - price);
});

test("what was agreed to before is taken, whatever the call that wakes the clock has read", () => {
  const { clock, wallet } = server.core;
  const { ID } = as("rohan").user;
  // The trip's second day falls due while a request that has seen a price of 1 is current. Its
  // payment must not be compared with that price.
  currentCall.run({ method: "POST", headers: { "x-seen-price": "1" } }, () => clock.advance(day));
  const days = wallet.history(ID, "en", 50).filter(({ description }) => description.includes("To the lake"));
  // One entry is from publishing the trip and one from the day that has just passed.
  expect(days).toHaveLength(2);
});

test("every place that takes QMX is tried here", () => {
  const files = readdirSync(__dirname, { recursive: true, encoding: "utf8" }).filter((file) => {
    // Skips tests by the lookbehind, and the file that defines hold and spend.
    if (!/(?<!\.test)\.ts$/.test(file) || file === path.join("core", "wallet.ts")) return false;
    // Allows a line break between the wallet and the method, as in a chained call. The object's
    // name must end in "wallet" for a call to be found.
    return /wallet\s*\.(hold|spend)\(/.test(readFileSync(path.join(__dirname, file), "utf8"));
  });
  // Compares both ways: a file that takes QMX without a purchase above fails the test, and so does
  // a recorded file that the search misses. The top-level wallet.ts is exempt and must not turn up
  // among the takers either.
  expect([...takers].sort()).toEqual(files.filter((file) => file !== "wallet.ts").sort());
});
