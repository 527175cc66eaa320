/*
 * Pins exact colours, so a changed hash doesn't go unnoticed.
 */
import { stringToColor } from "./stringToColor";

test("the same name always has the same colour", () => {
  expect(stringToColor("")).toBe("#000000");
  // The hash is 96354, or 17862 in hex, padded to six digits.
  expect(stringToColor("abc")).toBe("#017862");
  expect(stringToColor("Анна Петрова")).toMatch(/^#[0-9A-F]{6}$/);
});
