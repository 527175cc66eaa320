import type { FastifyInstance } from "fastify";
import type { Shelter, ShelterRequest } from "features/travel";
import type { Core } from "../core/core";
import { demoStays } from "./demoStays";
import { describePerson } from "./person";

/** What a host says of a stay; photos and amenities are the texts of JSON lists, also where they are sent. */
export type StayOffer = ShelterRequest &
  Partial<Pick<Shelter, "country" | "nearTemple" | "rooms" | "minStay">>;

interface StoredStay {
  id: number;
  host: number;
  offer: string;
  views: number;
}

/** Where pilgrims can sleep. */
export function stays(api: FastifyInstance, core: Core) {
  const { db, demo, reviews } = core;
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
  demo.set("stays", ({ id }) => {
    for (const { host, ...offer } of demoStays) add(id(host), offer);
  });

  function add(host: number, offer: StayOffer): number {
    const { title, description, city, address, nearTemple = "" } = offer;
    return db.run(
      "INSERT INTO stays (host, offer, words) VALUES (?, ?, ?)",
      host,
      JSON.stringify(offer),
      [title, description, city, address, nearTemple].join("\n").toLowerCase(),
    ).id;
  }

  function describe({ id, host, offer, views }: StoredStay) {
    const person = describePerson(core, host);
    return {
      country: person.country,
      rooms: 1,
      minStay: 1,
      ...JSON.parse(offer),
      ...reviews.sumUp(`stay:${id}`),
      id,
      viewsCount: views,
      hostId: host,
      host: person,
    };
  }

  api.get("/shelter", async ({ input, math }) => {
    const { items, counts } = db.page<StoredStay>(
      input.page(),
      `SELECT stays.* FROM stays JOIN users ON users.id = host
       WHERE instr(words || char(10) || users.search, ?1) AND (?2 = '' OR madh = ?2) ORDER BY stays.id DESC`,
      input.text("search", 100).trim().toLowerCase(),
      math,
    );
    return { shelters: items.map(describe), ...counts };
  });
}
