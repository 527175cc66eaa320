/*
 * Checks how typed filters are cleaned before a request and how the first filters are taken from
 * the account.
 */
import { noFilters, normalizeCandidateFilters, readOwnFilters } from "./candidateFilters";

// Each row holds the two typed ages, then the two expected ones. The first has them in the wrong
// order and expects a swap.
test.each([
  ["40", "25", "25", "40"],
  [" 30 ", "", "30", ""],
  ["abc", "", "", ""],
  ["030", "", "30", ""],
  ["", "45", "", "45"],
  ["30", "30", "30", "30"],
])("sends the ages “%s” to “%s” as %s to %s", (minAge, maxAge, from, to) => {
  const asked = normalizeCandidateFilters({ ...noFilters, minAge, maxAge, city: " Pune " });
  expect(asked).toEqual({ ...noFilters, minAge: from, maxAge: to, city: "Pune" });
});

test("reads the user's tradition from either field, and ignores empty values", () => {
  const user = { ID: 1, sampradaya: "ISKCON", madh: "", guna: "", identity: "Yogi" };
  expect(readOwnFilters(user)).toEqual({ madh: "ISKCON", identity: "Yogi" });
});
