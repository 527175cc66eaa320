/*
 * Follows one order from the scanned table to the payment, with the cafe's owner and a guest in
 * two browsers. The cafe, its table and its dish are made through the server's API, then what one
 * side presses is checked by what the other side sees. The steps build on each other: the order is
 * accepted, prepared and served before the guest asks to pay, and the wallets are compared only
 * after the order is completed.
 */
import type { Page } from "@playwright/test";
import { visit } from "../../server/testing/visitor";
import { expect, t, test } from "../fixtures";
import { countMoney } from "../money";
import { followNotice } from "../notices";
import { codeCamera } from "./codeCamera";

/**
 * The name becomes that of the film, test-results/films/table.mjpeg, so this test and the
 * scanner's can run at the same time without changing each other's picture.
 */
const { launchOptions, hold } = codeCamera("table");
test.use({ launchOptions });

/**
 * Several buttons can match a name, and Playwright refuses to click when more than one does.
 * Hidden ones are dropped, and the last of the visible ones is taken.
 */
const press = (page: Page, name: string | RegExp) =>
  page.getByRole("button", { name }).filter({ visible: true }).last().click();
/**
 * Takes the first visible match, where press takes the last.
 */
const shown = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true }).first();

test("from the table's code to the payment, guest and cafe see the same status at every step", async ({
  person,
  server,
}) => {
  // Anna's 500 is all the money expected at the end: she pays 300 and keeps 200.
  const [leela, anna] = [
    await person({ karmicName: "Лила", language: "ru" }),
    await person({ karmicName: "Анна", language: "ru", balance: 500 }),
  ];
  // Opens a session for Leela beside the one in her browser, so that the setup can act in her name
  // without her screens.
  const { accessToken } = server.core.sessions.open(leela.user.ID, "desk");
  const desk = visit(server, accessToken);
  const { id } = (await desk.post("/cafes", { name: "Самовар", city: "Москва", hasDineIn: true })).body;
  await desk.post(`/cafes/${id}/tables`, { number: "5", name: "", seats: 2, posX: 10, posY: 10 });
  const categoryId = (await desk.post(`/cafes/${id}/categories`, { name: "Супы" })).body.id;
  await desk.post(`/cafes/${id}/dishes`, { name: "Борщ", price: 300, categoryId });
  const table = server.core.db.get<{ code: string }>("SELECT code FROM cafe_tables");

  await hold(`https://selvara.test/cafe/table/${table?.code}`);
  await anna.open("CafeHome");
  await press(anna.page, t("cafe.qr.title"));
  await expect(shown(anna.page, t("cafe.detail.tableInfo", { tableNumber: "5" }))).toBeVisible();
  await press(anna.page, /Борщ/);
  await press(anna.page, new RegExp(`^${t("cafe.dish.addToCart")}`));
  await press(anna.page, new RegExp(`${t("cafe.detail.cart")} 300`));
  // The cafe was made with dine-in alone, so takeaway must be turned down before the order is
  // placed.
  await anna.page.getByRole("radio", { name: t("cafe.form.takeaway") }).click();
  await expect(shown(anna.page, t("cafe.cart.notOffered"))).toBeVisible();
  await anna.page.getByRole("radio", { name: t("cafe.form.dineIn") }).click();
  await anna.page.getByRole("radio", { name: "QMX" }).click();
  await press(anna.page, new RegExp(`^${t("cafe.cart.placeOrder")}`));
  await expect(anna.page.getByText(t("cafe.success.title"))).toBeVisible();

  await press(anna.page, t("cafe.cart.backToMenu"));
  await expect(shown(anna.page, t("cafe.detail.tableInfo", { tableNumber: "5" }))).toBeVisible();
  await anna.open("Portal");

  // Both are on other screens and are notified.
  await press(leela.page, /^Новый заказ K-/);
  await press(leela.page, t("cafe.staff.board.actions.accept"));
  await press(anna.page, /^Ваш заказ подтверждён Самовар/);
  await expect(shown(anna.page, t("cafe.tracking.status.confirmed"))).toBeVisible();
  for (const step of ["start", "ready", "served"] as const)
    await press(leela.page, t(`cafe.staff.board.actions.${step}`));

  await expect(shown(anna.page, t("cafe.tracking.status.served"))).toBeVisible();
  await press(anna.page, t("cafe.tracking.callWaiter"));
  await press(anna.page, t("cafe.tracking.reasonPayment"));
  await press(anna.page, t("common.ok"));
  await expect(
    leela.page.getByRole("button", { name: t("cafe.staff.waiterCalls.alert_one", { count: 1 }) }),
  ).toBeVisible();
  await followNotice(leela.page, "A table calls");
  await expect(shown(leela.page, t("cafe.table", { number: "5" }))).toBeVisible();
  await press(leela.page, t("cafe.staff.waiterCalls.accept"));
  await press(leela.page, t("cafe.staff.waiterCalls.served"));
  await leela.open("StaffOrderBoard", { cafeId: id, cafeName: "Самовар" });
  await press(leela.page, t("cafe.staff.board.actions.complete"));
  await expect(leela.page.getByText(t("cafe.staff.board.noOrders"))).toHaveCount(3);

  // Repeating the order fills the cart, with today's table. The table survives an app restart.
  await expect(shown(anna.page, t("cafe.tracking.status.completed"))).toBeVisible();
  await anna.page.reload();
  // After the reload selvara may not exist yet, hence the optional chaining. Opening a screen has
  // to wait until the app shows one.
  await anna.page.waitForFunction(() => globalThis.selvara?.current());
  // Counts on the order placed above being the first on this server.
  await anna.open("OrderTracking", { orderId: 1 });
  await press(anna.page, t("cafe.tracking.repeatOrder"));
  await expect(shown(anna.page, t("cafe.detail.tableInfo", { tableNumber: "5" }))).toBeVisible();
  await expect(
    anna.page.getByRole("button", { name: new RegExp(`^${t("cafe.cart.placeOrder")} · 300`) }),
  ).toBeVisible();
  await anna.open("Wallet");
  await expect(shown(anna.page, `${t("wallet.total")}: 200`)).toBeVisible();
  await leela.open("Wallet");
  await expect(shown(leela.page, `${t("wallet.total")}: 300`)).toBeVisible();
  // The payment may only move money, so the total must still be what Anna started with.
  expect(countMoney(server.core)).toBe(500);
});
