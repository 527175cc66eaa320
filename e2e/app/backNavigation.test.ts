/*
 * Moves through the browser's history and checks which screen or layer is left after each step.
 * `press` clicks a button by its exact name, and `current` asks the app itself which screen it
 * shows. The portal is entry 0 and opened screens follow it, so a `history.state.position` of 2
 * means two screens above the portal. Polling suits expected changes; `untilQuiet` followed by a
 * single check suits a state that must stay, because polling would succeed before a wrong change
 * could appear.
 */
import type { Page } from "@playwright/test";
import { field } from "../accountForm";
import { untilQuiet } from "../answers";
import { drag } from "../finger";
import { expect, t, test } from "../fixtures";
import { holdSplash } from "../splash";

const press = (page: Page, name: string) => page.getByRole("button", { name, exact: true }).click();
const current = (page: Page) => page.evaluate(() => globalThis.selvara.current());
const folder = t("portal.folderLabels.communication");

test("the browser's back button closes layers one by one, and its forward button doesn't repeat actions", async ({
  person,
}) => {
  const [{ page, open }, ilya] = [await person(), await person({ karmicName: "Илья" })];
  const dialogs = page.getByRole("dialog");
  await press(page, folder);
  await expect(dialogs.first()).toBeVisible();
  await page.goBack();
  await expect(dialogs).toHaveCount(0);
  await page.goForward();
  await expect(dialogs).toHaveCount(0);

  await open("Chat", { userId: ilya.user.ID });
  await press(page, t("common.back"));
  await expect.poll(() => current(page)).toBe("Portal");
  await open("Chat", { userId: ilya.user.ID });
  await press(page, t("chat.menuTitle"));
  await expect(page.getByRole("menu")).toBeVisible();
  await page.goBack();
  await expect(page.getByRole("menu")).toBeHidden();
  await press(page, t("calls.call"));
  await expect.poll(() => current(page)).toBe("CallScreen");
  await page.goBack();
  await expect.poll(() => current(page)).toBe("Chat");
  // The forward entry belongs to the call that was just left. The chat has to stay, and the call
  // must not start again.
  await page.goForward();
  await untilQuiet(page);
  expect(await current(page)).toBe("Chat");

  // One step is enough to reach the portal, although a menu and a call were opened on top of the
  // chat.
  await page.goBack();
  await expect.poll(() => current(page)).toBe("Portal");
  await page.goForward();
  await expect.poll(() => current(page)).toBe("Chat"); // the chat has its own URL
});

test("a reload restores the open screens and their history, but doesn't repeat a call", async ({
  person,
}) => {
  const [{ page, open }, ilya] = [await person(), await person({ karmicName: "Илья" })];
  await open("LibraryHome");
  await open("Reader", { bookCode: "bg", chapter: 2 });
  // The reload must find the reader in the history state, so this waits for the entry and not only
  // for the screen.
  await page.waitForFunction(() => history.state.screens.at(-1).name === "Reader");
  await page.reload();
  await expect.poll(() => current(page)).toBe("Reader");
  await page.goBack();
  await expect.poll(() => current(page)).toBe("LibraryHome");

  await open("CallScreen", { targetId: ilya.user.ID });
  // The library is entry 1, and the call takes the place of the reader as entry 2.
  await page.waitForFunction(() => history.state.position === 2);
  await page.reload();
  await expect.poll(() => current(page)).toBe("LibraryHome");
  // A single step leads from the library to the portal, so the dropped call costs no extra press.
  await page.goBack();
  await expect.poll(() => current(page)).toBe("Portal");
});

test("going back during the splash screen after a reload closes one screen", async ({ person }) => {
  const { page, open } = await person();
  await open("LibraryHome");
  await open("Reader", { bookCode: "bg", chapter: 2 });
  await page.waitForFunction(() => history.state.screens.at(-1).name === "Reader");
  // Has to be in place before the reload, whose splash screen it keeps until `endSplash` is
  // called.
  await holdSplash(page);
  await page.reload();
  await page.waitForFunction(() => globalThis.endSplash);
  await page.evaluate(() => history.back());
  // The browser has moved from entry 2 to entry 1 while the splash screen still covers the app.
  // Only then may the splash end, or the step back would happen in a running app.
  await page.waitForFunction(() => history.state.position === 1);
  await page.evaluate(() => globalThis.endSplash());
  await expect.poll(() => current(page)).toBe("LibraryHome");
  await page.goBack();
  await expect.poll(() => current(page)).toBe("Portal");
});

test("going back while a screen opens only closes that screen", async ({ person }) => {
  const { page, open } = await person();
  await open("Wallet");
  await expect(page).toHaveURL(/wallet/);
  // The first round has to load the screen's code, and the second finds it loaded.
  for (const codeIs of ["on its way", "there"]) {
    await page.evaluate(() => {
      // Both calls run in one go inside the page, so the step back is requested before the screen
      // has had time to open.
      globalThis.selvara.open("EditProfile");
      history.back();
    });
    await untilQuiet(page);
    expect(await current(page), `while its code is ${codeIs}`).toBe("Wallet");
  }
  // A busy browser adds the screen's history entry only after the request to go back, and then goes back from the
  // previous one.
  await open("EditProfile");
  await page.waitForFunction(() => history.state.screens.length === 3);
  // From entry 2 this lands on entry 0, one further than the user asked for. The app still has to
  // show the wallet, which is entry 1.
  await page.evaluate(() => history.go(-2));
  await untilQuiet(page);
  expect(await current(page)).toBe("Wallet");
  // The portal must still be one ordinary step away after that correction.
  await page.goBack();
  await expect.poll(() => current(page)).toBe("Portal");
});

test("leaving a form with unsaved text asks first, whichever way it is left", async ({ person }) => {
  const { page, open } = await person({ karmicName: "Вера" });
  await open("EditProfile");
  const bio = field(page, t("dating.bio"));
  await bio.fill("Рисую акварелью");
  const { x = 0, y = 0 } = (await bio.boundingBox()) ?? {};
  // These are functions because each way is tried only after the question about the previous one
  // was answered with staying.
  const ways = [
    () => page.goBack(),
    () => press(page, t("common.cancel")),
    () => drag(page, { x: 40, y: y + 20 }, { x: 200, y: y + 25 }),
  ];
  // The swipe starts at x = 40, so the field's left edge must lie before that for the gesture to
  // begin on the text field.
  expect(x).toBeLessThan(40);
  for (const leave of ways) {
    await leave();
    await press(page, t("app.unsaved.stay"));
    await expect(bio).toHaveValue("Рисую акварелью");
    expect(await current(page)).toBe("EditProfile");
  }
  await page.goBack();
  await press(page, t("app.unsaved.leave"));
  await expect.poll(() => current(page)).toBe("Portal");
});

test("a notification can be opened from an open sheet, which is restored on return", async ({ person }) => {
  const [{ page, open, user }, ilya] = [await person(), await person({ karmicName: "Илья" })];
  await open("DatingHome");
  await press(page, t("dating.filter"));
  const age = page.getByPlaceholder(t("dating.minAge"));
  await age.fill("30");
  await ilya.open("Chat", { userId: user.ID });
  await ilya.page.getByPlaceholder(t("chat.placeholder")).fill("Ты где?");
  await ilya.page.keyboard.press("Enter");
  // The notification is a button whose name consists of the sender and the text.
  await press(page, "Илья Ты где?");
  await expect.poll(() => current(page)).toBe("Chat");
  await expect(age).toBeHidden();
  await page.getByPlaceholder(t("chat.placeholder")).fill("Иду!");
  await page.keyboard.press("Enter");
  await expect(ilya.page.getByText("Иду!").last()).toBeVisible();

  await page.goBack();
  await expect.poll(() => current(page)).toBe("DatingHome");
  // The number typed before the detour shows that the same sheet came back with its content, and
  // not a fresh one.
  await expect(age).toHaveValue("30");
  // The restored sheet is a layer of its own again: this step closes it and leaves the screen
  // beneath open.
  await page.goBack();
  await expect(age).toBeHidden();
  expect(await current(page)).toBe("DatingHome");
});

test("going back from a chat that was opened during a call returns to the call", async ({ person }) => {
  const [vera, ilya] = [await person(), await person({ karmicName: "Илья" })];
  const { page, open } = vera;
  await open("ChatInbox");
  await open("CallScreen", { targetId: ilya.user.ID });
  await expect(page.getByRole("dialog", { name: "Илья" })).toBeVisible();
  // Portal, inbox and call are entries 0 to 2. Waiting for the call's entry makes sure that the
  // chat follows it as entry 3.
  await page.waitForFunction(() => history.state.position === 2);
  await open("Chat", { userId: ilya.user.ID });
  await untilQuiet(page);
  await page.goBack();
  await untilQuiet(page);
  expect(await current(page)).toBe("CallScreen");
  await page.goBack();
  await expect.poll(() => current(page)).toBe("ChatInbox");
});

test("the mouse can swipe from the edge like a finger, and an open sheet keeps its own touches", async ({
  person,
}) => {
  const { page, open } = await person();
  await open("Wallet");
  await press(page, t("wallet.about.title"));
  const sheet = page.getByRole("dialog", { name: t("wallet.about.title") });
  await expect(sheet).toBeVisible();
  await drag(page, { x: 30, y: 400 }, { x: 200, y: 405 });
  // Gives a swipe that was wrongly accepted time to close something before the check.
  await untilQuiet(page);
  await expect(sheet).toBeVisible();
  await page.keyboard.press("Escape");
  await expect(sheet).toBeHidden();

  await page.mouse.move(20, 400);
  await page.mouse.down();
  // Five steps produce moves at x = 48, 76, 104, 132 and 160, like a real drag, instead of one
  // jump.
  await page.mouse.move(160, 405, { steps: 5 });
  await page.mouse.up();
  await expect.poll(() => current(page)).toBe("Portal");
});
