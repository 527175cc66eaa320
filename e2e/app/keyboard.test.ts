/*
 * Operates the app mainly by key presses and checks where focus goes. `reach` presses Tab until a
 * target has focus, `press` builds on it and sends a key, and `followKeys` records the stops in
 * between. `reach` only moves forward, so tests send Shift+Tab themselves where a target lies
 * before the focus. Test data is put on the server directly, mostly before the screen opens, and
 * one test goes on changing it while the list is shown.
 */
import type { Locator, Page } from "@playwright/test";
import type { AuthPayload } from "core/session/user";
import { fillConversation } from "../../server/messages/demoConversations";
import { signIn, visit } from "../../server/testing/visitor";
import { untilQuiet } from "../answers";
import { expect, t, test } from "../fixtures";

/**
 * Invisible buttons are left out, so that one with the same name can't make the locator ambiguous.
 */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole("button", { name, exact: true }).filter({ visible: true });

/** Presses Tab until the target has keyboard focus. In a long list it may not be rendered before. */
async function reach(target: Locator) {
  // Evaluated anew at each use, so it also works for a target that isn't rendered yet: the count
  // is simply 0 until then.
  const focused = target.and(target.page().locator(":focus"));
  // Sends no Tab if the target already has focus. The limit of 120 steps ends the search when
  // focus never gets there, and the expectation below then fails.
  for (let step = 0; step < 120 && (await focused.count()) === 0; step++)
    await target.page().keyboard.press("Tab");
  await expect(target).toBeFocused();
}

async function press(target: Locator, key = "Enter") {
  await reach(target);
  await target.page().keyboard.press(key);
}

/** Records which elements receive keyboard focus. Returns a function that reads their texts. */
async function followKeys(page: Page) {
  await page.evaluate(() => {
    // Starts with the element that has focus now, because no event will announce it.
    const passed = [document.activeElement?.textContent];
    addEventListener("focusin", ({ target }) => passed.push((target as Element).textContent));
    // Kept as a global, since local variables are out of reach for the later `evaluate` that reads
    // the list.
    Object.assign(globalThis, { passed });
  });
  return () => page.evaluate(() => (globalThis as unknown as { passed: string[] }).passed);
}

test.describe("with the keyboard alone", () => {
  test.use({ scene: "community" });

  test("a guest orders a dish, and focus returns to where it was", async ({ person, server }) => {
    const { page, open } = await person({ karmicName: "Анна", balance: 2000 });
    const owner = signIn(server, "leela");
    const { cafe } = (await owner.get("/cafes/my")).body;
    const [table] = (await owner.get(`/cafes/${cafe.id}/tables`)).body;
    await owner.call("PUT", `/cafes/${cafe.id}`, { workingHours: "" }); // tests also run at night
    await open("CafeDetail", { cafeId: cafe.id, tableId: table.id, tableNumber: table.number });

    const dish = button(page, /Дал с лимоном/);
    await press(dish);
    await expect(page).toHaveTitle("Дал с лимоном · Selvara");
    await page.goBack();
    // Focus must be back on the dish without any Tab, and the Enter below relies on that.
    await expect(dish).toBeFocused();
    await page.keyboard.press("Enter");
    const herb = page.getByRole("checkbox", { name: "Кинза" });
    await press(herb, "Space");
    await expect(herb).toBeChecked();
    await press(button(page, new RegExp(`^${t("cafe.dish.addToCart")}`)));
    // The digit in the name appears with the number of dishes, so this also waits until the dish
    // is in the cart.
    await press(button(page, new RegExp(`${t("cafe.detail.cart")} \\d`)));
    const payment = page.getByRole("radiogroup", { name: t("cafe.cart.paymentMethod") });
    // Tab leads to the checked option of the group, and the arrows go on from there: first to the
    // card, then to `QMX`, which Space chooses.
    await press(payment.getByRole("radio", { checked: true }), "ArrowRight");
    await press(payment.getByRole("radio", { name: t("cafe.cart.card") }), "ArrowRight");
    await page.keyboard.press("Space");
    await expect(payment.getByRole("radio", { name: "QMX" })).toBeChecked();
    await press(button(page, new RegExp(`^${t("cafe.cart.placeOrder")}`)));
    await expect(page.getByText(t("cafe.success.title"))).toBeVisible();
  });

  test("a client books a time without tabbing through the rest of the month", async ({ person, server }) => {
    const { page, open } = await person({ balance: 200 });
    // The service is found by the start of its title, so the test doesn't depend on a fixed id.
    const find = "SELECT id FROM services WHERE offer ->> 'title' LIKE 'Questions on%'";
    await open("ServiceBooking", { serviceId: server.core.db.get<{ id: number }>(find)?.id ?? 0 });
    const days = page.getByRole("button", { name: /^[а-я]+, \d+ [а-я]+$/, disabled: false });
    await press(days.first(), "ArrowRight"); // the first day may be today, with a single time left
    // The arrow has already moved focus to the second free day, so `reach` has nothing to do and
    // Enter chooses it.
    await press(days.nth(1));
    const hours = page.getByRole("radiogroup", { name: t("portal.serviceCalendar.availableTime") });
    // Choosing a day moves focus to the group of hours. A single Tab then reaches the first free
    // hour, and the remaining days are skipped.
    await expect(hours).toBeFocused();
    await page.keyboard.press("Tab");
    await expect(hours.getByRole("radio", { disabled: false }).first()).toBeFocused();
    await page.keyboard.press("Space");
    await press(button(page, t("portal.serviceBooking.cta.confirmPay")));
    await expect(page.getByText(t("portal.serviceBooking.alerts.bookedTitle"))).toBeVisible();
  });

  test("focus never reaches controls that are unnamed or covered", async ({ person }) => {
    const { page, open } = await person();
    const stop = page.locator(":focus");
    const isSeen = () =>
      stop.evaluate((element) => {
        const { left, right, top, bottom } = element.getBoundingClientRect();
        // Limits the element to the part inside the window. With a window height of 800 and an
        // element from 700 to 1000, the point tested is at 750; its real middle at 850 would lie
        // outside and find nothing.
        const [low, high] = [Math.max(0, top), Math.min(innerHeight, bottom)];
        // The topmost element at that point must be the control or something inside it. Anything
        // that covers the control makes this false.
        return element.contains(document.elementFromPoint((left + right) / 2, (low + high) / 2));
      });
    const routes: Parameters<typeof open>[] = [
      ["SadhuSangaHub"],
      ["ProductDetails", { productId: 1 }],
      ["CafeDetail", { cafeId: 1 }],
    ];
    for (const route of routes) {
      await open(...route);
      await untilQuiet(page);
      await page.keyboard.press("Tab");
      await expect(stop).toHaveAccessibleName(t("common.back"));
      // Looks at up to 30 stops per screen, and ends earlier when focus has left the page's
      // controls.
      for (let step = 0; step < 30 && (await stop.count()) > 0; step++) {
        await expect(stop).toHaveAccessibleName(/\S/);
        // Polled, because the page may still be scrolling to the control that has just received
        // focus.
        await expect.poll(isSeen).toBe(true);
        await page.keyboard.press("Tab");
      }
    }
  });
});

test("tabbing through a long list visits every row in order", async ({ person, control }) => {
  // Gives `Гость 10` to `Гость 64`. With two digits throughout, no name is the beginning of
  // another, and sorting by text equals sorting by number.
  const names = Array.from({ length: 55 }, (_, index) => `Гость ${index + 10}`);
  for (const karmicName of names) await control("account", { karmicName });
  const { page, open } = await person();
  await open("ContactsHome");
  await reach(button(page, /Гость 10/));
  // Starts only when the first row has focus, so that the record begins with that row and not with
  // the header's controls.
  const readPassed = await followKeys(page);
  await reach(button(page, /Гость 64/));
  // A skipped row, a second stop in a row or a wrong order would each make the two lists differ.
  expect((await readPassed()).map((text) => text.match(/Гость \d+/)?.[0])).toEqual(names);
});

test("keyboard focus in a long list survives changes of its rows", async ({ person, control, server }) => {
  const { page, open, user } = await person();
  const cancels: (() => Promise<unknown>)[] = [];
  for (let number = 10; number < 50; number++) {
    const guest = visit(
      server,
      (await control<AuthPayload>("account", { karmicName: `Гость ${number}` })).accessToken,
    );
    const { id } = (await guest.post("/friends/request", { receiverId: user.ID })).body;
    // Index 0 belongs to guest 10, so `cancels[8]` withdraws the request of guest 18, four rows
    // above the focused one.
    cancels.push(() => guest.post("/friends/request/cancel", { requestId: id }));
  }
  const decline = (number: number) => button(page, `${t("friendRequests.reject")}: Гость ${number}`);
  const profile = (number: number) => button(page, `${t("contacts.viewProfile")}: Гость ${number}`);
  await open("FriendRequests");
  await reach(decline(22));

  // A request above is withdrawn.
  await cancels[8]?.();
  await expect(decline(18)).toHaveCount(0);
  await expect(decline(22)).toBeFocused();

  // The focused row disappears, and the next one receives focus.
  await page.keyboard.press("Enter");
  // Focus goes to the first control of the next row, not to its button for declining, so a second
  // Enter can't decline another guest.
  await expect(profile(23)).toBeFocused();

  // Scrolling to the end doesn't move focus, and Tab continues from the focused row.
  await reach(decline(23));
  await page.mouse.move(180, 400);
  // Far more than the list's height, so it ends at the last guest, number 49.
  await page.mouse.wheel(0, 9999);
  await expect(decline(49)).toBeInViewport();
  // The focused row has to stay rendered although it is far outside the view, or its focus would
  // be lost.
  await expect(decline(23)).toBeFocused();
  await page.keyboard.press("Tab");
  await expect(profile(24)).toBeFocused();
  // Tab must also bring the list back from its end to the row that follows the focused one.
  await expect(profile(24)).toBeInViewport();
});

test("a message can be sent and deleted with the keyboard alone", async ({ person }) => {
  const [vera, ilya] = [await person({ karmicName: "Вера" }), await person({ karmicName: "Илья" })];
  const { page } = vera;
  await vera.open("Chat", { userId: ilya.user.ID });
  await reach(page.getByPlaceholder(t("chat.placeholder")));
  await page.keyboard.type("Уже иду");
  await page.keyboard.press("Enter");
  const message = page.getByRole("article", { name: "Вы: Уже иду" });
  await expect(message).toBeVisible();
  // The message comes before the input field, and `reach` only goes forward, so the first step
  // back is made here.
  await page.keyboard.press("Shift+Tab");
  await press(message, "ContextMenu");

  const question = page.getByRole("dialog", { name: t("chat.deleteTitle") });
  // The dialog itself has focus, not one of its buttons.
  await expect(question).toBeFocused();
  await expect(question).toHaveAccessibleDescription(t("chat.deleteMsg"));
  // An Enter pressed too early must not delete anything: the question has to be still open for the
  // next line to find its button.
  await page.keyboard.press("Enter");
  await press(question.getByRole("button", { name: t("chat.delete") }));
  await expect(message).toHaveCount(0);
});

test("the keyboard alone reaches the first message of a long conversation", async ({ person, server }) => {
  const [vera, ilya] = [await person(), await person()];
  fillConversation(server.core, [vera.user.ID, ilya.user.ID], 90);
  const { page } = vera;
  await vera.open("Chat", { userId: ilya.user.ID });
  await expect(page.getByText(/^90: /)).toBeInViewport();
  await reach(page.getByPlaceholder(t("chat.placeholder")));
  const readPassed = await followKeys(page);
  // Matches only while the call button has focus, which makes its count usable as the end of the
  // loop.
  const header = button(page, t("calls.call")).and(page.locator(":focus"));
  while ((await header.count()) === 0) await page.keyboard.press("Shift+Tab");
  // The last entry is the call button, so the one before it is the topmost message. The start of
  // the pattern excludes `11: ` and `21: `.
  expect((await readPassed()).at(-2)).toMatch(/^1: /);

  // She deletes it. Her friend's next messages have no actions, so focus skips them.
  await press(page.getByRole("article", { name: /\b1: / }), "ContextMenu");
  await press(button(page, t("chat.delete")));
  // Messages 2 and 3 are passed over. The word boundary keeps `14: ` from matching.
  await expect(page.getByRole("article", { name: /\b4: / })).toBeFocused();
});

test("the portal can be arranged with the keyboard alone", async ({ person }) => {
  const { page } = await person({ role: "devotee" });
  const folder = button(page, t("portal.folderLabels.communication"));
  // A folder that isn't rendered counts as 0, so the comparison below keeps waiting instead of
  // failing on null.
  const left = async () => (await folder.boundingBox())?.x ?? 0;
  // Here the key for context menus starts arranging, which the button for finishing confirms.
  await press(folder, "ContextMenu");
  await expect(button(page, t("common.done"))).toBeVisible();
  const before = await left();
  await press(folder, "ArrowRight");
  // Moving by more than 60 pixels means another place in the grid, not just a small shift. Polled,
  // as the folder may still be moving.
  await expect.poll(left).toBeGreaterThan(before + 60);
  await expect(folder).toBeFocused();
  await press(button(page, t("common.done")));
  await expect(button(page, t("common.done"))).toHaveCount(0);

  // With arranging finished, Enter opens the folder again instead of picking it up.
  await press(folder);
  await press(page.getByRole("dialog").getByRole("button", { name: t("portal.serviceLabels.rooms") }));
  await page.waitForFunction(() => selvara.current() !== "Portal");
  await page.goBack();
  // The folder's dialog was open when the screen was entered, yet focus returns to the folder on
  // the portal.
  await expect(folder).toBeFocused();
});

/** Types into the last date field, without the browser's calendar. */
async function typeDate(page: Page, digits: string) {
  await untilQuiet(page);
  // The prefix also matches `datetime-local`, so the helper serves fields with and without a time.
  const field = page.locator("input[type^=date]").filter({ visible: true }).last();
  await field.focus();
  // The digits go in as month, day and year: `03/05/90` is the fifth of March.
  await page.keyboard.type(digits, { delay: 50 });
  // Leaving the field completes the entry, so the value is read only after that.
  await field.blur();
  return field;
}

test("a year can be typed with two digits, but not a wrong one", async ({ person, server }) => {
  const { page, open, user } = await person({ role: "devotee", city: "Москва" });
  await open("RoleProfileForm", { role: "devotee", context: "settings" });
  const birthday = await typeDate(page, "03/05/90");
  // The two digits 90 become 1990, while 28 becomes 2028 in the forms further down.
  await expect(birthday).toHaveValue("1990-03-05");
  await typeDate(page, "03/05/1890");
  await expect(page.getByText(t("common.wrongDate"))).toBeVisible();
  await button(page, t("common.ok")).click();
  // The rejected year 1890 leaves the earlier valid date in the field.
  await expect(birthday).toHaveValue("1990-03-05");

  await open("CreateYatra");
  await expect(await typeDate(page, "06/01/28")).toHaveValue("2028-06-01");
  await open("CreateAd", { initialCategory: "events" });
  await expect(await typeDate(page, "06/01/28")).toHaveValue(/^2028-06-01T/);

  // Opens a second session for the same user directly on the server, so the channel belongs to the
  // person in the browser.
  const desk = visit(server, server.core.sessions.open(user.ID, "desk").accessToken);
  const channelId = (await desk.post("/channels", { title: "Киртаны" })).body.ID;
  await open("ChannelPreacherBioManage", { channelId });
  await button(page, t("common.add")).click();
  await expect(await typeDate(page, "06/01/95")).toHaveValue("1995-06-01");
});

test("arrow keys move between verses, so that Tab skips the other numbers", async ({ person }) => {
  const { page, open } = await person();
  await open("Reader", { bookCode: "bg", chapter: 1 });
  const chapter = (number: number) => button(page, `${t("reader.chapter")} ${number}`);
  const verse = (number: number) => button(page, `${t("reader.text")} ${number}`);
  // The arrow only moves focus from chapter 1 to 2, and the way back shows that both directions
  // work.
  await press(chapter(1), "ArrowRight");
  await expect(chapter(2)).toBeFocused();
  await page.keyboard.press("ArrowLeft");
  await expect(chapter(1)).toBeFocused();
  // Tab leaves the chapters as one group and arrives at the verses.
  await reach(verse(1));
  for (let number = 2; number <= 30; number++) {
    await page.keyboard.press("ArrowRight");
    await expect(verse(number)).toBeFocused();
  }
  await page.keyboard.press("Enter");
  await expect(verse(30)).toHaveAttribute("aria-pressed", "true");
  const mark = button(page, `${t("reader.bookmarks")}: 30`);
  // A control that isn't rendered counts as far down, at 999.
  const topOf = async (control: Locator) => (await control.boundingBox())?.y ?? 999;
  // The bookmark button must appear close to its verse: with the verse at 400, it has to be above
  // 490. Until it is rendered, the difference of 599 keeps the poll waiting.
  await expect.poll(async () => (await topOf(mark)) - (await topOf(verse(30)))).toBeLessThan(90);
  // A single Tab from verse 30 must lead to its bookmark button and not to another number.
  await page.keyboard.press("Tab");
  await expect(mark).toBeFocused();
});
