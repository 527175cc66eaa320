import type { User } from "core/session/user";
import type { Core } from "../core/core";
import type { Passage } from "../core/knowledge";
import { describeMember, listShown } from "../dating/members";

/** The dating profiles that the reader may see, with the text of their cards. */
export const members = (core: Core, reader: User): Passage[] =>
  listShown(core, reader).map((member) => {
    const { ID, spiritualName, bio, city, industry, lookingForBusiness } = describeMember(member);
    return {
      id: ID,
      kind: "profile",
      title: spiritualName,
      text: [bio, industry, lookingForBusiness, city].filter(Boolean).join("\n"),
      city,
      url: `/dating/profile/${ID}`,
    };
  });
