import { findWrongMoney } from "../../e2e/money";
import { changeOwner } from "../sessions/signing";
import type { Action, Area } from "../world/days";
import type { Phone } from "../world/phone";
import { callAs, server } from "../world/server";
import { advance, hour, minute, person, t } from "../world/story";
import { compareWithNew, pressAnything, rest, visit } from "../world/visits";

interface Post {
  text: string;
  /** Number of photos at each attempt to publish it. */
  photos: number[];
}

interface Circle {
  /** Typed as its city. */
  name: string;
  owner?: number;
  phone: Phone;
  /** Whether its sheet was closed. */
  isCancelled: boolean;
}

/** Anna and Boris write posts for one channel, and publish video circles, on three devices. */
async function begin() {
  const profile = { balance: 500, city: "Moscow", madh: "Vaisnava", role: "devotee" };
  const [anna, boris] = [await person("Anna", profile), await person("Boris", profile)];
  const channel = (await callAs(anna.id, "POST", "/channels", { title: "Kirtan", isPublic: true })).body;
  const channelId: number = channel.ID;
  await callAs(anna.id, "POST", `/channels/${channelId}/members`, { userId: boris.id, role: "editor" });
  const boost = { code: "premium_boost", priceQmx: 20, durationMinutes: 10, isActive: 1 };
  server.core.db.insert("video_tariffs", { ...boost, updatedAt: Date.now() });
  const phones = [anna.phone(), anna.phone("Anna's tablet"), boris.phone()];
  const circles: Circle[] = [];
  for (const phone of phones) noteCancelled(phone, circles);
  await advance(3000);
  return { phones, people: [anna, boris], channelId, posts: [] as Post[], circles, boosts: 0 };
}
type Day = Awaited<ReturnType<typeof begin>>;

/** Closing the sheet of a circle that couldn't be published deletes it. */
function noteCancelled(phone: Phone, circles: Circle[]) {
  const press = phone.press.bind(phone);
  phone.press = async (name) => {
    if ([t("common.close"), t("common.cancel"), t("app.unsaved.leave")].includes(name))
      for (const circle of circles) circle.isCancelled ||= phone.values.includes(circle.name);
    await press(name);
  };
}

const publishCircle: Action<Day> = async ({ circles }, phone, pick) => {
  const publish = t("videoCircles.publishBtn");
  const name = `Circle ${circles.length}`;
  await visit(phone, pick, "VideoCirclesScreen");
  const isNew = !phone.shows(publish); // otherwise one is back after a failed attempt
  if (isNew) {
    phone.choose(`${name}.mp4`);
    await phone.tap(t("videoCircles.publishTitle"));
    await phone.tap(t("chat.customImage"));
    await advance(100);
    if (!phone.hasField(t("videoCircles.cityPlaceholder"))) return;
    await phone.write(t("videoCircles.cityPlaceholder"), name);
    await phone.tap(t("videoCircles.categories.kirtan"));
  }
  if (!phone.buttons.includes(publish)) return;
  if (isNew) circles.push({ name, owner: phone.owner, phone, isCancelled: false });
  await phone.press(publish);
};

const writePost: Action<Day> = async ({ channelId, posts }, phone, pick) => {
  await visit(phone, pick, "ChannelPostComposer", { channelId });
  const [field, publish] = [
    t("portal.channelPostComposer.form.postText"),
    t("portal.channelPostComposer.form.publishButton"),
  ];
  if (!phone.hasField(field)) return;
  const post: Post = { text: `Post ${posts.length}.`, photos: [] };
  posts.push(post);
  await phone.write(field, post.text);
  for (const place of pick([[], [1], [1, 2], [1, 2, 3]])) {
    phone.choose(`${post.text} ${place}.gif`);
    await phone.tap(`${t("common.add")}: `);
    await advance(pick([10, 700, 4000]));
  }
  for (const _ of pick([[1], [1, 2]])) {
    const remove = t("app.photo.remove", { number: "" });
    post.photos.push(phone.buttons.filter((name) => name.startsWith(remove)).length);
    await phone.tap(publish);
    await advance(pick([10, 3000, 20_000]));
    await phone.tap(t("common.ok"));
  }
};

export const uploads: Area<Day> = {
  begin,
  actions: {
    "publishes a circle": [16, publishCircle],
    "writes a post with photos": [16, writePost],
    "looks at circles": [
      5,
      (_, phone, pick) => visit(phone, pick, pick(["VideoCirclesScreen", "MyVideoCirclesScreen"])),
    ],
    "promotes a circle": [
      6,
      async (day, phone, pick) => {
        await visit(phone, pick, "VideoCirclesScreen");
        if (await phone.tap(t("videoCircles.premiumBoost"), pick))
          if (await phone.tap(t("wallet.payment.pay"))) day.boosts++;
      },
    ],
    "shows a circle for another hour": [
      3,
      async (_, phone, pick) => {
        await visit(phone, pick, "MyVideoCirclesScreen");
        await phone.tap(t("videoCircles.republish"), pick);
      },
    ],
    "responses get lost": [
      3,
      (_, phone, pick) => {
        const stop = phone.loseAnswers(pick([/POST .*upload/, /POST .*posts$/, /publish/, /POST/]));
        setTimeout(stop, pick([10_000, minute]));
      },
    ],
    "presses any button": [
      10,
      (_, phone, pick) => pressAnything(phone, pick, /publish|draft|schedule|leave|remove|cancel|close/i),
    ],
    "somebody else signs in": [2, ({ people }, phone, pick) => changeOwner(phone, people, pick)],
    "time passes": [2, ({ phones }, _, pick) => rest(phones, pick([minute, 10 * minute, hour]))],
  },
  rules: {
    "each post is stored at most once, with its photos": async ({ posts }) => {
      const sql =
        "SELECT content ->> 'mediaJson' AS media FROM channel_posts WHERE content ->> 'content' = ?";
      for (const { text, photos } of posts) {
        const stored = server.core.db.all<{ media: string }>(sql, text);
        const counts = stored.map(({ media }) => media.match(/"url"/g)?.length ?? 0);
        expect([text, counts]).toEqual([text, photos.filter((count) => count === counts[0]).slice(0, 1)]);
      }
    },
    "each circle is published once, or waits on its device": async ({ circles }) => {
      const sql = "SELECT id FROM video_circles WHERE city = ? AND author = ?";
      for (const { name, owner, phone, isCancelled } of circles) {
        const published = server.core.db.all(sql, name, owner).length;
        // If the response was lost, it still waits.
        const isWaiting = phone.store.get(`unsent_circles@${owner}`)?.includes(name);
        expect([name, published || (isWaiting || isCancelled ? 1 : 0)]).toEqual([name, 1]);
      }
    },
    "each promotion is paid once": async ({ boosts }) => {
      expect(findWrongMoney(server.core)).toEqual({ wallets: [], deeds: [] });
      const paid = server.core.db.all("SELECT deed FROM wallet_entries WHERE kind = 'debit'");
      expect(paid.length).toBeLessThanOrEqual(boosts);
    },
    "phones keep only the files that wait to be sent": async ({ phones }) => {
      for (const { name, store, files } of phones) {
        const waiting = [...store].flatMap(([key, value]) => (key.includes("unsent") ? value : [])).join();
        const kept = [...files.keys()].filter((file) => file.includes("personal/"));
        const left = kept.filter((file) => !waiting.includes(file.split("/").at(-1) ?? ""));
        expect([name, ...left]).toEqual([name]);
      }
    },
    "each device shows what a new one shows": ({ phones, people, channelId }) =>
      compareWithNew(phones, people, () => [["MyVideoCirclesScreen"], ["ChannelDetails", { channelId }]]),
  },
};
