/*
 * Drives a preacher's channel page in the browser against a running server. Before each test a new
 * preacher is created and their channel is posted through the API, so the tests begin with a
 * finished channel instead of filling in a form. The shared variables hold that preacher and the
 * channel's number, and are set again for each test. Where two people take part, each has their
 * own page, and what one does is checked on the other's.
 */
import type { Page } from "@playwright/test";
import { visit } from "../../server/testing/visitor";
import { expect, named, type Person, t, test } from "../fixtures";

const sadhu = "portal.channelDetailsSadhu";
const button = (page: Page, name: string) => page.getByRole("button", { name: named(name) });
const agree = (page: Page) => button(page, t("common.ok")).click();

let preacher: Person;
let channelId: number;
test.beforeEach(async ({ person, server }) => {
  preacher = await person({ karmicName: "Борис", spiritualName: "Бхакти дас" });
  // The session is opened in the server's core, so the channel can be posted as this preacher
  // without touching their page.
  const { accessToken } = server.core.sessions.open(preacher.user.ID, "desk");
  const channel = { title: "Вечера на крыше", description: "Каждый день в семь", isPublic: true };
  channelId = (await visit(server, accessToken).post("/channels", channel)).body.ID;
});

test("a follower joins a preacher's broadcast with one tap", async ({ person }) => {
  const anna = await person({ karmicName: "Анна" });
  const page = { channelId, source: "sadhu_sanga" };
  await preacher.open("ChannelDetails", page);
  // Playwright refuses to click a locator that matches several elements, so the first match is
  // taken.
  await button(preacher.page, t(`${sadhu}.tabs.live`))
    .first()
    .click();
  await button(preacher.page, t(`${sadhu}.live.schedule`)).click();
  await agree(preacher.page);
  await button(preacher.page, t(`${sadhu}.live.start`)).click();
  await agree(preacher.page);
  await expect(button(preacher.page, t(`${sadhu}.live.end`))).toBeVisible();

  await anna.open("ChannelDetails", page);
  // A locator is looked up again at each use, so this one serves both the refused tap and the one
  // after following.
  const watch = button(anna.page, t(`${sadhu}.hero.watchLive`));
  await watch.click();
  await expect(anna.page.getByText(t(`${sadhu}.live.followToWatch`))).toBeVisible();
  // Without following there is no way into the room, so the refusal must not offer to join.
  await expect(button(anna.page, t(`${sadhu}.live.join`))).toHaveCount(0);
  await anna.page.getByRole("switch", { name: t(`${sadhu}.follow`) }).click();
  await watch.click();
  await anna.page.waitForFunction(() => globalThis.selvara.current() === "RoomChat");
  await expect(anna.page.getByText("Вечера на крыше · Live").first()).toBeVisible();

  // This page was drawn before Anna entered, so it is refreshed before her name is expected on it.
  await button(preacher.page, t(`${sadhu}.live.refresh`)).click();
  await expect(preacher.page.getByText("Анна")).toBeVisible();
});

test("a question reaches the preacher, and shows on their page on return", async ({ person }) => {
  const { open, page } = await person({ karmicName: "Анна" });
  await open("ChannelDetails", { channelId, source: "sadhu_sanga" });
  await button(page, t(`${sadhu}.tabs.questions`))
    .first()
    .click();
  await expect(page.getByText(t(`${sadhu}.questions.empty`))).toBeVisible();
  await button(page, t(`${sadhu}.hero.question`)).click();
  await page.getByLabel(t("support.ticket.message")).fill("Где найти тишину?");
  await button(page, t("support.ticket.submit")).click();
  await expect(page.getByText(/отправлен проповеднику/)).toBeVisible();
  await agree(page);
  await button(page, t("common.back")).filter({ visible: true }).click();
  // The question was typed on another screen, so only a visible match proves that the channel page
  // shows it.
  await expect(page.getByText("Где найти тишину?").filter({ visible: true })).toBeVisible();
});

test("a stop added to a preacher's route through address search shows on the page", async ({ person }) => {
  const anna = await person({ karmicName: "Анна" });
  const { open, page } = preacher;
  const words = "portal.channelRoadmapManage";
  await open("ChannelRoadmapManage", { channelId });
  await button(page, t(`${words}.addPoint`)).click();
  await agree(page); // required field is still empty
  await page.getByLabel(t(`${words}.placeholders.title`)).fill("Зимняя школа");
  // Only the beginning of the city's name is typed; the full address comes from choosing a
  // suggestion.
  await page.getByLabel(t(`${words}.placeholders.address`)).fill("Mumb");
  await button(page, "Mumbai, India").click();
  await button(page, t(`${words}.addPoint`)).click();
  await button(page, t(`${words}.setCurrent`)).click();
  // The button disappears once the only stop is the current one, which shows that the change was
  // accepted.
  await expect(button(page, t(`${words}.setCurrent`))).toHaveCount(0);

  await anna.open("ChannelDetails", { channelId, source: "sadhu_sanga" });
  await button(anna.page, t(`${sadhu}.tabs.roadmap`)).click();
  await expect(anna.page.getByText("Зимняя школа")).toBeVisible();
  // The suggestion was chosen in English, yet the reader sees the place in Russian.
  await expect(anna.page.getByText("Мумбаи, Индия")).toBeVisible();
  // Anna doesn't own the channel, so the route is shown to her without the editing button.
  await expect(button(anna.page, t(`${sadhu}.roadmap.edit`))).toHaveCount(0);

  // A reader who opens the editor's URL is sent back, perhaps before it could be seen.
  await anna.page.evaluate(
    (id) => globalThis.selvara.open("ChannelRoadmapManage", { channelId: id }),
    channelId,
  );
  await expect(anna.page.getByText(t(`${words}.alerts.accessDeniedText`))).toBeVisible();
});
