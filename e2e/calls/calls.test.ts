/*
 * Tests calls between two or three browsers: answered, declined, crossing, replaced, and without a
 * camera. Sound is checked through recorded players, so listen has to come before a page's first
 * call and meet after it. A call can end with a rating question on either side, which hangUp and
 * expectEnd clear away so that it doesn't stand before the next step. Where one side ends the
 * call, the other is usually watched at the same time, because the sign of the end soon
 * disappears.
 */
import type { Page } from "@playwright/test";
import { untilQuiet } from "../answers";
import { expect, t, test } from "../fixtures";

/** Records the page's audio players, which aren't in the DOM. */
async function listen(page: Page) {
  await page.evaluate(() => {
    const players: HTMLAudioElement[] = [];
    window.Audio = class extends window.Audio {
      constructor(sound?: string) {
        super(sound);
        players.push(this);
      }
    };
    // The window is the one place that this function and the later one in meet share.
    Object.assign(window, { players });
  });
}

/** Checks that the other user's video and audio are playing. */
async function meet(page: Page) {
  await expect(page.getByText(/^Соединено/)).toBeVisible();
  await page.waitForFunction(() => {
    const runs = ({ srcObject, paused, currentTime }: HTMLMediaElement) =>
      srcObject !== null && !paused && currentTime > 0;
    const { players } = window as unknown as { players: HTMLAudioElement[] };
    const videos = [...document.querySelectorAll("video")];
    // A running stream isn't enough: a video needs a picture as well, which a width above 0 shows.
    // Two such videos and one playing sound make the check pass.
    return videos.filter((video) => runs(video) && video.videoWidth > 0).length === 2 && players.some(runs);
  });
}

/**
 * An exact name keeps longer names that contain it from matching, and taking the first avoids
 * Playwright's error when several buttons share the name.
 */
const button = (page: Page, name: string) => page.getByRole("button", { name, exact: true }).first();
const press = (page: Page, name: string) => button(page, name).click();

async function hangUp(page: Page) {
  await press(page, t("calls.actions.hangUp"));
  // Waits for the call's controls to go, because skipRating looks just once and would miss a
  // question that comes later.
  await expect(button(page, t("calls.actions.hangUp"))).toHaveCount(0);
  await skipRating(page);
}

/** Waits until this side, too, shows the end of the call. */
async function expectEnd(page: Page) {
  const rating = button(page, t("calls.actions.skip"));
  // Which of the two appears depends on the length of the talk. Waiting for the ended text alone
  // would fail whenever the question takes its place.
  await expect(page.getByText(t("calls.status.ended")).or(rating)).toBeVisible();
  await skipRating(page);
}

/** After 10 seconds of talk the app asks for a rating. A slow machine needs that long. */
async function skipRating(page: Page) {
  const skip = button(page, t("calls.actions.skip"));
  // isVisible answers at once instead of waiting, so callers must first make sure that the call is
  // over.
  if (await skip.isVisible()) await skip.click();
}

test("two users call each other, see and hear each other, and find the calls in the history", async ({
  person,
}) => {
  test.slow(); // several calls with two cameras each
  const ilya = await person({ karmicName: "Илья" });
  const vera = await person({ karmicName: "Вера" });
  await Promise.all([listen(vera.page), listen(ilya.page)]);

  await vera.open("Chat", { userId: ilya.user.ID });
  await press(vera.page, t("calls.call"));
  await press(ilya.page, t("calls.actions.accept"));
  await Promise.all([meet(vera.page), meet(ilya.page)]);

  const anna = await person({ karmicName: "Анна" });
  // Anna calls while Vera is talking to Ilya. She is told so, and the running call must go on
  // undisturbed.
  await anna.open("CallScreen", { targetId: vera.user.ID });
  await expect(anna.page.getByText(t("calls.status.talking"))).toBeVisible();
  await meet(vera.page);
  // Vera's side is watched from before the hang-up. Its ended text goes away by itself and could
  // be missed while hangUp is still busy with Ilya's page.
  await Promise.all([expectEnd(vera.page), hangUp(ilya.page)]);

  await press(ilya.page, t("portal.serviceLabels.calls"));
  await press(ilya.page, `${t("calls.callback")}: Вера`);
  await expect(vera.page.getByText(t("calls.status.incoming"))).toBeVisible();
  await press(vera.page, t("calls.actions.decline"));
  await expect(ilya.page.getByText(t("calls.status.ended"))).toBeVisible();

  // Going back ends the call for both.
  await press(ilya.page, `${t("calls.callback")}: Вера`);
  await press(vera.page, t("calls.actions.accept"));
  await meet(ilya.page);
  await ilya.page.goBack();
  await expectEnd(vera.page);

  await expect(vera.page.getByText(t("calls.status.ended"))).toBeHidden();
  await vera.open("CallsHome");
  const calls = vera.page.getByRole("button", { name: /^Илья / });
  // The list is compared in order, newest first: Ilya's call that was answered, the one Vera
  // declined, and the one she made herself.
  await expect(calls).toContainText([t("calls.incoming"), t("calls.missed"), t("calls.outgoing")]);
  await expect(vera.page.getByRole("button", { name: /^Анна / })).toContainText(t("calls.missed"));

  // So does closing or reloading the page.
  await press(vera.page, `${t("calls.callback")}: Илья`);
  await press(ilya.page, t("calls.actions.accept"));
  await meet(ilya.page);
  await Promise.all([expectEnd(ilya.page), vera.page.reload()]);
});

test("a call rings in every tab, above any open screen, and is stored once", async ({ person }) => {
  test.slow(); // several calls with two cameras each
  const vera = await person({ karmicName: "Вера" });
  const ilya = await person({ karmicName: "Илья" });
  // A page of the same context shares its cookies and storage, so this is Vera again in a second
  // tab.
  const other = await vera.page.context().newPage();
  await other.goto("/");
  // Both tabs open their notifications first, so that the call has to ring above something.
  await press(other, t("notifications.title"));
  await press(vera.page, t("notifications.title"));
  const ringing = (page: Page) => page.getByText(t("calls.status.incoming"));

  await ilya.open("CallScreen", { targetId: vera.user.ID });
  await expect(ringing(other)).toBeVisible();
  await press(vera.page, t("calls.actions.accept"));
  await expect(ilya.page.getByText(/^Соединено/)).toBeVisible();
  // Accepting in one tab must silence the other.
  await expect(ringing(other)).toHaveCount(0);
  await Promise.all([expectEnd(ilya.page), hangUp(vera.page)]);
  // The dialog opened before the call is still there once the call is gone.
  await expect(vera.page.getByRole("dialog", { name: t("notifications.title") })).toBeVisible();

  // Reloading the page doesn't decline the call.
  await ilya.page.waitForFunction(() => globalThis.selvara.current() !== "CallScreen");
  await ilya.open("CallScreen", { targetId: vera.user.ID });
  await expect(ringing(vera.page)).toBeVisible();
  await vera.page.reload();
  await expect(ringing(vera.page)).toBeVisible();
  await press(vera.page, t("calls.actions.decline"));
  await expect(ringing(other)).toHaveCount(0);
  await ilya.page.waitForFunction(() => globalThis.selvara.current() !== "CallScreen");

  // An old notification leads to the history.
  await press(vera.page, t("notifications.title"));
  await vera.page.getByRole("button", { name: /^Илья/ }).first().click();
  // Exactly two entries are allowed, newest first: the declined call as missed, the accepted one
  // as incoming. An entry for each tab that rang would make the list longer and fail here.
  await expect(vera.page.getByRole("button", { name: /^Илья / })).toContainText([
    t("calls.missed"),
    t("calls.incoming"),
  ]);
});

test("simultaneous calls between two users are connected, and the browser's forward button doesn't call again", async ({
  person,
  server,
}) => {
  const vera = await person();
  const ilya = await person();
  // Counts the call pushes the server has sent so far, as the measure of how many calls were made.
  const countCalls = () => server.core.pushes.sent.filter(({ data }) => data.type === "voip_call").length;
  // Delays Vera's camera. Otherwise her offer, as the user with the lower id, could reach the other too early and
  // stay unanswered.
  await vera.page.evaluate(() => {
    // Bound to its object, because browsers reject getUserMedia when it is called without it.
    const open = navigator.mediaDevices.getUserMedia.bind(navigator.mediaDevices);
    const isAllowed = new Promise<Event>((resolve) => addEventListener("allow", resolve, { once: true }));
    navigator.mediaDevices.getUserMedia = (wishes) => isAllowed.then(() => open(wishes));
  });
  await Promise.all([
    vera.open("CallScreen", { targetId: ilya.user.ID }),
    ilya.open("CallScreen", { targetId: vera.user.ID }),
  ]);
  // While Vera still waits for her camera, one push means that Ilya's call has reached the server.
  // Her camera is allowed only now, so that her call meets his.
  await expect.poll(countCalls).toBe(1);
  await vera.page.evaluate(() => dispatchEvent(new Event("allow")));
  for (const { page } of [vera, ilya]) await expect(page.getByText(/^Соединено/)).toBeVisible();
  await Promise.all([expectEnd(vera.page), hangUp(ilya.page)]);
  // Runs inside the page, so it can use the page's globals but nothing from the test around it.
  const isLeft = () => globalThis.selvara.current() === "Portal";
  for (const { page } of [vera, ilya]) await page.waitForFunction(isLeft);

  const before = countCalls();
  await ilya.page.goForward();
  // A repeated call would take a moment to reach the server, so the count is compared only after
  // the page has settled.
  await untilQuiet(ilya.page);
  expect(await ilya.page.evaluate(isLeft)).toBe(true);
  expect(countCalls()).toBe(before);
});

test("a second incoming call replaces the ringing one, which ends for its caller", async ({ person }) => {
  const vera = await person({ karmicName: "Вера" });
  const ilya = await person({ karmicName: "Илья" });
  const anna = await person({ karmicName: "Анна" });
  // Nobody answers in between: Anna calls while Ilya's call is still ringing, and the dialog must
  // change from his name to hers.
  for (const caller of [ilya, anna]) {
    await caller.open("CallScreen", { targetId: vera.user.ID });
    await expect(vera.page.getByRole("dialog", { name: caller.user.karmicName })).toBeVisible();
  }
  const isLeft = () => globalThis.selvara.current() === "Portal";
  // Ilya does nothing himself. His screen has to close because Anna's call took the place of his.
  await ilya.page.waitForFunction(isLeft);
  await press(vera.page, t("calls.actions.decline"));
  await vera.page.waitForFunction(isLeft);
  await vera.open("CallsHome");
  // Both count as missed, the replaced call as well as the declined one.
  for (const name of ["Илья", "Анна"])
    await expect(vera.page.getByRole("button", { name: new RegExp(`^${name} `) })).toContainText(
      t("calls.missed"),
    );
});

test("a call without access to the camera says why it failed", async ({ person }) => {
  const [{ page, open }, ilya] = [await person(), await person()];
  // Replaced before the call screen opens, so that its request for the camera fails with the error
  // browsers give when access is refused.
  await page.evaluate(() => {
    navigator.mediaDevices.getUserMedia = () => Promise.reject(new DOMException("Denied", "NotAllowedError"));
  });
  await open("CallScreen", { targetId: ilya.user.ID });
  await expect(page.getByText(t("calls.status.noMediaAccess"))).toBeVisible();
  await press(page, t("calls.actions.hangUp"));
  await expect(page.getByText(t("calls.status.noMediaAccess"))).toBeHidden();
});
