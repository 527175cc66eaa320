/*
 * Registers the HTTP routes for looking up people: a filtered, paged list, one person's record,
 * the cities to choose from, and a heartbeat. A list request goes through `readFilter`, which
 * turns the query into an SQL condition and a matching array of values. `contacts` then uses that
 * pair twice, once for the page and once for the total. Condition text is built from fixed
 * strings, while what the caller sends travels in the values.
 */
import type { Contact, ContactsPage } from "core/directory/contact";
import type { FastifyInstance } from "fastify";
import type { Core } from "./core/core";
import type { Value } from "./core/database";
import type { Input } from "./core/input";
import { maySee } from "./core/people";
import { Refusal } from "./core/refusal";
import { findCities, matchesSearch } from "./core/words";
import { listCities } from "./dating/members";
import { areBlocked, areFriends } from "./friends";
import { townOf } from "./outside/placeNames";
import { inviteCrowd } from "./seeds/crowd";

/**
 * SQL conditions by tab name. `?1` stands for the caller's id, which `contacts` receives as a
 * separate argument, so it must not be added to the values in `readFilter`. A new tab needs an
 * entry here and its name in the list of choices there.
 */
const tabs = {
  /** Without a tab, the list includes the caller: the app reads its own record from it. */
  "": maySee("?1", "id"),
  all: `id <> ?1 AND ${maySee("?1", "id")}`,
  friends: areFriends,
  blocked: areBlocked,
};

export function directory(api: FastifyInstance, core: Core) {
  const { contacts, db, demo } = core;
  // This only registers the function under "members". No crowd is invited until something calls
  // it.
  demo.set("members", () => inviteCrowd(core, 48));

  api.get("/contacts", async ({ user, input, tradition }): Promise<ContactsPage> => {
    const { condition, values } = readFilter(core, input, tradition);
    const limit = input.optionalId("limit");
    // The cursor is an offset into the filtered list, not the id of a person. Without one, the
    // list starts at the beginning.
    const skipped = input.optionalId("cursor") ?? 0;
    const items = contacts.list(user.ID, condition, values, limit, skipped);
    // The count must get the same condition and values as the list. Otherwise `total` would
    // describe another set of people, and `hasMore` would be wrong.
    const total = contacts.count(user.ID, condition, values);
    const end = skipped + items.length;
    // With cursor 20, 20 items and a total of 45, `end` is 40 and the next cursor is 40. The next
    // page brings 5 items, `end` is 45 and paging stops. An empty page also stops it, even if the
    // total is higher, because its cursor would be the same again and the app would ask forever.
    const hasMore = items.length > 0 && end < total;
    // Only the caller's own entry is widened with the fields of `user`. Where both have a field,
    // the one from `contact` wins, because it is spread last.
    return {
      items: items.map((contact) => (contact.ID === user.ID ? { ...user, ...contact } : contact)),
      hasMore,
      nextCursor: hasMore ? end : undefined,
      total,
    };
  });

  api.get("/users/:id", async ({ user, input, language }): Promise<Contact> => {
    const contact = contacts.describe(user.ID, input.id("id"), language);
    // A missing contact ends the request here with a 404, so the route answers with a full
    // `Contact` or an error, but not with an empty body.
    if (!contact) throw new Refusal(404, "This person is no longer here");
    return contact;
  });

  /** Cities with users, or with dating profiles that the caller may see. */
  api.get("/dating/cities", async ({ user, input }): Promise<string[]> => {
    // Only the exact word "true" selects the dating cities. Any other value, or none, falls
    // through to the cities of all users.
    if (input.word("isOfUnion") === "true") return listCities(core, user);
    // Grouping by `town` rather than `city` gives one entry per town, even if users spell its name
    // differently. The name shown is the spelling of one user in the group. Users without a city
    // are left out.
    const sql = "SELECT city FROM users WHERE city <> '' GROUP BY town ORDER BY city";
    return db.all<{ city: string }>(sql).map(({ city }) => city);
  });

  // Every request updates `lastSeen`. This one does nothing else.
  api.post("/heartbeat", async () => ({ ok: true }));
}

/**
 * Collects the conditions and their values side by side. The placeholders are filled by position,
 * so the order of `values` has to follow the order of the conditions.
 */
function readFilter({ db }: Core, input: Input, tradition: string): { condition: string; values: Value[] } {
  // The tab's condition comes first and is there for every request, even without a tab. The joined
  // text is therefore never empty, and the other filters can only narrow it.
  const conditions = [tabs[input.choice("tab", ["", "all", "friends", "blocked"])]];
  const values: Value[] = [];
  // Adds a condition together with its value, or neither. Null and the empty string both mean that
  // the caller didn't ask for this filter. Pushing only one of the two would shift the values of
  // all later placeholders.
  const filter = (condition: string, value: string | null) => {
    if (!value) return;
    conditions.push(condition);
    values.push(value);
  };
  filter(matchesSearch("search", "?"), input.words("q"));
  // The towns travel as one JSON array in a single value, and `json_each` unpacks them in SQL. So
  // the number of placeholders stays the same however many towns match. If both `city` and
  // `cities` are given, a person has to satisfy both.
  filter("town IN (SELECT value FROM json_each(?))", findCities(db, "users", "town", input.text("city")));
  // Comma-separated, although a name can contain a comma itself: "Washington, D.C.".
  const cities = input.text("cities");
  // The whole text is tried as one name besides its parts. "Washington, D.C." gives three
  // candidates: "Washington, D.C.", "Washington" and " D.C.". Each goes through `townOf`, and
  // empty results are dropped.
  const towns = [cities, ...cities.split(",")].map(townOf).filter(Boolean);
  // An array turned into JSON is never an empty string: even without towns it is "[]". `cities &&`
  // passes the empty string on instead, so that `filter` skips the condition when no cities were
  // asked for.
  filter("town IN (SELECT value FROM json_each(?))", cities && JSON.stringify(towns));
  filter("madh = ?", tradition);
  return { condition: conditions.join(" AND "), values };
}
