/*
 * Tests what `mapService` sends and how it reads the answers, with `apiClient.get` mocked, so the
 * real query building and record reading run.
 */
import { apiClient } from "core/api/apiClient";
import { record } from "core/api/records";
import { mapService } from "./mapService";

test("undefined filters are left out of the request, zero coordinates aren't", async () => {
  const get = jest.spyOn(apiClient, "get").mockResolvedValue({ data: {}, status: 200, headers: {} });
  await mapService.getMarkers({
    latMin: 0,
    categories: ["user", "cafe"],
    limit: 200,
    userLat: 0,
    userLng: 77.7,
  });
  // An empty list and a limit of 0 count as no filter, unlike the coordinate 0 above.
  await mapService.getMarkers({ categories: [], limit: 0 });
  await mapService.autocomplete("Vrin");

  // Undefined parameters are left out of the URL.
  expect(get.mock.calls.map(([path, options]) => [path, JSON.parse(JSON.stringify(options?.query))])).toEqual(
    [
      ["/map/markers", { lat_min: 0, categories: "user,cafe", limit: 200, user_lat: 0, user_lng: 77.7 }],
      ["/map/markers", {}],
      ["/map/autocomplete", { text: "Vrin", limit: 5 }],
    ],
  );
});

test("markers without both coordinates are ignored", async () => {
  // The second marker has a longitude only, which isn't enough to place it.
  const markers = [{ id: 1, latitude: 27.5, longitude: 77.7 }, { id: 2, longitude: 77.7 }, { id: 3 }];
  const data = record({ markers });
  jest.spyOn(apiClient, "get").mockResolvedValue({ data, status: 200, headers: {} });
  expect((await mapService.getMarkers({})).markers.map(({ id }) => id)).toEqual([1]);
});

// Just below a kilometre the text stays in metres, even if it rounds to 1000. The decimal
// separator follows the language: a comma in Russian, a point in Hindi.
test.each([
  [0.5, "en", "500 m"],
  [0.9996, "ru", "1000 м"],
  [1, "ru", "1,0 км"],
  [12.34, "hi", "12.3 कि॰मी॰"],
] as const)("%d kilometres in %s are %s", (kilometres, language, text) => {
  expect(mapService.formatDistance(kilometres, language)).toBe(text);
});
