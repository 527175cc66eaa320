/*
 * Follows a channel from its founding to its first sale: Anna publishes a post with an order
 * button, schedules another, and Boris orders through the first. The test starts from a prepared
 * scene and gives Anna the shop of a product in it, so that the order comes to her. Each stage
 * needs the one before it, since the post refers to that product and the order is made from the
 * post.
 */
import type { Page } from "@playwright/test";
import { expect, t, test } from "./fixtures";

test.use({ scene: "community" });

/**
 * The last match is taken because the button that opens the form for a channel has the same name
 * as the one that submits it.
 */
const press = (page: Page, name: string) =>
  page.getByRole("button", { name, exact: true }).filter({ visible: true }).last().click();
const fill = (page: Page, name: string, text: string) =>
  page.getByLabel(name, { exact: true }).filter({ visible: true }).fill(text);

test("a channel is founded, its first post sells, and the order is found at the channel", async ({
  person,
  server,
  control,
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
  // The order is to appear at Anna's channel, so the shop that sells the honey has to be hers.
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
  // The upload takes 1.5 seconds longer, which leaves time to see that publishing is disabled
  // until the photo has arrived.
  await control("fault", { path: "/media/upload", kind: "delay", delay: 1500 });
  const chooser = page.waitForEvent("filechooser");
  // The counter is part of the add button's name, so it gives the button at 0 and shows the
  // finished upload at 1.
  const photos = (current: number) => t("portal.channelPostComposer.form.photos", { current, max: 5 });
  await press(page, `${t("common.add")}: ${photos(0)}`);
  await (await chooser).setFiles("assets/logo_tilak.png");
  const publish = page.getByRole("button", { name: t("portal.channelPostComposer.form.publishButton") });
  await expect(publish).toBeDisabled();
  await expect(page.getByText(photos(1))).toBeVisible();
  await page.getByRole("radio", { name: t("portal.channelPostComposer.ctaTypes.order_products") }).click();
  // The button's content is entered as JSON, with the shop and the product looked up above.
  const order = { shopId: honey?.shop, items: [{ productId: honey?.id, quantity: 1 }] };
  await fill(page, t("portal.channelPostComposer.form.ctaPayload"), JSON.stringify(order));
  // It is stored, but doesn't come out at once.
  await page.route("**/publish", (route) => route.abort(), { times: 1 });
  await publish.click();
  await press(page, t("common.ok"));
  // The text is changed after the failed attempt, so publishing again has to update the stored
  // post before bringing it out.
  await fill(page, t("portal.channelPostComposer.form.postText"), "Свежий липовый мёд");
  await publish.click();
  await expect(page.getByText(t("portal.channelPostComposer.alerts.postPublished"))).toBeVisible();
  await press(page, t("common.ok"));
  await expect(page.getByText("Свежий липовый мёд")).toBeVisible();

  await press(page, t("portal.channelPage.newPost"));
  await fill(page, t("portal.channelPostComposer.form.postText"), "Гречишный мёд");
  await press(page, t("portal.channelPostComposer.form.presets.tomorrow0900"));
  await press(page, t("portal.channelPostComposer.form.scheduleButton"));
  await press(page, t("common.ok"));
  await expect(page.getByText("Свежий липовый мёд")).toBeVisible();
  // The published and the scheduled post make two. A third would mean that the repeated attempt
  // had stored the first one again.
  expect(db.all("SELECT 1 FROM channel_posts WHERE author = ?", anna.user.ID)).toHaveLength(2);

  // The channel founded above is the newest, so it has the highest number.
  const channelId = db.get<{ id: number }>("SELECT max(id) AS id FROM channels")?.id ?? 0;
  await boris.open("ChannelDetails", { channelId });
  // The scheduled post is stored, but Boris mustn't see it before its time.
  await expect(boris.page.getByText("Гречишный мёд")).toHaveCount(0);
  await press(boris.page, t("portal.channelCta.order"));
  await boris.page.getByRole("radio", { name: t("market.checkout.pickup") }).click();
  await boris.page.getByRole("radio", { name: "QMX" }).click();
  await fill(boris.page, t("market.checkout.name"), "Борис");
  await press(boris.page, t("market.checkout.place"));
  await expect(boris.page.getByText(t("market.placed.title"))).toBeVisible();

  // Anna's page is still at her channel, where the order Boris has just placed must be listed.
  await press(page, t("portal.channelPage.orders"));
  await expect(page.getByText(/^#SV-/)).toBeVisible();
});
