/*
 * Opens a detail screen for each kind of published record in one page, makes the server refuse
 * those records, and steps back through the history to see each screen report it. A channel form
 * with unsaved text lies at the bottom of that history, and must still hold the text after an
 * attempt to save it. The way back therefore has to mirror the order in which the screens were
 * opened.
 */
import { untilQuiet } from "../answers";
import { expect, t, test } from "../fixtures";

test.use({ scene: "community" });

/** Detail screens of published records, with their tables. */
const pages = [
  ["ChannelDetails", "channelId", "channels"],
  ["YatraDetail", "yatraId", "yatras"],
  ["ShelterDetail", "shelterId", "stays"],
  ["ConnectOpportunityDetails", "opportunityId", "connect_opportunities"],
  ["ConnectCommunityDetails", "communityId", "connect_communities"],
  ["AdDetail", "adId", "ads"],
  ["ServiceDetail", "serviceId", "services"],
  ["ShopDetails", "shopId", "shops"],
  ["ProductDetails", "productId", "products"],
  ["CafeDetail", "cafeId", "cafes"],
] as const;

test("open screens show that their record is gone once the server refuses it, and a form keeps its text", async ({
  person,
  server,
}) => {
  const { page, open, user } = await person();
  const { db } = server.core;
  const closed = page.getByRole("heading", { name: /не найден|больше нет/ });
  const channelId = db.get<{ id: number }>("SELECT id FROM channels")?.id ?? 0;
  db.insert("channel_team", { channel: channelId, user: user.ID, role: "admin" });
  await open("ChannelManage", { channelId });
  const description = page.getByPlaceholder(t("portal.channelManage.placeholders.channelDescription"));
  await description.fill("Bread at five");

  for (const [route, parameter, table] of pages) {
    const id = db.get<{ id: number }>(`SELECT min(id) AS id FROM ${table}`)?.id;
    await open(route, { [parameter]: id } as never);
    await untilQuiet(page);
    // This would also pass on a screen that is still loading, hence the wait before it. It shows
    // that the heading found later is caused by the removal.
    await expect(closed).toHaveCount(0);
  }

  await open("ContactsHome");
  // Makes each other user block this one; the single bound value fills both places of ?1.
  db.run("INSERT INTO blocks (user, blocked) SELECT id, ?1 FROM users WHERE id <> ?1", user.ID);
  db.run("DELETE FROM connect_communities");
  await page.clock.setSystemTime(Date.now() + 60_000); // marks the cached data as stale
  // The first step back from ContactsHome leads to CafeDetail, the last one ends at
  // ChannelDetails, and the step after the loop reaches the form.
  for (const [route] of pages.toReversed()) {
    await page.goBack();
    await expect(closed, route).toBeVisible();
  }

  await page.goBack();
  await page.getByRole("button", { name: t("portal.channelManage.actions.saveBranding") }).click();
  await page.getByRole("alertdialog").getByRole("button").click();
  await expect(description).toHaveValue("Bread at five");
});
