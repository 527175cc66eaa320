import type { User } from "core/session/user";
import type { FastifyInstance } from "fastify";
import { saveProfile } from "../account/profileFields";
import { refuseOthers } from "../core/callers";
import type { Core } from "../core/core";
import { Input } from "../core/input";
import { findCity, townOf } from "../outside/placeNames";
import { describeMember, listMembers } from "./members";
import { listPosts } from "./posts";

/** The user's own dating profile. No other user may read it: it contains time and place of birth. */
export function profiles(api: FastifyInstance, core: Core) {
  const { db } = core;

  api.get("/dating/profile/:userId", async ({ user, input, language }) => {
    refuseOthers(user, input, "userId");
    const cards = listMembers(core, "id = ?1", user.ID).map(describeMember);
    return {
      ...user,
      ...cards[0],
      city: describePlace(user),
      datingPosts: listPosts(core, user.ID, language),
      datingSocialLinks: listLinks(user.ID).map((link) => ({ ...link, visible: !!link.visible })),
    };
  });

  api.put("/dating/profile/:userId", async ({ user, input, body }): Promise<User> => {
    refuseOthers(user, input, "userId");
    return db.transact(() => {
      if (input.has("socialLinks")) saveLinks(user.ID, input.list("socialLinks").map(readLink));
      const city = input.text("city");
      const hasMoved = input.has("city") && townOf(city) !== townOf(user.city);
      const place = hasMoved ? readPlace(city) : { city: user.city };
      return saveProfile(core, user.ID, new Input(body, place), { isSignUp: false });
    });
  });

  const listLinks = (user: number) =>
    db.all<Link & { id: number }>(
      "SELECT id, platform, url, visible FROM union_links WHERE user = ? ORDER BY id",
      user,
    );

  /** Deletes links that are missing from the list. */
  function saveLinks(user: number, links: Link[]) {
    const known = new Set(listLinks(user).map(({ id }) => id));
    db.run("DELETE FROM union_links WHERE user = ?", user);
    for (const { id, platform, url, visible } of links) {
      // Accepts each known id once, and never another user's id.
      const kept = id !== undefined && known.delete(id) ? id : undefined;
      db.insert("union_links", { id: kept, user, platform, url, visible });
    }
  }
}

type Link = ReturnType<typeof readLink>;
const readLink = (link: Input) => ({
  id: link.optionalId("id"),
  platform: link.requiredText("platform", 30),
  url: link.requiredText("url", 500).trim(),
  visible: !link.has("visible") || link.flag("visible"),
});

const describePlace = ({ city, country }: User) => city && [city, country].filter(Boolean).join(", ");

/**
 * The place search returns "Moscow, Russia", while directory, map and filters use the city's name only. The old
 * position is replaced too, because it belongs to the previous city.
 */
function readPlace(place: string): Partial<User> {
  const [city = "", ...around] = place.split(",").map((part) => part.trim());
  const { latitude, longitude } = findCity(place) ?? {};
  return { city, country: around.at(-1) ?? "", latitude, longitude };
}
