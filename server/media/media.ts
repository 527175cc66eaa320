import type { FastifyInstance } from "fastify";
import type { Core } from "../core/core";
import { Catalogue } from "./catalogue";
import { circleRoutes } from "./circleRoutes";
import { Collections } from "./collections";
import { broadcasts, series, stations, tracks } from "./demoCatalogue";
import { Radio } from "./radio";
import { writeBroadcast } from "./television";

/** Players can't send tokens. */
const stream = { config: { open: true, endless: true }, exposeHeadRoute: false };
const open = { config: { open: true } };

/** The media section: catalogue, radio, favourites, playlists and video circles. */
export function media(api: FastifyInstance, core: Core) {
  const { clock, demo, secrets, uploads } = core;
  const radio = new Radio(uploads.folder);
  const catalogue = new Catalogue(core, radio);
  const collections = new Collections(core, catalogue);
  circleRoutes(api, core);
  secrets.push("SELECT id, name, description FROM playlists");

  demo.set("media", ({ id }) => {
    const ids = tracks.map((track) => catalogue.add("track", track));
    for (const station of stations) catalogue.add("station", station);
    for (const broadcast of broadcasts) catalogue.add("broadcast", broadcast);
    for (const one of series) catalogue.add("series", one);
    for (const { owner, name, description, has } of demoPlaylists) {
      const playlist = collections.create(id(owner), name, description);
      for (const index of has) {
        collections.put(playlist.ID, ids[index] ?? 0);
        collections.like(id(owner), ids[index] ?? 0);
      }
    }
  });

  api.get("/multimedia/categories", async ({ input, language }) =>
    catalogue.categories(input.text("type", 20), language),
  );
  api.get("/multimedia/tracks", async ({ input, tradition, language }) => ({
    tracks: catalogue.tracks(input, tradition, language),
  }));
  api.get("/multimedia/radio", async ({ input, tradition, language }) =>
    catalogue.stations(input.text("madh", 100), tradition, language),
  );
  api.get("/multimedia/tv", async ({ input, tradition, language }) =>
    catalogue.broadcasts(input.text("madh", 100), tradition, language),
  );
  api.get("/multimedia/series", async ({ language }) => ({ series: catalogue.series(language) }));
  api.get("/multimedia/series/:id", async ({ input, language }) =>
    catalogue.oneSeries(input.id("id"), language),
  );

  api.get("/multimedia/radio/:id/stream", stream, async ({ input }, reply) => {
    const station = input.id("id");
    const programme = catalogue.programmeOf(station);
    if (programme.length === 0) return reply.status(404).send();
    reply.type("audio/mpeg").header("Cache-Control", "no-store");
    return radio.tuneIn(station, programme);
  });
  api.get("/multimedia/tv/:id/live.m3u8", open, async ({ input }, reply) => {
    if (!catalogue.isOnAir(input.id("id"))) return reply.status(404).send();
    reply.type("application/vnd.apple.mpegurl").header("Cache-Control", "no-store");
    return writeBroadcast(clock.now());
  });

  api.get("/multimedia/favorites", async ({ user, input, language }) =>
    collections.favorites(user.ID, input.page(), language),
  );
  api.post("/multimedia/tracks/:id/favorite", async ({ user, input }) => {
    collections.like(user.ID, input.id("id"));
    return { ok: true };
  });
  api.delete("/multimedia/tracks/:id/favorite", async ({ user, input }) => {
    collections.unlike(user.ID, input.id("id"));
    return { ok: true };
  });

  api.get("/multimedia/playlists", async ({ user, input }) => collections.playlists(user.ID, input.page()));
  api.post("/multimedia/playlists", async ({ user, input }) => {
    const name = input.requiredText("name", 200).trim();
    const description = input.text("description", 2000).trim();
    return collections.create(user.ID, name, description);
  });
  api.get("/multimedia/playlists/:id", async ({ user, input, language }) => {
    const playlist = collections.playlist(input.id("id"), user.ID);
    return { playlist, items: collections.items(playlist.ID, language) };
  });
  api.post("/multimedia/playlists/:id/items", async ({ user, input }) => {
    collections.put(collections.playlist(input.id("id"), user.ID).ID, input.id("trackId"));
    return { ok: true };
  });
  api.delete("/multimedia/playlists/:id/items/:trackId", async ({ user, input }) => {
    collections.take(collections.playlist(input.id("id"), user.ID).ID, input.id("trackId"));
    return { ok: true };
  });
}

/** `has` lists tracks by their index in the catalogue. */
const demoPlaylists = [
  { owner: "vera", name: "Для кухни", description: "Пока тесто подходит", has: [1, 0, 3] },
  { owner: "arjun", name: "संध्या", description: "घाट से लौटते हुए", has: [2, 4] },
  { owner: "grace", name: "Tea and strings", description: "For slow mornings", has: [3, 5, 4] },
] as const;
