/*
 * Checks that the query goes before the fragment, that names ignore case, and that only a pair's
 * first "=" separates name and value.
 */
import { readParameter } from "./readParameter";

test.each([
  ["app://x?code=a%20b+c&state=1", "a b c"],
  ["app://x?CODE=a#code=b", "a"],
  ["app://x#state=1&code=b", "b"],
  ["app://x?code=a=b==#x", "a=b=="],
  ["app://x?code=100%&state=1", "100%"], // invalid encoding, so it stays
  ["app://x?state=code", ""],
])("%s has the code %j", (address, code) => {
  expect(readParameter(address, "code")).toBe(code);
});
