/*
 * Serves the map: markers, city clusters, tile settings, simple routes and place name completion.
 * Markers come from functions collected in mapPoints, which are called for each request with the
 * viewer, so each source decides what that viewer may see. Markers and clusters both start from
 * the combined list; one filters, sorts and cuts it, the other counts it per town.
 */
import { hasPlace } from "core/map/hasPlace";
import type {
  MapCluster,
  MapMarker,
  MapMarkerType,
  MapRoute,
  PlaceCompletions,
  TileConfig,
} from "core/map/map.types";
import type { User } from "core/session/user";
import type { FastifyInstance } from "fastify";
import { nameOf, toUser } from "./core/accounts";
import type { Core } from "./core/core";
import type { Database } from "./core/database";
import type { Input } from "./core/input";
import { maySee, type People } from "./core/people";
import { searchPlaces, townOf } from "./outside/placeNames";
import { distance, type Place, type Position } from "./outside/places";
import { originOf } from "./web";

/**
 * The Record type makes the compiler ask for a colour as soon as a new marker type is added.
 */
const markers: Record<MapMarkerType, { color: string }> = {
  user: { color: "#7C3AED" },
  shop: { color: "#059669" },
  ad: { color: "#DC2626" },
  cafe: { color: "#EA580C" },
};

export function map(api: FastifyInstance, { db, mapPoints, people, settings }: Core) {
  // The map adds its users the same way as any other source. The list is read at request time, so
  // it doesn't matter which feature pushes first.
  mapPoints.push(({ ID }) => findPeople(db, people, ID));
  const findPoints = (viewer: User) => mapPoints.flatMap((find) => find(viewer)).filter(hasPlace);

  api.get("/map/markers", async ({ user, input }): Promise<{ markers: MapMarker[] }> => {
    // A comma-separated list such as "shop,cafe". If it is empty, all types are shown.
    const types = input.text("categories");
    const isShown = readBox(input);
    const from = readPosition(input, "user_lat", "user_lng");
    // Without a viewer position each distance is undefined and counts as 0, and the stable sort
    // then keeps the order of the sources.
    const found = findPoints(user)
      .filter((point) => isShown(point) && (!types || types.split(",").includes(point.type)))
      .map((marker) => ({ ...marker, distance: from && distance(from, marker) }))
      .sort((one, other) => (one.distance ?? 0) - (other.distance ?? 0));
    // Cutting comes after sorting, so a limit keeps the nearest markers.
    return { markers: found.slice(0, input.optionalId("limit") ?? 200) };
  });

  api.get(
    "/map/summary",
    async ({ user }): Promise<{ clusters: MapCluster[] }> => ({ clusters: sumUp(findPoints(user)) }),
  );

  api.get("/map/config", async (request): Promise<TileConfig> => {
    // The braces without a dollar sign are literal placeholders that the map client fills in for
    // each tile.
    const ownTiles = `${originOf(request)}/outside/tiles/{z}/{x}/{y}.svg?language={language}`;
    return { tileUrl: settings.tileUrl ?? ownTiles, markers };
  });

  // A straight line: this server has no road data.
  api.post("/map/route", async ({ input }): Promise<MapRoute> => {
    // GeoJSON wants longitude before latitude.
    const coordinates: MapRoute["features"][number]["geometry"]["coordinates"] = [
      [input.requiredNumber("startLng"), input.requiredNumber("startLat")],
      [input.requiredNumber("endLng"), input.requiredNumber("endLat")],
    ];
    const properties = { mode: input.text("mode") };
    return {
      type: "FeatureCollection",
      features: [{ type: "Feature", properties, geometry: { type: "LineString", coordinates } }],
    };
  });

  api.get("/map/autocomplete", async ({ input }): Promise<PlaceCompletions> => {
    const near = readPosition(input, "lat", "lng");
    const found = searchPlaces(input.text("text"), input.optionalId("limit") ?? 5, near);
    return { features: found.map((place) => ({ properties: complete(place) })) };
  });
}

/** Other users with a position. Minors are never shown on the map. */
function findPeople(db: Database, people: People, viewer: number): MapMarker[] {
  // ?1 appears more than once but is bound once, to the viewer. maySee adds a piece of SQL, so its
  // arguments are a parameter and a column name, not values.
  const found = db.all<{ id: number; profile: string }>(
    `SELECT id, profile FROM users WHERE id <> ?1
      AND profile ->> 'latitude' IS NOT NULL AND profile ->> 'longitude' IS NOT NULL
      AND ${maySee("?1", "id")}`,
    viewer,
  );
  // Age is checked here and not in the query, because isAdult works on the parsed user.
  const adults = found.map(toUser).filter((user) => people.isAdult(user));
  return adults.map((user) => ({
    id: user.ID,
    type: "user",
    latitude: user.latitude ?? 0,
    longitude: user.longitude ?? 0,
    title: nameOf(user),
    subtitle: [user.city, user.country].filter(Boolean).join(", "),
    avatarUrl: user.avatarUrl ?? "",
    city: user.city ?? "",
  }));
}

/** One cluster per city, at the position of its first marker. */
function sumUp(points: MapMarker[]): MapCluster[] {
  const clusters = new Map<string, MapCluster>();
  for (const { city, type, latitude, longitude } of points) {
    const empty = { latitude, longitude, city, userCount: 0, shopCount: 0, adCount: 0, cafeCount: 0 };
    // townOf gives the key for grouping, while the cluster keeps the city as its first marker
    // spells it.
    const cluster = clusters.get(townOf(city)) ?? empty;
    // The type forms the field name, "shop" gives shopCount, so a new marker type needs its own
    // counter in MapCluster and in the empty cluster above.
    cluster[`${type}Count`] += 1;
    clusters.set(townOf(city), cluster);
  }
  return [...clusters.values()];
}

function readBox(input: Input): (position: Position) => boolean {
  // Missing bounds fall back to the whole world, each on its own. The edges belong to the box.
  const [south = -90, north = 90] = [input.number("lat_min"), input.number("lat_max")];
  const [west = -180, east = 180] = [input.number("lng_min"), input.number("lng_max")];
  return ({ latitude, longitude }) =>
    latitude >= south && latitude <= north && longitude >= west && longitude <= east;
}

function readPosition(input: Input, latitudeField: string, longitudeField: string): Position | undefined {
  const latitude = input.number(latitudeField);
  const longitude = input.number(longitudeField);
  // Compares with undefined because 0 is a valid coordinate. Half a position counts as none.
  return latitude === undefined || longitude === undefined ? undefined : { latitude, longitude };
}

/**
 * place_id is simply the formatted text, such as "Vrindavan, India".
 */
function complete({ name, latitude, longitude, country }: Place) {
  const formatted = `${name}, ${country.name}`;
  return {
    place_id: formatted,
    city: name,
    name,
    country: country.name,
    lat: latitude,
    lon: longitude,
    formatted,
  };
}
