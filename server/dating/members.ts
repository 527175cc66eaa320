import type { User } from "core/session/user";
import type { DatingCandidate } from "features/dating";
import { nameOf, toUser } from "../core/accounts";
import type { Core } from "../core/core";
import type { Value } from "../core/database";
import { maySee } from "../core/people";
import { Refusal } from "../core/refusal";
import { localFirst } from "../core/words";
import { findCity } from "../outside/placeNames";
import { isPublished } from "./publication";

/**
 * SQL condition on `users`: the dating profile may be shown to ?1. The owner has enabled it, it is published, and
 * neither user has blocked the other.
 */
const areShown = `
  profile ->> 'datingEnabled'
  AND id IN (SELECT user FROM union_publications WHERE ${isPublished})
  AND id <> ?1 AND ${maySee("?1", "id")}`;

/**
 * Members matching an SQL condition on `users` whom the viewer may see; `values` begin at ?2. For adults only: minors
 * neither see profiles nor are shown.
 */
export function listShown(core: Core, viewer: User, condition = "true", ...values: Value[]): Member[] {
  const { people } = core;
  if (!people.isAdult(viewer)) return [];
  const shown = listMembers(core, `${areShown} AND ${condition}`, viewer.ID, ...values);
  return shown.filter(({ user }) => people.isAdult(user));
}

/** The cities of all members whom the viewer may see. */
export function listCities(core: Core, viewer: User): string[] {
  const cities = listShown(core, viewer).map(({ user: { city = "" } }) => findCity(city)?.name ?? city);
  return [...new Set(cities)].filter(Boolean).sort();
}

/** The error is the same for hidden and missing profiles, so it doesn't reveal which exist. */
export function findShown(core: Core, viewer: User, id: number): User {
  const [member] = listShown(core, viewer, "id = ?2", id);
  if (!member) throw new Refusal(404, "This profile is not shown any more");
  return member.user;
}

export interface Member {
  user: User;
  age: number;
  photos: string;
  posts: string;
  publishedAt: number | null;
}

/**
 * Users matching an SQL condition on `users`, with the data for their cards: first those near the viewer ?1, then the
 * newest profiles.
 */
export function listMembers({ db, people }: Core, condition: string, ...values: Value[]): Member[] {
  const rows = db.all<Omit<Member, "user" | "age"> & Parameters<typeof toUser>[0]>(
    `SELECT id, profile, publishedAt,
       (SELECT json_group_array(json_object('url', url)) FROM
         (SELECT url FROM union_photos WHERE user = users.id ORDER BY isProfile DESC, id)) AS photos,
       (SELECT json_group_array(json_object('body', body)) FROM
         (SELECT body FROM union_posts WHERE user = users.id AND status = 'active' ORDER BY id DESC)) AS posts
     FROM users LEFT JOIN union_publications ON user = id
     WHERE ${condition} ORDER BY ${localFirst("?1")}, publishedAt DESC, id`,
    ...values,
  );
  return rows.map(({ photos, posts, publishedAt, ...row }) => {
    const user = toUser(row);
    return { user, age: people.ageOf(user), photos, posts, publishedAt };
  });
}

/** The public card: no birthday, address or contact data. */
export function describeMember({ user, age, photos, posts }: Member): DatingCandidate {
  return {
    ID: user.ID,
    spiritualName: nameOf(user),
    gender: user.gender ?? "",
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
