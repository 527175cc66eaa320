/*
 * Plays the seller's side: opening a shop, adding and editing products, and moving an order
 * through its statuses. The first test runs a seller and a buyer in two pages at once and follows
 * the money from the buyer's wallet, through the hold, to the seller's. The second creates its
 * shop and product by direct requests and then checks how editing copes with a failed load, a sale
 * made meanwhile and a lost answer. Both advance the server's clock so that the new shop gets
 * approved before anyone orders from it.
 */
import type { Page } from "@playwright/test";
import { declineSecond, loseAnswer } from "../answers";
import { expect, named, t, test } from "../fixtures";

/**
 * Several screens can hold a button with the same name, so hidden ones are dropped and the last
 * visible one is taken. Playwright ignores the exact option when the name is a pattern.
 */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole("button", { name, exact: true }).filter({ visible: true }).last();
const press = (page: Page, name: string | RegExp) => button(page, name).click();
const fill = (page: Page, name: string, text: string) =>
  page.getByLabel(name, { exact: true }).filter({ visible: true }).fill(text);

/**
 * Starts waiting for the file chooser before the press that opens it, because the event would be
 * missed otherwise.
 */
async function pickPicture(page: Page, name: string) {
  const chooser = page.waitForEvent("filechooser");
  await press(page, name);
  await (await chooser).setFiles("assets/logo_tilak.png");
}

/**
 * Waits for the message before closing it, so a missing or different message fails here and not in
 * a later step.
 */
async function confirm(page: Page, message: string) {
  await expect(page.getByText(message)).toBeVisible();
  await press(page, t("common.ok"));
}

test("a seller creates and fills a shop, a buyer orders, and both wallets are correct", async ({
  person,
  control,
  server,
}) => {
  test.slow();
  const seller = await person({ karmicName: "Мила", balance: 0 });
  const buyer = await person({ karmicName: "Вера", balance: 2000 });
  const balanceOf = ({ user }: typeof seller) => server.core.wallet.balance(user.ID).balance;
  const { page } = seller;

  await seller.open("SellerDashboard");
  await press(page, t("market.seller.createShop"));
  await pickPicture(page, t("market.shop.logo"));
  // Three characters but a single letter: the form must still ask for a name.
  await fill(page, `${t("market.shop.name")} *`, " М ");
  await press(page, t("market.shop.createBtn"));
  await confirm(page, t("market.shop.nameRequired"));
  await fill(page, `${t("market.shop.name")} *`, "Медовая лавка");
  await seller.open("Wallet"); // leaving the form for a moment keeps its text
  await page.goBack();
  await fill(page, `${t("market.shop.city")} *`, "Казань");
  await press(page, t("market.shop.createBtn"));
  await confirm(page, t("market.shop.createSuccess"));
  await expect(page.getByText(t("market.seller.pending"))).toBeVisible();
  // The shop is shown as pending until now. The jump in time lets the approval happen, which the
  // active label below and the buyer's order depend on.
  await control("clock", { advance: 10_000 });

  await press(page, t("market.product.add"));
  await pickPicture(page, t("market.product.tapToAddImage"));
  await fill(page, `${t("market.product.name")} *`, "Липовый мёд");
  // Typed with a space between thousands and a decimal comma. It must be understood as 1250.5, the
  // sum that is held and paid out further down.
  await fill(page, `${t("market.product.basePrice")}, RUB *`, "1 250,50");
  await page.getByRole("switch", { name: t("market.product.variants") }).click();
  await press(page, t("market.product.addVariant"));
  await fill(page, t("market.product.sku"), "HONEY-1");
  await fill(page, t("market.product.variantName"), "Банка 1 кг");
  await press(page, t("common.save"));
  await expect(page.getByText("SKU: HONEY-1")).toBeVisible();
  await press(page, t("market.product.createProduct"));
  await confirm(page, t("market.product.createSuccess"));
  await expect(page.getByText(`✓ ${t("market.seller.active")}`)).toBeVisible();
  await expect(page.getByText(`${t("market.seller.stock")}: 10`)).toBeVisible();
  // The test has created one shop with one product, so the first row is the right one.
  const [shop] = server.core.db.all<{ id: number; product: number }>(
    "SELECT shops.id, products.id AS product FROM shops JOIN products ON shop = shops.id",
  );
  // Sellers can open their own product but get no button to buy it.
  await seller.open("ProductDetails", { productId: shop?.product ?? 0 });
  await expect(page.getByText(t("market.ownProduct"))).toBeVisible();
  await expect(page.getByRole("button", { name: t("market.buyNow") })).toBeHidden();
  await page.goBack();

  // The shop has no contacts.
  await buyer.open("ShopDetails", { shopId: shop?.id ?? 0 });
  await press(buyer.page, t("market.shop.message"));
  await expect(buyer.page.getByText("Мила").first()).toBeVisible();
  await buyer.page.goBack();
  await press(buyer.page, /Липовый мёд/);
  await press(buyer.page, t("market.toCheckout"));
  await buyer.page.getByRole("radio", { name: t("market.checkout.pickup") }).click();
  await buyer.page.getByRole("radio", { name: "QMX" }).click();
  await expect(buyer.page.getByText(t("wallet.payment.balance", { balance: "2 000 QMX" }))).toBeVisible();
  await fill(buyer.page, t("market.checkout.name"), "Вера");
  // New orders appear in the open list.
  await press(page, t("market.seller.orders"));
  // The list must be open and empty before the buyer orders, or the test couldn't tell a live
  // update from an ordinary load.
  await page.waitForFunction(() => selvara.current() === "SellerOrders");
  await expect(page.getByText(t("market.soldOrders.empty"))).toBeVisible();
  await press(buyer.page, t("market.checkout.place"));
  await expect(buyer.page.getByText(t("wallet.payment.held", { sum: "1 250,5 QMX" }))).toBeVisible();
  // The price has left the buyer, 2000 - 1250.5 = 749.5, but the seller has nothing yet because
  // the sum is only held.
  expect([balanceOf(seller), balanceOf(buyer)]).toEqual([0, 749.5]);

  // Each status is set through the seller's own dialog and confirmed before the next. The seller's
  // balance is compared again after the last one, when the held sum must have arrived.
  for (const status of ["confirmed", "paid", "shipped", "delivered", "completed"] as const) {
    const name = t(`market.orderStatus.${status}`);
    await press(page, named(t("market.soldOrders.update")));
    await press(page, new RegExp(name));
    await confirm(page, t("market.soldOrders.updated", { status: name }));
  }
  await expect(page.getByRole("button", { name: t("market.soldOrders.update") })).toBeHidden();
  expect([balanceOf(seller), balanceOf(buyer)]).toEqual([1250.5, 749.5]);

  // Sold units are missing from the stock, and editing doesn't restore them.
  await seller.open("MyProducts");
  await press(page, /Липовый мёд/);
  // The first round cancels and the second agrees. Since the balance is read at the start of each
  // round, the second reading proves that cancelling was free.
  for (const answer of [t("common.cancel"), t("wallet.payment.agree")]) {
    expect(balanceOf(seller)).toBe(1250.5);
    await press(page, t("market.product.promotion.button"));
    await expect(page.getByText(t("market.product.promotion.charge"))).toBeVisible();
    await press(page, answer);
  }
  await confirm(page, t("market.product.promotion.done", { code: "product_24h" }));
  // The promotion cost 20: 1250.5 - 20 = 1230.5.
  expect(balanceOf(seller)).toBe(1230.5);
  await fill(page, `${t("market.product.salePrice")}, RUB`, "1 100");
  await press(page, t("market.product.saveChanges"));
  await confirm(page, t("market.product.updateSuccess"));
  // One of the ten was sold, and saving the form must keep it at 9.
  await expect(page.getByText(`${t("market.seller.stock")}: 9`).filter({ visible: true })).toBeVisible();
  await expect(page.getByText("1 100 RUB").filter({ visible: true })).toBeVisible();
});

test("a product can only be edited once loaded, an invalid field keeps the text, and a lost answer creates no duplicate", async ({
  person,
  control,
  server,
}) => {
  const seller = await person({ karmicName: "Мила" });
  const { page } = seller;
  const { accessToken } = server.core.sessions.open(seller.user.ID, "test");
  const headers = { authorization: `Bearer ${accessToken}` };
  // Hands the request directly to the server app with the seller's token, which prepares the data
  // without going through the forms.
  const post = (url: string, payload: object) =>
    server.app.inject({ method: "POST", url: `/api${url}`, headers, payload });
  await post("/shops", { name: "Медовая лавка", city: "Казань" });
  await post("/products", { name: "Липовый мёд", basePrice: 790, stock: 3, trackStock: true });
  const countProducts = () => server.core.db.all("SELECT id FROM products").length;
  const [product] = server.core.db.all<{ id: number }>("SELECT id FROM products");
  const productId = product?.id ?? 0;
  // Serves both the edit form and the form for a new product, since it is resolved at each use and
  // skips hidden fields.
  const name = page.getByLabel(`${t("market.product.name")} *`, { exact: true }).filter({ visible: true });

  await seller.open("MyProducts");
  // Must be set before the screen opens. With the load refused, the save button has to stay
  // hidden, so that an empty form can't overwrite the product.
  await control("fault", { path: `/api/products/${productId}`, kind: "refuse", status: 400 });
  await seller.open("EditProduct", { productId });
  await expect(page.getByText(t("market.product.loadError"))).toBeVisible();
  await expect(page.getByRole("button", { name: t("market.product.saveChanges") })).toBeHidden();
  await press(page, t("common.retry"));
  await expect(name).toHaveValue("Липовый мёд");
  await name.fill("Гречишный мёд");
  // Leaving with unsaved text asks first, and staying must keep what was typed.
  await page.goBack();
  await press(page, t("app.unsaved.stay"));
  await expect(name).toHaveValue("Гречишный мёд");
  await press(page, t("market.product.saveChanges"));
  await confirm(page, t("market.product.updateSuccess"));
  await expect(button(page, /Гречишный мёд/)).toBeVisible();

  // Adds five jars while a buyer takes two of the three.
  await press(page, /Гречишный мёд/);
  // The form was loaded with 3, so 8 means five more. The buyer's two leave 1 on the server, and
  // saving must add the difference, 1 + 5 = 6, and not write 8 over it.
  await fill(page, t("market.product.stockQty"), "8");
  await control("clock", { advance: 10_000 }); // the moderators have approved the shop
  const buyer = await person({ karmicName: "Вера" });
  await buyer.open("Checkout", { items: [{ productId, quantity: 2 }] });
  await buyer.page.getByRole("radio", { name: t("market.checkout.pickup") }).click();
  await fill(buyer.page, t("market.checkout.name"), "Вера");
  await press(buyer.page, t("market.checkout.place"));
  await expect(buyer.page.getByText(t("market.placed.title"))).toBeVisible();
  await press(page, t("market.product.saveChanges"));
  await confirm(page, t("market.product.updateSuccess"));
  await expect(page.getByText(`${t("market.seller.stock")}: 6`).filter({ visible: true })).toBeVisible();

  await press(page, t("market.product.add"));
  await name.fill("Прополис");
  await fill(page, `${t("market.product.basePrice")}, RUB *`, "300");
  await fill(page, t("market.product.stockQty"), "5");
  // The product is created although its answer is lost. The second press must therefore ask before
  // adding another, and declining leaves two products: the honey and this one.
  await loseAnswer(page, "**/api/products");
  await press(page, t("market.product.createProduct"));
  await confirm(page, t("app.again.unanswered"));
  await press(page, t("market.product.createProduct"));
  await declineSecond(page);
  expect(countProducts()).toBe(2);
});
