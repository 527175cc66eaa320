/*
 * Tests calls in rooms and channel broadcasts with a media server and an app server started for
 * them. Browsers join through the ordinary buttons, while rooms, removals and the broadcaster's
 * actions go straight to the server. What a participant sends is read from a pair of signs,
 * microphone first and camera second, and from the number of videos that are really playing. Since
 * media take time to arrive or stop, the checks wait for a state and don't read it just once.
 */
import type { Page } from "@playwright/test";
import { type RunningServer, startServer } from "../../server/index";
import { visit } from "../../server/testing/visitor";
import { test as base, expect, t } from "../fixtures";
import { startMediaServer } from "./mediaServer";

/**
 * Replaces the shared server fixture. Worker scope means that the two servers are started once per
 * worker and serve all its tests, as starting them for every test would be slow.
 */
const test = base.extend<object, { server: RunningServer }>({
  server: [
    async ({ browser }, use) => {
      // The media server comes first, because the app server is given its address.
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
      // Closed in reverse order, so the app server doesn't run on with the address of a closed
      // media server.
      await server.close();
      await media.close();
    },
    { scope: "worker" },
  ],
});

/**
 * These are the last parts of translation keys, so a misspelt action is already a type error.
 */
type Action = "cameraOn" | "cameraOff" | "unmute" | "hangUp" | "accept";
const press = (page: Page, action: Action) =>
  page.getByRole("button", { name: t(`calls.actions.${action}`) }).click();

/** Number of participants whose video is playing. */
const countMoving = (page: Page) =>
  page.evaluate(
    () =>
      [...document.querySelectorAll("video")].filter((video) => !video.paused && video.currentTime > 0)
        .length,
  );

test("members meet in a room's call, with their cameras off until they turn them on", async ({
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
  // Both participants count, Vera's own picture included, since nobody has turned a camera on.
  await expect(vera.page.getByText(t("chat.rooms.call.cameraOff"))).toHaveCount(2);

  await press(ilya.page, "unmute");
  // The microphone is on and the camera still off, so the signs change separately.
  await expect(vera.page.getByText("🎤 🎞️")).toHaveCount(1);
  await press(ilya.page, "cameraOn");
  await expect.poll(() => countMoving(vera.page)).toBe(1);
  await press(vera.page, "cameraOn");
  // Each page plays its own picture as well as the other's, which makes two.
  for (const { page } of [vera, ilya]) await expect.poll(() => countMoving(page)).toBe(2);
  await press(ilya.page, "cameraOff");
  await expect(vera.page.getByText(t("chat.rooms.call.cameraOff"))).toHaveCount(1);

  // With the keyboard open there is little space besides the call, but text and field must stay visible.
  const verse = vera.page.getByText("धर्मक्षेत्रे").filter({ visible: true });
  // The second size leaves the height that a keyboard would leave in portrait, and the third is a
  // low landscape screen.
  for (const [width, height] of [
    [360, 640],
    [360, 330],
    [640, 330],
  ] as const) {
    await vera.page.setViewportSize({ width, height });
    await vera.page.getByPlaceholder(t("chat.placeholder")).click();
    // At least 60 percent of the verse's area has to be in view, so being partly cut off is
    // accepted.
    await expect(verse).toBeInViewport({ ratio: 0.6 });
  }
  await vera.page.setViewportSize({ width: 360, height: 640 });
  const toggle = vera.page.getByRole("button", { name: t("reader.title"), exact: true });
  // Closes the book, so that the messages get its space.
  await toggle.click();
  const field = vera.page.getByPlaceholder(t("chat.placeholder"));
  // Several messages are sent so that the list has to keep its end, and not its beginning, in view
  // on the low screen below.
  for (const words of ["Доброе утро", "Начинаем", "С первого стиха", "Все здесь?"]) {
    await field.fill(words);
    await field.press("Enter");
  }
  await vera.page.setViewportSize({ width: 360, height: 360 });
  await expect(vera.page.getByText("Все здесь?")).toBeInViewport({ ratio: 1 });
  await vera.page.setViewportSize({ width: 360, height: 640 });

  await press(ilya.page, "hangUp");
  // Builds the expected text up to the number of people. The translation is filled with 1, cut at
  // that digit and given the digit back, so "In call: 1, quiet" would become "In call: 1", and
  // whatever follows the number doesn't matter.
  await expect(
    vera.page.getByText(`${t("chat.rooms.call.facts", { people: 1, state: "" }).split("1")[0]}1`),
  ).toBeVisible();
  await expect(ilya.page.getByRole("button", { name: t("chat.joinCall") })).toBeVisible();
});

test("a room's call doesn't include members on another screen or in another call, nor removed ones", async ({
  person,
  server,
}) => {
  test.slow(); // two calls with cameras
  const [vera, ilya, anna] = [await person({ karmicName: "Вера" }), await person(), await person()];
  const people = { owner: vera.user.ID, members: [ilya.user.ID] };
  const room = server.core.rooms.create({ name: "Кухня", ...people });
  for (const { open, page } of [vera, ilya]) {
    await open("RoomChat", { roomId: room.ID, showSupportPrompt: false });
    await page.getByRole("button", { name: t("chat.joinCall") }).click();
    await expect(page.getByText(t("chat.rooms.call.connected"), { exact: true })).toBeVisible();
  }
  // Locators are evaluated anew at each check, so these two follow the call as it changes. The
  // first finds participants with microphone and camera on, the second those with both off.
  const seen = vera.page.getByText("🎤 📹");
  const unseen = vera.page.getByText("🔇 🎞️");
  await press(ilya.page, "unmute");
  await press(ilya.page, "cameraOn");
  await expect(seen).toHaveCount(1);

  await ilya.open("Wallet");
  // Ilya remains in the call while he looks at another screen, but nothing of him is sent: he and
  // Vera make two.
  await expect(unseen).toHaveCount(2);
  await ilya.page.goBack();
  // On his return both come back on without another press.
  await expect(seen).toHaveCount(1);

  await anna.open("CallScreen", { targetId: ilya.user.ID });
  await press(ilya.page, "accept");
  await expect(anna.page.getByText(/^Соединено/)).toBeVisible();
  // While Ilya talks to Anna, the room must neither hear nor see him, though he is still listed
  // there.
  await expect(unseen).toHaveCount(2);
  await press(anna.page, "hangUp");
  await expect(seen).toHaveCount(1);

  // Removed in the core, without any action on a page, so both pages have to learn of it from the
  // server. Vera alone is left on the list.
  server.core.rooms.dismiss(room.ID, ilya.user.ID);
  await expect(unseen).toHaveCount(1);
  await expect(seen).toHaveCount(0);
  await expect(ilya.page.getByRole("button", { name: t("calls.actions.hangUp") })).toHaveCount(0);
});

test("a participant muted in a broadcast can't be heard, and its end disconnects everyone", async ({
  person,
  server,
}) => {
  const [boris, anna] = [await person({ karmicName: "Борис" }), await person({ karmicName: "Анна" })];
  // Boris runs the broadcast through the API with a session of his own, so just Anna's page is
  // needed for the call.
  const { call, post } = visit(server, server.core.sessions.open(boris.user.ID, "desk").accessToken);
  const channelId = (await post("/channels", { title: "Вечера", isPublic: true })).body.ID;
  const live = `/channels/${channelId}/live`;
  // The broadcast's answer has its number under id, the channel's under ID.
  const { id } = (await post(live, { title: "Вечер" })).body;
  await post(`${live}/${id}/start`);
  const { page, open } = anna;
  await open("ChannelDetails", { channelId, source: "sadhu_sanga" });
  const follow = page.getByRole("switch", { name: t("portal.channelDetailsSadhu.follow") });
  // Two quick clicks must not cancel each other out: the second would undo the following if it
  // counted as a separate change.
  await follow.dblclick();
  await expect(follow).toBeChecked();
  await page
    .getByRole("button", { name: t("portal.channelDetailsSadhu.hero.watchLive") })
    .first()
    .click();
  await press(page, "unmute");
  await expect(page.getByText("🎤 🎞️")).toBeVisible();

  await post(`${live}/${id}/moderation`, { targetUserId: anna.user.ID, action: "mute" });
  await expect(page.getByText(t("chat.rooms.call.silenced"))).toBeVisible();
  await expect(page.getByText("🔇 🎞️")).toBeVisible();
  // Being muted can't be undone by the participant, as the button is disabled.
  await expect(page.getByRole("button", { name: t("calls.actions.unmute") })).toBeDisabled();

  // Going back removes the user from the list of viewers.
  const isWatching = () => server.core.db.get("SELECT isActive FROM live_guests");
  expect(isWatching()).toEqual({ isActive: 1 });
  await page.goBack();
  // The server learns of the departure some time after the screen has changed, hence the polling.
  await expect.poll(isWatching).toEqual({ isActive: 0 });
  await page
    .getByRole("button", { name: t("portal.channelDetailsSadhu.hero.watchLive") })
    .first()
    .click();
  // Leaving and joining again doesn't lift the muting.
  await expect(page.getByText(t("chat.rooms.call.silenced"))).toBeVisible();

  await post(`${live}/${id}/end`);
  await expect(page.getByText(t("portal.channelDetailsSadhu.alerts.liveEndedTitle"))).toBeVisible();
  await expect(page.getByRole("button", { name: t("calls.actions.hangUp") })).toHaveCount(0);

  // Rejoining a private channel would be impossible.
  await call("PATCH", `/channels/${channelId}`, { isPublic: false });
  // Reloaded so that the page reads the channel as private.
  await page.reload();
  await page.waitForFunction(() => globalThis.selvara?.current());
  await open("ChannelDetails", { channelId, source: "sadhu_sanga" });
  await follow.filter({ visible: true }).click();
  // Because she couldn't come back, unfollowing asks first, and cancelling leaves her a follower.
  await page.getByRole("button", { name: t("common.cancel"), exact: true }).click();
  await expect(follow.filter({ visible: true })).toBeChecked();
  await expect.poll(() => server.core.db.all("SELECT 1 FROM channel_followers")).toHaveLength(1);
});
