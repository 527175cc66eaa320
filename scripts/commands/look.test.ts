/*
 * Relies on the real routes.ts files in features, where Reader declares verse as a string.
 */
import { readOptions } from "./look";

test("reads a parameter as a number only if its route declares one", () => {
  const { params } = readOptions(["Reader", "bookCode=bg", "chapter=2", "verse=13"]);
  expect(params).toEqual({ bookCode: "bg", chapter: 2, verse: "13" });
});
