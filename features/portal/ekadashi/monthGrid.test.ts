/*
 * Covers the month grid's date arithmetic: leading blanks, month lengths, month steps and the
 * choice of a day's events.
 */
import type { EkadashiCalendarEvent } from "./ekadashiRecords";
import { findCalendarEventsForCell, getCalendarGridDays, moveMonth } from "./monthGrid";

// Columns run Monday to Sunday, so a month starting on Sunday needs (0 + 6) % 7 = 6 blanks, one
// starting on Monday none.
test.each([
  ["June 2026 begins on a Monday", new Date(2026, 5, 30), 0, 30],
  ["March 2026 begins on a Sunday", new Date(2026, 2, 1), 6, 31],
  ["a leap year's February", new Date(2024, 1, 10), 3, 29],
])("%s", (_, date, blanks, length) => {
  const days = getCalendarGridDays(date);
  expect(days.slice(0, blanks)).toEqual(Array(blanks).fill(undefined));
  expect(days.slice(blanks)).toEqual(Array.from({ length }, (_, index) => index + 1));
});

// Adding a month to the 31st directly would overflow: February 31, 2027 is March 3.
test("the month after the 31st of January is February", () => {
  expect(moveMonth(new Date(2027, 0, 31), 1).getMonth()).toBe(1);
  expect(moveMonth(new Date(2027, 2, 31), -1).getMonth()).toBe(1);
});

test("returns the events of one day by priority, then by title", () => {
  const write = (title: string, date: string, priority: number) =>
    ({ title, date, priority }) as EkadashiCalendarEvent;
  const events = [
    write("Яков", "2026-03-07", 2),
    write("Другой день", "2026-03-17", 1),
    write("Анна", "2026-03-07", 2),
    write("Экадаши", "2026-03-07", 1),
  ];
  // Months count from zero, so 2 is March; leaving out the day imitates a blank cell.
  const find = (day?: number) => findCalendarEventsForCell(events, new Date(2026, 2, 1), day);
  expect(find(7).map(({ title }) => title)).toEqual(["Экадаши", "Анна", "Яков"]);
  expect(find()).toEqual([]);
});
