/*
 * Sends voice messages, photos, documents and short videos between two pages, and checks what
 * arrives, what is kept after a failure and what is cleaned up. Microphones and audio players
 * aren't in the DOM, so listen replaces the browser functions that create them and count reads the
 * result; listen has to run before the recording or playing that is to be counted. Files are made
 * in the test itself and handed to the chooser by attach. Faults, lost answers and a slowed
 * connection then show whether uploads affect each other.
 */
import type { Page } from "@playwright/test";
import { visit } from "../../server/testing/visitor";
import { loseAnswer } from "../answers";
import { expect, t, test } from "../fixtures";

/**
 * The same step may be a button or a menu entry. Taking the first visible match avoids the error
 * Playwright raises when several elements fit.
 */
const press = (page: Page, name: string) =>
  page
    .getByRole("button", { name, exact: true })
    .or(page.getByRole("menuitem", { name, exact: true }))
    .filter({ visible: true })
    .first()
    .click();

/** Records the page's microphones and players, which aren't in the DOM. */
async function listen(page: Page) {
  await page.evaluate(() => {
    const [tracks, players]: [MediaStreamTrack[], HTMLAudioElement[]] = [[], []];
    // The original needs its own object as this, hence the bind; calling it detached would throw.
    const open = navigator.mediaDevices.getUserMedia.bind(navigator.mediaDevices);
    navigator.mediaDevices.getUserMedia = async (wish) => {
      const stream = await open(wish);
      tracks.push(...stream.getTracks());
      return stream;
    };
    // Covers players created from now on. Reloading the page would restore the original class and
    // forget the recorded ones.
    window.Audio = class extends window.Audio {
      constructor(address?: string) {
        super(address);
        players.push(this);
      }
    };
    Object.assign(window, {
      countMicrophones: () => tracks.filter(({ readyState }) => readyState === "live").length,
      // A player that was created or asked to play but has not advanced yet doesn't count as a
      // voice.
      countVoices: () => players.filter(({ paused, currentTime }) => !paused && currentTime > 0).length,
    });
  });
}
/**
 * Tracks and players can't be passed out of the page, so the counting happens inside it and just
 * the number returns.
 */
const count = (page: Page, what: "countMicrophones" | "countVoices") =>
  page.evaluate((name) => (window as unknown as Record<typeof name, () => number>)[name](), what);

test("a voice message is recorded, sent, played and transcribed", async ({ person }) => {
  const [vera, ilya] = [await person(), await person()];
  await vera.open("Chat", { userId: ilya.user.ID });
  await ilya.open("Chat", { userId: vera.user.ID });
  await Promise.all([listen(vera.page), listen(ilya.page)]);

  await press(vera.page, t("chat.voice.record"));
  await expect(vera.page.getByText("0:02", { exact: true })).toBeVisible();
  expect(await count(vera.page, "countMicrophones")).toBe(1);
  await press(vera.page, t("chat.voice.send"));
  await expect(ilya.page.getByText("0:02", { exact: true })).toBeVisible();
  // Sending must also release the microphone, or the browser would go on showing that it's
  // recording.
  expect(await count(vera.page, "countMicrophones")).toBe(0);

  await press(ilya.page, t("chat.voice.play"));
  await expect.poll(() => count(ilya.page, "countVoices")).toBe(1);
  // At its end it can be played again.
  await expect(ilya.page.getByRole("button", { name: t("chat.voice.play") })).toBeVisible();
  expect(await count(ilya.page, "countVoices")).toBe(0);

  await ilya.page.route("**/uploads/**", (route) => route.abort());
  await press(ilya.page, t("chat.voice.play"));
  // With the uploads cut off, playing fails, and the person must be told once, not several times.
  await expect(ilya.page.getByText(t("chat.openFileFailed"))).toHaveCount(1);
  await press(ilya.page, t("common.ok"));

  await press(ilya.page, t("chat.voice.toText"));
  for (const { page } of [vera, ilya]) await expect(page.getByText(t("chat.voice.transcript"))).toBeVisible();
});

test("leaving a chat stops the recording and sends nothing", async ({ person, server }) => {
  const [vera, ilya, anna] = [await person(), await person(), await person()];
  const { page, open } = vera;
  await open("Chat", { userId: ilya.user.ID });
  await listen(page);
  // The first way opens Anna's chat, so the second recording is made there and ended by going
  // back.
  const leave = [() => open("Chat", { userId: anna.user.ID }), () => page.goBack()];
  for (const go of leave) {
    await press(page, t("chat.voice.record"));
    await expect.poll(() => count(page, "countMicrophones")).toBe(1);
    await go();
    await expect.poll(() => count(page, "countMicrophones")).toBe(0);
    await expect(page.getByRole("button", { name: t("chat.voice.discard") })).toHaveCount(0);
  }
  // Counts the whole table, so neither chat may have received a piece of a recording.
  expect(server.core.db.get("SELECT count(*) AS count FROM messages")).toEqual({ count: 0 });
});

test("a recording interrupted by a call and a rejected file are kept for sending, even after a reload", async ({
  person,
  control,
  server,
}) => {
  const [vera, ilya] = [await person(), await person()];
  const { page } = vera;
  await vera.open("Chat", { userId: ilya.user.ID });
  await listen(page);
  await press(page, t("chat.voice.record"));
  await expect.poll(() => count(page, "countMicrophones")).toBe(1);
  await ilya.open("CallScreen", { targetId: vera.user.ID });
  // The call interrupts the recording. Even when it's declined, the microphone must be free and
  // the recording is offered for sending.
  await press(page, t("calls.actions.decline"));
  await expect.poll(() => count(page, "countMicrophones")).toBe(0);
  await ilya.open("Chat", { userId: vera.user.ID });
  await press(page, t("chat.waiting.send", { what: t("chat.waiting.voice") }));
  await expect(ilya.page.getByRole("button", { name: t("chat.voice.play") })).toBeVisible();

  await control("fault", { path: "/api/messages/media", kind: "refuse" });
  await attach(page, pdf("Рецепт.pdf"));
  await press(page, t("common.ok"));
  await expect(ilya.page.getByText("Рецепт.pdf")).toHaveCount(0);
  await page.reload();
  const waiting = page.getByRole("button", { name: t("chat.waiting.send", { what: "Рецепт.pdf" }) });
  await expect(waiting).toBeVisible();
  // The offer makes room while a new recording runs. Discarding that must bring the old file back,
  // for which the click on it waits.
  await press(page, t("chat.voice.record"));
  await expect(waiting).toHaveCount(0);
  await press(page, t("chat.voice.discard"));
  await waiting.click();
  await expect(ilya.page.getByText("Рецепт.pdf")).toBeVisible();

  // Deleting the account removes its files from the browser.
  const keepsFiles = () =>
    page.evaluate(async (id) => {
      const folders = await indexedDB.databases();
      return folders.some(({ name }) => name === `personal_${id}`);
    }, vera.user.ID);
  // Makes sure that the database exists first; otherwise its absence at the end would prove
  // nothing.
  expect(await keepsFiles()).toBe(true);
  // Deletes the account through a separate session, so the open page has to notice it and remove
  // its own files.
  await visit(server, server.core.sessions.open(vera.user.ID, "phone").accessToken).call(
    "DELETE",
    "/account",
  );
  await expect.poll(keepsFiles).toBe(false);
});

/**
 * The form in which setFiles takes a file from memory. Within this module the name hides the
 * browser's own File type.
 */
type File = { name: string; mimeType: string; buffer: Buffer };

/** Selects a file in the chooser that the composer's menu opens. */
async function attach(page: Page, file: File, choice?: string) {
  await press(page, t("chat.menuTitle"));
  // Waits for the chooser before the press that opens it, as the event could otherwise be missed.
  const chooser = page.waitForEvent("filechooser");
  await press(page, choice ? t("contacts.takePhoto") : t("contacts.attachFile"));
  // With a choice, the first entry leads to a second one, for example photo or video message.
  // Without it, the chooser opens directly.
  if (choice) await press(page, choice);
  await (await chooser).setFiles(file);
}

/**
 * Eight bytes of header followed by size zero bytes, so the default gives 108 bytes.
 */
const pdf = (name: string, size = 100): File => ({
  name,
  mimeType: "application/pdf",
  buffer: Buffer.concat([Buffer.from("%PDF-1.4"), Buffer.alloc(size)]),
});

async function film(page: Page): Promise<File> {
  const bytes = await page.evaluate(async () => {
    const stream = await navigator.mediaDevices.getUserMedia({ video: { width: 160 } });
    const recorder = new MediaRecorder(stream, { mimeType: "video/webm" });
    const content = new Promise<Blob>((resolve) => {
      // No interval is passed to start, so the data arrives in one piece after stop.
      recorder.ondataavailable = ({ data }) => resolve(data);
    });
    recorder.start();
    await new Promise((resolve) => setTimeout(resolve, 1500));
    recorder.stop();
    // Only serializable values can leave the page, so the bytes travel as an array of numbers.
    return [...new Uint8Array(await (await content).arrayBuffer())];
  });
  return { name: "circle.webm", mimeType: "video/webm", buffer: Buffer.from(bytes) };
}

/** Photos are only made smaller once the returned function is called, as on a slow phone. */
async function holdPhotos(page: Page) {
  // The handle keeps the promise's resolve function reachable inside the page. Once it's called,
  // waiting photos continue and later ones pass without delay.
  const hold = await page.evaluateHandle(() => {
    const open = window.createImageBitmap;
    const hold = Promise.withResolvers<void>();
    window.createImageBitmap = (...photo: unknown[]) =>
      hold.promise.then(() => Reflect.apply(open, window, photo));
    return hold;
  });
  return () => hold.evaluate(({ resolve }) => resolve());
}

test("photos, documents and video messages are delivered", async ({ person }) => {
  const [vera, ilya] = [await person(), await person()];
  await vera.open("Chat", { userId: ilya.user.ID });
  await ilya.open("Chat", { userId: vera.user.ID });

  const photo = { name: "river.png", mimeType: "image/png", buffer: await vera.page.screenshot() };
  // Without the hold, the sending state could be over before the test looks for it.
  const finish = await holdPhotos(vera.page);
  await attach(vera.page, photo, t("chat.attach.photo"));
  await expect(vera.page.getByText(t("chat.sending"))).toBeVisible();
  await finish();
  await press(ilya.page, t("chat.viewImage"));
  const saved = ilya.page.waitForEvent("download");
  await press(ilya.page, t("chat.download"));
  // The PNG sent as river.png is saved under a generated name with the ending jpg.
  expect((await saved).suggestedFilename()).toMatch(/^image_\d+\.jpg$/);
  await expect(ilya.page.getByText(t("file.downloadSuccess"))).toBeVisible();
  await press(ilya.page, t("common.ok"));

  await attach(vera.page, pdf("Рецепт.pdf"));
  await expect(ilya.page.getByText("Рецепт.pdf")).toBeVisible();
  await attach(vera.page, await film(vera.page), t("chat.attach.videoCircle"));
  await expect(ilya.page.getByText(t("chat.circle.title"))).toBeVisible();
  // The video's duration is unknown.
  await attach(vera.page, { ...pdf("circle.mp4"), mimeType: "video/mp4" }, t("chat.attach.videoCircle"));
  // The bytes aren't a video at all, so no duration can be read, and the file is turned down with
  // the same message as one that is too long.
  await expect(vera.page.getByText(t("chat.media.videoCircleTooLong"))).toBeVisible();
});

test("over a slow connection, each upload succeeds or fails independently", async ({ person, control }) => {
  const [vera, ilya] = [await person(), await person()];
  const { page } = vera;
  await vera.open("Chat", { userId: ilya.user.ID });
  await ilya.open("Chat", { userId: vera.user.ID });
  const line = await page.context().newCDPSession(page);
  // The rates are in bytes per second: 2,000,000 bytes at 400,000 take about 5 seconds, long
  // enough to act during the upload.
  await line.send("Network.emulateNetworkConditions", {
    offline: false,
    latency: 20,
    downloadThroughput: 1_000_000,
    uploadThroughput: 400_000,
  });
  const onItsWay = page.getByRole("progressbar", { name: t("chat.uploading") });

  await attach(page, pdf("slow.pdf", 2_000_000));
  // Needs two digits, so "12%" matches and "5%" doesn't. By then the first request is running, and
  // the fault set next meets the second file instead.
  await expect(onItsWay).toContainText(/[1-9]\d%/);
  await control("fault", { path: "/api/messages/media", kind: "refuse" });
  await attach(page, pdf("refused.pdf"));
  await press(page, t("common.ok"));
  // The refused file has lost its progress bar while the slow one still has its own.
  await expect(onItsWay).toHaveCount(1);
  await expect(ilya.page.getByText("slow.pdf")).toBeVisible();
  await expect(onItsWay).toHaveCount(0);

  // Deleting a file during its upload cancels it.
  await attach(page, pdf("unwanted.pdf", 1_000_000));
  // At this speed 1,000,000 bytes take about 2.5 seconds, so the long press of 0.7 seconds falls
  // within the upload.
  await onItsWay.click({ delay: 700 });
  await press(page, t("chat.delete"));
  await expect(onItsWay).toHaveCount(0);
  // The answer is lost but the file has arrived.
  await loseAnswer(page, "**/api/messages/media");
  await attach(page, pdf("wanted.pdf"));
  // The match must be exact, because "unwanted.pdf" contains "wanted.pdf".
  await expect(ilya.page.getByText("wanted.pdf", { exact: true })).toBeVisible();
  await expect(onItsWay).toHaveCount(0);
  await expect(page.getByText("wanted.pdf", { exact: true })).toHaveCount(1);
  await expect(ilya.page.getByText("wanted.pdf", { exact: true })).toHaveCount(1);
  // Checked last, after a later file has arrived, so a cancelled upload that went through anyway
  // would have had time to appear.
  await expect(ilya.page.getByText("unwanted.pdf")).toHaveCount(0);
});
