/*
 * Sets up everything that concerns ads: two tables, the demo data, the entries for search and for
 * the map, and the routes. The ads themselves live in a store shared by all of these, while
 * contact rooms and reports are written here directly. Routes for a single ad first fetch it
 * through the store on behalf of the user, and go on with the id or record that this returns.
 */
import type { FastifyInstance } from "fastify";
import type { AdRequest } from "features/ads";
import type { Core } from "../core/core";
import { images } from "../core/fileTypes";
import { Refusal } from "../core/refusal";
import { Ads, readAd } from "./adStore";
import { demoAds } from "./demoAds";

/** Classified ads. */
export function ads(api: FastifyInstance, core: Core) {
  const { clock, db, demo, knowledge, mapPoints, rooms, secrets, uploads } = core;
  const store = new Ads(core);
  // The keys carry rules that the routes rely on: one room for each pair of ad and asker, and one
  // report for each pair of ad and user.
  db.exec(`
    CREATE TABLE IF NOT EXISTS ad_rooms (
      ad INTEGER NOT NULL REFERENCES ads ON DELETE CASCADE,
      asker INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      room INTEGER NOT NULL REFERENCES rooms ON DELETE CASCADE,
      PRIMARY KEY (ad, asker)
    ) WITHOUT ROWID;
    CREATE TABLE IF NOT EXISTS ad_reports (
      id INTEGER PRIMARY KEY AUTOINCREMENT,
      ad INTEGER NOT NULL REFERENCES ads ON DELETE CASCADE,
      user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      reason TEXT NOT NULL,
      comment TEXT NOT NULL,
      createdAt INTEGER NOT NULL,
      UNIQUE (ad, user)
    );
  `);
  secrets.push("SELECT id, record, record ->> 'phone' AS phone FROM ads");
  demo.set("ads", (people) => demoAds(core, store, people));

  knowledge.add("ads", (reader) =>
    store.listAll(reader).flatMap(({ id, record }) => {
      const { title, description, city, festivalStartAt }: AdRequest = JSON.parse(record);
      if (festivalStartAt) return []; // found as a festival
      return [{ id, title, text: `${description}\n\n${city}`, city, kind: "ad", url: `/ads/${id}` as const }];
    }),
  );
  mapPoints.push((viewer) =>
    store.listAll(viewer).flatMap(({ id, record, latitude, longitude }) => {
      const { title, city, photos }: AdRequest = JSON.parse(record);
      // An ad without coordinates has no place on the map and is left out.
      if (latitude === null || longitude === null) return [];
      const avatarUrl = photos[0] ?? "";
      const spot = { latitude, longitude, isApproximate: true };
      return [{ id, type: "ad" as const, ...spot, title, subtitle: city, avatarUrl, city }];
    }),
  );

  api.get("/ads", async ({ user, input, tradition }) => store.list(user, input, tradition));
  api.get("/ads/user/my", async ({ user }) => store.listOf(user));

  api.post("/ads/upload-photo", async (request) => ({
    url: (await uploads.receive(request, "photo", images, 10)).url,
  }));

  api.get("/ads/:id", async ({ user, input }) => store.describe(store.get(input.id("id"), user), user));

  api.post("/ads", async ({ user, input }) => {
    // The input is read before the transaction begins, so a refused ad never opens one.
    const ad = readAd(input);
    return db.transact(() => ({ id: store.add(user.ID, ad) }));
  });

  api.put("/ads/:id", async ({ user, input }) => {
    const { id, record } = store.getOwn(input.id("id"), user);
    // The stored district is put back over whatever the request brings, since the update replaces
    // the record. Without this an edit would lose it.
    const { district }: { district?: string } = JSON.parse(record);
    store.update(id, { ...readAd(input), district });
    return { ok: true };
  });

  api.post("/ads/:id/favorite", async ({ user, input }) => ({
    isFavorite: store.toggleFavorite(store.get(input.id("id"), user).id, user.ID),
  }));

  api.post("/ads/:id/report", async ({ user, input }) => {
    const { id } = store.get(input.id("id"), user);
    // A second report by the same user conflicts with UNIQUE (ad, user), so it replaces the first,
    // with a new id and time.
    db.run(
      "INSERT OR REPLACE INTO ad_reports (ad, user, reason, comment, createdAt) VALUES (?, ?, ?, ?, ?)",
      id,
      user.ID,
      input.choice("reason", ["spam", "inappropriate"]),
      input.text("comment", 2000).trim(),
      clock.now(),
    );
    return { ok: true };
  });

  /** Each user who asks has their own room with the author. */
  api.post("/ads/:id/contact", async ({ user, input }) => {
    const { id, owner, record } = store.get(input.id("id"), user);
    if (owner === user.ID) throw new Refusal(409, "This ad is your own");
    // The room and its row in ad_rooms are saved together or not at all. Otherwise a failure
    // between them would leave a room that the next request can't find, and it would create
    // another.
    return db.transact(() => {
      const sql = "SELECT room FROM ad_rooms WHERE ad = ? AND asker = ?";
      let room = db.get<{ room: number }>(sql, id, user.ID)?.room;
      if (!room) {
        const { title, photos }: AdRequest = JSON.parse(record);
        // The title and first photo are copied once. A later edit of the ad doesn't rename the
        // room here.
        room = rooms.create({ name: title, imageUrl: photos[0] ?? "" }).ID;
        db.insert("ad_rooms", { ad: id, asker: user.ID, room });
      }
      // Runs for an existing room too, so both are admitted again with each request.
      for (const member of [owner, user.ID]) rooms.admit(room, member);
      return { roomId: room, roomName: rooms.get(room).name };
    });
  });
}
