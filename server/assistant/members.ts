import type { User } from "core/session/user";
import { nameOf } from "../core/accounts";
import type { Core } from "../core/core";
import type { Passage } from "../core/knowledge";
import { listShown } from "../dating/members";

/** The people whom the union section would show to the reader, as they describe themselves. */
export const members = (core: Core, reader: User): Passage[] =>
  listShown(core, reader).map(({ user: { ID, bio, interests, lookingFor, city, ...names } }) => ({
    id: ID,
    kind: "profile",
    title: nameOf(names),
    text: [bio, interests, lookingFor, city].filter(Boolean).join("\n"),
    url: `/dating/profile/${ID}`,
  }));
