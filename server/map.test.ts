/*
 * Exercises the map routes as signed-in visitors against one server with its seeded data. The
 * tests share that server and its state, and the second one adds a block that stays, so the first,
 * which still expects the blocked user, has to run before it.
 */
import type { MapCluster, MapMarker } from "core/map/map.types";
import { type RunningServer, startServer } from "./index";
import { signIn } from "./testing/visitor";

let server: RunningServer;
let vera: ReturnType<typeof signIn>;
beforeAll(async () => {
  server = await startServer();
  vera = signIn(server, "vera");
});
afterAll(() => server.close());

test("the map shows the users in an area, nearest first", async () => {
  const find = async (query: string): Promise<MapMarker[]> =>
    (await vera.get(`/map/markers?${query}`)).body.markers;
  // The box spans latitudes 8 to 34 and longitudes 68 to 97, and the viewer's position decides the
  // order.
  const inIndia = await find(
    "categories=user&lat_min=8&lat_max=34&lng_min=68&lng_max=97&user_lat=27.58&user_lng=77.7",
  );
  const names = inIndia.map(({ title }) => title);
  expect(names.slice(0, 2)).toEqual(["Arjuna Das", "Leela Iyer"]);
  expect(names).toHaveLength(5);
  // Bounds instead of an exact number leave room for rounding in the distance.
  expect(inIndia[1]?.distance).toBeGreaterThan(250);
  expect(inIndia[1]?.distance).toBeLessThan(300);
  // No position is sent here, so these markers carry no distance, and the checks don't depend on
  // order.
  const offers = await find("categories=shop,cafe");
  expect(offers).toContainEqual(expect.objectContaining({ type: "shop", subtitle: "Novosibirsk" }));
  expect(offers).not.toContainEqual(expect.objectContaining({ type: "user" }));
  expect(await find("limit=3")).toHaveLength(3);
});

test("the map shows neither the viewer nor users they have blocked", async () => {
  const arjun = signIn(server, "arjun");
  const findPeople = async (visitor: typeof vera): Promise<string[]> =>
    (await visitor.get("/map/markers?categories=user")).body.markers.map(({ title }: MapMarker) => title);
  const countPeople = async (city: string) =>
    (await vera.get("/map/summary")).body.clusters.find((cluster: MapCluster) => cluster.city === city)
      ?.userCount;

  // The viewer is missing from their own map even before anyone is blocked.
  expect(await findPeople(vera)).not.toContain("Враджа Лата");
  expect(await findPeople(vera)).toContain("Arjuna Das");
  expect(await countPeople("Vrindavan")).toBe(1);
  // One block works in both directions: neither of the two finds the other afterwards.
  await vera.post("/blocks/add", { blockedId: arjun.user.ID });
  expect(await findPeople(vera)).not.toContain("Arjuna Das");
  expect(await findPeople(arjun)).not.toContain("Враджа Лата");
  // The count was 1, so either the whole cluster is gone and the result is undefined, or other
  // markers keep the city and it is 0. Both are falsy.
  expect(await countPeople("Vrindavan")).toBeFalsy();
});

test("cities are clustered, routes drawn and place names completed", async () => {
  const { clusters } = (await vera.get("/map/summary")).body;
  expect(clusters).toContainEqual(expect.objectContaining({ city: "Novosibirsk", shopCount: 1 }));

  const way = { startLat: 55.75, startLng: 37.62, endLat: 55.76, endLng: 37.6, mode: "walk" };
  const route = (await vera.post("/map/route", way)).body;
  // The request names latitude first, but GeoJSON puts longitude first, so the pairs come out
  // swapped.
  expect(route.features[0].geometry.coordinates).toEqual([
    [37.62, 55.75],
    [37.6, 55.76],
  ]);
  // The three missing coordinates make the request invalid.
  expect((await vera.post("/map/route", { startLat: 1 })).status).toBe(400);

  const complete = async (query: string) =>
    (await vera.get(`/map/autocomplete?${query}`)).body.features.map(
      ({ properties }: { properties: { formatted: string } }) => properties.formatted,
    );
  expect(await complete("text=vrin&limit=5")).toEqual(["Vrindavan, India"]);
  // The position lies in San Francisco, so with limit 1 the nearby match has to come first.
  expect((await complete("text=san&limit=1&lat=37.7&lng=-122.4"))[0]).toMatch(/United States$/);
});
