import { getFormat, readDate } from "./formats";
import { textsReady } from "./i18n";

beforeAll(textsReady);

const now = new Date(2027, 0, 5, 14, 0, 0).getTime();

test.each([
  ["the sender's clock runs ahead", new Date(2027, 0, 5, 14, 3), "только что"],
  ["a minute", new Date(2027, 0, 5, 13, 58, 30), "1 мин назад"],
  ["hours of the same day", new Date(2027, 0, 5, 0, 30), "13 ч назад"],
  ["last night, less than a day ago", new Date(2027, 0, 4, 23, 30), "вчера"],
  ["the day before", new Date(2027, 0, 3, 23, 30), "3 января 2027 г."],
  ["no time at all", "", ""],
])("%s", (_, when, text) => {
  expect(getFormat("ru").timeAgo(when, now)).toBe(text);
});

test("a calendar day is the same day in every time zone", () => {
  expect(readDate("2027-01-05")).toEqual(new Date(2027, 0, 5));
  expect(getFormat("en").day("2027-01-05")).toBe("January 5, 2027");
  expect(getFormat("hi").day("2027-01-05")).toBe("5 जनवरी 2027");
});

test("times can be shown in another time zone", () => {
  const { numericDayAndTime } = getFormat("ru");
  expect(numericDayAndTime("2027-01-05T20:00:00Z", "Asia/Kolkata")).toBe("06.01, 01:30");
  expect(numericDayAndTime("2027-01-05T20:00:00Z", "Europe/Moscow")).toBe("05.01, 23:00");
  expect(numericDayAndTime("2027-01-05T20:00:00Z", "Europe/Atlantis")).toBe("2027-01-05T20:00:00Z");
});
