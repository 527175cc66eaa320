/*
 * Cuts Vera's connection in several ways while she chats, calls or looks at pictures, and checks
 * that both sides end up in the right state. Calls are followed on the pages of both people. A cut
 * is made either by the server dropping her socket, or by a proxy that only her browser uses and
 * that can hold up the traffic for the length of a callback.
 */
import type { Page } from "@playwright/test";
import { expectToSee } from "../expectToSee";
import { expect, type Person, t, test } from "../fixtures";
import { slowConnection } from "../slowConnection";

test("a call survives a reconnect of the WebSocket, and can still be ended", async ({ person, server }) => {
  const [vera, ilya] = [await person(), await person()];
  await vera.open("CallScreen", { targetId: ilya.user.ID });
  await ilya.page.getByRole("button", { name: t("calls.actions.accept") }).click();
  await expectToSee(vera.page);

  server.core.live.disconnect(vera.user.ID);
  await expectToSee(vera.page);
  await expectToSee(ilya.page);
  // The page reconnects in its own time, so this is retried until the server counts Vera as
  // present. Ilya hangs up only then, so the end of the call has to reach her after the reconnect.
  await expect(() => expect(server.core.live.isHere(vera.user.ID)).toBe(true)).toPass();
  await ilya.page.getByRole("button", { name: t("calls.actions.hangUp") }).click();
  for (const { page } of [vera, ilya]) await expect(page.locator("video")).toHaveCount(0);
});

const press = (page: Page, name: string) => page.getByRole("button", { name, exact: true }).first().click();

test("events during a lost connection are delivered when it is back", async ({ person, server }) => {
  test.slow(); // several calls with two cameras each
  const line = await slowConnection(server.url);
  const vera = await person({ karmicName: "Вера" }, line.proxy);
  const ilya = await person({ karmicName: "Илья" });
  let lines = 0;
  vera.page.on("websocket", (socket) => socket.url().includes("/api/ws/") && lines++);
  // The tunnel ends as soon as happens() resolves, so a callback has to wait itself for any effect
  // that must fall within the outage. The "online" event is dispatched by hand to tell the page
  // that the network is back.
  const inTunnel = async (happens: () => Promise<void>) => {
    line.enterTunnel();
    await happens();
    line.leaveTunnel();
    await vera.page.evaluate(() => dispatchEvent(new Event("online")));
  };
  const call = async (from: Person, to: Person) => {
    await from.open("CallScreen", { targetId: to.user.ID });
    await expect(to.page.getByText(t("calls.status.incoming"))).toBeVisible();
  };
  // Has to pass on both sides before the next call, which opens CallScreen afresh.
  const expectEnd = async () => {
    for (const { page } of [vera, ilya]) {
      await expect(page.locator("video")).toHaveCount(0);
      await page.waitForFunction(() => globalThis.selvara.current() !== "CallScreen");
    }
  };

  // A message.
  await vera.open("Chat", { userId: ilya.user.ID });
  await ilya.open("Chat", { userId: vera.user.ID });
  await inTunnel(async () => {
    await ilya.page.getByRole("textbox").last().fill("Ты где?");
    await ilya.page.keyboard.press("Enter");
    await expect(ilya.page.getByText("Ты где?")).toBeVisible();
  });
  await expect(vera.page.getByText("Ты где?")).toBeVisible();
  // Counted since the listener was attached: a reconnect after the tunnel would have opened
  // another matching socket and made this 2.
  expect(lines).toBe(1);

  // Her call is accepted, then she hangs up.
  await call(vera, ilya);
  await inTunnel(() => press(ilya.page, t("calls.actions.accept")));
  await expectToSee(vera.page);
  await inTunnel(() => press(vera.page, t("calls.actions.hangUp")));
  await expectEnd();

  // Her call is declined.
  await call(vera, ilya);
  await inTunnel(() => press(ilya.page, t("calls.actions.decline")));
  await expectEnd();

  // She cancels a call while it is being accepted.
  await call(vera, ilya);
  // Her hang-up is stuck in the tunnel while Ilya accepts. Waiting for his "connecting" status
  // makes sure that both actions have happened before the line is back.
  await inTunnel(async () => {
    await press(vera.page, t("calls.actions.hangUp"));
    await press(ilya.page, t("calls.actions.accept"));
    await expect(ilya.page.getByText(t("calls.status.connecting"))).toBeVisible();
  });
  await expectEnd();
  line.close();
});

test.describe("after a lost connection", () => {
  test.use({ scene: "community" });

  test("pictures that failed to load are loaded again", async ({ person, server }) => {
    const { page, user, open } = await person();
    const isPicture = (address: URL) => /\.(png|jpe?g|webp)$/.test(address.pathname);
    await page.route(isPicture, (route) => route.abort());
    await open("NewsHome");
    const picture = page.locator("img[src*=http]").first();
    // An image that failed to load stays in the document without being visible, so waiting for the
    // default state, "visible", would time out here.
    await picture.waitFor({ state: "attached" });
    await expect(picture).toBeHidden();

    // The route has to go before the disconnect, or the second attempt would be aborted too.
    // Nothing reloads the page, so the reconnect has to bring the picture back.
    await page.unrouteAll();
    server.core.live.disconnect(user.ID);
    await expect(picture).toBeVisible();
  });
});
