/*
 * Follows channels from creation to sale, and through their team, settings, photos and video
 * circles. Owners, editors and readers work in separate browser pages, while the tests prepare or
 * check some state directly in the server's database. Tests that don't cover creation get a ready
 * channel from `found`. Held requests and refused loads are arranged before the action that
 * triggers them, so the state in between can be observed reliably.
 */
import type { Page } from "@playwright/test";
import type { Core } from "../../server/core/core";
import { visit } from "../../server/testing/visitor";
import { holdAnswer } from "../answers";
import { expect, t, test } from "../fixtures";

test.use({ scene: "community" });

/**
 * Takes the last visible match, because one name can belong to several buttons: the one that opens
 * the form for a new channel and the one that submits it are both called
 * `portal.createChannel.cta`. `fill` makes no such choice, so it fails if two visible fields share
 * a label.
 */
const press = (page: Page, name: string) =>
  page.getByRole("button", { name, exact: true }).filter({ visible: true }).last().click();
const fill = (page: Page, name: string, text: string) =>
  page.getByLabel(name, { exact: true }).filter({ visible: true }).fill(text);

test("a channel is created, its first post sells, and the order is listed for the channel", async ({
  person,
  server,
}) => {
  const [anna, boris] = [
    await person({ karmicName: "Анна" }),
    await person({ karmicName: "Борис", balance: 2000 }),
  ];
  const { page } = anna;
  const { db } = server.core;
  const honey = db.get<{ id: number; shop: number }>(
    "SELECT id, shop FROM products WHERE record ->> 'name' = 'Сибирский липовый мёд, 1 кг'",
  );
  // Anna takes over the honey's shop before she opens a screen, because the order attached to her
  // post refers to this shop and product by their ids.
  db.run("UPDATE shops SET owner = ? WHERE id = ?", anna.user.ID, honey?.shop ?? 0);

  await anna.open("ChannelsHub");
  await page.getByRole("tab", { name: t("portal.channelsHub.tabs.my") }).click();
  await press(page, t("portal.createChannel.cta"));
  await fill(page, t("portal.createChannel.fields.title"), " Пасека у леса ");
  await press(page, t("portal.createChannel.cta"));
  await press(page, t("common.ok"));
  await expect(page.getByRole("heading", { name: "Пасека у леса" }).first()).toBeVisible();

  await press(page, t("portal.channelPage.newPost"));
  await fill(page, t("portal.channelPostComposer.form.postText"), "Свежий мёд");
  const upload = await holdAnswer(page, "**/media/upload");
  // Waiting for the chooser has to begin before the press that opens it, and it isn't awaited yet,
  // because the press would then never be reached.
  const chooser = page.waitForEvent("filechooser");
  const photos = (current: number) => t("portal.channelPostComposer.form.photos", { current, max: 5 });
  await press(page, `${t("common.add")}: ${photos(0)}`);
  await (await chooser).setFiles("assets/logo_tilak.png");
  const publish = page.getByRole("button", { name: t("portal.channelPostComposer.form.publishButton") });
  // With the upload held, the photo has no answer from the server yet, and publishing must be
  // impossible until it does.
  await expect(publish).toBeDisabled();
  await upload.release();
  await expect(page.getByText(photos(1))).toBeVisible();
  await expect(page.locator("img[src^='blob:']")).toBeVisible(); // shown from the local file, not downloaded
  await page.getByRole("radio", { name: t("portal.channelPostComposer.ctaTypes.order_products") }).click();
  const order = { shopId: honey?.shop, items: [{ productId: honey?.id, quantity: 1 }] };
  await fill(page, t("portal.channelPostComposer.form.ctaPayload"), JSON.stringify(order));
  // The post is saved, but publishing it fails.
  await page.route("**/publish", (route) => route.abort(), { times: 2 });
  // Two publishing requests are aborted and later ones pass, so the second press of the button can
  // succeed. In between, the text is changed, and the channel must show the new text rather than
  // the one saved first.
  await publish.click();
  await press(page, t("common.ok"));
  await fill(page, t("portal.channelPostComposer.form.postText"), "Свежий липовый мёд");
  await publish.click();
  await expect(page.getByText(t("portal.channelPostComposer.alerts.postPublished"))).toBeVisible();
  await press(page, t("common.ok"));
  await expect(page.getByText("Свежий липовый мёд")).toBeVisible();

  await press(page, t("portal.channelPage.newPost"));
  await fill(page, t("portal.channelPostComposer.form.postText"), "Гречишный мёд");
  await press(page, t("portal.channelPostComposer.form.presets.tomorrow0900"));
  // Leaving during the upload shows that it is still running, not that the text will be lost.
  let letThrough = () => {};
  // Saving the post waits for this promise, so the step back is certain to happen while the
  // request is pending. Without it, a quick answer could arrive before the page is left, and the
  // message about sending might never be seen.
  const line = new Promise<void>((resolve) => (letThrough = resolve));
  await page.route("**/posts", (route) => line.then(() => route.continue()));
  await press(page, t("portal.channelPostComposer.form.scheduleButton"));
  await page.goBack();
  await expect(page.getByText(t("app.sending.message"))).toBeVisible();
  letThrough();
  await expect(page.getByText(t("portal.channelPostComposer.alerts.postScheduled"))).toBeVisible();
  // The message about sending must disappear by itself once the request has ended, although the
  // editor was left long before.
  await expect(page.getByText(t("app.sending.message"))).toHaveCount(0);
  await press(page, t("common.ok"));
  await expect(page.getByText("Свежий липовый мёд")).toBeVisible();
  // One row is the post that was corrected and published, the other is the scheduled one. A third
  // would mean that the second attempt to publish had created a new post instead of continuing
  // with the saved one.
  expect(db.all("SELECT 1 FROM channel_posts WHERE author = ?", anna.user.ID)).toHaveLength(2);

  // Anna's channel is the latest one created, so it has the highest id.
  const channelId = db.get<{ id: number }>("SELECT max(id) AS id FROM channels")?.id ?? 0;
  await boris.open("ChannelDetails", { channelId });
  // This post is scheduled for tomorrow at nine, so a visitor must not see it yet, although its
  // author has already been told that it is scheduled.
  await expect(boris.page.getByText("Гречишный мёд")).toHaveCount(0);
  await press(boris.page, t("portal.channelCta.order"));
  await boris.page.getByRole("radio", { name: t("market.checkout.pickup") }).click();
  await boris.page.getByRole("radio", { name: "QMX" }).click();
  await fill(boris.page, t("market.checkout.name"), "Борис");
  await press(boris.page, t("market.checkout.place"));
  await expect(boris.page.getByText(t("market.placed.title"))).toBeVisible();

  // Anna's page has stayed on her channel all the while, so the order that Boris has just placed
  // is reached from there.
  await press(page, t("portal.channelPage.orders"));
  await expect(page.getByText(/^#SV-/)).toBeVisible();
});

test("an editor added by name can publish a post", async ({ person, server, control }) => {
  const [anna, boris] = [
    await person({ karmicName: "Анна" }),
    await person({ karmicName: "Борис Рощин", nickname: "boris_r" }),
  ];
  const { page } = anna;
  const channelId = found(server, anna.user.ID);
  // The refusal is set before the screen opens, so that it meets the first load. Even with status
  // 403 the screen must report a failed load that can be retried, and not claim that Anna has no
  // access.
  await control("fault", { path: `/api/channels/${channelId}`, kind: "refuse", status: 403 });
  await anna.open("ChannelTeam", { channelId });
  await expect(page.getByText(t("portal.channelTeam.alerts.loadFailed"))).toBeVisible();
  await expect(page.getByText(t("portal.channelTeam.denied"))).toHaveCount(0);
  await press(page, t("common.retry"));
  await fill(page, t("portal.channelTeam.placeholders.search"), "@boris_r");
  // Choosing the suggestion puts the nickname into the field, and adding to the team then works
  // from that value. Once Boris is a member, he must no longer be suggested.
  await page.getByRole("button", { name: /^Борис Рощин/ }).click();
  await expect(page.getByLabel(t("portal.channelTeam.placeholders.userIdOrNickname"))).toHaveValue(
    "@boris_r",
  );
  await press(page, t("portal.channelTeam.addToTeam"));
  await expect(page.getByRole("group", { name: "Борис Рощин" })).toContainText("@boris_r");
  await expect(page.getByRole("button", { name: /^Борис Рощин/ })).toHaveCount(0);

  const desk = visit(server, server.core.sessions.open(anna.user.ID, "desk").accessToken);
  // The post is created through the API in a second session of Anna's and isn't published, so
  // Boris can find it only among the drafts. Seeing it there shows that his membership gives him
  // more than a reader's view.
  await desk.post(`/channels/${channelId}/posts`, { type: "text", content: "Набережная", ctaType: "none" });
  await boris.open("ChannelDetails", { channelId });
  await press(boris.page, t("portal.channelPage.drafts.show"));
  await expect(boris.page.getByText("Набережная")).toBeVisible();
  await press(boris.page, t("portal.channelPage.newPost"));
  await fill(boris.page, t("portal.channelPostComposer.form.postText"), "Пробежка в семь");
  await press(boris.page, t("portal.channelPostComposer.form.publishButton"));
  await press(boris.page, t("common.ok"));
  await expect(boris.page.getByText("Пробежка в семь")).toBeVisible();
  // Anna opens the channel anew, so the post comes from the server and not from anything that
  // Boris's page remembers.
  await anna.open("ChannelDetails", { channelId });
  await expect(page.getByText("Пробежка в семь")).toBeVisible();
});

test("channel settings can't be overwritten before they have loaded, and showcases keep the owner's order", async ({
  person,
  server,
  control,
}) => {
  const { page, open, user } = await person({ karmicName: "Анна" });
  const channelId = found(server, user.ID);
  await control("fault", { path: `/api/channels/${channelId}`, kind: "refuse", status: 403 });
  await open("ChannelManage", { channelId });
  await expect(page.getByText(t("portal.channelManage.alerts.loadFailed"))).toBeVisible();
  // After a failed load the form has no values from the server. Saving must not be offered then,
  // or it could replace the stored description with an empty one.
  await expect(page.getByText(t("portal.channelManage.actions.saveBranding"))).toHaveCount(0);
  await press(page, t("common.retry"));
  await expect(page.getByLabel(t("portal.channelManage.placeholders.channelDescription"))).toHaveValue(
    "Каждое утро у реки",
  );

  // The showcases are created as "Книги", then "Свечи". Moving "Свечи" up once puts it first, so
  // its button for moving up becomes disabled and the stored order is reversed.
  for (const [title, ids] of [
    ["Книги", "1"],
    ["Свечи", "2, 3"],
  ] as const) {
    await fill(page, t("portal.channelManage.placeholders.showcaseTitle"), title);
    await fill(page, t("portal.channelManage.placeholders.filterProductIds"), ids);
    await press(page, t("portal.channelManage.actions.addShowcase"));
    await press(page, t("common.ok"));
  }
  await press(page, `${t("portal.channelRoadmapManage.moveUp")}: Свечи`);
  await expect(
    page.getByRole("button", { name: `${t("portal.channelRoadmapManage.moveUp")}: Свечи` }),
  ).toBeDisabled();
  const titles = () =>
    server.core.db
      .all<{ title: string }>("SELECT title FROM showcases WHERE channel = ? ORDER BY position", channelId)
      .map(({ title }) => title);
  // The database is polled because the page may show the new order before it is stored.
  await expect.poll(titles).toEqual(["Свечи", "Книги"]);

  // The form scrolls to the top, although the content above it has grown.
  await fill(page, t("portal.channelManage.placeholders.channelDescription"), "Каждое утро\n".repeat(20));
  // Twenty lines of description make the content above the form taller, so a scroll position
  // measured earlier would be wrong. The heading's `y` is relative to the viewport, and less than
  // 100 means that it has arrived near the top. The poll allows for the time that scrolling takes.
  await press(page, `${t("common.edit")}: Книги`);
  const form = page.getByRole("heading", { name: t("portal.channelManage.sections.showcases") });
  await expect.poll(async () => (await form.boundingBox())?.y).toBeLessThan(100);

  // The deletion of one showcase ends while another one is being edited.
  const deletion = await holdAnswer(page, /showcases\/\d+$/);
  await press(page, `${t("common.delete")}: Книги`);
  await press(page, t("common.delete"));
  // Waits until the deletion is really under way, so that the other showcase is opened for editing
  // between the request and its answer.
  await deletion.isHeld;
  await press(page, `${t("common.edit")}: Свечи`);
  await fill(page, t("portal.channelManage.placeholders.showcaseTitle"), "Масла");
  await deletion.release();
  await expect(page.getByRole("group", { name: "Книги" })).toHaveCount(0);
  // The form was open for "Книги" when its deletion began, but has since moved on to "Свечи". The
  // end of the deletion may clear the form only if it still belongs to the deleted showcase,
  // otherwise the typed "Масла" would be lost.
  await expect(page.getByLabel(t("portal.channelManage.placeholders.showcaseTitle"))).toHaveValue("Масла");

  // Two forms have unsaved text, but only one question is asked.
  await fill(page, t("portal.channelManage.placeholders.channelDescription"), "Каждый вечер");
  // Unsaved are the channel's description and the showcase's title. Leaving is tried both with the
  // browser's back button and with the app's own, and a single answer must settle the question
  // each time.
  await page.goBack();
  await press(page, t("app.unsaved.stay"));
  await expect(page.getByText(t("app.unsaved.title"))).toHaveCount(0);
  await press(page, t("common.back"));
  await press(page, t("app.unsaved.leave"));
  // The question could also be absent for a moment before a second one appears, so the check waits
  // until the screen has really changed.
  await page.waitForFunction(() => selvara.current() !== "ChannelManage");
  await expect(page.getByText(t("app.unsaved.title"))).toHaveCount(0);
});

test("uploaded photos stay in their post, and a failed one is named", async ({ person, server }) => {
  const { page, open, user } = await person();
  const photos = (current: number) => t("portal.channelPostComposer.form.photos", { current, max: 5 });
  await open("ChannelPostComposer", { channelId: found(server, user.ID) });
  let sent = 0;
  // Counts the uploads and refuses the second: requests 1 and 3 pass, so two of the three photos
  // remain. The message must name "icon", the second file chosen, which relies on the files being
  // sent in the order of choice.
  await page.route("**/media/upload", (route) =>
    ++sent === 2 ? route.fulfill({ status: 415, json: { error: "Это не фото" } }) : route.continue(),
  );
  const chooser = page.waitForEvent("filechooser");
  await press(page, `${t("common.add")}: ${photos(0)}`);
  await (await chooser).setFiles(["logo_tilak", "icon", "invite_bg"].map((name) => `assets/${name}.png`));
  // The pattern accepts any extension, so the test depends on the name of the file and the reason
  // for the refusal, not on the format in which it was sent.
  await expect(page.getByText(/^icon\.\w+\s+Это не фото$/)).toBeVisible();
  await press(page, t("common.ok"));
  await expect(page.getByText(photos(2))).toBeVisible();
  await open("ChannelPostComposer", { channelId: 1 });
  await expect(page.getByText(photos(0))).toBeVisible(); // another channel's post
  // Going back returns to the first channel's post, whose two photos must have survived the visit
  // to the other editor.
  await page.goBack();
  await expect(page.getByText(photos(2))).toBeVisible();
});

test("a video circle recorded from the editor is attached to the post, which can still be corrected", async ({
  person,
  server,
}) => {
  test.slow();
  const [{ page, open, user }, reader] = [
    await person({ role: "devotee", madh: "ISKCON", city: "Казань" }),
    await person({ role: "yogi" }),
  ];
  const channelId = found(server, user.ID);
  const circles = (current: number) => t("portal.channelPostComposer.form.circles", { current, max: 10 });
  // The button's name contains the number of circles already attached, so the caller has to pass
  // the current count. The function returns once the recording screen is open, and what follows
  // can rely on that.
  const goRecording = async (current: number) => {
    await press(page, `${t("portal.channelPostComposer.form.choose")}: ${circles(current)}`);
    await press(page, t("portal.channelPostComposer.sheet.createCircle"));
    await page.waitForFunction(() => selvara.current() === "VideoCirclesScreen");
  };
  await open("ChannelDetails", { channelId });
  await press(page, t("portal.channelPage.newPost"));
  await fill(page, t("portal.channelPostComposer.form.postText"), "Сад с утра");
  await goRecording(0);
  const chooser = page.waitForEvent("filechooser");
  await press(page, t("chat.customImage"));
  await (await chooser).setFiles("server/seeds/pictures/circle-garden.mp4");
  await page.getByRole("radio", { name: t("videoCircles.categories.nature") }).click();
  let letThrough = () => {};
  const line = new Promise<void>((resolve) => (letThrough = resolve));
  await page.route("**/video-circles/upload", (route) => line.then(() => route.continue()));
  await press(page, t("videoCircles.publishBtn"));
  await page.goBack();
  // The count is still 0 because the upload is waiting. When it is let through, the circle must
  // reach the editor although the screen that started the upload has been left.
  await expect(page.getByText(circles(0))).toBeVisible();
  letThrough();
  await expect(page.getByText(circles(1))).toBeVisible();
  await press(page, t("portal.channelPostComposer.form.publishButton"));
  await press(page, t("common.ok"));

  // The locator must match exactly one element, which works because the new channel has a single
  // post.
  await page.getByTestId(/^post-menu-/).click();
  await press(page, t("common.edit"));
  await expect(page.getByText(circles(1))).toBeVisible();
  await fill(page, t("portal.channelPostComposer.form.postText"), "Сад на рассвете");
  // Leaving with a changed text raises the question about unsaved changes. After staying, the edit
  // must still be there to be saved.
  await page.goBack();
  await press(page, t("app.unsaved.stay"));
  await press(page, t("portal.channelPostComposer.form.saveChangesButton"));
  await press(page, t("common.ok"));
  await expect(page.getByText("Сад на рассвете")).toBeVisible();
  await expect(page.getByText(t("portal.channelPage.circles.empty"))).toHaveCount(0);

  // Another person with a different role opens the channel's circles, so the circle must have been
  // published for readers and not just attached in the author's editor.
  await reader.open("VideoCirclesScreen", { channelId });
  const play = reader.page.getByRole("button", { name: new RegExp(`^${t("videoCircles.play")}`) });
  await expect(play.first()).toBeVisible();
});

/**
 * Inserts a channel and returns its id, skipping the creation form. The settings test expects
 * exactly this description after loading. As a `const` at the end of the module it has no value
 * until the module has been evaluated, which is enough because the tests call it later, when they
 * run.
 */
const found = ({ core: { db } }: { core: Core }, owner: number) =>
  db.run(
    `INSERT INTO channels (owner, title, description, slug, isPublic, updatedAt)
     VALUES (?, 'Бегом по утрам', 'Каждое утро у реки', 'running', 1, 0)`,
    owner,
  ).id;
