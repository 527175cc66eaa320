import { Zone } from "./zone";

test.each([
  ["Europe/Moscow", "2027-01-31T18:00", "2027-01-31T15:00:00.000Z"],
  ["Asia/Kolkata", "2027-01-01T02:00", "2026-12-31T20:30:00.000Z"],
  ["America/New_York", "2027-03-14T01:30", "2027-03-14T06:30:00.000Z"], // the night of the change
  ["America/New_York", "2027-03-14T03:30", "2027-03-14T07:30:00.000Z"],
])("in %s the clock shows %s at %s", (name, wall, moment) => {
  const zone = new Zone(name);
  expect(new Date(zone.read(wall)).toISOString()).toBe(moment);
  expect(zone.write(Date.parse(moment))).toBe(`${wall}:00`);
  expect(zone.write(zone.startOfDay(Date.parse(moment)))).toBe(`${wall.slice(0, 10)}T00:00:00`);
});

test("hours of the day can run over midnight, and the last one belongs to them", () => {
  const at = Date.parse("2027-01-05T20:30Z"); // 02:00 in Kolkata
  const isBetween = (first: number, last: number) => new Zone("Asia/Kolkata").isBetween(first, last, at);
  expect([isBetween(22, 2), isBetween(22, 1), isBetween(2, 8), isBetween(8, 20)]).toEqual([
    true,
    false,
    true,
    false,
  ]);
});
