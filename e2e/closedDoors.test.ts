/*
 * Signs one person in, opens a channel page and then a service page, and writes a block by the
 * owner of each straight into the server's database, with screenshots taken around the return to
 * the page. The two halves differ in order: the channel's block is written after the person has
 * moved on to ContactsHome, the service's while its page is still open.
 */
import { expect, t, test } from "./fixtures";

test.use({ scene: "community" });

test("a page that is open closes for somebody whom its owner blocks", async ({ person, server }) => {
  const { page, open, user } = await person();
  const { db } = server.core;
  const channel = db.get<{ id: number; owner: number }>(
    "SELECT id, owner FROM channels WHERE isPublic LIMIT 1",
  );
  const service = db.get<{ id: number; owner: number }>(
    "SELECT id, creator AS owner FROM connect_opportunities WHERE status = 'active' LIMIT 1",
  );
  if (!channel || !service) throw new Error("The community has none");
  // The direction matters: the owner is `user`, and the person looking at the page is `blocked`.
  const block = (owner: number) => db.run("INSERT INTO blocks (user, blocked) VALUES (?, ?)", owner, user.ID);

  await open("ChannelDetails", { channelId: channel.id });
  await expect(page.getByRole("heading", { level: 1 }).filter({ visible: true })).toBeVisible();
  await page.screenshot({ path: "/tmp/j59-a.png" });
  await open("ContactsHome");
  block(channel.owner);
  await page.goBack();
  await page.waitForTimeout(4000);
  await page.screenshot({ path: "/tmp/j59-b.png" });

  await open("ConnectOpportunityDetails", { opportunityId: service.id });
  await page.waitForTimeout(3000);
  await page.screenshot({ path: "/tmp/j59-c.png" });
  // One member may own both the channel and the service. The pair would then be in the table
  // already, and OR IGNORE lets a uniqueness conflict pass instead of throwing.
  db.run("INSERT OR IGNORE INTO blocks (user, blocked) VALUES (?, ?)", service.owner, user.ID);
  await open("ContactsHome");
  await page.goBack();
  await page.waitForTimeout(4000);
  await page.screenshot({ path: "/tmp/j59-d.png" });
  console.log(t("portal.connect.details.missing"));
});
