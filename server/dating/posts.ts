import type { FastifyInstance } from "fastify";
import type { DatingPost } from "features/dating";
import lengths from "../../core/lengths.json";
import type { Core } from "../core/core";
import { type Language, say, type Text } from "../core/texts";

/** Time until a post is approved or rejected. */
const reviewTime = 60_000;

interface StoredPost {
  id: number;
  body: string;
  status: DatingPost["status"];
  reason: Text | "";
  createdAt: number;
}

/** Short posts on a dating profile. This server has no moderators, so it decides automatically. */
export function posts(api: FastifyInstance, { clock, db }: Core) {
  const planReview = ({ id, body, createdAt }: Pick<StoredPost, "id" | "body" | "createdAt">) =>
    clock.plan(createdAt + reviewTime, () => {
      const reason: StoredPost["reason"] = hasContactData(body)
        ? "Please leave out addresses and phone numbers: there is a place for them in the profile"
        : "";
      db.run(
        "UPDATE union_posts SET status = ?, reason = ? WHERE id = ? AND status = 'pending_review'",
        reason ? "rejected" : "active",
        reason,
        id,
      );
    });
  for (const post of db.all<StoredPost>("SELECT * FROM union_posts WHERE status = 'pending_review'"))
    planReview(post);

  api.post("/dating/posts", async ({ user, input }) => {
    const body = input.requiredText("body", lengths.paragraph).trim();
    return db.transact(() => {
      const createdAt = clock.now();
      const { id } = db.insert("union_posts", { user: user.ID, body, createdAt });
      planReview({ id, body, createdAt });
      return { id };
    });
  });
}

/** All posts with their status, newest first. For their author only. */
export const listPosts = ({ db }: Core, user: number, language: Language): DatingPost[] =>
  db
    .all<StoredPost>("SELECT * FROM union_posts WHERE user = ? ORDER BY id DESC", user)
    .map(({ id, body, status, reason }) => ({
      id,
      body,
      status,
      moderationReason: reason && say(language, reason),
    }));

/** A URL or a phone number. */
const hasContactData = (text: string) => /https?:|www\.|\+?\d[\d\s()-]{8,}\d/i.test(text);
