/*
 * Publishes, edits, finds and filters ads in the browser, partly while answers of the server get
 * lost. A lost answer leaves the app unsure whether its request was carried out, so these tests
 * repeat the action and then count ads, photos or favorites to show that it took effect once.
 * Stored results are read from the server's database or through a second session of the same user.
 */
import type { Page } from "@playwright/test";
import { visit } from "../../server/testing/visitor";
import { declineSecond, leaveForm, loseAnswer, untilQuiet } from "../answers";
import { expect, t, test } from "../fixtures";

test.use({ scene: "community" });

/**
 * Takes the last visible match, as several elements can have the same name. `exact` only affects
 * strings: a pattern such as /Самовар/ still matches a part of a name.
 */
const press = (page: Page, name: string | RegExp, role: "button" | "tab" | "radio" | "switch" = "button") =>
  page.getByRole(role, { name, exact: true }).filter({ visible: true }).last().click();

test("an ad is published once although the answer gets lost, found by another user, and opens a chat", async ({
  person,
  server,
}) => {
  const [vera, boris] = [await person({ karmicName: "Вера" }), await person({ karmicName: "Борис" })];
  const { page } = vera;
  await vera.open("Ads");
  await press(page, t("ads.createAd"));
  await page.getByLabel(t("ads.create.adTitle"), { exact: true }).fill("Самовар");
  await press(page, t("ads.create.publish"));
  // The description is still empty, so the ad is refused before anything is published.
  await expect(page.getByText(t("ads.create.descriptionTooShort")).last()).toBeVisible();
  await press(page, t("common.ok"));
  await page
    .getByPlaceholder(t("ads.create.descriptionPlaceholder"))
    .fill("Медный, на три литра, поёт перед чаем.");
  const price = page.getByLabel(`${t("ads.create.price")}, RUB`);
  await price.fill("1,500");
  await page.getByLabel(t("ads.filters.city"), { exact: true }).fill("Москва");
  // Listens before the button is pressed, as the file chooser could otherwise open unnoticed.
  const choosing = page.waitForEvent("filechooser");
  await press(page, t("app.photo.add"));
  await (await choosing).setFiles("server/seeds/pictures/ad-room.png");
  await expect(page.getByRole("button", { name: t("app.photo.remove", { number: 1 }) })).toBeVisible();
  await press(page, t("ads.create.publish"));
  await expect(page.getByText(t("ads.create.priceFault")).last()).toBeVisible(); // ambiguous: 1500 or 1.5
  await press(page, t("common.ok"));
  await price.fill("1 500");

  // Set up just before the valid form is sent, so that the first real attempt is the one without
  // an answer.
  await loseAnswer(page, "**/api/ads");
  await press(page, t("ads.create.publish"));
  await expect(page.getByText(t("app.again.unanswered"))).toBeVisible();
  await press(page, t("common.ok"));
  await press(page, t("ads.create.publish"));
  await declineSecond(page);
  await leaveForm(page);
  await press(page, t("ads.my"), "tab");
  // Two attempts must result in one ad. `\s` also matches a no-break space, which may separate the
  // digits of a formatted price.
  await expect(page.getByRole("button", { name: /1\s500 RUB.*Самовар/ })).toHaveCount(1);
  // The highest id belongs to the newest ad. Its city is stored as typed, unlike the city of a
  // profile.
  const stored = server.core.db.get("SELECT record ->> 'city' AS city FROM ads ORDER BY id DESC");
  expect(stored).toEqual({ city: "Москва" });

  await boris.open("Ads");
  await press(boris.page, t("ads.offering"), "tab");
  await boris.page.getByPlaceholder(t("ads.searchPlaceholder")).fill("самовар");
  // Each card has one such switch, so a single switch means that the search has left one ad.
  await expect(boris.page.getByRole("switch", { name: t("ads.card.favorite") })).toHaveCount(1);
  // The server has stored it although the answer got lost: the second press must not undo it.
  await loseAnswer(boris.page, /\/favorite$/);
  await press(boris.page, new RegExp(t("ads.card.favorite")), "switch");
  await untilQuiet(boris.page);
  await press(boris.page, new RegExp(t("ads.card.favorite")), "switch");
  await press(boris.page, /Самовар/);
  await expect(boris.page.getByText(t("ads.detail.removeFromFavorites"))).toBeVisible();
  await press(boris.page, t("ads.detail.message"));
  await boris.page.waitForFunction(() => globalThis.selvara.current() === "RoomChat");
  const rooms = server.core.db.all<{ room: number }>("SELECT room FROM ad_rooms");
  // The chat has been recorded as a room of the ad, and it has two members.
  expect(server.core.rooms.membersOf(rooms[0]?.room ?? 0)).toHaveLength(2);
});

test("a lost answer doesn't add a photo twice, and later changes are saved", async ({ person, server }) => {
  const { page, open, user } = await person();
  // A second session of the same user that talks to the server without a browser. It creates the
  // ad and later reads what was really stored.
  const desk = visit(server, server.core.sessions.open(user.ID, "desk").accessToken);
  const ad = { adType: "offering", category: "goods", title: "Самовар", city: "Москва", price: 1500 };
  const words = { description: "Медный, на три литра, поёт", currency: "RUB", photos: [] };
  const { id } = (await desk.post("/ads", { ...ad, ...words })).body;
  await open("CreateAd", { adId: id });
  const title = page.getByLabel(t("ads.create.adTitle"), { exact: true });
  // Waits for the stored values, as changes made before they arrive could be overwritten.
  await expect(title).toHaveValue("Самовар");
  const choosing = page.waitForEvent("filechooser");
  await press(page, t("app.photo.add"));
  await (await choosing).setFiles("server/seeds/pictures/ad-room.png");
  await expect(page.getByRole("button", { name: t("app.photo.remove", { number: 1 }) })).toBeVisible();
  await page.getByLabel(`${t("ads.create.price")}, RUB`).fill("1 400");

  // This attempt already carries the photo and the new price. The next one repeats both along with
  // a new title, and the ad must still end up with one photo.
  await loseAnswer(page, `**/api/ads/${id}`);
  await press(page, t("ads.create.saveChanges"));
  await press(page, t("common.ok"));
  await title.fill("Самовар с чайником");
  await press(page, t("ads.create.saveChanges"));
  await expect(page.getByText(t("ads.create.updated"))).toBeVisible();
  const { title: name, price, photos } = (await desk.get(`/ads/${id}`)).body;
  // The new title shows that the second save wasn't mistaken for a mere repetition of the first,
  // and "1 400" has become the number 1400.
  expect([name, price, photos.length]).toEqual(["Самовар с чайником", 1400, 1]);
});

test("the list follows its filters", async ({ person }) => {
  const vera = await person();
  const { page } = vera;
  await vera.open("Ads");
  await press(page, t("ads.offering"), "tab");
  await press(page, t("ads.filters.title"));
  await page.getByLabel(t("ads.filters.city"), { exact: true }).fill("Москва");
  await page.getByLabel(t("ads.filters.minPrice"), { exact: true }).fill("20 000");
  await press(page, t("ads.filters.apply"));
  await expect(page.getByRole("button", { name: /Комната у парка/ })).toBeVisible();
  // The button counts the active filters: the city and the lowest price make 2.
  await expect(page.getByRole("button", { name: `${t("ads.filters.title")}, 2` })).toBeVisible();
  await expect(page.getByRole("switch", { name: t("ads.card.favorite") })).toHaveCount(1);
  await press(page, t("ads.categories.furniture"));
  // Removes the category together with the filters, which brings back an ad that the city and the
  // price had excluded.
  await press(page, t("ads.festivals.resetFilters"));
  await expect(page.getByRole("button", { name: /Сбор трав/ })).toBeVisible();
});
