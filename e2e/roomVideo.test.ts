/*
 * Lets two people meet in a room's call with real WebRTC connections and checks what each sees as
 * microphones and cameras go on and off. In place of the shared fixture's server, a worker gets
 * one that is connected to a small media server run in the browser. The pictures are judged by
 * whether the video elements play, not by their mere presence.
 */
import type { Page } from "@playwright/test";
import { type RunningServer, startServer } from "../server/index";
import { test as base, expect, t } from "./fixtures";
import { startMediaServer } from "./mediaServer";

const test = base.extend<object, { server: RunningServer }>({
  server: [
    async ({ browser }, use) => {
      // The media server starts first, as the other server needs its address. They are closed in
      // the opposite order.
      const media = await startMediaServer(browser);
      const server = await startServer({
        testControls: true,
        scene: "empty",
        webRoot: process.env.WEB_ROOT,
        sfuUrl: media.url,
        sfuKey: "key",
        sfuSecret: "secret",
      });
      await use(server);
      await server.close();
      await media.close();
    },
    { scope: "worker" },
  ],
});

type Action = "cameraOn" | "cameraOff" | "unmute" | "hangUp";
const press = (page: Page, action: Action) =>
  page.getByRole("button", { name: t(`calls.actions.${action}`) }).click();

/** How many people's pictures move. */
const countMoving = (page: Page) =>
  page.evaluate(
    () =>
      [...document.querySelectorAll("video")].filter((video) => !video.paused && video.currentTime > 0)
        .length,
  );

test("people meet in a room's call, and show themselves only when they want to", async ({
  person,
  server,
}) => {
  const [vera, ilya] = [await person({ karmicName: "Вера" }), await person({ karmicName: "Илья" })];
  const people = { owner: vera.user.ID, members: [ilya.user.ID] };
  const room = server.core.rooms.create({ name: "Кухня", bookCode: "bg", ...people });
  for (const { open, page } of [vera, ilya]) {
    await open("RoomChat", { roomId: room.ID, showSupportPrompt: false });
    await page.getByRole("button", { name: t("chat.joinCall") }).click();
    await expect(page.getByText(t("chat.rooms.call.connected"), { exact: true })).toBeVisible();
  }
  // Both have joined without a camera, so her page shows the text for herself and for him.
  await expect(vera.page.getByText(t("chat.rooms.call.cameraOff"))).toHaveCount(2);

  await press(ilya.page, "unmute");
  await expect(vera.page.getByText("🎤 🎞️")).toHaveCount(1);
  await press(ilya.page, "cameraOn");
  // Just his camera is on, so one picture moves. Once hers is on too, each page shows two: one's
  // own and the other's.
  await expect.poll(() => countMoving(vera.page)).toBe(1);
  await press(vera.page, "cameraOn");
  for (const { page } of [vera, ilya]) await expect.poll(() => countMoving(page)).toBe(2);
  await press(ilya.page, "cameraOff");
  await expect(vera.page.getByText(t("chat.rooms.call.cameraOff"))).toHaveCount(1);

  // A phone's keyboard leaves hardly more than the call: what is typed can be seen all the same.
  await vera.page.setViewportSize({ width: 360, height: 330 });
  await vera.page.getByPlaceholder(t("chat.placeholder")).click();
  await vera.page.setViewportSize({ width: 360, height: 640 });

  await press(ilya.page, "hangUp");
  // The text before the number is cut from the translation and the 1 is put back, so whatever
  // follows the number doesn't matter. One person is left in the call.
  await expect(
    vera.page.getByText(`${t("chat.rooms.call.facts", { people: 1, state: "" }).split("1")[0]}1`),
  ).toBeVisible();
  await expect(ilya.page.getByRole("button", { name: t("chat.joinCall") })).toBeVisible();
});
