import type { MapMarker } from "./map.types";
import { findDirections } from "./searchMap";

const cafe = { latitude: 55.7, longitude: 37.6, title: "Tulsi", subtitle: "Pokrovka, 12", city: "Moscow" };

test.each<[string, Partial<MapMarker>, string]>([
  ["with an exact position", {}, "55.7,37.6"],
  ["with only an address", { isApproximate: true }, "Pokrovka, 12, Moscow"],
  ["without an address", { isApproximate: true, subtitle: "" }, "Tulsi, Moscow"],
])("directions to a cafe %s", (_, more, destination) => {
  const address = new URL(findDirections({ ...cafe, ...more } as MapMarker));
  expect(address.searchParams.get("destination")).toBe(destination);
});
