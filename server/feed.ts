/*
 * Registers the feed route, which merges posts and circles in one query, so that order and limit
 * apply to both together. Each half of the union has a flag that switches it off, and the rows
 * share one shape whose picture column is read differently by type.
 */
import type { FastifyInstance } from "fastify";
import { isVisible } from "./channels/channelStore";
import { nameOf } from "./core/accounts";
import type { Core } from "./core/core";
import { isCircleShown } from "./media/circles";

/** The newest public content: channel posts, and video circles until they expire. */
export function feed(api: FastifyInstance, { clock, contacts, db }: Core) {
  api.get("/v2/feed", async ({ user, input, language }) => {
    // Names must match exactly. A list with neither of them gives an empty feed, not an error.
    const kinds = input.text("include", 100).split(",");
    const items = db.all<Item>(
      `SELECT 'post' AS type, channel_posts.id, author, content ->> 'content' AS text,
        content ->> 'mediaJson' AS picture, publishedAt AS at
      FROM channel_posts JOIN channels ON channels.id = channel
      WHERE ?1 AND status = 'published' AND ${isVisible("?5")}
      UNION ALL
      SELECT 'circle', id, author, '', thumbnailUrl, createdAt FROM video_circles
      WHERE ?2 AND NOT isDeleted AND expiresAt > ?3 AND ${isCircleShown("?5")}
      ORDER BY at DESC LIMIT ?4`,
      kinds.includes("posts"),
      kinds.includes("circles"),
      clock.now(),
      input.page().limit,
      user.ID,
    );
    // Posts and circles are numbered in separate tables, so the type keeps ids apart: "post-7" and
    // "circle-7". Circles are selected with an empty text and thus show their author's name.
    return {
      items: items.map(({ type, id, author, text, picture }) => ({
        id: `${type}-${id}`,
        type,
        preview: {
          text: text || nameOf(contacts.describe(user.ID, author, language) ?? {}),
          ...(type === "circle" ? { thumbnail: picture } : { image: findPhoto(picture) }),
        },
      })),
    };
  });
}

interface Item {
  type: "post" | "circle";
  id: number;
  author: number;
  text: string;
  /** The circle's thumbnail, or JSON with the post's media. */
  picture: string;
}

/** Older servers accepted any text as a post's media. */
function findPhoto(mediaJson: string): string {
  // The catch also covers JSON without images: for {"images":[]} the first entry is undefined, and
  // reading its url throws.
  try {
    return JSON.parse(mediaJson).images[0].url ?? "";
  } catch {
    return "";
  }
}
