/*
 * Checks that incomplete or malformed records of the guide are read into usable values, and that
 * filter values get readable labels.
 */
import { normalizeDhamaCollection, normalizeHolyPlaceDetail, readFilters, readMarkers } from "./dhamaRecords";
import { getQuickFilterLabel } from "./filterLabels";

test("missing and empty fields get default values", () => {
  expect(normalizeDhamaCollection({})).toMatchObject({ id: 0, title: "", locale: "en", places: [] });
  const place = normalizeHolyPlaceDetail(
    JSON.parse('{"tradition": "", "heroImageUrl": "", "gallery": ["", "/a.png"], "linkedMedia": "none"}'),
  );
  expect([place.tradition, place.heroImageUrl]).toEqual([undefined, undefined]);
  // The empty entry is dropped and the relative path becomes a full address.
  expect(place.gallery).toEqual([expect.stringMatching(/^http.*a\.png$/)]);
  expect(place.linkedMedia).toEqual([]);
});

test("a marker without valid coordinates doesn't affect the others", () => {
  // Numeric strings are accepted, and so is 0, 0. Empty strings must be refused before conversion,
  // since Number("") is 0 and would pass as that same point. 91 is beyond the highest latitude,
  // 90.
  const sent = [
    [27.5, 77.7],
    [undefined, 77],
    ["", ""],
    ["north", 1],
    [91, 0],
    ["23.4", "88.4"],
    [0, 0],
  ];
  const markers = sent.map(([latitude, longitude], index) => ({ id: index + 1, latitude, longitude }));
  expect(readMarkers(markers).map(({ id }) => id)).toEqual([1, 6, 7]);
});

test("reads place types from either field", () => {
  const types = JSON.parse('["holy-town"]');
  expect(readFilters({ types })).toMatchObject({ types, placeTypes: types, states: [] });
  expect(readFilters({ placeTypes: types })).toMatchObject({ types, placeTypes: types });
});

test.each([
  ["holy_town", "Holy town"],
  ["sacred_hill", "Sacred Hill"],
  [" ghat--town ", "Ghat Town"],
])("%j is shown as %j", (value, label) => {
  // Knows only the key with a hyphen, so "holy_town" must be rewritten before the lookup. The
  // other values find no translation, and their words are capitalized instead.
  const find = (key: string) => (key === "dhama.filterValues.placeType.holy-town" ? "Holy town" : undefined);
  expect(getQuickFilterLabel("placeType", value, find)).toBe(label);
});
