import { caller } from "../world/caller";
import type { Phone } from "../world/phone";
import { server } from "../world/server";
import { advance, hour, person, t } from "../world/story";

/** Boris's channel with one post, and his video circle. Anna sees them on her phone and her tablet. */
export async function publish() {
  const [anna, boris] = [await person("Anna"), await caller("Boris")];
  const { ID } = (await boris.post("/channels", { title: "Temple", isPublic: true })).body;
  const post = (await boris.post(`/channels/${ID}/posts`, { type: "text", content: "Hi", ctaType: "none" }))
    .body;
  await boris.post(`/channels/${ID}/posts/${post.ID}/publish`);
  const { core } = server;
  const circle = { mediaUrl: "/uploads/circle.mp4", thumbnailUrl: "", city: "", matha: "", category: "" };
  const times = { createdAt: core.clock.now(), expiresAt: core.clock.now() + 100 * hour, durationSec: 5 };
  core.db.insert("video_circles", { author: boris.ID, ...circle, ...times });
  const [phone, tablet] = [anna.phone(), anna.phone("Anna's tablet")];
  await advance(3000);
  return { phone, tablet };
}

/** Each with its screen, the label of its button, and the server's table. */
export const reactions = {
  heart: ["ChannelsHub", t("portal.channelPost.like"), "post_reactions"],
  follow: ["ChannelsHub", t("portal.channelsHub.subscribe"), "channel_followers"],
  "circle's heart": ["VideoCirclesScreen", t("videoCircles.like"), "circle_likes"],
} as const;
export type Reaction = keyof typeof reactions;

export async function look(phone: Phone, reaction: Reaction) {
  await phone.open(reactions[reaction][0]);
  await advance(2000);
}

const findButton = (phone: Phone, reaction: Reaction) =>
  phone.find(({ type, props }) => type === "Pressable" && isLabel(props.accessibilityLabel, reaction));
const isLabel = (label: unknown, reaction: Reaction) =>
  String(label).startsWith(`${reactions[reaction][1]}, `);

/** Whether the phone shows Anna's reaction. Undefined if it doesn't show the post or the circle. */
export const isShown = (phone: Phone, reaction: Reaction): boolean | undefined =>
  findButton(phone, reaction)?.props["aria-selected"];

export async function toggle(phone: Phone, reaction: Reaction) {
  const label = findButton(phone, reaction)?.props.accessibilityLabel;
  if (label) await phone.press(label);
}

/** Whether the server has Anna's reaction. */
export const isStored = (reaction: Reaction): boolean =>
  server.core.db.get(`SELECT 1 FROM ${reactions[reaction][2]}`) !== undefined;
