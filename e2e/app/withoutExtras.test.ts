/*
 * Tests main features against a server that offers just the required part of the contract. Profile
 * forms must keep the fields they don't show or change, payments must not be repeated after a lost
 * answer, and a long list must load in parts up to its end. The tests act through the pages but
 * check the results in the server's own accounts and wallet, or by counting requests.
 */
import { visit } from "../../server/testing/visitor";
import { field, press } from "../accountForm";
import { declineSecond, loseAnswer, untilQuiet } from "../answers";
import { expect, t, test } from "../fixtures";

// The main features must work without the optional parts of the contract.
test.use({ hasExtras: false, scene: "community" });

test("editing one profile field keeps all others", async ({ person, server }) => {
  const told = {
    city: "Kazan",
    country: "Россия",
    interests: "Киртан",
    lookingFor: "Друзей",
    mentor: "Гуру",
  };
  const own = { ...told, dob: "1991-04-12", diet: "Vegan", maritalStatus: "Не замужем", role: "devotee" };
  const { page, open, user } = await person({ ...own, karmicName: "Вера", bio: "Рисую" });
  // Reads the account from the server itself, so a value that is merely displayed can't pass for a
  // saved one.
  const read = () => server.core.accounts.get(user.ID);

  await open("EditProfile");
  await page.getByLabel(t("dating.bio")).fill("Рисую акварелью");
  // The city isn't confirmed from the list, so the old one and the other changes are kept.
  for (const city of ["Каз", "Казань"]) await field(page, t("registration.city")).fill(city);
  await press(page, t("common.save"));
  await expect(page.getByText(t("profile.updateSuccess"))).toBeVisible();
  await press(page, t("common.ok"));
  // The city is still "Kazan", not the typed "Казань". The spiritual name, which was never given,
  // is expected as an empty text.
  expect(read()).toMatchObject({ ...own, spiritualName: "", bio: "Рисую акварелью" });

  // The second form edits another part of the same account. It must keep what the first one has
  // just saved, including the new biography.
  await open("EditDatingProfile", { userId: user.ID });
  await page.getByLabel(t("dating.interests")).fill("Киртан и горы");
  await press(page, t("common.save"));
  await expect(page.getByText(t("profile.updateSuccess"))).toBeVisible();
  expect(read()).toMatchObject({ ...own, bio: "Рисую акварелью", interests: "Киртан и горы" });
});

test("an order and a donation are charged once, although their answers are lost", async ({
  person,
  server,
}) => {
  const { page, open, user } = await person({ karmicName: "Вера", balance: 2000 });
  // Read anew at each call, so the two sums below show the state after the order and after the
  // donation.
  const balance = () => server.core.wallet.balance(user.ID).balance;
  const honey = server.core.db.get<{ id: number }>(
    "SELECT id FROM products WHERE record ->> 'name' LIKE '%липовый мёд%'",
  );
  await open("Checkout", { items: [{ productId: honey?.id ?? 0, quantity: 1 }] });
  await page.getByRole("radio", { name: t("market.checkout.pickup") }).click();
  await page.getByRole("radio", { name: "QMX" }).click();
  await page.getByLabel(t("market.checkout.name")).fill("Вера");
  // Has to be set up before the button is pressed, or the answer would already be on its way.
  await loseAnswer(page, "**/api/orders");
  await press(page, t("market.checkout.place"));
  await expect(page.getByText(t("app.again.unanswered"))).toBeVisible();
  await press(page, t("common.ok"));
  // The user can't know whether the first attempt succeeded and tries again. This must lead to a
  // question about a second order, which is declined.
  await press(page, t("market.checkout.place"));
  await declineSecond(page, t("market.checkout.secondTitle"));
  await open("MyOrders");
  await expect(page.getByRole("button", { name: /790 RUB/ })).toHaveCount(1);
  // 2000 − 790 = 1210: the honey was paid once. A second charge would leave 420.
  expect(balance()).toBe(1210);

  await open("SevaHub");
  await page
    .getByRole("button", { name: new RegExp(t("charity.hub.donate")) })
    .first()
    .click();
  await page.getByPlaceholder(t("charity.donate.customAmount")).fill("100");
  // The label contains the total, so the checkbox can be found by this name only after the amount
  // has been entered.
  await page.getByRole("checkbox", { name: t("charity.donate.confirmDebit", { total: 100 }) }).click();
  await page.getByRole("checkbox", { name: t("charity.donate.understandRefund") }).click();
  await loseAnswer(page, "**/api/charity/donate");
  await press(page, t("charity.donate.submit", { total: 100 }));
  await expect(page.getByText(t("app.again.unanswered"))).toBeVisible();
  await page.getByRole("button", { name: t("common.ok"), exact: true }).click();
  await press(page, t("charity.donate.submit", { total: 100 }));
  await declineSecond(page, t("charity.donate.secondTitle"));
  await open("MyDonations");
  await expect(page.getByText("100 QMX").first()).toBeVisible();
  // 1210 − 100 = 1110, so the repeated donation wasn't charged either.
  expect(balance()).toBe(1110);
});

test("a long list can be scrolled to its end, and then stops loading", async ({ person, server }) => {
  const { page, open, user } = await person({ karmicName: "Вера" });
  const buyer = visit(server, server.core.sessions.open(user.ID, "phone").accessToken);
  const [product] = (await buyer.get(`/products?search=${encodeURIComponent("мёд")}`)).body.products;
  const order = {
    shopId: product.shopId,
    buyerName: "Вера",
    deliveryType: "pickup",
    paymentMethod: "external",
  };
  const numbers: string[] = [];
  // The orders are placed one after the other, so numbers[0] is the oldest. The test takes its
  // visibility as the sign that the end of the list is reached.
  for (let count = 0; count < 45; count++)
    numbers.push(
      (await buyer.post("/orders", { ...order, items: [{ productId: product.ID, quantity: 1 }] })).body
        .orderNumber,
    );

  let asked = 0;
  // Registered before the screen opens, so that the first request is counted too.
  page.on("request", (request) => {
    if (request.url().includes("/orders/my")) asked++;
  });
  await open("MyOrders");
  const first = page.getByRole("button", { name: new RegExp(`#${numbers[0]}`) });
  // Scrolls on until the oldest order appears, waiting each time for the requested part. If it
  // never came, the loop would run into the test's time limit.
  while (!(await first.isVisible())) {
    await page.mouse.move(180, 400);
    await page.mouse.wheel(0, 2000);
    await untilQuiet(page);
  }
  // Three requests must suffice for 45 orders. A further one would mean that the list keeps asking
  // after its end.
  expect(asked).toBe(3);
});
