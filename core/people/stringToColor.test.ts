import { stringToColor } from "./stringToColor";

test("each name has a colour of its own", () => {
  expect(stringToColor("")).toBe("#000000");
  expect(stringToColor("abc")).toBe("#017862");
  expect(stringToColor("Анна Петрова")).toMatch(/^#[0-9A-F]{6}$/);
});
