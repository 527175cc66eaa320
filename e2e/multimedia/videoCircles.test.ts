/*
 * Follows video circles from publishing to expiry, mostly with an author and a viewer in separate
 * sessions. The tests lose, refuse or hold server answers on purpose, then compare what the page
 * says with the rows and balances on the server. A fault has to be set up before the press it
 * should hit. The notice it causes has to be closed before the next step. Two of the tests write
 * circles straight into the database to skip the upload.
 */
import type { Page } from "@playwright/test";
import { declineSecond, loseAnswer, untilQuiet } from "../answers";
import { expect, named, t, test } from "../fixtures";

/**
 * Takes the last visible match in document order, so a label that occurs several times doesn't
 * stop the test with an ambiguity error. The price is that a duplicate goes unnoticed here; checks
 * for absence use a count of 0.
 */
const button = (page: Page, name: string | RegExp) =>
  page
    .getByRole("button", { name: typeof name === "string" ? named(name) : name })
    .filter({ visible: true })
    .last();
const press = (page: Page, name: string | RegExp) => button(page, name).click();
/**
 * The number is part of the button's accessible name, as in "label, 0". Finding a button by this
 * name therefore checks its count too.
 */
const counted = (name: string, count: number) => `${name}, ${count}`;

async function pickFilm(page: Page) {
  // The wait begins before the press and is awaited after it, because the chooser may open while
  // the click is still being carried out.
  const chooser = page.waitForEvent("filechooser");
  await press(page, t("chat.customImage"));
  await (await chooser).setFiles("server/seeds/pictures/circle-garden.mp4");
}

/**
 * The city returns in the name of the circle's card, which the tests search for, and the madh
 * equals the matha of the circles inserted by SQL.
 */
const devotee = { role: "devotee", madh: "ISKCON", city: "Казань" };

test("a video circle is published, viewed, liked and commented, and its author sees the like", async ({
  person,
  server,
}) => {
  // Triples the time limit, as two people take turns through many screens here.
  test.slow();
  const [vera, ilya] = [await person({ ...devotee, karmicName: "Вера" }), await person(devotee)];
  // Starting from an empty list makes the later count of exactly one circle meaningful.
  await ilya.open("VideoCirclesScreen");
  await expect(ilya.page.getByText(t("videoCircles.noCircles"))).toBeVisible();

  await vera.open("VideoCirclesScreen", { openPublish: true });
  await pickFilm(vera.page);
  // Publishing without a category is refused, but the chosen film stays: after the notice only the
  // category is added.
  await press(vera.page, t("videoCircles.publishBtn"));
  await expect(vera.page.getByText(t("videoCircles.requiredCategory"))).toBeVisible();
  await press(vera.page, t("common.ok"));
  await vera.page.getByRole("radio", { name: t("videoCircles.categories.nature") }).click();
  // The upload reaches the server although the page never learns of it. Sending it again is
  // declined below, and still one circle exists.
  await loseAnswer(vera.page, "**/upload");
  await press(vera.page, t("videoCircles.publishBtn"));
  const advice = t("app.again.shownIn", { place: t("videoCircles.myCircles") });
  await expect(vera.page.getByText(advice)).toBeVisible();
  await press(vera.page, t("common.ok"));
  // The form reopens with the circle, which isn't published twice.
  await press(vera.page, t("videoCircles.publishBtn"));
  await declineSecond(vera.page);
  await vera.open("Portal");
  await vera.open("VideoCirclesScreen");
  // Matches a name that starts with the play label and has the city anywhere after it.
  const card = (page: Page) => button(page, new RegExp(`^${t("videoCircles.play")}.*Казань`));
  await expect(card(vera.page)).toBeVisible();
  expect(server.core.db.get("SELECT count(*) AS count FROM video_circles")).toEqual({ count: 1 });
  // Authors can't write to themselves.
  for (const name of [t("videoCircles.chat"), t("videoCircles.comment")])
    await expect(button(vera.page, counted(name, 0))).toBeDisabled();

  await ilya.open("Portal");
  await ilya.open("VideoCirclesScreen");
  await expect(card(ilya.page)).toBeVisible();
  await press(ilya.page, counted(t("videoCircles.like"), 0));
  // The count alone could come from somebody else's like. The pressed state shows that it is the
  // viewer's own.
  await expect(button(ilya.page, counted(t("videoCircles.like"), 1))).toHaveAttribute("aria-pressed", "true");
  await press(ilya.page, counted(t("videoCircles.comment"), 0));
  await expect(ilya.page.getByPlaceholder(t("chat.placeholder"))).toBeFocused();
  // Escape closes the comment field without sending, so the button is found with a count of 0
  // again afterwards.
  await ilya.page.keyboard.press("Escape");
  await expect(button(ilya.page, t("videoCircles.send"))).toBeHidden();
  await press(ilya.page, counted(t("videoCircles.comment"), 0));
  await ilya.page.getByPlaceholder(t("chat.placeholder")).fill("Какой сад!");
  await loseAnswer(ilya.page, "**/api/messages");
  await press(ilya.page, t("videoCircles.send"));
  await press(ilya.page, t("common.ok"));
  // The text is still in the field after the lost answer, so it isn't filled in again. The page
  // can't know whether the message arrived and asks before repeating it; declining leaves the
  // single message that did arrive.
  await press(ilya.page, t("videoCircles.send"));
  await declineSecond(ilya.page);
  expect(server.core.db.all("SELECT recipient FROM messages")).toEqual([{ recipient: vera.user.ID }]);
  // The author gets the comment even if counting it seems to fail.
  await loseAnswer(ilya.page, "**/interactions");
  // The question comes up again because the first message is still unanswered. This time the
  // repetition is wanted, which makes two messages: the one whose answer was lost and the
  // confirmed one. The comment count rises to 1 only, as the first message was never counted.
  await press(ilya.page, t("videoCircles.send"));
  await press(ilya.page, t("app.again.yes"));
  await expect(button(ilya.page, counted(t("videoCircles.comment"), 1))).toBeVisible();
  expect(server.core.db.get("SELECT count(*) AS count FROM messages")).toEqual({ count: 2 });

  await vera.open("MyVideoCirclesScreen");
  await expect(vera.page.getByText("1 ❤️ 1 💬")).toBeVisible();
  // A returning viewer still sees their like, and doesn't remove it by accident.
  await ilya.open("Portal");
  await ilya.open("VideoCirclesScreen");
  await expect(button(ilya.page, counted(t("videoCircles.like"), 1))).toHaveAttribute("aria-pressed", "true");

  await press(ilya.page, counted(t("videoCircles.chat"), 0));
  await ilya.page.waitForFunction(() => globalThis.selvara.current() === "Chat");
  await expect(ilya.page.getByText("Вера").filter({ visible: true }).first()).toBeVisible();
});

test("a circle that fails to upload after leaving the screen is reported, and kept in the form", async ({
  person,
  server,
}) => {
  const { page, open } = await person({ ...devotee, karmicName: "Вера" });
  await open("VideoCirclesScreen", { openPublish: true });
  await pickFilm(page);
  await page.getByRole("radio", { name: t("videoCircles.categories.nature") }).click();
  // The empty function is replaced at once, since a promise runs its executor immediately. Calling
  // `breakOff` later lets the held upload fail.
  let breakOff = () => {};
  const isBroken = new Promise<void>((resolve) => {
    breakOff = resolve;
  });
  // The request is kept waiting and then aborted, so it never reaches the server. This is the
  // opposite of a lost answer, though the page can't tell the two apart.
  await page.route("**/video-circles/upload", (route) => isBroken.then(() => route.abort()));
  const sending = page.waitForRequest("**/video-circles/upload");
  await press(page, t("videoCircles.publishBtn"));
  // From here the upload is certainly under way, so leaving the screen happens in the middle of
  // it.
  await sending;
  await expect(page.getByRole("status")).toContainText("circle-garden");
  // A second tab of the same browser context shares its storage and sign-in. The unfinished circle
  // belongs to the first tab and must not be offered for publishing here.
  const tab = await page.context().newPage();
  await tab.goto("/");
  // The global may not exist while the page is loading. The optional call then gives undefined,
  // and the wait tries again.
  await tab.waitForFunction(() => globalThis.selvara?.current());
  await tab.evaluate(() => globalThis.selvara.open("VideoCirclesScreen"));
  await expect(tab.getByText(t("videoCircles.noCircles"))).toBeVisible();
  // Absence proves something only after the tab has stopped loading.
  await untilQuiet(tab);
  await expect(button(tab, t("videoCircles.publishBtn"))).toHaveCount(0);
  await tab.close();

  // Reloading would cancel the upload, so the browser asks for confirmation.
  const asking = page.waitForEvent("dialog");
  // Not awaited, because the reload hangs on the confirmation that is answered below. Dismissing
  // it keeps the page, and with it the upload.
  void page.evaluate(() => location.reload());
  expect((await asking).type()).toBe("beforeunload");
  await (await asking).dismiss();

  await open("Portal");
  // The upload fails only after the screen has been left, so the report has to appear on another
  // screen.
  breakOff();
  await expect(page.getByText(t("videoCircles.waits"))).toBeVisible();
  // Without this the repeated upload would be caught by the same route and aborted too.
  await page.unroute("**/video-circles/upload");
  await press(page, t("common.ok"));
  await open("VideoCirclesScreen");
  // Neither the film nor the category is chosen again, so the form must have kept both. The
  // confirmation is needed because the page doesn't know whether the first upload arrived.
  await press(page, t("videoCircles.publishBtn"));
  await press(page, t("app.again.yes"));
  await expect(button(page, new RegExp(`^${t("videoCircles.play")}.*Казань`))).toBeVisible();
  await expect(button(page, t("videoCircles.publishBtn"))).toHaveCount(0);
  expect(server.core.db.get("SELECT count(*) AS count FROM video_circles")).toEqual({ count: 1 });
});

test("a boost is charged once at the shown price although its answer is lost, and a rejected like is reverted", async ({
  person,
  control,
  server,
}) => {
  const [vera, ilya] = [await person(devotee), await person({ ...devotee, balance: 40 })];
  const { db, wallet } = server.core;
  // Times are counted from the server's clock, which decides about expiry. This circle has 24 *
  // 3,600,000 ms, one day, left.
  const now = server.core.clock.now();
  const { id } = db.run(
    `INSERT INTO video_circles (author, thumbnailUrl, matha, search, createdAt, expiresAt)
     VALUES (?, '', 'ISKCON', '["iskcon",""]', ?, ?)`,
    vera.user.ID,
    now,
    now + 24 * 3_600_000,
  );
  db.run(
    `INSERT INTO video_tariffs (code, priceQmx, durationMinutes, isActive, updatedAt)
     VALUES ('premium_boost', 25, 60, 1, 0)`,
  );
  const { page } = ilya;
  await ilya.open("VideoCirclesScreen");

  // The refusal is set up for this circle's interactions only. The like has to fall back from the
  // expected 1 to 0 after the notice.
  await control("fault", { path: `/api/video-circles/${id}/interactions`, kind: "refuse" });
  await press(page, counted(t("videoCircles.like"), 0));
  await expect(page.getByText(t("videoCircles.errorUpdateReaction"))).toBeVisible();
  await press(page, t("common.ok"));
  await expect(button(page, counted(t("videoCircles.like"), 0))).toBeVisible();

  // The price is part of the button's name, so pressing it also checks the price on display.
  const boost = async (price = 25) => {
    await press(page, `${t("videoCircles.premiumBoost")}, ${price} QMX`);
    await press(page, t("wallet.payment.pay"));
  };
  await loseAnswer(page, "**/boost");
  await boost();
  await expect(page.getByText(t("app.again.unanswered"))).toBeVisible();
  await press(page, t("common.ok"));
  await boost();
  await declineSecond(page, t("wallet.payment.again.title"));
  // The lost answer hid a successful charge: 40 - 25 = 15. Declining the repetition leaves it at
  // that.
  expect(wallet.balance(ilya.user.ID).balance).toBe(15);

  // The price changes behind the back of the open page, which still shows 25. That is why the next
  // call uses the default price.
  db.run("UPDATE video_tariffs SET priceQmx = 10");
  await boost();
  await press(page, t("wallet.payment.again.yes"));
  await expect(page.getByText(t("wallet.payment.newPrice", { price: "10 QMX" }))).toBeVisible();
  // Nothing may be charged at a price the user hasn't seen. Only agreeing to the new price takes
  // 10, and 15 - 10 = 5 remain.
  expect(wallet.balance(ilya.user.ID).balance).toBe(15);
  await press(page, t("wallet.payment.agree"));
  await expect(page.getByText(t("videoCircles.successBoost"))).toBeVisible();
  await press(page, t("common.ok"));
  // The button shows the new price by now. With 5 left, a boost for 10 must fail and leave the
  // balance alone.
  await boost(10);
  await expect(page.getByText(t("wallet.shortage.title"))).toBeVisible();
  expect(wallet.balance(ilya.user.ID).balance).toBe(5);
});

test("staff can set the price, and an expired circle can be republished", async ({ person, server }) => {
  test.slow();
  const [vera, admin] = [await person(devotee), await person({ ...devotee, role: "admin" })];
  const now = server.core.clock.now();
  // Created two hours ago and expired one hour ago by the server's clock, so the author can
  // republish it.
  server.core.db.run(
    `INSERT INTO video_circles (author, thumbnailUrl, matha, search, createdAt, expiresAt)
     VALUES (?, '', 'ISKCON', '["iskcon",""]', ?, ?)`,
    vera.user.ID,
    now - 7_200_000,
    now - 3_600_000,
  );

  await admin.open("VideoCirclesScreen");
  await press(admin.page, t("videoCircles.tariffs"));
  await press(admin.page, t("videoTariffs.newTariff"));
  await admin.page.getByRole("radio", { name: t("videoTariffs.premium_boost") }).click();
  const price = admin.page.getByLabel(t("videoTariffs.priceQmx"), { exact: true });
  // A price with a fraction is rejected, and closing the notice puts the focus back on the field
  // to be corrected.
  await price.fill("1,5");
  await press(admin.page, t("common.save"));
  await expect(admin.page.getByText(t("videoTariffs.validationError"))).toBeVisible();
  await press(admin.page, t("common.ok"));
  await expect(price).toBeFocused();
  await price.fill("30");
  await press(admin.page, t("common.save"));
  await expect(admin.page.getByText(t("videoTariffs.successSave"))).toBeVisible();
  await press(admin.page, t("common.ok"));
  // The duration was never typed in, so the 60 minutes come from the form itself.
  await expect(admin.page.getByText(`30 QMX • 60 ${t("common.min")}`)).toBeVisible();

  const { page } = vera;
  await vera.open("MyVideoCirclesScreen");
  await press(page, t("common.edit"));
  await page.getByLabel(t("registration.city"), { exact: true }).fill(" Омск ");
  await press(page, t("common.save"));
  await expect(page.getByText("Омск • ISKCON")).toBeVisible();
  await press(page, t("videoCircles.republish"));
  await expect(page.getByText(t("videoCircles.republished"))).toBeVisible();
  await press(page, t("common.ok"));
  await expect(button(page, t("videoCircles.republish"))).toBeHidden();

  await vera.open("VideoCirclesScreen");
  await expect(page.getByText("Омск").filter({ visible: true })).toBeVisible();
  // The price saved by the admin has reached another person's page.
  await expect(button(page, `${t("videoCircles.premiumBoost")}, 30 QMX`)).toBeVisible();

  await vera.open("MyVideoCirclesScreen");
  await press(page, t("common.delete"));
  // The second press answers the confirmation that the first one brings up.
  await press(page, t("common.delete"));
  await expect(page.getByText(t("videoCircles.noMyCircles"))).toBeVisible();
  await vera.open("VideoCirclesScreen");
  await expect(page.getByText(t("videoCircles.noCircles"))).toBeVisible();
});
