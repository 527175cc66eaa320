import type { User } from "core/session/user";
import type { DatingCandidate } from "features/dating";
import { nameOf, toUser } from "../core/accounts";
import type { Core } from "../core/core";
import type { Value } from "../core/database";
import { Refusal } from "../core/refusal";
import { canBeFound } from "../friends";

/**
 * An SQL condition on `users`: whose union profile may be shown to the person ?1. They want it themselves, it went through
 * its publication, and neither of the two has blocked the other.
 */
export const areShown = `
  profile ->> 'datingEnabled'
  AND id IN (SELECT user FROM union_publications WHERE status = 'published')
  AND id <> ?1 AND ${canBeFound}`;

/** Somebody whose profile this person may see. Nobody learns whether there is another one. */
export function findShown({ db }: Core, viewer: number, id: number): User {
  const row = db.get<{ id: number; profile: string }>(
    `SELECT id, profile FROM users WHERE id = ?2 AND ${areShown}`,
    viewer,
    id,
  );
  if (!row) throw new Refusal(404, "This profile is not shown any more");
  return toUser(row);
}

export interface Member {
  user: User;
  age: number;
  photos: string;
  posts: string;
  publishedAt: number | null;
}

/** The people for whom an SQL condition on `users` holds, the newest profiles first, with what their cards need. */
export function listMembers({ clock, db }: Core, condition: string, ...values: Value[]): Member[] {
  const rows = db.all<Omit<Member, "user" | "age"> & Parameters<typeof toUser>[0]>(
    `SELECT id, profile, publishedAt,
       (SELECT json_group_array(json_object('url', url)) FROM
         (SELECT url FROM union_photos WHERE user = users.id ORDER BY isProfile DESC, id)) AS photos,
       (SELECT json_group_array(json_object('body', body)) FROM
         (SELECT body FROM union_posts WHERE user = users.id AND status = 'active' ORDER BY id DESC)) AS posts
     FROM users LEFT JOIN union_publications ON user = id
     WHERE ${condition} ORDER BY publishedAt DESC, id`,
    ...values,
  );
  return rows.map(({ photos, posts, publishedAt, ...row }) => {
    const user = toUser(row);
    return { user, age: ageOf(user, clock.now()), photos, posts, publishedAt };
  });
}

/** What a card tells: no birthday, no address, no way to reach the person outside. */
export function describeMember({ user, age, photos, posts }: Member): DatingCandidate {
  return {
    ID: user.ID,
    spiritualName: nameOf(user),
    age,
    city: user.city ?? "",
    madh: user.madh ?? "",
    bio: user.bio ?? "",
    industry: user.industry ?? "",
    lookingForBusiness: user.lookingForBusiness ?? "",
    childrenIntent: user.childrenIntent ?? "",
    elementalPrimary: user.elementalPrimary ?? "",
    loveLanguages: split(user.loveLanguages),
    datingPosts: JSON.parse(posts),
    photos: JSON.parse(photos),
    avatarUrl: user.avatarUrl ?? "",
  };
}

export const split = (texts = "") =>
  texts
    .split(",")
    .map((text) => text.trim())
    .filter(Boolean);

/** In whole years, 0 where nobody told the birthday. */
export function ageOf({ dob }: User, now: number): number {
  if (!dob) return 0;
  const today = new Date(now).toISOString();
  const years = Number(today.slice(0, 4)) - Number(dob.slice(0, 4));
  return Math.max(0, today.slice(5, 10) < dob.slice(5, 10) ? years - 1 : years);
}
