/*
 * Checks the cleaning by example: the last name keeps 75 characters of three bytes, 230 bytes with
 * its extension.
 */
import { cleanFileName } from "./fileName";

test.each([
  ["photo.png", "photo.png"],
  ["../../etc/a\\b:c.jpg", ".._.._etc_a_b_c.jpg"],
  ["Река\n на рассвете", "Река на рассвете"],
  [" .. ", ""],
  [`${"ॐ".repeat(200)}.jpeg`, `${"ॐ".repeat(75)}.jpeg`],
])("%j is saved as %j", (name, clean) => {
  expect(cleanFileName(name)).toBe(clean);
});
