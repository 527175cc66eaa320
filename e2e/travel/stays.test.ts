/*
 * Takes a stay from the host's form to a guest's review and back to editing, with two browsers
 * open at once. The host's lost response tests that a repeated submission adds no second stay. The
 * guest then uses the result, and finally the database is changed directly to give the stay data
 * that the form doesn't show. The steps build on one another and can't be reordered freely.
 */
import type { Page } from "@playwright/test";
import { declineSecond, leaveForm, loseAnswer } from "../answers";
import { expect, t, test } from "../fixtures";

/**
 * Matches that are in the page but hidden are left out, since a strict locator would fail on
 * several matches.
 */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole("button", { name, exact: true }).filter({ visible: true });
async function pickPhoto(page: Page) {
  // The listener comes before the click, or the chooser could open unnoticed.
  const chooser = page.waitForEvent("filechooser");
  await button(page, t("travel.stayForm.photo")).click();
  await (await chooser).setFiles("assets/logo_tilak.png");
}

test("a host offers a stay over a poor connection; a guest finds it, contacts the host and writes a review", async ({
  person,
  server,
}) => {
  const host = await person({ karmicName: "Анна" });
  const guest = await person({ karmicName: "Вера" });
  const own = host.page;
  const other = guest.page;

  await host.open("TravelHome");
  await own.getByRole("tab", { name: t("travel.home.stays") }).click();
  await button(own, t("travel.home.addStay")).last().click();
  await own.getByPlaceholder(t("travel.stayForm.title")).fill("Дом у озера");
  // With nothing but a title, the form must name what is missing and keep the title for the next
  // attempt.
  await button(own, t("travel.stayForm.create")).click();
  await expect(own.getByText(t("travel.stayForm.required")).first()).toBeVisible();
  await button(own, t("common.ok")).click();
  await own.getByPlaceholder(t("travel.stayForm.city")).fill("Валдай");
  await own.getByPlaceholder(t("travel.stayForm.pricePlaceholder")).fill("900 ₽");
  await own.getByPlaceholder(t("travel.stayForm.contact")).fill("+7 (900) 000-00-14");
  await own.getByRole("checkbox", { name: t("travel.amenities.kitchen") }).click();
  await pickPhoto(own);
  await loseAnswer(own, "**/api/shelter");
  // This request's response is lost. The same form is then sent again, and the count of stays
  // below must still be 1.
  await button(own, t("travel.stayForm.create")).click();
  await button(own, t("common.ok")).click();
  await button(own, t("travel.stayForm.create")).click();
  await declineSecond(own);
  await leaveForm(own);
  await button(own, /Дом у озера/).click();
  await expect(own.getByText("900 ₽").filter({ visible: true })).toBeVisible();
  expect(server.core.db.get("SELECT count(*) AS count FROM stays")).toEqual({ count: 1 });

  await guest.open("TravelHome");
  await other.getByRole("tab", { name: t("travel.home.stays") }).click();
  await button(other, /Дом у озера/).click();
  // The chat opens in a new page, so the route belongs to the context rather than to one page. The
  // empty response keeps the test off the real service.
  await other.context().route("https://api.whatsapp.com/**", (route) => route.fulfill({ body: "" }));
  const chat = other.context().waitForEvent("page");
  await button(other, "WhatsApp").click();
  // The number loses its spaces, brackets and hyphens: "+7 (900) 000-00-14" becomes
  // %2B79000000014. The end of the pattern is "Дом", the start of the title, in percent-encoded
  // UTF-8.
  await (await chat).waitForURL(/phone=%2B79000000014&text=.*%D0%94%D0%BE%D0%BC/);
  await (await chat).close();

  await button(other, t("travel.stay.writeFirst")).click();
  // nth() counts from zero, so this is the fourth radio button, which gives the 4,0 checked below.
  await other.getByRole("radio").nth(3).click();
  await button(other, t("travel.stay.publish")).click();
  await button(other, t("common.ok")).click();
  await other.getByPlaceholder(t("travel.reviews.experiencePlaceholder")).fill(" Тишина и чай ");
  await button(other, t("common.close")).last().click();
  // Neither rating nor text is entered again: the closed form must have kept both.
  await button(other, t("travel.stay.writeFirst")).click();
  // A double click must still publish one review, as the "1 отзыв" below confirms.
  await button(other, t("travel.stay.publish")).dblclick();
  await expect(other.getByText(t("travel.reviews.reviewPublished"))).toBeVisible();
  await button(other, t("common.ok")).click();
  await expect(other.getByText("Тишина и чай")).toBeVisible();
  await expect(other.getByText(/^4,0 \(1 отзыв\)/).filter({ visible: true })).toBeVisible();

  // Editing keeps data that the form doesn't show: additional photos, and a separate WhatsApp number.
  const { db } = server.core;
  // json_set() stores the list as a string, not as a JSON array, which is why photos is matched as
  // text below.
  db.run(`UPDATE stays SET offer = json_set(offer, '$.photos', '["/uploads/a.png","/uploads/b.png"]',
    '$.whatsapp', '+7 900 2')`);
  await button(own, t("common.edit")).click();
  // The new photo takes the place of the first one. The pattern therefore refuses a.png in front
  // and requires b.png to be kept after it.
  await pickPhoto(own);
  await own.getByPlaceholder(t("travel.stayForm.pricePlaceholder")).fill("1000 ₽");
  await button(own, t("travel.stayForm.save")).click();
  await button(own, t("common.ok")).click();
  await expect(own.getByText("1000 ₽").filter({ visible: true })).toBeVisible();
  const stay = db.get<{ offer: string }>("SELECT offer FROM stays");
  expect(JSON.parse(stay?.offer ?? "")).toMatchObject({
    phone: "+7 (900) 000-00-14",
    whatsapp: "+7 900 2",
    photos: expect.stringMatching(/^\["\/uploads\/(?!a\.)[\w-]+\.\w+","\/uploads\/b\.png"\]$/),
  });
});
