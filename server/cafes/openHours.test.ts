/*
 * Checks `findOpening` with Moscow hours at UTC times: 9:00 there is 06:00 UTC, so 05:59 must give
 * one minute. Unreadable hours or an empty zone give `now`.
 */
import { findOpening } from "./openHours";

const at = (time: string) => Date.parse(`2027-01-05T${time}:00Z`);

test.each([
  ["9:00–21:00", "05:59", 1],
  ["9:00–21:00", "06:00", 0],
  ["09:00 - 21.00", "18:00", 12 * 60],
  ["18:00–2:00", "22:30", 0],
  ["18:00–2:00", "23:00", 16 * 60],
  ["0:00–24:00", "21:00", 0],
  ["Пн–Пт 9:00–21:00", "23:00", 0],
  ["", "23:00", 0],
])("a cafe in Moscow with the hours %s opens, at %s UTC, in %i minutes", (hours, time, minutes) => {
  expect(findOpening(hours, "Europe/Moscow", at(time))).toBe(at(time) + minutes * 60_000);
  expect(findOpening(hours, "", at(time))).toBe(at(time));
});
