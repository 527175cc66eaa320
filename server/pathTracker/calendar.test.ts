/*
 * Runs `countStreaks` on short lists of completed days and compares the current and the best
 * streak. Days without a zone of their own are in Moscow's.
 */
import { countStreaks } from "./calendar";

const moscow = "Europe/Moscow";

test.each<[string, string[], string, number, number]>([
  ["no days", [], "01-05", 0, 0],
  ["today is still open", ["01-03", "01-04"], "01-05", 2, 2],
  ["today is done", ["01-03", "01-04", "01-05"], "01-05", 3, 3],
  ["a day was missed", ["01-01", "01-02", "01-03"], "01-05", 0, 3],
  ["a new streak", ["01-01", "01-02", "01-04"], "01-05", 1, 2],
  ["across the end of February", ["02-27", "02-28", "03-01"], "03-01", 3, 3],
  ["a flight east skipped a date", ["01-03 America/Los_Angeles", "01-05 Asia/Kolkata"], "01-05", 2, 2],
  ["a flight west repeated a date", ["01-04 Asia/Tokyo", "01-05 Asia/Tokyo"], "01-04", 2, 2],
])("streak: %s", (_, done, today, current, best) => {
  const days = done.map((text) => {
    const [day, zone = moscow] = text.split(" ");
    return { day: `2027-${day}`, zone };
  });
  // Today shares the last day's zone, so in "a day was missed" the gap from 01-03 to 01-05 isn't
  // excused as a flight.
  const zone = days.at(-1)?.zone ?? moscow;
  expect(countStreaks(days, { day: `2027-${today}`, zone })).toEqual({ current, best });
});
