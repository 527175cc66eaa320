/*
 * Registers local replacements for external services under /outside, all on one Fastify app.
 * Sign-in pages, video hosting and stun add their own routes, while the geographic routes here
 * answer from the place and country lists in memory. Query values are read through Input, and each
 * answer is then shaped like that of the service it replaces, so clients need only a different
 * base address.
 */
import path from "node:path";
import files from "@fastify/static";
import type { FastifyInstance } from "fastify";
import type { Core } from "../core/core";
import { Input } from "../core/input";
import { google } from "./google";
import { findCountry, searchPlaces } from "./placeNames";
import { countries, nearestPlace, type Place, places } from "./places";
import { stun } from "./stun";
import { telegram } from "./telegram";
import { drawTile } from "./tiles";
import { videoHosting } from "./videoHosting";
import { vk } from "./vk";

/**
 * Stand-ins for external services: geocoding, countries and sign-in pages, in the format of the real ones. With them
 * the app works offline; the settings can replace them with the real addresses.
 */
export function outside(app: FastifyInstance, core: Core) {
  for (const signInPages of [google, vk, telegram]) signInPages(app, core);
  // The app's fonts, for the sign-in pages.
  const fonts = path.resolve("node_modules/@expo-google-fonts");
  // The root is resolved from the working directory, so the server has to start in the folder that
  // contains node_modules. Turning decorateReply off lets the plugin be registered more than once,
  // since Fastify refuses to add the same reply method twice.
  app.register(files, { root: fonts, prefix: "/outside/fonts/", maxAge: "1d", decorateReply: false });
  // Map pages have an opaque origin and load the library with an integrity check, so it needs CORS headers.
  app.register(files, {
    root: path.resolve("node_modules/leaflet/dist"),
    prefix: "/outside/leaflet/",
    maxAge: "1d",
    decorateReply: false,
    setHeaders: (reply) => reply.setHeader("Access-Control-Allow-Origin", "*"),
  });
  stun(app);
  videoHosting(app, core);

  // A country without a capital gets an empty list, so clients can read the field without checking
  // that it exists.
  app.get("/outside/countries/v3.1/all", async () =>
    countries.map(({ name, capital }) => ({ name: { common: name }, capital: capital ? [capital] : [] })),
  );

  app.get<{ Params: { country: string } }>(
    "/outside/countries/v3.1/name/:country",
    async ({ params }, reply) => {
      const country = findCountry(params.country);
      return country
        ? [{ cca2: country.code }]
        : reply.status(404).send({ status: 404, message: "Not Found" });
    },
  );

  app.get("/outside/geonames/searchJSON", async ({ query }) => {
    const input = new Input(query);
    const found = places.filter(({ country }) => country.code === input.text("country"));
    // The total is counted before the cut: 3 cities with maxRows=2 give two names and a total of
    // 3. Without maxRows the end of the slice is undefined, and all cities are returned.
    const geonames = found.slice(0, input.optionalId("maxRows")).map(({ name }) => ({ name }));
    return { totalResultsCount: found.length, geonames };
  });

  app.get("/outside/nominatim/reverse", async ({ query }) => {
    const input = new Input(query);
    // A missing coordinate counts as 0. If no place is found, the error goes out with the normal
    // success status, so clients have to look for the error field.
    const place = nearestPlace({ latitude: input.number("lat") ?? 0, longitude: input.number("lon") ?? 0 });
    return place ? describe(place) : { error: "Unable to geocode" };
  });

  app.get("/outside/nominatim/search", async ({ query }) => {
    const input = new Input(query);
    // Returns at most 10 places unless the request sets a limit.
    return searchPlaces(input.text("q"), input.optionalId("limit") ?? 10).map(describe);
  });

  app.get("/outside/tiles/:zoom/:column/:row.svg", async ({ params, query }, reply) => {
    const input = new Input(params);
    const [zoom = 0, column = 0, row = 0] = ["zoom", "column", "row"].map((name) => input.count(name));
    // Browsers may keep a tile for a day (86,400 seconds). The language is part of the address, so
    // tiles in different languages are cached separately.
    reply.type("image/svg+xml").header("Cache-Control", "public, max-age=86400");
    return drawTile(zoom, column, row, new Input(query).text("language"));
  });
}

/**
 * Shared by both nominatim routes, so a place looks the same in either answer. Coordinates are
 * sent as strings and the country code in lower case, so IN becomes "in"; clients have to parse
 * the numbers themselves.
 */
function describe({ name, latitude, longitude, country }: Place) {
  return {
    lat: String(latitude),
    lon: String(longitude),
    display_name: `${name}, ${country.name}`,
    address: { city: name, country: country.name, country_code: country.code.toLowerCase() },
  };
}
