import { getFormat } from "./formats";
import { isOtherClock, readWallTime, writeWallTime } from "./wallTime";

test.each([
  ["Europe/Moscow", "2027-01-31T18:00", "2027-01-31T15:00:00.000Z"],
  ["Asia/Kolkata", "2027-01-01T00:00", "2026-12-31T18:30:00.000Z"],
  ["America/New_York", "2027-03-14T01:30", "2027-03-14T06:30:00.000Z"], // the night of the change
  ["America/New_York", "2027-03-14T03:30", "2027-03-14T07:30:00.000Z"],
])("in %s the clock shows %s at %s", (zone, wall, moment) => {
  expect(new Date(readWallTime(`${wall}:00`, zone)).toISOString()).toBe(moment);
  expect(writeWallTime(Date.parse(moment), zone)).toBe(wall);
});

test("a clock without a zone, or in one that nobody knows, is the device's own", () => {
  const own = new Date(2027, 0, 31, 18, 0).getTime();
  for (const zone of ["", "Atlantis/Poseidonis"]) {
    expect(readWallTime("2027-01-31T18:00:00", zone)).toBe(own);
    expect(isOtherClock("2027-01-31T18:00:00", zone)).toBe(false);
  }
  expect(readWallTime("soon", "Europe/Moscow")).toBeNaN();
});

test("an hour is shown as its own clock has it, with the zone where that differs", () => {
  const far = "Pacific/Kiritimati"; // 14 hours ahead of Greenwich
  const { wallTime } = getFormat("ru");
  expect(wallTime("2027-01-31T18:00:00", far)).toMatch(/^18:00 \(.+\)$/);
  expect(wallTime("2027-01-31T18:00:00", Intl.DateTimeFormat().resolvedOptions().timeZone)).toBe("18:00");
  expect(wallTime("", far)).toBe("");
});
