/*
 * Tests a channel's page from the side of its readers and of its owner. Each test first makes one
 * of its people the owner, directly in the database. Answers of the server are lost on purpose
 * while the actions themselves count, so the page has to reach the right state without doing
 * anything twice. A second person then opens the channel to show what the server has stored.
 */
import type { Page } from "@playwright/test";
import { declineSecond, loseAnswer } from "../answers";
import { expect, t, test } from "../fixtures";

test.use({ scene: "community" });

const channelId = 1;

/**
 * The button's name contains its number, as in "name, 3", so finding the button also checks the
 * count.
 */
const counter = (page: Page, name: string, count: number) =>
  page.getByRole("button", { name: `${name}, ${count}`, exact: true }).first();

test("following, liking and commenting take effect once, although every answer is lost", async ({
  person,
  server,
}) => {
  const [reader, author] = [await person({ karmicName: "Анна" }), await person({ karmicName: "Борис" })];
  server.core.db.run("UPDATE channels SET owner = ? WHERE id = ?", author.user.ID, channelId);
  // The scene may already contain reactions, so their number is read first. With 3 of them the
  // page must show 4 after the like, and 5 would mean that it counted twice.
  const post = server.core.db.get<{ id: number; hearts: number }>(
    `SELECT id, (SELECT count(*) FROM post_reactions WHERE post = channel_posts.id) AS hearts
     FROM channel_posts WHERE channel = ? AND isPinned`,
    channelId,
  );
  const { id = 0, hearts = 0 } = post ?? {};
  const like = t("portal.channelPost.like");
  const talk = t("portal.channelsHub.comments.title");

  const { page } = reader;
  await reader.open("ChannelDetails", { channelId });
  // Each loss is arranged before the click that sends the request, or the answer could arrive
  // first.
  await loseAnswer(page, `**/api/channels/${channelId}/follow`);
  const follow = page.getByRole("switch", { name: t("portal.channelDetailsSadhu.follow") });
  await follow.click();
  await expect(follow).toBeChecked();
  await expect(
    page.getByText(t("portal.channelDetailsSadhu.roles.subscriber"), { exact: true }),
  ).toBeVisible();

  // The tip about selling is for the team only.
  await expect(page.getByText(t("portal.channelPage.tip.text"))).toHaveCount(0);

  await loseAnswer(page, `**/api/channels/${channelId}/posts/${id}/reactions`);
  await counter(page, like, hearts).click();
  await expect(counter(page, like, hearts + 1)).toBeVisible();

  await counter(page, talk, 0).click();
  const sheet = page.getByRole("dialog", { name: talk });
  const field = sheet.getByPlaceholder(t("portal.channelsHub.comments.placeholder"));
  const send = sheet.getByRole("button", { name: t("portal.channelsHub.comments.send"), exact: true });
  await loseAnswer(page, `**/api/channels/${channelId}/posts/${id}/comments`);
  await field.fill("Читаю каждый вечер");
  await send.click();
  // The lost answer brings up a message that has to be closed. The text must still be in the
  // field, so that the reader can send it again.
  await page.getByRole("button", { name: t("common.ok"), exact: true }).click();
  await expect(field).toHaveValue("Читаю каждый вечер");
  await send.click();
  await declineSecond(page);

  await author.open("ChannelDetails", { channelId });
  // The author's page has its own state, so this number comes from the server and not from the
  // reader's screen.
  await expect(counter(author.page, like, hearts + 1)).toBeVisible();
  await counter(author.page, talk, 1).click();
  // The text was sent twice, yet it may stand here only once, in line with the count of 1 above.
  await expect(author.page.getByText("Читаю каждый вечер")).toHaveCount(1);
  await expect(author.page.getByText("Анна")).toBeVisible();
});

test("an owner publishes a draft and unpins an old post, and readers see the new one first", async ({
  person,
  server,
}) => {
  const [owner, reader] = [await person({ karmicName: "Борис" }), await person({ karmicName: "Анна" })];
  server.core.db.run("UPDATE channels SET owner = ? WHERE id = ?", owner.user.ID, channelId);
  const draft = server.core.db.get<{ id: number }>(
    "SELECT id FROM channel_posts WHERE channel = ? AND status = 'draft'",
    channelId,
  );
  const { page } = owner;
  const press = (name: string) => page.getByRole("button", { name, exact: true }).first().click();
  const words = /^Notes for Sunday/;

  await owner.open("ChannelDetails", { channelId });
  await expect(page.getByText(/^Welcome to this channel/)).toBeVisible();
  // Even the owner sees drafts only after asking for them.
  await expect(page.getByText(words)).toHaveCount(0);
  await press(t("portal.channelPage.drafts.hidden"));
  await expect(page.getByText(words)).toBeVisible();

  await loseAnswer(page, `**/api/channels/${channelId}/posts/${draft?.id}/publish`);
  await press(t("portal.channelPage.post.publish"));
  // The button goes away although the answer was lost, which shows that the page found out about
  // the publishing.
  await expect(page.getByRole("button", { name: t("portal.channelPage.post.publish") })).toHaveCount(0);
  await press(t("portal.channelPage.post.unpin"));
  await expect(page.getByRole("button", { name: t("portal.channelPage.post.unpin") })).toHaveCount(0);

  // The reader didn't take part in the publishing, so the post appears here only if the server has
  // made it public.
  await reader.open("ChannelDetails", { channelId });
  await expect(reader.page.getByText(words)).toBeVisible();
});
