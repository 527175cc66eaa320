import { findFreeName } from "./freeName";

test.each([
  ["photo.jpg", ["other.jpg"], "photo.jpg"],
  ["photo.jpg", ["photo.jpg", "photo (2).jpg"], "photo (3).jpg"],
  ["Отчёт за 1.5 года", ["Отчёт за 1.5 года"], "Отчёт за 1.5 года (2)"],
  [".notes", [".notes"], ".notes (2)"],
])("%s overwrites nothing", (name, taken, free) => {
  expect(findFreeName(name, (one) => taken.includes(one))).toBe(free);
});
