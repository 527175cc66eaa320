/*
 * Seeds the channel part of the demo community, one entry of demoNews after another. The channel
 * itself comes first, since its id goes into everything that follows, down to the broadcast.
 * Followers, posts and broadcasts go through their stores, while team, showcases, profiles and
 * journeys are inserted directly. Buttons and showcases look up products and services by name, so
 * those have to be stored before demoChannels runs.
 */
import type { Core } from "../core/core";
import { addDays } from "../core/days";
import { Zone } from "../core/zone";
import type { DemoPeople } from "../seeds/community";
import { type PersonKey, people } from "../seeds/people";
import type { Channels } from "./channelStore";
import { type DemoChannel, type DemoPost, demoNews } from "./demoNews";
import type { Lives } from "./lives";
import type { Content, Posts } from "./posts";

interface Parts {
  channels: Channels;
  lives: Lives;
  posts: Posts;
}

/**
 * Minutes, the unit that ago counts in: a post with hours 26 is dated ago(1560).
 */
const hour = 60;

/** The demo community's channels with their posts, and the preachers' journeys. */
export function demoChannels(core: Core, parts: Parts, demo: DemoPeople) {
  const { channels } = parts;
  for (const news of demoNews) {
    const channel = channels.add(demo.id(news.owner), news);
    channels.update(channel, { coverUrl: picture(`${news.cover}-cover`) });
    for (const follower of news.followers) channels.follow(channel, demo.id(follower));
    for (const [member, role] of Object.entries(news.team ?? {}))
      core.db.insert("channel_team", { channel, user: demo.id(member as PersonKey), role });
    // Oldest first, so that ids follow the dates.
    const age = ({ hours = 0 }: DemoPost) => hours;
    for (const post of news.posts.toSorted((one, other) => age(other) - age(one)))
      write(core, parts, demo, channel, news.owner, post);
    openWindows(core, channel, news);
    showPreacher(core, parts, demo, channel, news);
  }
}

const picture = (name: string) => `/uploads/channel-${name}.png`;

function write(
  core: Core,
  { posts }: Parts,
  { id, ago }: DemoPeople,
  channel: number,
  author: PersonKey,
  { text, hours, pictures = [], hearts = 0, views = 0, comments = [], isPinned, ...offer }: DemoPost,
) {
  const images = pictures.map((name) => ({
    url: picture(name),
    width: 480,
    height: 600,
    mimeType: "image/png",
  }));
  const at = ago((hours ?? 0) * hour);
  const content: Content = {
    type: images.length > 0 ? "media" : "text",
    content: text,
    mediaJson: images.length > 0 ? JSON.stringify({ images }) : "",
    ...offerIn(core, offer),
    deliverPersonally: false,
  };
  const post = posts.add(channel, id(author), content, at);
  // Drafts stop here: they are added but not published, and any views, hearts or comments given
  // for one are ignored.
  if (hours === undefined) return;
  posts.publish(post, at);
  core.db.run(
    "UPDATE channel_posts SET views = ?, isPinned = ? WHERE id = ?",
    views,
    Boolean(isPinned),
    post,
  );
  const readers = people.filter(({ key }) => key !== author);
  // The test for zero is needed because slice(-0) equals slice(0) and would return every reader.
  // Otherwise the last people of the list react, one heart each.
  if (hearts > 0) for (const { key } of readers.slice(-hearts)) posts.react(post, id(key), "\u2764\uFE0F");
  // Comments are spread evenly between publication and now, in array order. Three comments on a
  // post that is 7.8 minutes old come 1.95, 3.9 and 5.85 minutes after it.
  for (const [index, [reader, words]] of comments.entries())
    posts.comment(
      post,
      id(reader),
      words,
      at + ((index + 1) * (core.clock.now() - at)) / (comments.length + 1),
    );
}

/** The button below a post, if its product or service exists. */
type Button = Pick<Content, "ctaType" | "ctaPayloadJson">;

/**
 * An order wins over a booking. A name that finds no product falls through to the booking, and
 * without a service either, the post is stored with no button.
 */
function offerIn(core: Core, { order, book }: Pick<DemoPost, "order" | "book">): Button {
  const write = (ctaType: Button["ctaType"], payload: object) => ({
    ctaType,
    ctaPayloadJson: JSON.stringify(payload),
  });
  const [name, quantity] = order ?? [];
  const product = name && findProduct(core, name);
  if (product)
    return write("order_products", { shopId: product.shop, items: [{ productId: product.id, quantity }] });
  const serviceId = book && findService(core, book);
  return serviceId ? write("book_service", { serviceId }) : { ctaType: "none", ctaPayloadJson: "" };
}

const findProduct = ({ db }: Core, name: string) =>
  db.get<{ id: number; shop: number }>("SELECT id, shop FROM products WHERE record ->> 'name' = ?", name);

const findService = ({ db }: Core, title: string) =>
  db.get<{ id: number }>("SELECT id FROM services WHERE offer ->> 'title' = ?", title)?.id;

function openWindows(core: Core, channel: number, { showcases = [] }: DemoChannel) {
  for (const [position, { title, kind, category, products, services }] of showcases.entries()) {
    const filter = {
      category,
      productIds: products?.map((name) => findProduct(core, name)?.id),
      serviceIds: services?.map((title) => findService(core, title)),
    };
    core.db.insert("showcases", {
      channel,
      title,
      kind,
      filterJson: JSON.stringify(filter),
      position,
      isActive: 1,
    });
  }
}

function showPreacher(
  { clock, db, settings }: Core,
  { channels, lives }: Parts,
  { ago }: DemoPeople,
  channel: number,
  { preacher, route = [], live }: DemoChannel,
) {
  if (preacher) {
    const events = preacher.events.map((event, index) => ({ id: index + 1, ...event, position: index }));
    db.insert("preacher_profiles", { channel, profile: JSON.stringify({ ...preacher, events }) });
  }
  const today = new Zone(settings.timeZone).day(clock.now());
  for (const [position, { status, days, time, ...point }] of route.entries()) {
    // The day is counted from today in the configured time zone, but the time is read in the
    // stop's own zone: 14:00 in London means 14:00 there.
    const eventAt = clock.stamp(new Zone(point.timezone).read(`${addDays(today, days)}T${time}`));
    db.insert("roadmap_points", {
      channel,
      status,
      position,
      point: JSON.stringify({ city: "", address: "", note: "", ...point, eventAt }),
    });
  }
  if (!live) return;
  // inHours has to come out, because lives.open spreads the rest into a row of lives, which has no
  // such column.
  const { inHours, ...broadcast } = live;
  // ago takes the past as positive, hence the sign: 28 hours ahead gives ago(-1680), and a
  // broadcast without inHours gives ago(18), 18 minutes back.
  const scheduledAt = ago(-(inHours ?? -0.3) * hour);
  const stored = channels.find(channel);
  const opened = lives.open(stored, { ...broadcast, scheduledAt, author: stored.owner });
  if (inHours === undefined) lives.move(opened, "live");
}
