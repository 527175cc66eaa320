/*
 * Stores stays that hosts offer to pilgrims and serves the routes to list, read, create, change
 * and review them. The offer is kept as one JSON text; search words and town are derived from it
 * on each write, so writes go through `update`. Reads by id go through `get`, which hides stays
 * the viewer may not see, and rows leave through `describe`, which adds the host, the ratings and
 * the defaults. Reviews and views live in the core's review store under the key from `subjectOf`.
 * The same rows also feed the demo data and the knowledge passages.
 */
import type { User } from "core/session/user";
import type { FastifyInstance } from "fastify";
import type { Shelter, ShelterRequest } from "features/travel";
import type { Core } from "../core/core";
import { images } from "../core/fileTypes";
import { Input } from "../core/input";
import { maySee } from "../core/people";
import { Refusal } from "../core/refusal";
import { readOpinion } from "../core/reviews";
import { labelsOf, localFirst, matchesSearch, namesIn, reindexSearch, toSearchText } from "../core/words";
import { townOf } from "../outside/placeNames";
import { demoStays } from "./demoStays";
import { describePerson } from "./person";

/** What the host enters. Photos and amenities are JSON lists as text, in requests and responses too. */
export type StayOffer = ShelterRequest &
  Partial<
    Pick<
      Shelter,
      "country" | "nearTemple" | "rooms" | "minStay" | "vegetarianOnly" | "noSmoking" | "noAlcohol"
    >
  >;

interface StoredStay {
  id: number;
  host: number;
  /**
   * A `StayOffer` as JSON.
   */
  offer: string;
  views: number;
}

/** Accommodation for pilgrims. */
export function stays(api: FastifyInstance, core: Core) {
  const { db, demo, knowledge, people, reviews, uploads } = core;
  // `words` and `offer` have no defaults, so an insert must name both. Deleting a user removes
  // their stays through the foreign key.
  db.exec(`
    CREATE TABLE IF NOT EXISTS stays (
      id INTEGER PRIMARY KEY AUTOINCREMENT,
      host INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      offer TEXT NOT NULL,
      words TEXT NOT NULL,
      views INTEGER NOT NULL DEFAULT 0
    );
    CREATE INDEX IF NOT EXISTS stays_of_host ON stays (host);
  `);
  // Has to come before the reindexing below, because `update` writes this column. `CREATE TABLE IF
  // NOT EXISTS` leaves an existing table alone, so the column is added separately.
  db.addColumn("stays", "town TEXT NOT NULL DEFAULT ''");
  // Writes each offer back unchanged; the point is that `update` derives words and town anew.
  reindexSearch(db, "stays", () => {
    for (const { id, offer } of db.all<StoredStay>("SELECT * FROM stays")) update(id, JSON.parse(offer));
  });
  demo.set("stays", ({ id, ago }) => {
    for (const { host, opinions, ...offer } of demoStays) {
      const stay = add(id(host), offer);
      // The age is given in minutes: 40 days for the first opinion, 31 for the second, 22 for the
      // third. With more than five opinions it would drop below zero (40 - 5 * 9 = -5).
      for (const [index, [author, rating, comment]] of opinions.entries())
        reviews.add(subjectOf(stay), id(author), { rating, comment }, ago((40 - index * 9) * 24 * 60));
    }
  });
  const selectSeen = `SELECT * FROM stays WHERE ${maySee("?1", "host")} ORDER BY id DESC`;
  knowledge.add("services", (reader) =>
    db.all<StoredStay>(selectSeen, reader.ID).map(({ id, offer }) => {
      // `readOffer` returns no `nearTemple`, so a stay entered through the API usually lacks it;
      // the filter below then drops the empty part instead of leaving blank lines.
      const { title, description, city, nearTemple = "" }: StayOffer = JSON.parse(offer);
      const text = [description, city, nearTemple].filter(Boolean).join("\n\n");
      return { id: `shelter-${id}`, title, text, city, kind: "shelter", url: `/shelter/${id}` };
    }),
  );

  // The row is inserted with placeholders first, because `update` needs its id. A caller that must
  // not leave a half-filled row behind wraps this in a transaction, as the POST route does.
  function add(host: number, offer: StayOffer): number {
    const { id } = db.insert("stays", { host, offer: "{}", words: "" });
    update(id, offer);
    return id;
  }

  // Replaces the stored offer as a whole, so a caller with partial data has to merge it with the
  // old offer first.
  function update(id: number, offer: StayOffer) {
    const { title, type, description, city, address, nearTemple } = offer;
    const places = [city, address].flatMap(namesIn);
    const words = toSearchText([
      title,
      description,
      nearTemple,
      ...labelsOf(({ travel }) => travel.shelterTypes, type),
      ...places,
    ]);
    const sql = "UPDATE stays SET offer = ?, words = ?, town = ? WHERE id = ?";
    db.run(sql, JSON.stringify(offer), words, townOf(city), id);
  }

  function get(id: number, user: User): StoredStay {
    // A missing stay and a hidden one give the same 404, so the answer doesn't reveal which it
    // was.
    const stay = db.get<StoredStay>("SELECT * FROM stays WHERE id = ?", id);
    if (!stay || !people.maySee(user.ID, stay.host))
      throw new Refusal(404, "This stay is no longer available");
    return stay;
  }

  function describe({ id, host, offer, views }: StoredStay, viewer: number) {
    const person = describePerson(core, viewer, host);
    // The order of the spreads matters. The offer overrides the defaults above it, such as the
    // host's country, while ratings, id and host come later, so nothing stored in the offer can
    // replace them.
    return {
      country: person.country,
      rooms: 1,
      minStay: 1,
      ...JSON.parse(offer),
      ...reviews.sumUp(subjectOf(id), viewer),
      id,
      viewsCount: views,
      hostId: host,
      host: person,
    };
  }

  api.get("/shelter", async ({ user, input, tradition }) => {
    // The search covers the host's own search text as well as the stay's, so a stay can be found
    // by its host. Equal ranks in `localFirst` are ordered newest first.
    const { items, counts } = db.page<StoredStay>(
      input.page(),
      `SELECT stays.* FROM stays JOIN users ON users.id = host
       WHERE ${matchesSearch("words || char(10) || users.search", "?1")} AND (?2 = '' OR madh = ?2)
         AND ${maySee("?3", "host")}
       ORDER BY ${localFirst("?3", "stays.town")}, stays.id DESC`,
      input.words("search"),
      tradition,
      user.ID,
    );
    return { shelters: items.map((stay) => describe(stay, user.ID)), ...counts };
  });
  api.get("/shelter/my", async ({ user }) =>
    db
      .all<StoredStay>("SELECT * FROM stays WHERE host = ? ORDER BY id DESC", user.ID)
      .map((stay) => describe(stay, user.ID)),
  );
  api.get("/shelter/:id", async ({ user, input }) => {
    const { id, host } = get(input.id("id"), user);
    // The host's visits don't count, and `see` decides whether a guest's visit does.
    if (host !== user.ID && reviews.see(subjectOf(id), user))
      db.run("UPDATE stays SET views = views + 1 WHERE id = ?", id);
    // Read again, so that the response includes the view just counted.
    return describe(get(id, user), user.ID);
  });
  api.post("/shelter/upload", async (request) => uploads.receive(request, "photo", images, 10));

  api.post("/shelter", async ({ user, input }) => {
    // Read before the transaction: an invalid offer is refused before anything is written.
    const offer = readOffer(input);
    return db.transact(() => describe(get(add(user.ID, offer), user), user.ID));
  });

  api.put("/shelter/:id", async ({ user, input, body }) => {
    const { id, host, offer } = get(input.id("id"), user);
    if (host !== user.ID) throw new Refusal(403, "Only the host of this stay can do this");
    const before: StayOffer = JSON.parse(offer);
    // `readOffer` checks the old values together with the sent ones, which take precedence.
    // Spreading `before` first also keeps fields that `readOffer` doesn't return, such as
    // `country` or `rooms`.
    update(id, { ...before, ...readOffer(new Input(before, body)) });
    return describe(get(id, user), user.ID);
  });

  api.get("/shelter/:id/reviews", async ({ user, input }) => {
    // Going through `get` gives a 404 for the reviews of a stay that the viewer may not see.
    const { items, counts } = reviews.list(subjectOf(get(input.id("id"), user).id), user.ID, input.page(10));
    return {
      reviews: items.map(({ id, author, rating, comment }) => ({
        id,
        author: describePerson(core, user.ID, author.ID),
        rating,
        comment,
      })),
      ...counts,
    };
  });

  api.post("/shelter/:id/reviews", async ({ user, input }) => {
    const { id, host } = get(input.id("id"), user);
    if (host === user.ID) throw new Refusal(403, "Reviews are written by guests");
    // Called for its refusal only; the stored comment comes from `readOpinion`.
    input.requiredText("comment");
    const opinion = { ...readOpinion(input), details: readDetails(input) };
    return db.transact(() => {
      reviews.add(subjectOf(id), user.ID, opinion);
      return { ok: true };
    });
  });
}

/**
 * The prefix keeps stays apart from trips in the shared review store: stay 7 is `stay:7`, trip 7
 * is `yatra:7`.
 */
const subjectOf = (stay: number): string => `stay:${stay}`;

function readOffer(input: Input): StayOffer {
  const text = (name: keyof StayOffer, longest = 200) => input.text(name, longest).trim();
  const required = (name: keyof StayOffer) => input.requiredText(name, 200).trim();
  // Read first, because it also serves as the address if none is sent.
  const city = required("city");
  // Each photo passes the single upload check on its own, so one address from elsewhere refuses
  // the whole offer.
  const photos = readTexts(input, "photos").map((photo) => new Input({ photos: photo }).upload("photos"));
  return {
    title: required("title"),
    type: text("type", 100) || "ashram",
    description: text("description", 10_000),
    city,
    address: text("address") || city,
    pricePerNight: required("pricePerNight"),
    capacity: input.count("capacity") || 1,
    amenities: JSON.stringify(readTexts(input, "amenities")),
    photos: JSON.stringify(photos),
    houseRules: text("houseRules", 2000),
    phone: text("phone", 50),
    whatsapp: text("whatsapp", 50),
    sevaExchange: input.flag("sevaExchange"),
    sevaDescription: text("sevaDescription", 2000),
  };
}

/** Sent as a JSON list in a text. */
const readTexts = (input: Input, name: "photos" | "amenities"): string[] =>
  new Input({ [name]: input.json(name) }).texts(name, 20);

function readDetails(input: Input) {
  const names = ["cleanlinessRating", "locationRating", "valueRating", "hospitalityRating"];
  // Each part rating is passed to `readOpinion` as if it were the main one, so the same limits
  // apply to all four. Only the checked number is kept.
  return Object.fromEntries(
    names.map((name) => [name, readOpinion(new Input({ rating: input.number(name) })).rating]),
  );
}
