/*
 * Tests a guest's way from the menu through the cart to the tracking of an order. The guest acts
 * in the browser, while the cafe's owner changes hours, dishes and statuses through the API. The
 * wallet on the server shows whether a payment was made, and how often. The last test breaks the
 * connection to see how the tracking screen deals with old data.
 */
import { signIn, visit } from "../../server/testing/visitor";
import { declineSecond, loseAnswer } from "../answers";
import { expect, t, test } from "../fixtures";

test.use({ scene: "community" });

test("a guest orders for several people at a table, is charged once although the answer is lost, and follows the order", async ({
  person,
  server,
}) => {
  const guest = await person({ karmicName: "Анна", balance: 2000 });
  const { page } = guest;
  const owner = signIn(server, "leela");
  const { cafe } = (await owner.get("/cafes/my")).body;
  const [table] = (await owner.get(`/cafes/${cafe.id}/tables`)).body;
  await owner.call("PUT", `/cafes/${cafe.id}`, { workingHours: "" }); // tests also run at night
  // Names given as strings match in part and regardless of case. Patterns starting with ^ are used
  // where the beginning of the label matters.
  const press = (name: string | RegExp) => page.getByRole("button", { name }).click();
  const balance = () => server.core.wallet.balance(guest.user.ID).balance;

  await guest.open("CafeHome");
  await page.getByPlaceholder(t("cafe.list.searchPlaceholder")).fill("туласи");
  await press(/Туласи/);
  await guest.open("CafeDetail", { cafeId: cafe.id, tableId: table.id, tableNumber: table.number });
  await expect(page.getByText(t("cafe.detail.tableInfo", { tableNumber: "1" }))).toBeVisible();

  // Two portions with double rice each, without coriander.
  await press(/Дал с лимоном/);
  await page.getByRole("checkbox", { name: "Кинза" }).click();
  await page.getByRole("checkbox", { name: /^Рис басмати/ }).click();
  await page
    .getByRole("button", { name: t("market.checkout.more") })
    .first()
    .click();
  await page
    .getByRole("button", { name: t("market.checkout.more") })
    .last()
    .click();
  // The button shows the sum for both portions with their extras, so 700 here confirms the choices
  // above before anything is ordered.
  await press(new RegExp(`^${t("cafe.dish.addToCart")} · 700`));
  await press(new RegExp(`${t("cafe.detail.cart")} 700`));

  await page.getByRole("radio", { name: "QMX" }).click();
  // The first attempt loses its answer, and the second must ask before ordering again. As this is
  // declined, a single order remains.
  await loseAnswer(page, "**/api/cafe-orders");
  await press(new RegExp(`^${t("cafe.cart.placeOrder")}`));
  await expect(page.getByText(t("app.again.unanswered"))).toBeVisible();
  await press(t("common.ok"));
  await press(new RegExp(`^${t("cafe.cart.placeOrder")}`));
  await declineSecond(page, t("market.checkout.secondTitle"));
  // 2000 − 700 = 1300. Two charges would leave 600.
  expect(balance()).toBe(1300);

  const order = (await owner.get(`/cafes/${cafe.id}/orders`)).body.orders[0];
  await guest.open("CafeHome");
  await press(new RegExp(order.orderNumber));
  // The order is still new, which is why the guest can cancel it at first.
  expect(order).toMatchObject({ total: 700, tableId: table.id, status: "new" });
  await expect(page.getByRole("button", { name: t("cafe.tracking.cancelOrder") })).toBeVisible();
  // Goes through the statuses in their order. Once the dish is being prepared, the refreshed
  // screen must no longer offer to cancel.
  for (const status of ["confirmed", "preparing"])
    await owner.call("PUT", `/cafe-orders/${order.id}/status`, { status });
  await press(t("cafe.tracking.refresh"));
  await expect(page.getByRole("button", { name: t("cafe.tracking.cancelOrder") })).toHaveCount(0);

  await press(t("cafe.tracking.callWaiter"));
  await press(t("cafe.tracking.reasonPayment"));
  await expect(page.getByText(t("cafe.tracking.waiterComing"))).toBeVisible();
  await press(t("common.ok"));
  // The reason that the guest sees as payment reaches the staff as "bill".
  expect((await owner.get(`/cafes/${cafe.id}/waiter-calls`)).body[0]).toMatchObject({ reason: "bill" });
});

test("changed prices and sold-out dishes are shown before the payment", async ({ person, server }) => {
  const guest = await person({ balance: 2000 });
  const { page } = guest;
  const owner = signIn(server, "leela");
  const { cafe } = (await owner.get("/cafes/my")).body;
  const { categories } = (await owner.get(`/cafes/${cafe.id}/menu`)).body;
  const [dish] = categories[0].dishes;
  const change = (changes: object) => owner.call("PUT", `/cafes/${cafe.id}/dishes/${dish.id}`, changes);
  const press = (name: string | RegExp) => page.getByRole("button", { name }).click();
  const order = new RegExp(`^${t("cafe.cart.placeOrder")}`);
  // Taken before any attempt, as the reference for the two checks below: unchanged after
  // cancelling, 950 less after agreeing.
  const { balance } = server.core.wallet.balance(guest.user.ID);

  await guest.open("DishDetail", { cafeId: cafe.id, dishId: dish.id, cafeName: cafe.name });
  await press(new RegExp(`^${t("cafe.dish.addToCart")}`));
  await guest.open("CafeCart");
  await page.getByRole("radio", { name: "QMX" }).click();
  // Open for one minute a day, so the cafe is practically always closed during the test, and each
  // attempt to order first asks whether to go on.
  await owner.call("PUT", `/cafes/${cafe.id}`, { workingHours: "0:00–0:01" });
  // Changed after the dish was put into the cart, so the cart holds an outdated state that must be
  // noticed when ordering.
  await change({ isAvailable: false });
  const orderAtNight = async () => {
    await press(order);
    await press(t("cafe.cart.orderAnyway"));
  };
  await orderAtNight();
  await expect(page.getByText(t("cafe.cart.missing", { name: dish.name }))).toBeVisible();
  await press(t("common.ok"));
  await change({ isAvailable: true, price: 999 });
  await orderAtNight();
  // The price is separated from the currency sign by a no-break space, which is written as an
  // escape to be visible here.
  await expect(page.getByText(t("wallet.payment.newPrice", { price: "999\u00A0₽" }))).toBeVisible();
  await press(t("common.cancel"));
  expect(server.core.wallet.balance(guest.user.ID).balance).toBe(balance);
  // A third price, so neither the original one nor the rejected 999 may be charged. The guest
  // agrees to 950, and exactly this sum is held.
  await change({ price: 950 });
  await orderAtNight();
  await press(t("wallet.payment.agree"));
  await expect(page.getByText(t("wallet.payment.held", { sum: "950 QMX" }))).toBeVisible();
  expect(server.core.wallet.balance(guest.user.ID).balance).toBe(balance - 950);
});

test("an order that is cancelled during a lost connection is marked as outdated, then updated", async ({
  person,
  server,
}) => {
  const { page, open, user } = await person();
  // A separate session of the same user, which places the order without going through the menu.
  const guest = visit(server, server.core.sessions.open(user.ID, "phone").accessToken);
  const dish = server.core.db.get<{ id: number; cafe: number }>(
    "SELECT id, cafe FROM cafe_dishes WHERE isAvailable",
  );
  const order = { cafeId: dish?.cafe, orderType: "takeaway", paymentMethod: "cash" };
  const { id } = (await guest.post("/cafe-orders", { ...order, items: [{ dishId: dish?.id, quantity: 1 }] }))
    .body;
  const press = (name: string) => page.getByRole("button", { name }).click();
  await open("OrderTracking", { orderId: id });
  await expect(page.getByRole("button", { name: t("cafe.tracking.cancelOrder") })).toBeVisible();

  // The pattern must match the whole address, so it covers reading the order but not its
  // cancellation, whose address continues with /cancel.
  const reading = `**/api/cafe-orders/${id}`;
  // Set after the order has been displayed. From now on the screen can't refresh it and has to say
  // since when its data is old.
  await page.route(reading, (route) => route.abort());
  await loseAnswer(page, `${reading}/cancel`);
  await press(t("cafe.tracking.cancelOrder"));
  await press(t("cafe.tracking.cancelYes"));
  await press(t("common.ok"));
  // The translation is used as a pattern, with two digits, a colon and two digits in place of the
  // time.
  await expect(page.getByText(new RegExp(t("app.oldSince", { time: "\\d\\d:\\d\\d" })))).toBeVisible();
  // Reading must work again before the reconnection, which is what makes the screen fetch the
  // order. The button for repeating then shows that the cancellation has arrived.
  await page.unroute(reading);
  server.core.live.disconnect(user.ID); // it reconnects by itself
  await expect(page.getByRole("button", { name: t("cafe.tracking.repeatOrder") })).toBeVisible();
});
