/*
 * Covers free and taken names, and two without an extension: " года" isn't `\w`, and a leading dot
 * belongs to the name.
 */
import { findFreeName } from "./freeName";

test.each([
  ["photo.jpg", ["other.jpg"], "photo.jpg"],
  ["photo.jpg", ["photo.jpg", "photo (1).jpg"], "photo (2).jpg"],
  ["Отчёт за 1.5 года", ["Отчёт за 1.5 года"], "Отчёт за 1.5 года (1)"],
  [".notes", [".notes"], ".notes (1)"],
])("a file name that doesn't overwrite %s", (name, taken, free) => {
  expect(findFreeName(name, (one) => taken.includes(one))).toBe(free);
});
