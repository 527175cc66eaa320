/*
 * Exercises the channel feed in a browser: liking, commenting, ordering from a post and coming
 * back to the same place. People act through the page, and where something must be stored exactly
 * once, the rows are then read from the server's database. Interference with the network is set up
 * before the click whose request it has to catch, because a request already sent would escape it.
 */
import type { Page } from "@playwright/test";
import { declineSecond, holdAnswer, loseAnswer, untilQuiet } from "../answers";
import { expect, t, test } from "../fixtures";

test.use({ scene: "community" });

/**
 * The count is part of the accessible name, so finding the button also checks the number:
 * `like(page, 9)` stops matching this post as soon as it shows 10.
 */
const like = (page: Page, count: number) =>
  page.getByRole("button", { name: `${t("portal.channelPost.like")}, ${count}`, exact: true }).first();

test("a like shows immediately and a comment is created once, although answers are lost", async ({
  person,
  server,
}) => {
  const [anna, boris] = [await person({ karmicName: "Анна" }), await person({ karmicName: "Борис" })];
  const { page } = anna;
  await anna.open("ChannelsHub");
  const answer = await holdAnswer(page, "**/reactions");
  await like(page, 9).click();
  // The answer is still held, so the 10 can't come from it. The same check after the release shows
  // that the answer neither reverts the like nor counts it again.
  await expect(like(page, 10)).toBeVisible();
  await answer.release();
  await expect(like(page, 10)).toBeVisible();

  const comments = (count: number) =>
    page
      .getByRole("button", { name: `${t("portal.channelsHub.comments.title")}, ${count}`, exact: true })
      .first();
  await comments(3).click();
  const sheet = page.getByRole("dialog", { name: t("portal.channelsHub.comments.title") });
  const field = sheet.getByPlaceholder(t("portal.channelsHub.comments.placeholder"));
  const send = sheet.getByRole("button", { name: t("portal.channelsHub.comments.send"), exact: true });
  await expect(sheet.getByText("Тогда начнём в полпятого.")).toBeVisible();
  await field.fill("Иду с барабаном");
  await loseAnswer(page, "**/comments");
  await send.click();
  await page.getByRole("button", { name: t("common.ok"), exact: true }).click();
  await expect(field).toHaveValue("Иду с барабаном");
  // The text stayed in the field, so this sends the same comment a second time. The database must
  // still hold one row with this body at the end.
  await send.click();
  await declineSecond(page);
  await field.fill("");
  await expect(sheet.getByText("Иду с барабаном")).toHaveCount(1);
  await sheet.getByRole("button", { name: t("common.close") }).click();

  await boris.open("ChannelsHub");
  await expect(like(boris.page, 10)).toBeVisible();
  const sql = "SELECT count(*) AS count FROM post_comments WHERE body = 'Иду с барабаном'";
  expect(server.core.db.get<{ count: number }>(sql)?.count).toBe(1);
});

test("a comment sent while another is still being sent is created too, and neither is duplicated", async ({
  person,
  server,
}) => {
  const { page, open } = await person();
  await open("ChannelsHub");
  let letThrough = () => {};
  const line = new Promise<void>((resolve) => (letThrough = resolve));
  // Both comments wait for the same promise, so the second is sent while the first is pending. One
  // call of `letThrough` releases them together, and later requests pass without delay.
  await page.route("**/comments", (route) => line.then(() => route.continue()));
  const title = t("portal.channelsHub.comments.title");
  const sheet = page.getByRole("dialog", { name: title });
  for (const text of ["Первый", "Второй"]) {
    await page
      .getByRole("button", { name: new RegExp(`^${title}, `) })
      .first()
      .click();
    await sheet.getByPlaceholder(t("portal.channelsHub.comments.placeholder")).fill(text);
    await sheet.getByRole("button", { name: t("portal.channelsHub.comments.send"), exact: true }).click();
    await sheet.getByRole("button", { name: t("common.close") }).click();
  }
  letThrough();
  const sql = "SELECT body FROM post_comments WHERE body IN ('Первый', 'Второй') ORDER BY id";
  const read = () => server.core.db.all<{ body: string }>(sql).map(({ body }) => body);
  await expect.poll(read).toEqual(["Первый", "Второй"]);
  // The poll ends at the first match, so a duplicate that arrives later would go unnoticed without
  // this wait and the second read.
  await untilQuiet(page);
  expect(read()).toEqual(["Первый", "Второй"]);
});

test("a post's button opens the order that its author has prepared", async ({ person }) => {
  const { open, page } = await person({ karmicName: "Анна" });
  await open("ChannelsHub");
  const order = page.getByRole("button", { name: t("portal.channelCta.order"), exact: true }).first();
  await expect(async () => {
    // The wheel scrolls what is under the pointer, so the pointer goes over the feed first.
    // Visibility is checked before scrolling, so that a post already in view isn't pushed out
    // again.
    await page.mouse.move(200, 500);
    if (!(await order.isVisible())) await page.mouse.wheel(0, 600);
    await expect(order).toBeVisible({ timeout: 300 });
  }).toPass();
  await order.click();
  await expect(page.getByText("Сибирский липовый мёд, 1 кг")).toBeVisible();
});

test("returning from a channel keeps the position in a feed of two thousand posts", async ({
  person,
  server,
}) => {
  test.slow();
  // Copies the latest post 2000 times, each with a publication time greater by `n`. "Новость 2000"
  // is thus the newest, and "Новость 1900" has 100 newer copies before it.
  server.core.db.run(
    `WITH RECURSIVE numbers (n) AS (SELECT 1 UNION ALL SELECT n + 1 FROM numbers WHERE n < 2000)
     INSERT INTO channel_posts (channel, author, content, status, publishedAt, createdAt)
     SELECT channel, author, json_set(content, '$.content', 'Новость ' || n), status, publishedAt + n, createdAt
     FROM numbers, (SELECT * FROM channel_posts ORDER BY publishedAt DESC LIMIT 1)`,
  );
  const { open, page } = await person({ karmicName: "Анна" });
  await open("ChannelsHub");
  const post = page.getByText("Новость 1900", { exact: true });
  await expect(async () => {
    await page.mouse.move(200, 500);
    if (!(await post.isVisible())) await page.mouse.wheel(0, 3000);
    await untilQuiet(page);
    await expect(post).toBeVisible({ timeout: 1 });
  }).toPass();
  await post.scrollIntoViewIfNeeded();
  const before = await post.boundingBox();
  await post.click();
  await expect(page.getByText(t("portal.channelDetailsSadhu.roles.reader"), { exact: true })).toBeVisible();
  await page.goBack();
  await expect(post).toBeVisible();
  // A precision of -1 allows a difference of less than 5 pixels: a post that was at 412 may return
  // at 416, but not at 418.
  expect((await post.boundingBox())?.y).toBeCloseTo(before?.y ?? 0, -1);
});
