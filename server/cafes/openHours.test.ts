import { isClosed } from "./openHours";

const at = (time: string) => Date.parse(`2027-01-05T${time}:00Z`);

test.each([
  ["9:00–21:00", "05:59", true],
  ["9:00–21:00", "06:00", false],
  ["09:00 - 21.00", "18:00", true],
  ["18:00–2:00", "22:30", false],
  ["18:00–2:00", "23:00", true],
  ["0:00–24:00", "21:00", false],
  ["Пн–Пт 9:00–21:00", "23:00", false],
  ["", "23:00", false],
])("a cafe in Moscow that is open %s is closed at %s in Greenwich: %s", (hours, time, expected) => {
  expect(isClosed(hours, "Europe/Moscow", at(time))).toBe(expected);
  expect(isClosed(hours, "", at(time))).toBe(false);
});
