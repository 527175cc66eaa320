/*
 * Follows one order for a digital product from the buyer's list to its download. The buyer's page
 * is driven in the browser, while the order and its status changes are sent as direct requests by
 * two signed-in visitors. The page therefore has to learn about each change from the server.
 */
import { signIn, visit } from "../../server/testing/visitor";
import { expect, t, test } from "../fixtures";

test.use({ scene: "community" });

test("a buyer follows an order's status, and gets the download once it is paid", async ({
  person,
  server,
  control,
}) => {
  const { page, open, user } = await person();
  const seller = signIn(server, "grace");
  const buyer = visit(server, server.core.sessions.open(user.ID, "phone").accessToken);
  const card = page.getByRole("button", { name: /^#SV-/ });

  // A failure isn't shown as an empty list.
  await control("fault", { path: "/api/orders/my", kind: "refuse", status: 403 });
  await open("MyOrders");
  await expect(page.getByText(t("market.orders.empty"))).toHaveCount(0);
  // After the refusal the same request succeeds, and now the list may say that it is empty.
  await page.getByRole("button", { name: t("common.retry") }).click();
  await expect(page.getByText(t("market.orders.empty"))).toBeVisible();

  const { products } = (await seller.get("/products/my")).body;
  const ebook = products.find(({ productType }: { productType: string }) => productType === "digital");
  const order = {
    shopId: ebook.shopId,
    buyerName: "Анна",
    deliveryType: "pickup",
    paymentMethod: "external",
  };
  const { body } = await buyer.post("/orders", { ...order, items: [{ productId: ebook.ID, quantity: 1 }] });
  const move = (status: string) => seller.call("PUT", `/orders/${body.orderId}/status`, { status });

  await open("Portal");
  await open("MyOrders");
  await card.click();
  await page.waitForFunction(() => selvara.current() === "OrderDetails");
  await expect(page.getByText(ebook.name)).toBeVisible();
  // The order exists but isn't paid, so the file can't be opened yet.
  await expect(page.getByRole("button", { name: t("market.orders.open") })).toHaveCount(0);
  await page.goBack();
  await move("confirmed");
  await move("paid");
  // The order was new when last displayed. Now that it is paid, this filter must no longer find
  // it.
  await page.getByRole("button", { name: t("market.orderStatus.new"), exact: true }).click();
  await expect(page.getByText(t("market.orders.empty"))).toBeVisible();
  await page.getByRole("button", { name: t("market.all"), exact: true }).click();
  await expect(card).toHaveAccessibleName(new RegExp(t("market.orderStatus.paid")));

  await card.click();
  // The file opens in a new tab, and the wait must begin before the click that opens it.
  const file = page.context().waitForEvent("page");
  await page.getByRole("button", { name: t("market.orders.open") }).click();
  await file;
});
