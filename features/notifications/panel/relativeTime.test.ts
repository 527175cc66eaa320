/*
 * Checks the limits between units of relative time, and its translations, against a fixed `now`.
 */
import { changeLanguage, textsReady } from "core/language/i18n";
import { relativeTime } from "./relativeTime";

beforeAll(async () => {
  await textsReady();
  await changeLanguage("ru");
});

const now = new Date(2027, 0, 9, 14, 0).getTime();
const minute = 60_000;
const day = 24 * 60 * minute;

// The app's language is Russian here, so these English results show that the language argument
// decides.
test.each([
  [-minute, "just now"], // the clock was set back
  [minute - 1, "just now"],
  [59 * minute, "59 min ago"],
  [60 * minute, "1 hr ago"],
  [7 * day - 1, "6 d ago"],
  [8 * day, "Jan 1"],
])("%d ms ago is %s", (passed, text) => {
  expect(relativeTime(now - passed, "en", now)).toBe(text);
});

test("translates relative times", () => {
  expect(relativeTime(now - 2 * day, "ru", now)).toBe("2 д назад");
  expect(relativeTime(now - 8 * day, "hi", now)).toBe("1 जन॰");
});
