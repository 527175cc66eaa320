/*
 * Pins down the conversions between local times and timestamps: both directions, the fallback to
 * the device's time zone, moving an event between zones, and the text shown for a place. Expected
 * values for named zones are fixed, while those for the device's zone are computed with local
 * `Date` methods, as they depend on the machine.
 */
import { getFormat } from "./formats";
import { isOtherClock, moveWallTime, nameZone, readWallTime, writeWallTime } from "./wallTime";

test.each([
  ["Europe/Moscow", "2027-01-31T18:00", "2027-01-31T15:00:00.000Z", "GMT+3"],
  ["Asia/Kolkata", "2027-01-01T00:00", "2026-12-31T18:30:00.000Z", "GMT+5:30"],
  ["America/St_Johns", "2027-01-01T00:00", "2027-01-01T03:30:00.000Z", "GMT-3:30"],
  ["Europe/London", "2027-01-31T18:00", "2027-01-31T18:00:00.000Z", "GMT"],
  ["Europe/London", "2027-07-31T18:00", "2027-07-31T17:00:00.000Z", "GMT+1"],
  ["America/New_York", "2027-03-14T01:30", "2027-03-14T06:30:00.000Z", "GMT-5"], // the night in which summer time starts
  ["America/New_York", "2027-03-14T03:30", "2027-03-14T07:30:00.000Z", "GMT-4"],
])("in %s the local time %s is %s, with the offset %s", (zone, wall, moment, name) => {
  const at = Date.parse(moment);
  // The 03:30 row for New York needs the second offset lookup: taken as UTC, 03:30 still falls
  // under GMT-5, which gives 08:30Z. At that moment GMT-4 applies, so the result is 07:30Z.
  expect(readWallTime(`${wall}:00`, zone)).toBe(at);
  expect(writeWallTime(at, zone)).toBe(wall);
  expect(nameZone(at, zone)).toBe(name);
});

test.each(["", "Europe/Moscow", "America/New_York", "Asia/Kolkata"])(
  "in %p the time stays the same while a year is being typed",
  (zone) => {
    for (const year of ["0002", "0020", "0202", "2027"]) {
      const wall = `${year}-01-31T18:00`;
      expect(writeWallTime(readWallTime(wall, zone), zone)).toBe(wall);
    }
  },
);

test("without a time zone, or in an unknown one, the device's time zone is used", () => {
  const own = new Date(2027, 0, 31, 18, 0).getTime();
  for (const zone of ["", "Atlantis/Poseidonis"]) {
    expect(readWallTime("2027-01-31T18:00:00", zone)).toBe(own);
    expect(isOtherClock(own, zone)).toBe(false);
  }
  expect(readWallTime("soon", "Europe/Moscow")).toBeNaN();
  // 8.64e15 is still a valid `Date`, but adding Moscow's offset would pass the limit and make
  // `toISOString` throw, so it gives "" like NaN.
  expect([Number.NaN, 8.64e15].map((at) => writeWallTime(at, "Europe/Moscow"))).toEqual(["", ""]);
});

test("moving an event to another time zone keeps its local time, in summer and in winter", () => {
  // 15:00Z is 18:00 in Moscow on both days. In New York 18:00 is 22:00Z in July (GMT-4) and 23:00Z
  // in January (GMT-5).
  const move = (day: string, to: string) => moveWallTime(`${day}T15:00:00.000Z`, "Europe/Moscow", to);
  expect(move("2027-07-01", "America/New_York")).toBe("2027-07-01T22:00:00.000Z");
  expect(move("2027-01-01", "America/New_York")).toBe("2027-01-01T23:00:00.000Z");
  expect(move("2027-07-01", "")).toBe(new Date(2027, 6, 1, 18, 0).toISOString());
});

test("a place's local time is shown, with the offset if the device's differs", () => {
  const { placeTime, dayAndTime } = getFormat("ru");
  const at = Date.parse("2027-01-31T18:00Z");
  expect(placeTime(at, "Pacific/Kiritimati")).toBe("08:00 (GMT+14)");
  expect(placeTime(at, "Pacific/Kiritimati", dayAndTime)).toBe("1 февр., 08:00 (GMT+14)");
  const own = new Date(at).toTimeString().slice(0, 5);
  expect(placeTime(at, Intl.DateTimeFormat().resolvedOptions().timeZone)).toBe(own);
  expect(placeTime(at, "")).toBe(own);
  expect(placeTime("", "Pacific/Kiritimati")).toBe("");
});
