import type { Core } from "../core/core";
import type { DemoPeople } from "../seeds/community";
import type { PersonKey } from "../seeds/people";
import type { Channels } from "./channelStore";
import type { Lives } from "./lives";
import type { Posts } from "./posts";

interface Parts {
  channels: Channels;
  lives: Lives;
  posts: Posts;
}

const day = 24 * 60;

/** What the community's channels have told so far. */
export function demoChannels(_: Core, { channels, posts }: Parts, { id, ago }: DemoPeople) {
  for (const { owner, followers, news, ...channel } of written) {
    const made = channels.add(id(owner), channel);
    for (const follower of followers) channels.follow(made, id(follower));
    for (const [index, content] of news.entries()) {
      const at = ago((news.length - index) * day);
      const post = posts.add(made, id(owner), { ...plain, content }, at);
      posts.publish(post, at);
    }
  }
}

const plain = {
  type: "text",
  content: "",
  mediaJson: "",
  ctaType: "none",
  ctaPayloadJson: "",
  deliverPersonally: false,
};

interface DemoChannel {
  owner: PersonKey;
  title: string;
  description: string;
  isPublic: boolean;
  followers: PersonKey[];
  news: string[];
}

const written: DemoChannel[] = [
  {
    owner: "sanjay",
    title: "Gita in the evening",
    description: "One verse a day, read slowly. #gita #evening",
    isPublic: true,
    followers: ["vera", "grace"],
    news: ["Today we begin with the second chapter.", "Class moves to 7 pm this week."],
  },
  {
    owner: "vera",
    title: "Кухня для своих",
    description: "Рецепты и дежурства воскресной кухни.",
    isPublic: false,
    followers: ["anna"],
    news: ["В воскресенье готовим гречневые оладьи."],
  },
];
