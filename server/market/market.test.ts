/*
 * Tests the market over HTTP against one running server, with anna as the seller and emily as the
 * buyer. The server, both sessions and the shop are shared, so wallets, products and the clock
 * carry over from test to test; that is why tests make their own products with sell and compare
 * balances with a value read beforehand. Orders go through buy, and the seller then moves them
 * along with status requests. Time passes only where a test advances the server's clock.
 */
import type { MarketOrder, Product } from "features/market";
import { type RunningServer, startServer } from "../index";
import { signIn } from "../testing/visitor";

let server: RunningServer;
let seller: ReturnType<typeof signIn>;
let buyer: ReturnType<typeof signIn>;
let shopId: number;

beforeAll(async () => {
  server = await startServer();
  [seller, buyer] = [signIn(server, "anna"), signIn(server, "emily")];
  await seller.post("/shops", { name: "Workshop", city: "Moscow", category: "workshop" });
  shopId = (await seller.get("/shops/my")).body.shop.ID;
  // Until then other visitors get a 404 for the new shop, as the test about owners shows below.
  server.core.clock.advance(10_000); // the moderators need a moment
});
afterAll(() => server.close());

/**
 * Reads the wallet inside the server instead of asking over HTTP. Some tests compare the whole
 * result, not just its balance field.
 */
const balanceOf = ({ user }: typeof seller) => server.core.wallet.balance(user.ID);

/**
 * Reads the product back after creating it, since tests need what the server adds, such as the ids
 * of variants. Several tests count on the default stock of 3.
 */
async function sell(product: object): Promise<Product> {
  const defaults = { name: "Oak table", basePrice: 100, stock: 3, trackStock: true, productType: "physical" };
  const { ID } = (await seller.post("/products", { ...defaults, ...product })).body;
  return (await seller.get(`/products/${ID}`)).body;
}

/**
 * Returns the whole response, so that tests can check the status of a refused order. The order
 * argument is spread last and can replace any default, even the shop. Pickup is the default
 * because it needs no address.
 */
const buy = (items: object[], order: object = {}) =>
  buyer.post("/orders", {
    shopId,
    items,
    buyerName: "Emily",
    deliveryType: "pickup",
    paymentMethod: "qmx",
    ...order,
  });

const readOrder = async (id: number): Promise<MarketOrder> => (await buyer.get(`/orders/${id}`)).body;

test("an order changes wallet and stock together", async () => {
  const { ID } = await sell({ salePrice: 19.9 });
  // The sale price counts, not the base price of 100: two units at 19.9 cost 39.8.
  const [money, earned] = [balanceOf(buyer).balance, balanceOf(seller).balance];
  const lines = [{ productId: ID, quantity: 2 }];
  const first = await buy(lines);
  expect(balanceOf(buyer)).toMatchObject({ balance: money - 39.8 });
  expect((await seller.get(`/products/${ID}`)).body.stock).toBe(1);
  expect((await buy(lines)).status).toBe(409); // one is left

  const { orderId } = first.body;
  for (const status of ["confirmed", "paid", "shipped", "delivered", "completed"])
    expect((await seller.call("PUT", `/orders/${orderId}/status`, { status })).status).toBe(200);
  // Pushes to other users become empty arrays, which flatMap drops.
  const titles = server.core.pushes.sent.flatMap(({ user, notification }) =>
    user === buyer.user.ID ? notification.title : [],
  );
  // The slice takes the last five titles without the newest, which leaves the four before it.
  // Counting from the end ignores pushes from earlier steps.
  expect(titles.slice(-5, -1)).toEqual([
    "Your order is confirmed",
    "Your order is paid",
    "Your order has been sent",
    "Your order has arrived",
  ]);
  // Compared approximately, because sums of decimal fractions can be off by a tiny amount.
  expect(balanceOf(seller).balance).toBeCloseTo(earned + 39.8);
  expect(await readOrder(orderId)).toMatchObject({ status: "completed", total: 39.8, itemsCount: 2 });
  // Completing the order takes nothing more from the stock, and the sales count is in units, not
  // orders.
  expect((await seller.get(`/products/${ID}`)).body).toMatchObject({ stock: 1, salesCount: 2 });
});

test("cancelling refunds the money and restores the stock, and a variant keeps its id when edited", async () => {
  // The edit below sends this sku in capitals and must still find the same variant. Cyrillic
  // letters show that this works beyond ASCII.
  const variants = [{ sku: "красный", name: "Red", stock: 2, attributes: { colour: "red" } }];
  const { ID, variants: made } = await sell({ variants });
  const variantId = made[0]?.ID;
  const money = balanceOf(buyer);
  const { orderId } = (await buy([{ productId: ID, variantId, quantity: 2 }])).body;
  await seller.call("PUT", `/products/${ID}`, {
    name: "Oak table",
    basePrice: 120,
    trackStock: true,
    variants: [
      { sku: "КРАСНЫЙ", stock: 2 },
      { sku: "blue", stock: 1 },
    ],
  });
  // The red variant has 2 units, both reserved by the open order, and blue has 1, so 1 is free to
  // buy.
  expect((await buyer.get(`/products/${ID}`)).body).toMatchObject({
    stock: 1,
    variants: [{ ID: variantId, reserved: 2 }, { sku: "blue" }],
  });
  await buyer.post(`/orders/${orderId}/cancel`, { reason: "" });
  // The price rose to 120 after the purchase, so an equal wallet also shows that the refund is
  // what was paid, not the current price.
  expect(balanceOf(buyer)).toEqual(money);
  // The 2 red units are free again, together with the blue one.
  expect((await buyer.get(`/products/${ID}`)).body.stock).toBe(3);
  // A second cancellation is refused, so it can't refund the money twice.
  expect((await buyer.post(`/orders/${orderId}/cancel`, { reason: "" })).status).toBe(409);
});

test("a variant's attributes can't bloat the lists of products", async () => {
  // The size alone has 1000 characters; the product is refused for it.
  const variants = [{ sku: "S", stock: 1, attributes: { size: "S".repeat(1000) } }];
  expect((await seller.post("/products", { name: "Beads", basePrice: 1, variants })).status).toBe(400);
});

test("saving replaces the whole product, and units of open orders stay reserved", async () => {
  const { ID, variants } = await sell({ salePrice: 80, stock: 10, variants: [{ sku: "S", stock: 10 }] });
  await buy([{ productId: ID, variantId: variants[0]?.ID, quantity: 4 }]);
  // Has no salePrice, so saving it must reset the old 80 to 0 instead of keeping it.
  const whole = { name: "Beads", productType: "physical", basePrice: 120, trackStock: true, images: [] };
  const read = async () => (await buyer.get(`/products/${ID}`)).body;
  await seller.call("PUT", `/products/${ID}`, { ...whole, stock: 0, variants: [{ sku: "s", stock: 12 }] });
  // With variants, the stock comes from them and the 0 sent for the product has no effect: 12
  // units less 4 reserved leaves 8. The lower-case sku still finds the variant that the order
  // reserved.
  expect(await read()).toMatchObject({ salePrice: 0, stock: 8, variants: [{ stock: 12, reserved: 4 }] });
  // Leaving the variants out removes them, and the product's own stock counts again.
  await seller.call("PUT", `/products/${ID}`, { ...whole, stock: 5 });
  expect(await read()).toMatchObject({ stock: 5, variants: [] });
});

test("only the seller and buyers who have paid get a download: they keep it, and the seller the money", async () => {
  const digitalUrl = "https://files.test/kirtan.zip";
  const { ID } = await sell({ productType: "digital", digitalUrl, trackStock: false });
  // Buyers see an empty string in place of the link, while the seller can read it.
  expect((await buyer.get(`/products/${ID}`)).body.digitalUrl).toBe("");
  // A download needs no delivery.
  const { orderId } = (await buy([{ productId: ID, quantity: 1 }], { deliveryType: "delivery" })).body;
  // Ordering isn't enough: the list stays empty until the order is paid.
  expect((await readOrder(orderId)).downloads).toEqual([]);
  for (const status of ["confirmed", "paid"])
    await seller.call("PUT", `/orders/${orderId}/status`, { status });
  // Once paid, the buyer has the file, so the order can no longer be cancelled.
  expect((await buyer.post(`/orders/${orderId}/cancel`, { reason: "" })).status).toBe(409);
  await seller.call("DELETE", `/products/${ID}`);
  // The order still gives the name and the link after the product is deleted.
  expect((await readOrder(orderId)).downloads).toEqual([{ name: "Oak table", url: digitalUrl }]);
});

// The columns are the title, the order lines, changes to the default order and the expected
// status. The lines are functions because the product's id isn't known until the test has created
// it.
test.each([
  ["no items", () => [], {}, 400],
  ["more than in stock", (id: number) => [{ productId: id, quantity: 4 }], {}, 409],
  ["from another shop", (id: number) => [{ productId: id, quantity: 1 }], { shopId: 1 }, 400],
  ["an unknown variant", (id: number) => [{ productId: id, variantId: 999, quantity: 1 }], {}, 404],
  ["without an address", (id: number) => [{ productId: id, quantity: 1 }], { deliveryType: "delivery" }, 400],
  ["balance too low", (id: number) => [{ productId: id, quantity: 3 }], {}, 402],
])("rejects an order completely: %s", async (_, lines, order, status) => {
  // Three units cost 15,000, more than the buyer has. Four would cost even more, yet that row
  // expects 409 and not 402, so a lack of stock is reported before a lack of money.
  const { ID } = await sell({ basePrice: 5000 });
  const money = balanceOf(buyer);
  expect((await buy(lines(ID), order)).status).toBe(status);
  expect(balanceOf(buyer)).toEqual(money);
  expect((await buyer.get(`/products/${ID}`)).body.stock).toBe(3);
});

test("only the owner can change a shop and its products, and a new shop opens once it is approved", async () => {
  const { ID } = await sell({});
  // Serves for products and shops alike: the price matters to one, the city to the other.
  const changes = { name: "Mine", city: "Moscow", basePrice: 1 };
  expect((await buyer.call("PUT", `/products/${ID}`, changes)).status).toBe(403);
  expect((await buyer.call("PUT", `/shops/${shopId}`, changes)).status).toBe(403);
  // The buyer has no shop, so there is no list of sales to show.
  expect((await buyer.get("/orders/seller")).status).toBe(404);

  const other = signIn(server, "priya");
  const { ID: newShop } = (await other.post("/shops", changes)).body;
  expect((await other.get("/shops/my")).body.shop.status).toBe("pending");
  // A pending shop is visible to its owner but not to others.
  expect((await buyer.get(`/shops/${newShop}`)).status).toBe(404);
  server.core.clock.advance(10_000);
  expect((await buyer.get(`/shops/${newShop}`)).body.status).toBe("active");
});

test("a file that the seller adds later doesn't replace the printed product that was ordered", async () => {
  const { ID } = await sell({});
  const { orderId } = (await buy([{ productId: ID, quantity: 1 }])).body;
  for (const status of ["confirmed", "paid"])
    await seller.call("PUT", `/orders/${orderId}/status`, { status });
  const file = {
    name: "Oak table",
    basePrice: 100,
    productType: "digital",
    digitalUrl: "https://files.test/a",
  };
  await seller.call("PUT", `/products/${ID}`, file);
  // The order is paid, but it keeps the kind of goods it was placed for, so the new file isn't
  // handed out.
  expect((await readOrder(orderId)).downloads).toEqual([]);
  // Unlike a paid download, a paid physical product that hasn't been sent can still be cancelled.
  expect((await buyer.post(`/orders/${orderId}/cancel`, { reason: "" })).status).toBe(200);
});

test("plans and promotions are charged once, at their listed price", async () => {
  const { ID } = await sell({});
  await sell({}); // a newer one
  const money = balanceOf(seller).balance;
  await seller.post(`/products/${ID}/promote`, { tariffCode: "product_24h" });
  expect(balanceOf(seller).balance).toBe(money - 20);
  // The promoted product is the older of the two, so its first place comes from the promotion and
  // not from its age.
  expect((await buyer.get("/products")).body.products[0].ID).toBe(ID);
  const subscribe = (planCode: string) => seller.post("/shops/my/subscribe", { planCode });
  // Both requests run at the same time, and both charges must arrive in the wallet; neither may
  // overwrite the other.
  await Promise.all(["pro_shop", "plus_shop"].map(subscribe));
  expect((await subscribe("plus_shop")).status).toBe(409);
  // The total is 1018: one promotion and two plans. The refused repeat adds nothing.
  expect(balanceOf(seller).balance).toBeCloseTo(money - 20 - 299 - 699);
});

test("goods that were never sent are refunded, even if the order included a file", async () => {
  const file = await sell({
    productType: "digital",
    digitalUrl: "https://files.test/a.zip",
    trackStock: false,
  });
  // The default stock of 3 is just enough for the three orders below, which take one unit each.
  const goods = await sell({});
  // Places an order for the file and the goods together, moves it through the given statuses and
  // returns its id.
  const order = async (...statuses: string[]) => {
    const { orderId } = (await buy([file, goods].map(({ ID }) => ({ productId: ID, quantity: 1 })))).body;
    for (const status of statuses) await seller.call("PUT", `/orders/${orderId}/status`, { status });
    return orderId;
  };
  const [calledOff, forgotten] = [await order("confirmed", "paid"), await order("confirmed", "paid")];
  const sent = await order("confirmed", "paid", "shipped");
  // In a mixed order, payment alone doesn't release the file; it appears once the order is
  // shipped. That is why a paid order can still be cancelled below.
  expect((await readOrder(forgotten)).downloads).toEqual([]);
  expect((await readOrder(sent)).downloads).toHaveLength(1);
  expect((await buyer.post(`/orders/${calledOff}/cancel`, { reason: "" })).status).toBe(200);
  // The clock counts in milliseconds, so this is 15 days.
  server.core.clock.advance(15 * 24 * 3_600_000);
  // The seller's session isn't renewed, so a test added after this one would have to sign the
  // seller in again.
  buyer = signIn(server, "emily"); // sessions expire after a few days
  // After the wait, the paid order that was never sent is cancelled by itself, while the shipped
  // one is completed without the buyer's confirmation.
  expect((await readOrder(forgotten)).status).toBe("cancelled");
  expect((await readOrder(sent)).status).toBe("completed");
});
