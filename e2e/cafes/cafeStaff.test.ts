/*
 * Tests the tools of a cafe's staff. The first test follows an owner from creating a cafe through
 * its menu and floor plan to the order board, and each stage needs the records of the one before.
 * The others check which data the settings form sends, and that strangers are turned away. Some
 * answers are held back or replaced to reach states that would otherwise pass too quickly or not
 * occur on this server.
 */
import type { Page } from "@playwright/test";
import { visit } from "../../server/testing/visitor";
import { holdAnswer } from "../answers";
import { drag } from "../finger";
import { expect, t, test } from "../fixtures";

const press = (page: Page, name: string) => page.getByRole("button", { name, exact: true }).first().click();

test("an owner creates a cafe, its menu and a table, and an order passes through the board into the history", async ({
  person,
  server,
}) => {
  const { page, open } = await person();
  const guest = await person();
  const { db, sessions } = server.core;
  // Must be set up before the screen opens. While the answer is held, the app can't know whether
  // the user has a cafe, and must not offer to create one.
  const ownCafe = await holdAnswer(page, "**/cafes/my");
  await open("CafeHome");
  await expect(page.getByText(t("cafe.list.map"))).toBeVisible();
  await expect(page.getByText(t("cafe.list.create"))).toBeHidden(); // the user may have a cafe already
  await ownCafe.release();
  await page.getByText(t("cafe.list.create")).click();
  await page.getByLabel(t("cafe.form.name")).fill("Самовар");
  // The first attempt is made without a city and leads to a message. After closing it, the form
  // can be completed and sent.
  await press(page, t("cafe.form.createBtn"));
  await press(page, t("common.ok"));
  await page.getByLabel(t("cafe.form.city")).fill("Москва");
  await press(page, t("cafe.form.createBtn"));
  // The form closes after the saving, so leaving this screen means that the cafe can be looked up
  // in the database.
  await page.waitForFunction(() => selvara.current() !== "CreateCafe");
  // Finds the cafe only if it has coordinates, although the form was given just a city. Without
  // them the id would be 0, and the following screens would fail.
  const cafeId = db.get<{ id: number }>("SELECT id FROM cafes WHERE latitude IS NOT NULL")?.id ?? 0;

  await open("EditCafe");
  await press(page, t("cafe.dashboard.menu"));
  await press(page, t("cafe.menu.addCategory"));
  await page.getByLabel(t("cafe.menu.categoryName")).fill("Супы");
  await press(page, t("common.save"));
  await press(page, t("cafe.menu.addDish"));
  await page.getByLabel(t("cafe.dish.name")).fill("Дал");
  // The price is typed with a decimal comma and must be understood as 12.5. It is later displayed
  // as "12,5 ₽".
  await page.getByLabel(`${t("market.price")}, ₽`).fill("12,50");
  const saving = await holdAnswer(page, "**/dishes");
  await press(page, t("common.save"));
  // From here on the request has been sent but not answered, which is the moment at which the form
  // must be locked.
  await saving.isHeld;
  await expect(page.getByLabel(t("cafe.dish.name"))).not.toBeEditable(); // changes would no longer be included
  await saving.release();
  await expect(page.getByText("12,5 ₽")).toBeVisible();

  // At the very edge, where a touch usually triggers system gestures.
  await open("StaffTableEditor", { cafeId, cafeName: "Самовар" });
  await press(page, t("cafe.staff.tables.add"));
  const tile = page.getByRole("button", { name: `1, ${t("cafe.staff.tables.seatsCount", { count: 2 })}` });
  const box = await tile.boundingBox();
  const from = { x: (box?.x ?? 0) + 30, y: (box?.y ?? 0) + 30 };
  // Three drags: near the left edge, back to the middle, and then to the edge itself. The second
  // one starts at x = 20, where a swipe could be taken for going back.
  await drag(page, from, { x: 20, y: from.y });
  await drag(page, { x: 20, y: from.y }, { x: 400, y: from.y });
  // The tile has moved, so its place is measured again.
  await drag(page, { x: (await tile.boundingBox())?.x ?? 0, y: from.y }, { x: 0, y: from.y });
  await press(page, t("cafe.staff.tables.save"));
  await press(page, t("common.ok"));
  // Still the same screen, so none of the drags near the edge was taken as a gesture for leaving
  // it.
  expect(await page.evaluate(() => selvara.current())).toBe("StaffTableEditor");
  const table = db.get<{ id: number; posX: number }>("SELECT id, posX FROM cafe_tables");
  expect(table?.posX).toBe(0);

  const { accessToken } = sessions.open(guest.user.ID, "phone");
  const dishId = db.get<{ id: number }>("SELECT id FROM cafe_dishes")?.id;
  // Orders two portions at the new table. The note tells the orders apart on the board.
  const order = async (note: string) => {
    const items = [{ dishId, quantity: 2, note }];
    const { body } = await visit(server, accessToken).post("/cafe-orders", {
      cafeId,
      orderType: "dine_in",
      tableId: table?.id,
      paymentMethod: "cash",
      items,
    });
    return body.orderNumber;
  };
  // Both orders are placed in this sequence, but just the first number is kept. The second order
  // is found by its note and cancelled.
  const [orderNumber] = [await order("Без соли"), await order("Без риса")];

  await open("StaffOrderBoard", { cafeId, cafeName: "Самовар" });
  await expect(page.getByRole("button", { name: /2× Дал.*Без соли/ })).toBeVisible();
  await page.getByRole("button", { name: /2× Дал.*Без риса/ }).click();
  await press(page, t("cafe.tracking.cancelOrder"));
  await press(page, t("cafe.tracking.cancelYes"));
  await expect(page.getByText(/Без риса/)).toHaveCount(0);
  // Each step replaces the button by that of the next status, so the sequence matters. The order
  // number in the name keeps the press on the right order.
  for (const step of ["accept", "start", "ready", "served", "complete"] as const)
    await press(page, `${t(`cafe.staff.board.actions.${step}`)}: #${orderNumber}`);
  // With one order cancelled and the other completed, all three columns of the board must be
  // empty.
  await expect(page.getByText(t("cafe.staff.board.noOrders"))).toHaveCount(3);
  await press(page, t("cafe.staff.board.history"));
  await expect(page.getByText(t("cafe.tracking.status.completed"), { exact: true })).toBeVisible();
});

// The form gets a record in the style of another server and changes one field. What it sends must
// contain the rest as received, including fields that it doesn't show.
test("the settings send back unchanged what wasn't edited", async ({ person, server }) => {
  const { page, open, user } = await person();
  const owner = visit(server, server.core.sessions.open(user.ID, "phone").accessToken);
  const { body: cafe } = await owner.post("/cafes", { name: "Самовар", city: "Москва" });
  const { id, rating, ...others } = (await owner.get(`/cafes/${cafe.id}`)).body;
  // Other servers write "ID", null instead of an empty text, and no rating before the first review.
  const record = { ...others, ID: id, phone: null };
  // Replaces just the answers to reading. The saving request goes on to the real server.
  await page.route(`**/api/cafes/${cafe.id}`, (route) =>
    route.request().method() === "GET" ? route.fulfill({ json: record }) : route.fallback(),
  );

  await open("CafeSettings", { cafeId: cafe.id, cafeName: "Самовар" });
  await page.getByLabel(t("cafe.settings.hours")).fill("9–21");
  // Starts waiting before the press, as the request could otherwise be missed.
  const saving = page.waitForRequest((request) => request.method() === "PUT");
  await press(page, t("common.save"));
  const sent = (await saving).postDataJSON();
  // `ID` and the null phone must come back as they were. Besides the new hours, the form may add
  // just `id` and a rating of 0, the values it uses for the missing ones.
  expect(sent).toEqual({ ...record, id, rating: 0, workingHours: "9–21" });
});

test("the staff tools reject other users before they can type anything", async ({ person, server }) => {
  const owner = await person();
  const { accessToken } = server.core.sessions.open(owner.user.ID, "phone");
  const { body: cafe } = await visit(server, accessToken).post("/cafes", { name: "Самовар", city: "Москва" });
  // A second user who has no part in the cafe opens its tools with valid parameters, so a refusal
  // can't be due to a wrong id.
  const { page, open } = await person();
  const params = { cafeId: cafe.id, cafeName: "Самовар" };
  const tools = [
    "CreateCafe",
    "CafeSettings",
    "StaffStopList",
    "StaffTableEditor",
    "StaffMenuEditor",
  ] as const;
  for (const tool of tools) {
    await open(tool, params);
    const refusal = page.getByText("Это доступно сотрудникам кафе");
    // Screens opened earlier may still be in the page with the same refusal, so hidden ones are
    // left out. Otherwise several matches would make the check fail.
    await expect(refusal.filter({ visible: true })).toBeVisible();
  }
});
