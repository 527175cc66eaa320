/*
 * Checks how trip dates are written, counted down to and measured, in English and Russian where
 * the language matters.
 */
import { formatDateRange, getDaysUntilStart, getTripDuration } from "./tripDates";

// Dates that can't be read have no year, and NaN differs from every year, so they take the branch
// that writes both sides in full.
test.each([
  ["2027-11-01", "2027-11-14", "Nov 1-14", "1-14 нояб."],
  ["2027-11-05", "2027-11-05", "Nov 5", "5 нояб."],
  ["2027-10-28", "2027-11-03", "Oct 28 - Nov 3", "28 окт. - 3 нояб."],
  ["2027-12-28", "2028-01-03", "Dec 28, 2027 - Jan 3, 2028", "28 дек. 2027 г. - 3 янв. 2028 г."],
  ["after the rains", "2027-11-03", "after the rains - Nov 3, 2027", "after the rains - 3 нояб. 2027 г."],
  ["soon", "later", "soon - later", "soon - later"],
])("from %s to %s", (start, end, english, russian) => {
  expect(formatDateRange(start, end, "en")).toBe(english);
  expect(formatDateRange(start, end, "ru")).toBe(russian);
});

test("counts the days until a trip in the traveller's own timezone", () => {
  // Months count from 0, so 10 is November.
  const at = (day: number, hour: number) => new Date(2027, 10, day, hour).getTime();
  const days = [at(1, 20), at(2, 20), at(3, 10), at(4, 10)].map((now) =>
    getDaysUntilStart("2027-11-03", now),
  );
  // Ten hours into the first day, -10/24 rounds up to -0, which `toEqual` tells apart from 0.
  // Adding 0 turns it into a plain 0.
  expect(days.map((count) => count + 0)).toEqual([2, 1, 0, -1]);
});

test.each([
  ["2027-11-01", "2027-11-14", 13],
  ["2027-03-27", "2027-03-29", 2], // daylight saving time begins in between
  ["2027-11-01", "2027-11-01", 0],
  ["soon", "later", 0],
])("%s to %s: %d days", (start, end, days) => expect(getTripDuration(start, end)).toBe(days));
