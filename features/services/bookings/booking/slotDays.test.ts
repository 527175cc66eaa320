/*
 * Checks the month grid where its edges vary, and the conversion of server slots into times that
 * can be booked.
 */
import { listMonth, toCalendarDays } from "./slotDays";

// Months count from 0, so 1 is February. The fourth value is the number of empty cells before the
// first day: March 2025 has 6 + 31 = 37 places.
test.each([
  ["February 2026 begins on a Sunday", 2026, 1, 0, 28, "2026-02-28"],
  ["March 2025 begins on a Saturday", 2025, 2, 6, 31, "2025-03-31"],
  ["a month index above 11 continues in the next year", 2026, 12, 5, 31, "2027-01-31"],
])("%s", (_, year, month, empty, count, last) => {
  const places = listMonth(year, month);
  expect(places.filter((place) => !place)).toHaveLength(empty);
  expect(places).toHaveLength(empty + count);
  expect(places.at(-1)).toBe(last);
});

test("reads times as written, and offers those with room for the whole session", () => {
  const slot = (startTime: string, freeMinutes: number, spotsAvailable = 1) => ({
    startTime,
    spotsAvailable,
    freeMinutes,
  });
  // The trailing Z must not shift 09:30, 60 free minutes must fit a session of 60 but not of 90,
  // and a slot without spots stays out however long it is.
  const slots = [
    slot("2025-05-01T09:30:00Z", 120),
    slot("2025-05-01T10:30:00", 60),
    slot("2025-05-01T11:30:00", 120, 0),
  ];
  const freeFor = (minutes: number) =>
    toCalendarDays([{ date: "2025-05-01", slots }], minutes).flatMap((day) =>
      day.slots.filter(({ available }) => available).map(({ time }) => time),
    );
  expect(freeFor(60)).toEqual(["09:30", "10:30"]);
  expect(freeFor(90)).toEqual(["09:30"]);
});
