/*
 * Buys products as a customer and compares what the screen says with the wallet on the server. The
 * tests share a pattern: create a person with a known balance, open the checkout, choose pickup
 * and QMX, place the order, then read the balance straight from the server core. Prices, products
 * and network failures are changed behind the page's back, so the checks show how an open checkout
 * reacts to them. The last test leaves the checkout and stresses the product list and its search.
 */
import type { RunningServer } from "../../server/index";
import { declineSecond, holdAnswer, loseAnswer, untilQuiet } from "../answers";
import { expect, t, test } from "../fixtures";

test.use({ scene: "community" });

const honey = "Сибирский липовый мёд, 1 кг";
/**
 * Looks the product up by its exact name inside the JSON record. If there is none, the result is
 * 0, and the failure appears later, on the screen that is opened with that id.
 */
const findHoney = ({ core }: RunningServer): number =>
  core.db.get<{ id: number }>("SELECT id FROM products WHERE record ->> 'name' = ?", honey)?.id ?? 0;

test("a product is bought in QMX and charged once, although the answer is lost", async ({
  person,
  server,
}) => {
  const vera = await person({ karmicName: "Вера", balance: 2000 });
  const { page } = vera;
  const press = (name: string) => page.getByRole("button", { name, exact: true }).click();
  // Read from the server and not from the page, so a stale screen can't hide a wrong charge.
  const balance = () => server.core.wallet.balance(vera.user.ID).balance;

  await vera.open("MarketHome");
  await page.getByPlaceholder(t("market.search")).fill("липовый мёд");
  await expect(page.getByText(t("market.productsFound", { count: 1 }))).toBeVisible();
  await page.getByRole("button", { name: new RegExp(honey) }).click();
  // Raises the quantity from 1 to 2, which makes 2 × 790 = 1580.
  await press(`${t("market.checkout.more")}: ${t("market.quantity")}`);
  await press(t("market.buyNow"));

  // The subtotal and the total.
  await expect(page.getByText("1 580 RUB").filter({ visible: true })).toHaveCount(2);
  await page.getByRole("radio", { name: t("market.checkout.pickup") }).click();
  await page.getByRole("radio", { name: "QMX" }).click();
  // The name is still empty, so this press must end in a message and not in an order.
  await press(t("market.checkout.place"));
  await expect(page.getByText(t("market.checkout.enterName"))).toBeVisible();
  await press(t("common.ok"));
  await page.getByLabel(t("market.checkout.name")).fill("Вера");

  // Has to be set up before the press. The server still handles the order, so 2000 - 1580 = 420 is
  // left although the page reports no answer.
  await loseAnswer(page, "**/api/orders");
  await press(t("market.checkout.place"));
  await expect(page.getByText(t("app.again.unanswered"))).toBeVisible();
  await press(t("common.ok"));
  expect(balance()).toBe(420);

  // The question about the unanswered order survives a reload.
  await page.reload();
  // The same product and quantity as in the unanswered order, so placing it must raise the
  // question whether a second order is wanted.
  await vera.open("Checkout", { items: [{ productId: findHoney(server), quantity: 2 }] });
  await page.getByRole("radio", { name: t("market.checkout.pickup") }).click();
  await page.getByRole("radio", { name: "QMX" }).click();
  await page.getByLabel(t("market.checkout.name")).fill("Вера");
  await press(t("market.checkout.place"));
  // Declining must leave both the balance of 420 and the single order in the list untouched.
  await declineSecond(page, t("market.checkout.secondTitle"));
  expect(balance()).toBe(420);
  await vera.open("MyOrders");
  await expect(page.getByRole("button", { name: /1 580 RUB/ })).toHaveCount(1);
});

test("a changed price is shown before the payment", async ({ person, server }) => {
  const vera = await person({ karmicName: "Вера", balance: 2000 });
  const { page } = vera;
  const { db } = server.core;
  const productId = findHoney(server);
  await vera.open("Checkout", { items: [{ productId, quantity: 1 }] });
  await expect(page.getByText("790 RUB")).toHaveCount(3);
  await page.getByRole("radio", { name: t("market.checkout.pickup") }).click();
  await page.getByRole("radio", { name: "QMX" }).click();
  await page.getByLabel(t("market.checkout.name")).fill("Вера");
  // Changes the price in the database while the page still shows 790, so the order is placed with
  // an outdated price.
  db.run("UPDATE products SET record = json_set(record, '$.salePrice', 850) WHERE id = ?", productId);

  const order = page.getByRole("button", { name: t("market.checkout.place") });
  await order.click();
  const newPrice = page.getByText(t("wallet.payment.newPrice", { price: "850 RUB" }));
  await expect(newPrice).toBeVisible();
  await page.getByRole("button", { name: t("common.cancel"), exact: true }).click();
  // Cancelling costs nothing, yet the page must now show the new price in all three places.
  expect(server.core.wallet.balance(vera.user.ID).balance).toBe(2000);
  await expect(page.getByText("850 RUB")).toHaveCount(3);
  await untilQuiet(page); // the price is reloaded after the rejection

  // The second change comes after the page has settled on 850, so the buyer is asked again.
  // Agreeing charges the new price: 2000 - 900 = 1100.
  db.run("UPDATE products SET record = json_set(record, '$.salePrice', 900) WHERE id = ?", productId);
  await order.click();
  await page.getByRole("button", { name: t("wallet.payment.agree"), exact: true }).click();
  await expect(page.getByText(t("market.placed.title"))).toBeVisible();
  expect(server.core.wallet.balance(vera.user.ID).balance).toBe(1100);
});

test("a digital product needs no address, and missing fields are reported before ordering", async ({
  person,
  server,
}) => {
  const vera = await person({ karmicName: "Вера", balance: 10 });
  const { page } = vera;
  const [file] = server.core.db.all<{ id: number; price: number; shop: string }>(
    `SELECT products.id, products.record ->> 'basePrice' AS price, shops.record ->> 'name' AS shop
     FROM products JOIN shops ON shops.id = shop WHERE products.record ->> 'productType' = 'digital'`,
  );
  await vera.open("Checkout", { items: [{ productId: file?.id ?? 0, quantity: 1 }] });
  await page.getByRole("radio", { name: "QMX" }).click();
  // The shortage is the price less the 10 QMX in the wallet. A price of 500 would be reported as
  // 490 missing.
  const missing = t("wallet.shortage.missing", { amount: `${(file?.price ?? 0) - 10} QMX` });
  await expect(page.getByText(missing)).toBeVisible();
  // Paying outside the app makes the small balance irrelevant, so the order below goes through.
  await page.getByRole("radio", { name: t("market.checkout.external") }).click();
  await expect(page.getByText(t("market.checkout.deliveryMethod"))).toBeHidden();
  await page.getByLabel(t("market.checkout.name")).fill("Вера");
  await page.getByRole("button", { name: t("market.checkout.place") }).click();
  await expect(page.getByText(t("market.placed.files.alone"))).toBeVisible();
  // Holding back the profile keeps the seller's details from arriving, so the heading checked
  // below has to appear without them. The hold must be in place before the button is pressed.
  const profile = await holdAnswer(page, /\/users\/\d+$/);
  await page.getByRole("button", { name: t("market.placed.messages") }).click();
  await profile.isHeld;
  // The chat with the seller, who hasn't written yet.
  await expect(page.getByRole("heading", { name: file?.shop })).toBeVisible();
  await profile.release();
});

test("an order that fails while offline isn't sent later", async ({ person, server }) => {
  const vera = await person({ karmicName: "Вера", balance: 2000 });
  const { page } = vera;
  await vera.open("Checkout", { items: [{ productId: findHoney(server), quantity: 1 }] });
  await expect(page.getByText("790 RUB")).toHaveCount(3);
  await page.getByRole("radio", { name: t("market.checkout.pickup") }).click();
  await page.getByRole("radio", { name: "QMX" }).click();
  await page.getByLabel(t("market.checkout.name")).fill("Вера");
  await page.context().setOffline(true);
  await page.getByRole("button", { name: t("market.checkout.place") }).click();
  await expect(page.getByText(t("app.noConnection"))).toBeVisible();
  await page.getByRole("button", { name: t("common.ok"), exact: true }).click();
  await page.goBack();
  await page.getByRole("button", { name: t("app.unsaved.leave"), exact: true }).click();
  await page.waitForFunction(() => selvara.current() === "Portal");
  // The wait starts before the connection returns, otherwise the first answer could slip by. Once
  // an answer has come and the page is quiet, an order kept for later would have been sent and
  // charged.
  const reading = page.waitForResponse(/\/api\//);
  await page.context().setOffline(false);
  await reading;
  await untilQuiet(page);
  expect(server.core.wallet.balance(vera.user.ID).balance).toBe(2000);
});

test("a list of thousands of products keeps its position, and the latest search wins", async ({
  person,
  server,
}) => {
  test.slow();
  // Copies one existing product 5000 times, giving each copy a numbered name and a matching
  // lower-case search text.
  server.core.db.run(
    `WITH RECURSIVE numbers (n) AS (SELECT 1 UNION ALL SELECT n + 1 FROM numbers WHERE n < 5000)
     INSERT INTO products (shop, record, search, stock)
     SELECT shop, json_set(record, '$.name', 'Свеча ' || n), 'свеча ' || n, 5
     FROM numbers, (SELECT * FROM products LIMIT 1)`,
  );
  const vera = await person();
  const { page } = vera;
  await vera.open("MarketHome");
  const card = page.getByRole("button", { name: /^Свеча 4940 / });
  // Each attempt scrolls 2000 pixels further until the card shows up. The 1 ms timeout makes a
  // miss fail at once, so the next attempt can scroll instead of waiting.
  await expect(async () => {
    await page.mouse.move(200, 500);
    if (!(await card.isVisible())) await page.mouse.wheel(0, 2000);
    await untilQuiet(page);
    await expect(card).toBeVisible({ timeout: 1 });
  }).toPass();
  await card.scrollIntoViewIfNeeded();
  const before = await card.boundingBox();
  await card.click();
  await expect(page.getByRole("heading", { name: "Свеча 4940" })).toBeVisible();
  await page.getByRole("button", { name: t("common.back"), exact: true }).click();
  await expect(card).toBeVisible();
  // A precision of -1 accepts a difference of less than 5 pixels.
  expect((await card.boundingBox())?.y).toBeCloseTo(before?.y ?? 0, -1);

  await vera.open("Portal");
  await vera.open("MarketHome");
  const search = page.getByPlaceholder(t("market.search"));
  // Keeps the answer to the first search back while the second one finishes. The names starting
  // with "Свеча 49" number 1 + 10 + 100 = 111, so if the late answer replaced the newer one, the
  // list would no longer hold a single card.
  const late = await holdAnswer(page, /\/api\/products\?.*search=/);
  await search.fill("свеча 49");
  await late.isHeld;
  await search.fill("свеча 4999");
  await expect(page.getByText(`1 ${t("market.productsFound", { count: 1 })}`)).toBeVisible();
  await late.release();
  await expect(page.getByRole("button", { name: /^Свеча/ })).toHaveCount(1);
});
