import { nameOf, toUser } from "../core/accounts";
import type { Core } from "../core/core";
import type { Passage } from "../core/knowledge";
import { areShown } from "../dating/members";

/** The people whom the union section would show to the reader, as they describe themselves. */
export function members({ db }: Core, reader: number): Passage[] {
  const rows = db.all<Parameters<typeof toUser>[0]>(
    `SELECT id, profile FROM users WHERE ${areShown}`,
    reader,
  );
  return rows.map(toUser).map(({ ID, bio, interests, lookingFor, city, ...names }) => ({
    id: ID,
    kind: "profile",
    title: nameOf(names),
    text: [bio, interests, lookingFor, city].filter(Boolean).join("\n"),
    url: `/dating/profile/${ID}`,
  }));
}
