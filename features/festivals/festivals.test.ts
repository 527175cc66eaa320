/*
 * Checks the shared festival functions with small records, mostly at their limits: the exact
 * moment of a start or end, unreadable dates, blank names, a coordinate of 0 and repeated cities.
 */
import { type FestivalItem, readFestival } from "./festivalRecords";
import { findPlace, isOngoing, listCities, truncatePreachers, writePlace } from "./festivals";

const now = Date.parse("2027-01-05T12:00:00Z");
/**
 * Fills the fields a test doesn't name with what readFestival makes of an empty record.
 */
const festival = (fields: Partial<FestivalItem>): FestivalItem => ({ ...readFestival({}), ...fields });

test.each([
  [true, "2027-01-05T12:00:00Z", undefined],
  [true, "2027-01-04T12:00:00Z", "2027-01-05T12:00:00Z"],
  [true, "2027-01-04T12:00:00Z", "some time later"],
  [false, "2027-01-04T12:00:00Z", "2027-01-05T11:59:59Z"],
  [false, "2027-01-05T12:00:01Z", undefined],
  [false, "", undefined],
])("goes on: %s, from %s to %s", (expected, startAt, endAt) => {
  // A start or end at exactly now still counts as ongoing; a second beyond it doesn't. Unreadable
  // dates parse to NaN, for which every comparison is false: such an end never passes, and such a
  // start never comes.
  expect(isOngoing({ startAt, endAt }, now)).toBe(expected);
});

test("names two preachers and counts the others", () => {
  // The blank name is removed before counting, so the first three entries make two names with no
  // rest, and all four make three names, hence +1.
  const preachers = ["Leela", " ", "Arjun", "Grace"].map((name) => ({ name, channelId: 1, ownerId: 1 }));
  expect(truncatePreachers({ preachers: preachers.slice(0, 3) })).toBe("Leela, Arjun");
  expect(truncatePreachers({ preachers })).toBe("Leela, Arjun +1");
});

test("searches the map by coordinates, else the address, else the city", () => {
  // Latitude 0 must count as known, so a test for truth wouldn't do. With one coordinate missing,
  // the trimmed address takes over.
  const known = { venueLat: 0, venueLng: 77.5, venueAddress: " Ghat 1 ", city: "Vrindavan" };
  expect(findPlace(festival(known))).toBe("0,77.5");
  expect(findPlace(festival({ ...known, venueLng: undefined }))).toBe("Ghat 1");
  expect(findPlace(festival({ venueAddress: "  ", city: "Vrindavan" }))).toBe("Vrindavan");
  expect(findPlace(festival({}))).toBe("");
});

test.each([
  ["Москва, Остроумовская, 10", "Москва, Остроумовская, 10"],
  ["Ostroumovskaya 10, Moscow", "Ostroumovskaya 10, Moscow"],
  ["Остроумовская, 10", "Остроумовская, 10 • Москва"],
  ["", "Москва"],
])("the address %j names its city once", (address, place) => {
  expect(writePlace(address, "Moscow", "Москва")).toBe(place);
});

test("lists each city once, the user's own first", () => {
  // "moscow " falls under the same simplified key as the user's " Moscow". The first entry stays,
  // with its spelling and its count of 0, and the blank city is skipped.
  const counted = [
    { value: "moscow ", count: 3 },
    { value: " ", count: 1 },
    { value: "Kazan", count: 2 },
  ];
  expect(listCities(" Moscow", counted)).toEqual([
    { value: "Moscow", count: 0 },
    { value: "Kazan", count: 2 },
  ]);
});
