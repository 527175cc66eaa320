/*
 * Uses the app by key presses: ordering in a cafe, walking a long list, deleting a message and
 * rearranging the portal. Two helpers carry most steps: `reach` tabs forward to an element, and
 * `press` sends it a key once it has the focus. Where the focus itself is under test, the keys are
 * sent directly instead, without `reach` to repair a lost focus.
 */
import type { Locator, Page } from "@playwright/test";
import { signIn } from "../server/testing/visitor";
import { expect, t, test } from "./fixtures";

const button = (page: Page, name: string | RegExp) =>
  page.getByRole("button", { name, exact: true }).filter({ visible: true });

/** Goes on with Tab until it has the focus. */
async function reach(target: Locator) {
  const hasFocus = () => target.evaluate((element) => element === document.activeElement);
  // Focus is checked before each Tab, so an element that already has it stays put. The limit of 80
  // steps ends the search when the target can't be reached, and the check below then fails.
  for (let step = 0; step < 80 && !(await hasFocus()); step++) await target.page().keyboard.press("Tab");
  await expect(target).toBeFocused();
}

async function press(target: Locator, key = "Enter") {
  await reach(target);
  await target.page().keyboard.press(key);
}

test.describe("with the keyboard alone", () => {
  test.use({ scene: "community" });

  test("somebody orders a dish, and comes back to where they were", async ({ person, server }) => {
    const { page, open } = await person({ karmicName: "Анна", balance: 2000 });
    const owner = signIn(server, "leela");
    const { cafe } = (await owner.get("/cafes/my")).body;
    const [table] = (await owner.get(`/cafes/${cafe.id}/tables`)).body;
    await owner.call("PUT", `/cafes/${cafe.id}`, { workingHours: "" }); // tests run at night, too
    await open("CafeDetail", { cafeId: cafe.id, tableId: table.id, tableNumber: table.number });

    const dish = button(page, /^Дал с лимоном/);
    await press(dish);
    await expect(page).toHaveTitle("Дал с лимоном · Selvara");
    await page.goBack();
    await expect(dish).toBeFocused();
    // Sent without `reach`: the dish must have got its focus back after the return.
    await page.keyboard.press("Enter");
    const herb = page.getByRole("checkbox", { name: "Кинза" });
    // Space, because Enter doesn't toggle a native checkbox.
    await press(herb, "Space");
    await expect(herb).toBeChecked();
    await press(button(page, new RegExp(`^${t("cafe.dish.addToCart")}`)));
    await press(button(page, new RegExp(`^${t("cafe.detail.cart")}`)));
    await press(page.getByRole("radio", { name: "QMX" }), "Space");
    await press(button(page, new RegExp(`^${t("cafe.cart.placeOrder")}`)));
    await expect(page.getByText(t("cafe.success.title"))).toBeVisible();
  });
});

test("with the keyboard alone somebody passes through a long list in its order", async ({
  person,
  control,
}) => {
  // Numbers run from 10 to 54, all with two digits, so no name is part of another. "Гость 1" would
  // also match "Гость 10".
  const names = Array.from({ length: 45 }, (_, index) => `Гость ${index + 10}`);
  for (const karmicName of names) await control("account", { karmicName });
  const { page, open } = await person();
  await open("ContactsHome");
  await reach(button(page, /Гость 10/));
  // Exactly one Tab for each guest: a skipped entry, a wrong order or another stop in between
  // fails here.
  for (const name of names.slice(1)) {
    await page.keyboard.press("Tab");
    await expect(button(page, new RegExp(name))).toBeFocused();
  }
});

test("with the keyboard alone somebody answers a message, and takes the answer back", async ({ person }) => {
  const [vera, ilya] = [await person({ karmicName: "Вера" }), await person({ karmicName: "Илья" })];
  const { page } = vera;
  await vera.open("Chat", { userId: ilya.user.ID });
  await reach(page.getByPlaceholder(t("chat.placeholder")));
  await page.keyboard.type("Уже иду");
  await page.keyboard.press("Enter");
  const message = page.getByRole("article", { name: "Уже иду" });
  await expect(message).toBeVisible();
  // The message comes before the input, and `reach` only goes forward.
  await page.keyboard.press("Shift+Tab");
  await press(message, "ContextMenu");

  const question = page.getByRole("dialog", { name: t("chat.deleteTitle") });
  await expect(question).toBeFocused();
  await expect(question).toHaveAccessibleDescription(t("chat.deleteMsg"));
  // The focus is on the dialog itself, so this Enter must not confirm anything. If it closed the
  // dialog, the delete button below couldn't be reached.
  await page.keyboard.press("Enter");
  await press(question.getByRole("button", { name: t("chat.delete") }));
  await expect(message).toHaveCount(0);
});

test("with the keyboard alone somebody arranges the portal", async ({ person }) => {
  const { page } = await person({ role: "devotee" });
  const folder = button(page, t("portal.folderLabels.communication"));
  const left = async () => (await folder.boundingBox())?.x ?? 0;
  await press(folder, "ContextMenu");
  await expect(button(page, t("common.done"))).toBeVisible();
  const before = await left();
  // In arranging mode, which the ContextMenu key has started, an arrow key moves the folder. From
  // x = 20 it must get beyond 80, and keep the focus so that further arrows would work.
  await press(folder, "ArrowRight");
  await expect.poll(left).toBeGreaterThan(before + 60);
  await expect(folder).toBeFocused();
  await press(button(page, t("common.done")));
  await expect(button(page, t("common.done"))).toHaveCount(0);
});
