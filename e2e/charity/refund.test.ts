/*
 * Takes an order in a new shop from purchase through a chat to its cancellation, with seller and
 * buyer in separate pages. The shop and its product are prepared through the API, the rest happens
 * on screen, and the two sides find their way by following notices. At the end the wallet, the
 * stock and the server's books must be as they were before the order.
 */
import type { Page } from "@playwright/test";
import { say } from "../../server/core/texts";
import { visit } from "../../server/testing/visitor";
import { expect, t, test } from "../fixtures";
import { countMoney } from "../money";
import { followNotice } from "../notices";

/**
 * Names match as substrings here, and of several visible buttons the last is used. `shown` takes
 * the first match instead.
 */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole("button", { name }).filter({ visible: true }).last();
const press = (page: Page, name: string | RegExp) => button(page, name).click();
const shown = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true }).first();

async function write(page: Page, text: string) {
  await page.getByPlaceholder(t("chat.placeholder")).filter({ visible: true }).fill(text);
  await page.keyboard.press("Enter");
}

test("the first order of a new shop is discussed and cancelled, and money and stock are restored", async ({
  person,
  server,
}) => {
  const mila = await person({ karmicName: "Мила", language: "ru" });
  const vera = await person({ karmicName: "Вера", language: "ru", balance: 2000 });
  const { accessToken } = server.core.sessions.open(mila.user.ID, "desk");
  const desk = visit(server, accessToken);
  await desk.post("/shops", { name: "Медовая лавка", city: "Казань" });
  await desk.post("/products", { name: "Липовый мёд", basePrice: 790, stock: 2, trackStock: true });
  // The server's clock is moved instead of waiting. This has to happen after the shop is created
  // and before Vera looks for its product.
  server.core.clock.advance(10_000); // time for the shop's approval

  await vera.open("MarketHome");
  await press(vera.page, /Липовый мёд/);
  // Raises the quantity from 1 to 2, the whole stock. The order costs 2 × 790 = 1580 QMX, which
  // leaves 420 of Vera's 2000 until it is cancelled.
  await press(vera.page, `${t("market.checkout.more")}: ${t("market.quantity")}`);
  await press(vera.page, t("market.buyNow"));
  await vera.page.getByRole("radio", { name: t("market.checkout.pickup") }).click();
  await vera.page.getByRole("radio", { name: "QMX" }).click();
  await vera.page.getByLabel(t("market.checkout.name")).fill("Вера");
  await press(vera.page, t("market.checkout.place"));
  await expect(vera.page.getByText(t("market.placed.title"))).toBeVisible();

  await followNotice(mila.page, "New order");
  await press(mila.page, t("market.soldOrders.contact"));
  await write(mila.page, "Одна банка разбилась. Подождёте?");
  await vera.open("ChatInbox");
  await press(vera.page, /Мила/);
  await expect(shown(vera.page, "Одна банка разбилась. Подождёте?")).toBeVisible();
  await write(vera.page, "Лучше в другой раз");
  await expect(shown(mila.page, "Лучше в другой раз")).toBeVisible();

  await followNotice(mila.page, "New order");
  await press(mila.page, t("market.soldOrders.update"));
  await press(mila.page, new RegExp(t("market.orderStatus.cancelled")));
  await press(mila.page, t("common.ok"));
  // A cancelled order is final, so the seller must no longer be offered a change of status.
  await expect(button(mila.page, t("market.soldOrders.update"))).toHaveCount(0);

  // The notice is looked up by its text in Vera's language, with the full 1580 QMX as the amount.
  const news = say("ru", "Called off. {amount} QMX are back in your wallet.", { amount: 1580 });
  await followNotice(vera.page, { name: news });
  await expect(shown(vera.page, t("market.orderStatus.cancelled"))).toBeVisible();
  await vera.open("Portal");
  // `\s` accepts whichever space separates the thousands.
  await press(vera.page, new RegExp(`^${t("wallet.title")}, 2\\s000`));
  await expect(shown(vera.page, `${t("wallet.total")}: 2 000`)).toBeVisible();
  await vera.open("MarketHome");
  await press(vera.page, /Липовый мёд/);
  await expect(button(vera.page, `${t("market.checkout.more")}: ${t("market.quantity")}`)).toBeEnabled(); // both units are available again
  expect(countMoney(server.core)).toBe(2000);
  // A full balance isn't enough: nothing may remain frozen for the cancelled order either.
  expect(server.core.wallet.balance(vera.user.ID)).toMatchObject({ balance: 2000, frozenBalance: 0 });
});
